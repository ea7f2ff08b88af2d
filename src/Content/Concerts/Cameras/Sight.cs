using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>What a camera sees at one moment, in a window of 16:9.</summary>
/// <param name="Eye">Metres on the stage: people look to +Z, and +X is the picture's left.</param>
/// <param name="Turn">In degrees, as the game turns things.</param>
/// <param name="Lens">Degrees from the picture's lower to its upper edge.</param>
internal readonly record struct Sight(Vector3 Eye, Vector3 Turn, float Lens)
{
    public const float Aspect = 16f / 9;

    private float HalfHeight => HalfHeightOf(Lens);

    /// <summary>How far away a camera stands that sees so many metres from left to right.</summary>
    public static float DistanceFor(float width, float lens) => width / (2 * Aspect * HalfHeightOf(lens));

    /// <summary>Turned so that a point of the stage stands at a place of the picture.</summary>
    /// <param name="place">From the upper left (0, 0) to the lower right (1, 1).</param>
    /// <param name="roll">Degrees by which the picture leans.</param>
    public static Sight On(Vector3 eye, Vector3 point, Vector2 place, float lens, float roll)
    {
        Vector3 way = Vector3.Normalize(point - eye);
        float half = HalfHeightOf(lens);
        Vector3 ray = Vector3.Normalize(new((2 * place.X - 1) * half * Aspect, (1 - 2 * place.Y) * half, 1));
        ray = Vector3.Transform(ray, Angles.ToQuaternion(new(0, 0, roll)));
        float pitch = MathF.Acos(way.Y / MathF.Sqrt(ray.Y * ray.Y + ray.Z * ray.Z)) - MathF.Atan2(ray.Z, ray.Y);
        float ahead = ray.Y * MathF.Sin(pitch) + ray.Z * MathF.Cos(pitch);
        float yaw = MathF.Atan2(way.X, way.Z) - MathF.Atan2(ray.X, ahead);
        // Whoever looks at the stage is turned by about 180 degrees, and into the crowd by 0: curves must not leap there.
        float degrees = float.RadiansToDegrees(yaw);
        return new Sight(eye, new Vector3(float.RadiansToDegrees(pitch), degrees < -90 ? degrees + 360 : degrees, roll), lens);
    }

    /// <summary>Where a point of the stage stands in the picture, as in <see cref="On"/>.</summary>
    public Vector2 PlaceOf(Vector3 point)
    {
        Vector3 seen = Vector3.Transform(point - Eye, Quaternion.Inverse(Angles.ToQuaternion(Turn)));
        float reach = seen.Z * HalfHeight;
        return new Vector2(0.5f + seen.X / (2 * reach * Aspect), 0.5f - seen.Y / (2 * reach));
    }

    private static float HalfHeightOf(float lens) => MathF.Tan(float.DegreesToRadians(lens) / 2);
}
