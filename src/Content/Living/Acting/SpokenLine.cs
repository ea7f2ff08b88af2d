using Velmo.Content.Drawing;
using Velmo.Content.Music;

namespace Velmo.Content.Living;

/// <summary>Something that a person says beside the menus, from a line such as "says happy-wave joy ya ho o | Good evening!".</summary>
/// <param name="Voice">The name of its sound, which no other sheet may have.</param>
/// <param name="IsForNewDay">It goes with the present of a new day.</param>
/// <param name="Call">Syllables of the short call that one hears.</param>
internal sealed record SpokenLine(int Who, string Voice, bool IsForNewDay, string Act, string Face, string Call, string Words)
{
    private const string Usual = "says", NewDay = "greets";

    public static IEnumerable<SpokenLine> All => PersonPage.Singers.Values.SelectMany(Of);

    public static IEnumerable<SpokenLine> Of(PersonPage page) =>
        page.Lines.Where(static line => line.Key is Usual or NewDay).Select((line, i) => Read(page.Id, i + 1, line));

    /// <summary>The mood is in the tune: joy leaps up, sadness sinks, a question stays open.</summary>
    public GameSound Speak()
    {
        ReadOnlySpan<int> tune = Face switch
        {
            "laugh" => [4, 6, 5, 4, 3, 2],
            "joy" or "wink" => [2, 5, 3, 4, 1, 0],
            "surprise" => [1, 7, 5, 4],
            "sad" or "sleepy" => [3, 2, 1, 0, -1, -2],
            "angry" or "sulk" => [4, 3, 4, 1, 0],
            "think" => [1, 1, 2, 3],
            _ => [2, 4, 3, 2, 0],
        };
        return GameSound.Mono(Music.Call.Speak(Call, Who, tune, Who + Words.Length)) with { CanWait = true };
    }

    private static SpokenLine Read(int who, int number, PageLine line)
    {
        string[] halves = line.Text.Split('|', 2, StringSplitOptions.TrimEntries), words = halves[0].Split(' ', 3);
        if (halves.Length < 2 || words.Length < 3) throw new InvalidDataException($"\"{line}\": write a movement, a face, the syllables of a call, \"|\" and the words.");
        return new SpokenLine(who, FormattableString.Invariant($"system_live2d_{who:000}_{number:000}"), line.Key == NewDay, words[0], words[1], words[2], halves[1]);
    }
}
