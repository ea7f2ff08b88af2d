namespace Velmo.Engine;

internal struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public float Age;
    public float Lifetime;
    public float Size;
    public float Rotation;

    /// <summary>Keeps what was drawn by lot the same for its whole life.</summary>
    public float Chance;

    public Color Color;
}
