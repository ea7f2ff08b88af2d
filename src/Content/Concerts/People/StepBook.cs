using Velmo.Content.Music;
using Velmo.Shared;

namespace Velmo.Content.Concerts;

/// <summary>Which steps a song has for each of its passages: those that its page names, the others found by rule. One chorus, one dance.</summary>
internal sealed class StepBook
{
    private static readonly string[] Small = ["step", "sway", "snap", "nod", "roll", "tap", "stroll", "twist"], Slow = ["float", "lantern", "breathe"];

    /// <summary>A chorus greets, gives, answers and ends high.</summary>
    private static readonly string[][] Large = [["point", "wave", "star", "reach"], ["heart", "clap", "fan"], ["swing", "pump", "wave", "point"], ["spin", "jump", "kick"]];

    /// <summary>In the middle and beside it, and outside.</summary>
    private static readonly string[][] Poses = [["victory", "frame"], ["shine", "frame"], ["salute", "together"], ["victory", "together", "frame"]];

    private readonly Dictionary<PassageKind, string[]> steps;

    /// <param name="wishes">Later ones count more.</param>
    public StepBook(SongPage song, params ReadOnlySpan<IReadOnlyDictionary<PassageKind, string[]>> wishes)
    {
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
            [PassageKind.End] = Poses[random.Next(0, Poses.Length)],
        };
        foreach (IReadOnlyDictionary<PassageKind, string[]> wish in wishes)
            foreach ((PassageKind kind, string[] wanted) in wish) steps[kind] = wanted;
        if (!steps.ContainsKey(PassageKind.Last)) steps[PassageKind.Last] = steps[PassageKind.Chorus];

        string Pick(string[] from) => from[random.Next(0, from.Length)];
    }

    public string Of(PassageKind kind, int turn) => steps[kind][turn % steps[kind].Length];
}
