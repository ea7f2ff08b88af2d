using Velmo.Content.Living;

namespace Velmo.Content.Solid;

/// <summary>
/// What a hand does. All of it is told outwards, up and ahead of the person, so that one row serves both hands.
/// </summary>
/// <param name="Reach">From the shoulder, in arm's lengths.</param>
/// <param name="Palm">What it faces.</param>
/// <param name="Elbow">Where the elbow bends.</param>
/// <param name="Fingers">Where they point; nothing is where the forearm does.</param>
internal sealed record Held(Vector3 Reach, Vector3 Palm, Vector3 Elbow, HandForm Form = HandForm.Relaxed, Vector3 Fingers = default)
{
    private static readonly Held Hanging = new(new(0.2f, -0.945f, 0.06f), new(-1, 0, -0.2f), new(0.45f, 0, -1));

    private static readonly Held AtHip = new(new(0, -0.64f, 0.08f), new(-1, -0.2f, -0.2f), new(1, 0, -0.45f), HandForm.Relaxed, new(-0.3f, -0.5f, 0.6f)) { LiesOnTrunk = true };

    /// <summary>The arms of those who stand beside menus, the viewer's left first: people are known by them here, too.</summary>
    private static readonly Dictionary<string, (Held Left, Held Right)> Sets = new()
    {
        ["rest"] = (Hanging, Hanging),
        ["hip"] = (Hanging, AtHip),
        ["hips"] = (AtHip, AtHip),
        ["back"] = Both(new(new(-0.22f, -0.7f, -0.3f), new(0, 0.2f, -1), new(0.9f, 0, -0.6f), HandForm.Relaxed, new(-0.7f, -0.4f, 0))),
        ["folded"] = (
            new(new(-0.38f, -0.44f, 0.42f), new(0, -0.3f, -1), new(0.7f, -0.7f, 0.1f), HandForm.Flat, new(-1, 0.12f, -0.1f)),
            new(new(-0.36f, -0.36f, 0.5f), new(0, -0.3f, -1), new(0.7f, -0.7f, 0.1f), HandForm.Hold, new(-1, 0.05f, -0.1f))),
        ["hands"] = (
            new(new(-0.17f, -0.74f, 0.33f), new(-0.2f, 0, -1), new(0.8f, 0, -0.6f), HandForm.Flat, new(-0.75f, -0.6f, 0)),
            new(new(-0.17f, -0.73f, 0.39f), new(-0.2f, 0, -1), new(0.8f, 0, -0.6f), HandForm.Hold, new(-0.75f, -0.6f, 0))),
        ["clasp"] = (
            new(new(-0.3f, -0.46f, 0.5f), new(-0.6f, 0, -0.8f), new(0.7f, -0.6f, -0.4f), HandForm.Hold, new(-0.6f, 0.3f, 0.2f)),
            new(new(-0.28f, -0.44f, 0.55f), new(-0.6f, 0, -0.8f), new(0.7f, -0.6f, -0.4f), HandForm.Hold, new(-0.6f, 0.3f, 0.2f))),
        ["elbow"] = (Hanging, new(new(-0.5f, -0.6f, 0.28f), new(0, 0, -1), new(0.8f, -0.5f, -0.2f), HandForm.Hold, new(-1, 0, -0.1f))),
        ["heart"] = (Hanging, new(new(-0.26f, -0.3f, 0.4f), new(-0.1f, 0, -1), new(0.8f, -0.6f, -0.1f), HandForm.Flat, new(-1, 0.25f, 0))),
        ["strap"] = (Hanging, new(new(-0.02f, -0.24f, 0.4f), new(-0.4f, 0, -1), new(0.5f, -1, -0.1f), HandForm.Fist, new(-0.3f, 0.8f, 0))),
        ["wave"] = (Hanging, new(new(0.6f, 0.42f, 0.26f), new(0, 0, 1), new(0.8f, -1, -0.1f), HandForm.Open, new(0.1f, 1, 0))),
        ["point"] = (AtHip, new(new(0.56f, 0.78f, 0.16f), new(0, -0.3f, 1), new(0.8f, -0.5f, -0.2f), HandForm.Point, new(0.6f, 0.8f, 0.1f))),
        ["think"] = (
            new(new(-0.34f, -0.46f, 0.4f), new(0, 0.2f, -1), new(0.7f, -0.7f, 0), HandForm.Relaxed, new(-1, 0.1f, 0)),
            new(new(-0.22f, 0.06f, 0.42f), new(-0.4f, 0, -0.8f), new(0.3f, -1, 0.2f), HandForm.Fist, new(-0.3f, 0.9f, -0.1f))),
        ["open"] = Both(new(new(0.55f, -0.62f, 0.34f), new(0, 0.6f, 0.8f), new(0.4f, -0.7f, -0.7f), HandForm.Open, new(0.7f, -0.3f, 0.5f))),
        ["cheer"] = Both(new(new(0.36f, 0.86f, 0.12f), new(0, 0.1f, 1), new(0.9f, -0.4f, -0.1f), HandForm.Fist, new(0, 1, 0))),
        ["giggle"] = (
            new(new(-0.3f, -0.44f, 0.42f), new(0, 0, -1), new(0.7f, -0.7f, 0), HandForm.Relaxed, new(-1, 0, 0)),
            new(new(-0.06f, 0.03f, 0.52f), new(-0.1f, 0, -1), new(0.6f, -1, 0.1f), HandForm.Relaxed, new(-0.7f, 0.7f, -0.1f))),
        ["victory"] = (AtHip, new(new(0.12f, 0.3f, 0.5f), new(0, 0, 1), new(0.7f, -0.9f, 0), HandForm.Two, new(0.25f, 1, 0))),
        ["look"] = Both(new(new(0.5f, -0.72f, 0.26f), new(0, -0.7f, 0.7f), new(0.5f, -0.4f, -0.8f), HandForm.Open, new(0.8f, -0.3f, 0.3f))),
    };

    /// <summary>It goes as far outwards as the body is wide there.</summary>
    public bool LiesOnTrunk { get; private init; }

    /// <exception cref="KeyNotFoundException">Nobody has such arms.</exception>
    public static (Held Left, Held Right) Named(string arms) => Sets[arms];

    private static (Held, Held) Both(Held hand) => (hand, hand);
}
