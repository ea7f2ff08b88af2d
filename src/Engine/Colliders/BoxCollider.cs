namespace Velmo.Engine;

/// <summary>A box, such as a floor or a wall.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    internal override (Vector3 Center, float Radius) Around => (Center, Size.Length() / 2);

    internal override float Meet(Vector3 from, Vector3 way)
    {
        // Where the ray enters and leaves the space between each pair of sides.
        Vector3 low = (Center - Size / 2 - from) / way, high = (Center + Size / 2 - from) / way;
        Vector3 enters = Vector3.Min(low, high), leaves = Vector3.Max(low, high);
        float enter = MathF.Max(enters.X, MathF.Max(enters.Y, enters.Z)), leave = MathF.Min(leaves.X, MathF.Min(leaves.Y, leaves.Z));
        return enter >= 0 && enter <= leave ? enter : float.NaN;
    }
}
