namespace Velmo.Content.Drawing;

/// <summary>What a face shows: brows and mouth make the mood, the lids help.</summary>
/// <param name="Eyes">How far they are open, times the person's own openness; 0 is closed.</param>
/// <param name="LowerLid">How far a smile lifts the lower lid.</param>
/// <param name="Brow">Its lift.</param>
/// <param name="BrowTilt">Degrees; above 0 the inner end goes down.</param>
internal sealed record Mood(float Eyes, float LowerLid, float Brow, float BrowTilt, Mouth Mouth, bool Winks = false)
{
    private static readonly Dictionary<string, Mood> All = new()
    {
        ["calm"] = new(1, 0, 0, 0, Mouth.Smile),
        ["joy"] = new(1, 0.1f, 0.1f, -3, Mouth.Open),
        ["laugh"] = new(0, 0, 0.14f, -4, Mouth.Wide),
        ["proud"] = new(0.92f, 0.05f, -0.02f, 9, Mouth.Grin),
        ["wink"] = new(1, 0.06f, 0.06f, 0, Mouth.Grin, Winks: true),
        ["sing"] = new(0.95f, 0, 0.12f, -5, Mouth.Sing),
        ["sing-closed"] = new(0, 0, 0.1f, -8, Mouth.Sing),
        ["dream"] = new(0, 0, 0.05f, -6, Mouth.Smile),
        ["shy"] = new(0.86f, 0.08f, 0.06f, -11, Mouth.Small),
        ["wonder"] = new(1.08f, 0, 0.18f, -5, Mouth.Small),
        ["keen"] = new(0.95f, 0.02f, -0.03f, 7, Mouth.Smile),
        ["tender"] = new(0.72f, 0.05f, 0.04f, -8, Mouth.Smile),
        ["thrill"] = new(1.06f, 0.04f, 0.2f, -2, Mouth.Wide),
        ["fierce"] = new(0.9f, 0.06f, -0.06f, 13, Mouth.Wide),
        ["sly"] = new(0.68f, 0.08f, 0.05f, 6, Mouth.Grin),
        ["pout"] = new(0.84f, 0.02f, -0.02f, -7, Mouth.Straight),
        ["earnest"] = new(0.94f, 0, 0, 5, Mouth.Straight),
    };

    public static IEnumerable<string> Names => All.Keys;

    public static Mood Of(string name) => All.TryGetValue(name, out Mood? mood) ? mood : throw new InvalidDataException($"There is no mood \"{name}\".");
}
