namespace Velmo.Engine;

/// <summary>
/// Model files have X to the other side and the top of a picture at 0. Each way here is its own way back. What is on somebody's left stays
/// there, since everything is mirrored but the view.
/// </summary>
internal static class ModelSpace
{
    public static Vector3 Mirror(Vector3 place) => place with { X = -place.X };

    public static Quaternion Mirror(Quaternion turn) => new(turn.X, -turn.Y, -turn.Z, turn.W);

    public static Matrix4x4 Mirror(Matrix4x4 way) =>
        way with { M12 = -way.M12, M13 = -way.M13, M21 = -way.M21, M31 = -way.M31, M41 = -way.M41 };

    public static Placement Mirror(Placement it) => it with { Position = Mirror(it.Position), Rotation = Mirror(it.Rotation) };

    public static Vector2 FlipWay(Vector2 slide) => slide with { Y = -slide.Y };

    public static Vector2 Flip(Vector2 texel) => texel with { Y = 1 - texel.Y };

    /// <summary>Seen in a mirror, corners run the other way around.</summary>
    public static void Turn(Span<int> triangles)
    {
        for (int i = 0; i + 2 < triangles.Length; i += 3) (triangles[i + 1], triangles[i + 2]) = (triangles[i + 2], triangles[i + 1]);
    }
}
