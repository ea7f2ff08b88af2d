using Velmo.Content.Music;

namespace Velmo.Content.Living;

/// <summary>Something that a person says beside the menus: a row of lines.txt.</summary>
internal sealed class SpokenLine
{
    private static readonly Lazy<SpokenLine[]> Rows = new(Read);

    public int who;

    /// <summary>"day" for lines that go with the present of a new day.</summary>
    public string when = "";
    public string act = "";
    public string face = "";

    /// <summary>Syllables of the short call that one hears.</summary>
    public string call = "";
    public string says = "";

    public static IReadOnlyList<SpokenLine> All => Rows.Value;

    public bool IsForNewDay => when == "day";

    /// <summary>Of the sound, which no other sheet may have.</summary>
    public string Voice { get; private set; } = "";

    /// <summary>The mood is in the tune: joy leaps up, sadness sinks, a question stays open.</summary>
    public GameSound Speak()
    {
        ReadOnlySpan<int> tune = face switch
        {
            "laugh" => [4, 6, 5, 4, 3, 2],
            "joy" or "wink" => [2, 5, 3, 4, 1, 0],
            "surprise" => [1, 7, 5, 4],
            "sad" or "sleepy" => [3, 2, 1, 0, -1, -2],
            "angry" or "sulk" => [4, 3, 4, 1, 0],
            "think" => [1, 1, 2, 3],
            _ => [2, 4, 3, 2, 0],
        };
        return GameSound.Mono(Call.Speak(call, who, tune, who + says.Length)) with { CanWait = true };
    }

    /// <summary>An empty first cell goes on with the person above.</summary>
    private static SpokenLine[] Read()
    {
        SpokenLine[] rows = TableReader.ReadHelper<SpokenLine>("lines", EmbeddedText.Read("living/lines.txt"));
        int number = 0;
        for (int i = 0; i < rows.Length; i++)
        {
            if (rows[i].who == 0 && i > 0) rows[i].who = rows[i - 1].who;
            else number = 0;
            rows[i].Voice = FormattableString.Invariant($"system_live2d_{rows[i].who:000}_{++number:000}");
        }

        return rows;
    }
}
