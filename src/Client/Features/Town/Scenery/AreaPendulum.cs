namespace Velmo;

/// <summary>Swings to and fro as a clock does, whatever the wind.</summary>
public sealed class AreaPendulum : Component
{
    private const float Reach = 0.24f;

    /// <summary>There and back.</summary>
    public float Seconds { get; set; } = 2;

    protected override void OnUpdate() =>
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Reach * MathF.Sin((float)(Time.Now / Seconds % 1) * MathF.Tau));
}
