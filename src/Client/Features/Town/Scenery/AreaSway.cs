namespace Velmo;

/// <summary>Hangs or stands in the wind: a lantern, a sign, a cat's tail.</summary>
public sealed class AreaSway : Component
{
    private float start;

    /// <summary>Radians at most.</summary>
    public float Reach { get; set; } = 0.1f;

    protected override void OnFirstFrame() => start = Transform.LocalPosition.X;

    protected override void OnUpdate()
    {
        float turn = Reach * (AreaWind.At(start) - 0.5f + 0.5f * MathF.Sin(AreaPainter.Now * 1.9f + start));
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn);
    }
}
