namespace Velmo.Content.Drawing;

/// <summary>What a face shows: brows and mouth make the mood, the lids help.</summary>
/// <param name="Eyes">How far they are open, times the person's own openness; 0 is closed.</param>
/// <param name="LowerLid">How far a smile lifts the lower lid.</param>
/// <param name="Brow">Its lift.</param>
/// <param name="BrowTilt">Degrees; above 0 the inner end goes down.</param>
/// <param name="Blush">How red the cheeks are, 0 to 1.</param>
internal sealed record Mood(float Eyes, float LowerLid, float Brow, float BrowTilt, Mouth Mouth, float Blush = 0.75f, bool Winks = false)
{
    private static readonly Dictionary<string, Mood> All = new()
    {
        ["calm"] = new(1, 0, 0, 0, Mouth.Smile),
        ["joy"] = new(1, 0.1f, 0.12f, -4, Mouth.Open),
        ["laugh"] = new(0, 0, 0.16f, -5, Mouth.Wide, Blush: 0.95f),
        ["proud"] = new(0.88f, 0.06f, -0.04f, 12, Mouth.Grin),
        ["wink"] = new(1, 0.08f, 0.1f, -2, Mouth.Grin, Winks: true),
        ["sing"] = new(0.95f, 0, 0.14f, -7, Mouth.Sing),
        ["sing-closed"] = new(0, 0, 0.12f, -11, Mouth.Sing),
        ["dream"] = new(0, 0, 0.06f, -8, Mouth.Smile),
        ["shy"] = new(0.84f, 0.1f, 0.08f, -16, Mouth.Small, Blush: 1),
        ["wonder"] = new(1.1f, 0, 0.22f, -6, Mouth.Small),
        ["keen"] = new(0.9f, 0.05f, -0.05f, 11, Mouth.Smirk),
        ["tender"] = new(0.7f, 0.08f, 0.06f, -12, Mouth.Smile, Blush: 0.95f),
        ["thrill"] = new(1.1f, 0.04f, 0.24f, -3, Mouth.Wide),
        ["fierce"] = new(0.88f, 0.08f, -0.08f, 17, Mouth.Wide),
        ["sly"] = new(0.64f, 0.1f, 0.06f, 9, Mouth.Grin),
        ["pout"] = new(0.82f, 0.04f, -0.05f, -13, Mouth.Pout, Blush: 1),
        ["sorry"] = new(0, 0, 0.02f, -22, Mouth.Wide, Blush: 1),
        ["sob"] = new(0.8f, 0.16f, 0.12f, -26, Mouth.Wide, Blush: 1),
        ["shock"] = new(1.28f, 0, 0.34f, -14, Mouth.Sing, Blush: 0.3f),
        ["rage"] = new(0.92f, 0.1f, -0.12f, 26, Mouth.Wide, Blush: 1),
        ["earnest"] = new(0.92f, 0, -0.03f, 9, Mouth.Straight),
    };

    public static IEnumerable<string> Names => All.Keys;

    public static Mood Of(string name) => All.TryGetValue(name, out Mood? mood) ? mood : throw new InvalidDataException($"There is no mood \"{name}\", but {string.Join(", ", Names)}.");
}
