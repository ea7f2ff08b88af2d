namespace Velmo.Engine;

/// <summary>Asks what lies on a straight way through the world.</summary>
public static class Rays
{
    private static readonly Comparison<RayHit> NearFirst = static (a, b) => a.Distance.CompareTo(b.Distance);

    /// <summary>The first body on the way; none when it is free.</summary>
    /// <param name="way">Any length: only its direction counts.</param>
    public static RayHit? First(Vector3 from, Vector3 way, float length = float.PositiveInfinity, uint layers = uint.MaxValue)
    {
        RayHit? first = null;
        way = Vector3.Normalize(way);
        foreach (Collider collider in GameLoop.Current.Colliders.Items)
            if (Meet(collider, from, way, layers) is { } hit && hit.Distance <= (first?.Distance ?? length)) first = hit;
        return first;
    }

    /// <summary>Everything on the way, the nearest first, into a list of the caller's.</summary>
    /// <inheritdoc cref="First"/>
    public static void All(List<RayHit> hits, Vector3 from, Vector3 way, float length = float.PositiveInfinity, uint layers = uint.MaxValue)
    {
        hits.Clear();
        way = Vector3.Normalize(way);
        foreach (Collider collider in GameLoop.Current.Colliders.Items)
            if (Meet(collider, from, way, layers) is { } hit && hit.Distance <= length) hits.Add(hit);
        hits.Sort(NearFirst);
    }

    private static bool IsFarFrom(Collider collider, Vector3 from, Vector3 way)
    {
        Matrix4x4 toWorld = collider.Transform.LocalToWorld;
        (Vector3 center, float radius) = collider.Around;
        Vector3 middle = Vector3.Transform(center, toWorld) - from;
        // No way of stretching makes anything larger than all three axes together.
        float reach = radius * radius * (toWorld.X.AsVector3().LengthSquared() + toWorld.Y.AsVector3().LengthSquared() + toWorld.Z.AsVector3().LengthSquared());
        return (middle - way * MathF.Max(0, Vector3.Dot(middle, way))).LengthSquared() > reach;
    }

    private static RayHit? Meet(Collider collider, Vector3 from, Vector3 way, uint layers)
    {
        if ((layers & (1u << collider.SceneObject.Layer)) == 0 || IsFarFrom(collider, from, way)) return null;
        Matrix4x4 toLocal = collider.Transform.WorldToLocal;
        float distance = collider.Meet(Vector3.Transform(from, toLocal), Vector3.TransformNormal(way, toLocal));
        return float.IsFinite(distance) ? new RayHit(collider, distance, from + way * distance) : null;
    }
}
