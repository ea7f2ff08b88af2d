namespace Velmo.Engine;

/// <summary>How a bone stands beside its parent. Degrees.</summary>
internal struct BonePose(SkelBone bone)
{
    public float Rotation = bone.rotation;
    public Vector2 Place = new(bone.x, bone.y);
    public Vector2 Scale = new(bone.scaleX, bone.scaleY);
    public Vector2 Shear = new(bone.shearX, bone.shearY);

    public readonly Matrix3x2 Matrix => Turned(Rotation);

    /// <summary>The bone as the skeleton sees it, with as much of its parent's turns and sizes as it takes over.</summary>
    public readonly Matrix3x2 Under(in Matrix3x2 parent, BoneTransformMode mode)
    {
        if (mode == BoneTransformMode.Normal) return Matrix * parent;
        Matrix3x2 own = mode switch
        {
            BoneTransformMode.OnlyTranslation => Matrix,
            BoneTransformMode.NoRotationOrReflection => Matrix * StretchOf(parent),
            _ => Turned(0) * TurnOf(parent, mode),
        };
        own.Translation = Vector2.Transform(Place, parent);
        return own;
    }

    private readonly Matrix3x2 Turned(float rotation)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(rotation + Shear.X));
        Vector2 x = new(cos, sin), y = new(-sin, cos);
        if (Shear.X != Shear.Y)
        {
            (sin, cos) = MathF.SinCos(float.DegreesToRadians(rotation + Shear.Y));
            y = new Vector2(-sin, cos);
        }

        (x, y) = (x * Scale.X, y * Scale.Y);
        return new Matrix3x2(x.X, x.Y, y.X, y.Y, Place.X, Place.Y);
    }

    /// <summary>How much longer and wider the parent makes things, along its own axes, without turning them.</summary>
    private static Matrix3x2 StretchOf(in Matrix3x2 parent)
    {
        var axis = new Vector2(parent.M11, parent.M12);
        float length = axis.Length();
        if (length == 0) return default;
        float width = MathF.Abs(parent.GetDeterminant()) / length;
        axis /= length;
        var turn = new Matrix3x2(axis.X, axis.Y, -axis.Y, axis.X, 0, 0);
        var back = new Matrix3x2(axis.X, -axis.Y, axis.Y, axis.X, 0, 0);
        return back * Matrix3x2.CreateScale(length, width) * turn;
    }

    /// <summary>Where the bone points under its parent, in its own size.</summary>
    private readonly Matrix3x2 TurnOf(in Matrix3x2 parent, BoneTransformMode mode)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Rotation));
        Vector2 axis = Vector2.TransformNormal(new Vector2(cos, sin), parent);
        axis = axis == default ? Vector2.UnitX : Vector2.Normalize(axis);
        float side = mode == BoneTransformMode.NoScale && parent.GetDeterminant() < 0 ? -1 : 1;
        return new Matrix3x2(axis.X, axis.Y, -axis.Y * side, axis.X * side, 0, 0);
    }
}
