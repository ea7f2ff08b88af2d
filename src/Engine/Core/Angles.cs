namespace Velmo.Engine;

/// <summary>Turns about the axes in degrees (about Z, then X, then Y), to and from quaternions.</summary>
public static class Angles
{
    public static Quaternion ToQuaternion(Vector3 degrees) => Quaternion.CreateFromYawPitchRoll(
        float.DegreesToRadians(degrees.Y), float.DegreesToRadians(degrees.X), float.DegreesToRadians(degrees.Z));

    /// <summary>Each angle from 0 up to, but without, 360.</summary>
    public static Vector3 FromQuaternion(Quaternion q)
    {
        float sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        if (MathF.Abs(sinX) > 0.99999f) // Looking straight up or down: only the sum of the other two turns is known.
            return new Vector3(Degrees(MathF.Asin(sinX)), Degrees(2 * MathF.Atan2(q.Y, q.W)), 0);
        return new Vector3(
            Degrees(MathF.Asin(sinX)),
            Degrees(MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y))),
            Degrees(MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z))));
    }

    /// <summary>Upright, with +Z along a way of any length.</summary>
    public static Quaternion Along(Vector3 way) =>
        Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -MathF.Atan2(way.Y, MathF.Sqrt(way.X * way.X + way.Z * way.Z)), 0);

    private static float Degrees(float radians)
    {
        float degrees = float.RadiansToDegrees(radians);
        return degrees < 0 ? degrees + 360 : degrees;
    }
}
