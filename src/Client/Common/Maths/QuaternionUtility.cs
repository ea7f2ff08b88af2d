/*
 * Rotates a unit axis by the given quaternion and hands the result back through the out parameter.
 * Opposite directions negate the same axis, and results keep length one as long as the quaternion
 * is normalized.
 */
namespace Kt;

/// <summary>Where the axes of something turned point to.</summary>
public static class QuaternionUtility
{
    public static void Right(Quaternion rotation, out Vector3 target) => target = Vector3.Transform(Vector3.UnitX, rotation);

    public static void Left(Quaternion rotation, out Vector3 target) => target = Vector3.Transform(-Vector3.UnitX, rotation);

    public static void Up(Quaternion rotation, out Vector3 target) => target = Vector3.Transform(Vector3.UnitY, rotation);

    public static void Down(Quaternion rotation, out Vector3 target) => target = Vector3.Transform(-Vector3.UnitY, rotation);

    /// <summary>
    /// Forward is +Z: a turn of 90 degrees about +Y takes it to (1, 0, 0).
    /// </summary>
    public static void Forward(Quaternion rotation, out Vector3 target) => target = Vector3.Transform(Vector3.UnitZ, rotation);

    public static void Back(Quaternion rotation, out Vector3 target) => target = Vector3.Transform(-Vector3.UnitZ, rotation);
}
