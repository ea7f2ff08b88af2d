namespace Velmo.Engine;

/// <summary>A ball, such as a head or a lamp.</summary>
public sealed class SphereCollider : RoundCollider
{
    private protected override Vector3 HalfLine => default;
}
