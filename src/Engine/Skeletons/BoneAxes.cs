using System.Runtime.Intrinsics;

namespace Velmo.Engine;

/// <summary>A bone in the world: where its axes point, and its origin. Corners are placed by it, thousands in each frame.</summary>
internal readonly struct BoneAxes
{
    private readonly Vector128<float> x;
    private readonly Vector128<float> y;
    private readonly Vector128<float> origin;

    /// <param name="toWorld">Of the skeleton.</param>
    public BoneAxes(in Matrix3x2 bone, in Matrix4x4 toWorld)
    {
        Vector4 right = toWorld.X, up = toWorld.Y;
        x = (right * bone.M11 + up * bone.M12).AsVector128();
        y = (right * bone.M21 + up * bone.M22).AsVector128();
        origin = (right * bone.M31 + up * bone.M32 + toWorld.W).AsVector128();
    }

    /// <summary>Adds a corner as far as this bone holds it.</summary>
    public Vector128<float> Add(Vector128<float> place, Vector2 corner, float weight)
    {
        place = Vector128.MultiplyAddEstimate(x, Vector128.Create(corner.X), place);
        place = Vector128.MultiplyAddEstimate(y, Vector128.Create(corner.Y), place);
        return Vector128.MultiplyAddEstimate(origin, Vector128.Create(weight), place);
    }

    public Vector128<float> Place(Vector2 corner) =>
        Vector128.MultiplyAddEstimate(x, Vector128.Create(corner.X), Vector128.MultiplyAddEstimate(y, Vector128.Create(corner.Y), origin));
}
