using System.Globalization;
using Velmo.Content.Music;
using Velmo.Shared;

namespace Velmo.Content.Concerts;

/// <summary>
/// Says who dances which steps where. Verses are small, the chorus has one dance, which is largest the last time; in the hush before it only
/// the singer moves.
/// </summary>
internal sealed class DanceWork
{
    private const int StepBeats = 8;

    private static readonly string[] Small = ["step", "sway", "snap", "nod", "roll", "tap", "stroll", "twist"], Slow = ["float", "lantern", "breathe"],
        Poses = ["victory", "together", "salute", "shine"];

    /// <summary>A chorus greets, gives, answers and ends high. Slow ones leave out what only a quick song can carry.</summary>
    private static readonly string[][] Large = [["point", "wave", "star", "reach"], ["heart", "clap", "fan"], ["swing", "pump", "wave", "point"], ["spin", "jump", "kick"]];

    private readonly IReadOnlyList<Passage> passages;
    private readonly Standing standing;
    private readonly Singing singing;
    private readonly Dictionary<PassageKind, string[]> steps;

    public DanceWork(SongPage song, ShowPage page, IReadOnlyList<Passage> passages, Standing standing, Singing singing)
    {
        (this.passages, this.standing, this.singing) = (passages, standing, singing);
        var random = new SeededRandom(song.Seed * 31 + song.Id);
        string[] small = [.. Small.OrderBy(_ => random.Next(0, 1000)).Take(4)], chorus = [.. Large.Select(Pick)];
        steps = new()
        {
            [PassageKind.Intro] = small[..1],
            [PassageKind.Verse] = small[..2],
            [PassageKind.Build] = small[2..3],
            [PassageKind.Chorus] = [.. chorus.Distinct()],
            [PassageKind.Break] = [small[3], small[0]],
            [PassageKind.Contrast] = [Pick(Slow)],
            [PassageKind.Hush] = ["offer"],
            [PassageKind.End] = [Pick(Poses)],
        };
        foreach ((PassageKind kind, string[] wanted) in page.Dances) steps[kind] = wanted;
        if (!steps.ContainsKey(PassageKind.Last)) steps[PassageKind.Last] = steps[PassageKind.Chorus];

        string Pick(string[] from) => from[random.Next(0, from.Length)];
    }

    public byte[] Write(double length)
    {
        var text = new TimelineText(length);
        for (int i = 0; i < standing.People; i++)
        {
            text.Track("dance", $"Character{i}");
            foreach (Passage passage in passages) Write(text, passage, i);
            text.Track("sing", $"Character{i}");
            foreach (SungNote sung in singing.NotesOf(i)) text.Clip(sung.Note.Time, sung.Note.Length, sung.Syllable);
        }

        return text.ToBytes();
    }

    private void Write(TimelineText text, Passage passage, int person)
    {
        Vector2 place = standing.PlaceIn(passage, person);
        string at = string.Create(CultureInfo.InvariantCulture, $" at {place.X:0.##},{place.Y:0.##}");
        // The sound begins a little before the first bar.
        double start = passage == passages[0] ? passage.End - passage.Beats * passage.Beat : passage.Start;
        if (passage == passages[0]) text.Clip(0, start, "stand", $"beats 4{at}");
        if (passage.Kind == PassageKind.End)
        {
            text.Clip(start, passage.Length, steps[PassageKind.End][0], $"beats {passage.Beats}");
            return;
        }

        for (int from = 0; from < passage.Beats; from += StepBeats)
        {
            int count = Math.Min(StepBeats, passage.Beats - from);
            double time = start + from * passage.Beat;
            // Lines change hands within a passage, and with them who dances larger.
            bool leads = singing.LeaderAt(time) == person;
            string step = passage.Kind == PassageKind.Hush && !leads ? "hush" : steps[passage.Kind][from / StepBeats % steps[passage.Kind].Length];
            text.Clip(
                time, count * passage.Beat, step,
                string.Create(CultureInfo.InvariantCulture, $"beats {count} verve {VerveIn(passage, leads):0.##}{(from == 0 && standing.Changes(passage) ? at : "")}"));
        }
    }

    private static double VerveIn(Passage passage, bool leads) => passage.Kind switch
    {
        PassageKind.Last => 1.25,
        PassageKind.Chorus => 1.05,
        PassageKind.Break => 1,
        _ => leads ? 0.95 : 0.7,
    };
}
