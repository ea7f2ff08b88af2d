namespace Velmo;

/// <summary>Sails to another place and back, and turns there.</summary>
public sealed class AreaCrossing : Component
{
    /// <summary>By how much it is further than half round before its bow shows the other way.</summary>
    private const float TurnSharpness = 7;

    private Vector3 start;
    private float size;

    /// <summary>From where it begins.</summary>
    public Vector2 End { get; set; }

    /// <summary>There and back.</summary>
    public float Seconds { get; set; } = 120;

    protected override void OnFirstFrame() => (start, size) = (Transform.LocalPosition, Transform.LocalScale.Y);

    protected override void OnUpdate()
    {
        float time = AreaPainter.Now, turn = MathF.Tau * time / Seconds;
        Vector2 way = End * (0.5f - 0.5f * MathF.Cos(turn));
        Transform.LocalPosition = start + new Vector3(way.X, way.Y - 3 * size * MathF.Sin(time * 1.1f + start.X), 0);
        float bow = Math.Clamp(MathF.Sin(turn) * TurnSharpness * MathF.Sign(End.X), -1, 1);
        Transform.LocalScale = new Vector3(size * (MathF.Abs(bow) < 0.1f ? 0.1f : bow), size, 1);
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.02f * MathF.Sin(time * 0.9f + start.X));
    }
}
