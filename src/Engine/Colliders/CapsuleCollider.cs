namespace Velmo.Engine;

/// <summary>A tube with round ends, such as an arm. It stands along the object's Y axis.</summary>
public sealed class CapsuleCollider : RoundCollider
{
    /// <summary>From end to end, the round ones included.</summary>
    public float Height { get; set; } = 2;

    private protected override Vector3 HalfLine => new(0, MathF.Max(0, Height / 2 - Radius), 0);
}
