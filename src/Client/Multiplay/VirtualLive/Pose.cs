/*
 * Carries position, rotation and scale, blended for PlaceTrack.
 */
namespace Velmo.Multiplay;

internal readonly record struct Pose(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    /// <summary>
    /// A share of 0 gives from, 1 gives to.
    /// </summary>
    public static Pose Between(in Pose from, in Pose to, float share) => new(
        Vector3.Lerp(from.Position, to.Position, share), Quaternion.Slerp(from.Rotation, to.Rotation, share), Vector3.Lerp(from.Scale, to.Scale, share));
}
