namespace Velmo.Engine;

/// <summary>All places that are no farther from a line than its radius. Besides rays, it holds off spring bones.</summary>
public abstract class RoundCollider : Collider
{
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    /// <summary>From the middle of the line to its end.</summary>
    private protected abstract Vector3 HalfLine { get; }

    internal override (Vector3 Center, float Radius) Around => (Center, HalfLine.Length() + Radius);

    internal override float Meet(Vector3 from, Vector3 way)
    {
        Vector3 half = HalfLine, aside = from - Center;
        if ((aside - Nearest(half, aside)).LengthSquared() < Radius * Radius) return float.NaN;
        if (half == default) return MeetBall(aside, way);

        // The tube between the balls at both ends: what runs along its axis does not count.
        Vector3 axis = Vector3.Normalize(half);
        float along = Vector3.Dot(aside, axis), pace = Vector3.Dot(way, axis);
        float tube = MeetBall(aside - axis * along, way - axis * pace);
        if (MathF.Abs(along + pace * tube) <= half.Length()) return tube;
        return float.MinNumber(MeetBall(aside - half, way), MeetBall(aside + half, way));
    }

    /// <summary>Moves a ball in the world out of this body, the shortest way.</summary>
    internal void PushOut(ref Vector3 place, float radius)
    {
        Matrix4x4 toWorld = Transform.LocalToWorld;
        Vector3 middle = Vector3.Transform(Center, toWorld), half = Vector3.TransformNormal(HalfLine, toWorld);
        float size = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length();
        Vector3 way = place - middle - Nearest(half, place - middle);
        float distance = way.Length(), wanted = Radius * size + radius;
        if (distance < wanted && distance > 0) place += way * (wanted / distance - 1);
    }

    private float MeetBall(Vector3 from, Vector3 way)
    {
        float a = way.LengthSquared(), b = Vector3.Dot(from, way), c = from.LengthSquared() - Radius * Radius;
        float at = (-b - MathF.Sqrt(b * b - a * c)) / a;
        return at >= 0 ? at : float.NaN;
    }

    /// <summary>The place on the line that is nearest to another one; both are seen from its middle.</summary>
    private static Vector3 Nearest(Vector3 half, Vector3 to)
    {
        float line = half.LengthSquared();
        return line > 0 ? half * Math.Clamp(Vector3.Dot(to, half) / line, -1, 1) : default;
    }
}
