namespace Velmo.Content.Drawing;

/// <summary>An arm that either hangs at two angles or reaches with its wrist for a place around the head.</summary>
/// <param name="Target">The wrist's place, or null for a hanging arm.</param>
/// <param name="Elbow">Its place, where an arm points at the viewer and its bones look shorter; otherwise the bones decide.</param>
/// <param name="HandTurn">Degrees by which the hand leaves the line of the forearm.</param>
/// <param name="IsHigh">Bends the elbow upwards instead of down.</param>
/// <param name="IsOnTop">Draws forearm and hand once more over the head.</param>
internal sealed record ArmPose(
    float Upper, float Fore, Vector2? Target, Vector2? Elbow, HandShape Hand, float HandTurn, string? Holds, float HoldsAt, bool IsHigh, bool IsOnTop,
    bool IsMirrored)
{
    public static readonly ArmPose Hanging = Read(new PageLine("arm hang 12 7", default));

    /// <summary>Of the viewer's right arm, on the drawn-up knee of somebody seen from the side.</summary>
    public static readonly ArmPose OnKnee = Read(new PageLine("arm at 94 124 elbow 56 124 hand relaxed turn 34", default));

    public ArmPose Mirrored() => this with { Target = Flip(Target), Elbow = Flip(Elbow), HandTurn = -HandTurn, HoldsAt = -HoldsAt };

    public static ArmPose Read(PageLine line)
    {
        Vector2? target = line.Place("at");
        Vector2 angles = target ?? line.Place("hang") ?? throw new InvalidDataException($"\"{line}\" tells neither where the hand is (\"at\") nor how the arm hangs (\"hang\").");
        HandShape hand = Enum.Parse<HandShape>(line.Word("hand") ?? "Relaxed", true);
        string? holds = line.Word("holds");
        return new ArmPose(
            angles.X, angles.Y, target, line.Place("elbow"),
            holds is null ? hand : HandShape.Fist, line.Number("turn", 0), holds, line.Number("slant", 0),
            line.Has("high"), line.Has("top"), line.Has("flip"));
    }

    private static Vector2? Flip(Vector2? place) => place is { } here ? here with { X = -here.X } : null;
}
