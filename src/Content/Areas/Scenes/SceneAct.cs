using Velmo.Content.Small;

namespace Velmo.Content.Areas.Scenes;

/// <summary>Something that people do in a scene where they stand.</summary>
/// <param name="Motion">The name of the small figures' motion.</param>
/// <param name="Seconds">How long it takes if nobody says so.</param>
internal readonly record struct SceneAct(string Motion, float Seconds)
{
    public static readonly SceneAct Wait = new(Manner.Wait, 3), Talk = new(Manner.Talk, 3);

    private static readonly Dictionary<string, SceneAct> All = new()
    {
        ["waits"] = Wait, ["talks"] = Talk, ["laughs"] = new(Manner.Laugh, 3), ["looks up"] = new(Manner.LookUp, 4), ["waters"] = new(Manner.Water, 9),
        ["mends"] = new(Manner.Mend, 10), ["reads"] = new(Manner.Read, 12), ["leans"] = new(Manner.Lean, 8), ["plays"] = new(Manner.Play, 10),
        ["tunes"] = new(Manner.Tune, 8), ["queues"] = new(Manner.Queue, 8), ["fishes"] = new(Manner.Fish, 14), ["sits"] = new(Manner.Sit, 10),
        ["waves"] = new(Manner.Wave, 2.4f), ["jumps"] = new(Manner.Joy, 1.8f),
    };

    /// <summary>What the words begin with; none when nobody can do that.</summary>
    public static SceneAct? Find(string words, out string rest)
    {
        foreach ((string verb, SceneAct act) in All)
        {
            if (words != verb && !words.StartsWith(verb + " ", StringComparison.Ordinal)) continue;
            rest = words[verb.Length..].Trim();
            return act;
        }

        rest = words;
        return null;
    }

    public static string Names => string.Join(", ", All.Keys);
}
