namespace Velmo.Engine;

/// <summary>Where a ray met something.</summary>
public readonly record struct RayHit(Collider Collider, float Distance, Vector3 Place);
