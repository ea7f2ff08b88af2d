namespace Velmo.Content.Drawing;

/// <summary>The light of a time of day: what colours a place has, and how they fall on people.</summary>
/// <param name="Sky">From the top down to the horizon.</param>
/// <param name="Far">The most distant hills; nearer layers mix towards <paramref name="Near"/>.</param>
/// <param name="Water">From the horizon down.</param>
/// <param name="Lit">The share of windows with light.</param>
/// <param name="Sunk">How far the sun has gone down from its height towards the horizon.</param>
/// <param name="Ambient">Multiplies a figure where no lamp reaches it.</param>
/// <param name="Lamp">Multiplies it close to the light.</param>
/// <param name="Glow">The light itself: rims, lamps, sparks in the eyes.</param>
/// <param name="Fog">How much of the distance it hides.</param>
internal sealed record Hour(
    Tint[] Sky, Tint Far, Tint Near, Tint[] Water, Tint Cloud, float Lit, float Sunk, Vector3 Ambient, Vector3 Lamp, Tint Glow,
    float Fog = 0)
{
    private static readonly Dictionary<string, Hour> All = new()
    {
        ["dawn"] = new(Tints("#5b79d2 #9f97e4 #f3b3cc #ffd9b4 #fff0cf"), Tint.Of("#b9a8e0"), Tint.Of("#625a9e"), Tints("#ffdcc0 #b8a4dc #5a6cb8"),
            Tint.Of("#fff0f0"), 0.3f, 0.5f, new(0.95f, 0.87f, 0.97f), new(1.06f, 0.98f, 0.9f), Tint.Of("#ffd9a0")),
        ["day"] = new(Tints("#3f9ae6 #7cc6f6 #bfe8fb #ecfaff"), Tint.Of("#9fcbe8"), Tint.Of("#4b7fae"), Tints("#b4ecec #56bcd2 #2d80b8"),
            Tint.Of("#ffffff"), 0, 0, new(0.98f, 0.98f, 1), new(1.04f, 1.02f, 0.97f), Tint.Of("#fff6d8")),
        ["golden"] = new(Tints("#6284e6 #a59ce4 #f6b3cb #ffcd9c #ffe9b8"), Tint.Of("#b7a2dc"), Tint.Of("#574b92"), Tints("#ffe2b0 #63c4c0 #2f7098"),
            Tint.Of("#fff2ea"), 0.35f, 0.5f, new(0.95f, 0.85f, 0.9f), new(1.08f, 0.99f, 0.86f), Tint.Of("#ffcf7a")),
        ["dusk"] = new(Tints("#23265c #4a3f88 #8c5a9e #e0788e #ffb188"), Tint.Of("#6c4b94"), Tint.Of("#312e66"), Tints("#f0908e #5a4796 #2a2860"),
            Tint.Of("#d98aa8"), 0.6f, 0.62f, new(0.8f, 0.66f, 0.86f), new(1.09f, 0.97f, 0.82f), Tint.Of("#ffc268")),
        ["night"] = new(Tints("#0f123a #1d2460 #363c86 #6a62ac"), Tint.Of("#3b3f80"), Tint.Of("#181a46"), Tints("#5a5aa6 #262c68 #12143c"),
            Tint.Of("#4a4f96"), 0.55f, 0, new(0.66f, 0.64f, 0.88f), new(1.06f, 0.97f, 0.86f), Tint.Of("#ffd27a")),
        ["rain"] = new(Tints("#56678c #8195b2 #b3c3d2 #d5dfe4"), Tint.Of("#93a4ba"), Tint.Of("#414f72"), Tints("#a8bac8 #6a7f9c #44567a"),
            Tint.Of("#c5d0dc"), 0.5f, 0, new(0.86f, 0.88f, 0.97f), new(1.05f, 1, 0.92f), Tint.Of("#ffe2a0")),
        ["fog"] = new(Tints("#4e5a86 #7a82a8 #a3a6c0 #c4c0cc"), Tint.Of("#a9aac4"), Tint.Of("#454a78"), Tints("#a6a8c2 #6c739c #474e7c"),
            Tint.Of("#b6b8cc"), 0.7f, 0, new(0.84f, 0.85f, 0.95f), new(1.07f, 1, 0.88f), Tint.Of("#ffd68a"), 0.8f),
    };

    public static IEnumerable<string> Names => All.Keys;

    public static Hour Of(string name) => All.TryGetValue(name, out Hour? hour) ? hour : throw new InvalidDataException($"There is no hour \"{name}\".");

    /// <summary>Too dark to read without a lamp.</summary>
    public bool IsDark => Sky[0].L < 0.4f;

    /// <summary>The colour of a layer: 0 at the horizon, 1 right before the viewer.</summary>
    public Tint Layer(float near) => Far.Mix(Near, near);

    private static Tint[] Tints(string codes) => [.. codes.Split(' ').Select(Tint.Of)];
}
