/*
 * Pulls bones towards a target bone by four separate mixes for turn, place, size and shear. If the
 * file says local, FollowPose changes the poses and has the skeleton place the bone again;
 * otherwise Follow builds a new world matrix for Hold. In both, relative adds the target's values
 * to the bone's own instead of approaching them.
 */
namespace Velmo.Engine;

/// <summary>Bones that follow another one, in the world or as their parents see them.</summary>
internal sealed class TransformConstraint(SkelTransformConstraint file) : SkeletonConstraint(file.order)
{
    private readonly Vector2 offsetPlace = new(file.offsetX, file.offsetY);
    private readonly Vector2 offsetScale = new(file.offsetScaleX, file.offsetScaleY);

    /// <summary>How much of its turn, place, size and shear they follow.</summary>
    public Vector4 Mix { get; set; }

    public override void Rest() => Mix = new Vector4(file.rotateMix, file.translateMix, file.scaleMix, file.shearMix);

    public override void Apply(Skeleton skeleton)
    {
        if (Mix == default) return;
        foreach (int bone in file.bones)
        {
            if (file.local) FollowPose(skeleton, bone);
            else skeleton.Hold(bone, Follow(skeleton.Bones[bone], skeleton.Bones[file.target]));
        }
    }

    private Matrix3x2 Follow(Matrix3x2 bone, in Matrix3x2 target)
    {
        Vector2 x = AxisX(bone), y = AxisY(bone), place = bone.Translation;
        Vector2 goalX = AxisX(target), goalY = AxisY(target);

        // Where y lies beside x tells the shear.
        float turn = AngleOf(goalX) + float.DegreesToRadians(file.offsetRotation) - (file.relative ? 0 : AngleOf(x));
        // With the target's axes 100 degrees apart and the bone's 95, the shear is 5. If relative,
        // it is measured from a right angle and is 10.
        float shear = AngleOf(goalY) - AngleOf(goalX) - (file.relative ? MathF.PI / 2 : AngleOf(y) - AngleOf(x));
        float angle = AngleOf(x) + Short(turn) * Mix.X;
        // The y axis takes the whole turn of x as well, so that turning alone does not shear the
        // bone.
        float angleY = AngleOf(y) + Short(turn) * Mix.X + (Short(shear) + float.DegreesToRadians(file.offsetShearY)) * Mix.W;

        Vector2 size = Mixed(new Vector2(x.Length(), y.Length()), new Vector2(goalX.Length(), goalY.Length()), offsetScale, Mix.Z);
        // The offset lies along the target's axes, so it turns and grows with the target.
        Vector2 goal = Vector2.Transform(offsetPlace, target);
        place += (file.relative ? goal : goal - place) * Mix.Y;
        (x, y) = (Towards(angle) * size.X, Towards(angleY) * size.Y);
        return new Matrix3x2(x.X, x.Y, y.X, y.Y, place.X, place.Y);
    }

    private void FollowPose(Skeleton skeleton, int bone)
    {
        BonePose target = skeleton.Poses[file.target];
        // The pose is changed in place through the ref, while target is a copy. PlaceByPose comes
        // last because it has to see the finished pose.
        ref BonePose pose = ref skeleton.Poses[bone];
        // Degrees here, unlike in Follow. Only an approach takes the short way round; a relative
        // turn is added in full.
        pose.Rotation += (file.relative ? target.Rotation + file.offsetRotation : MathF.IEEERemainder(target.Rotation + file.offsetRotation - pose.Rotation, 360)) * Mix.X;
        pose.Place += (target.Place + offsetPlace - (file.relative ? default : pose.Place)) * Mix.Y;
        pose.Scale = Mixed(pose.Scale, target.Scale, offsetScale, Mix.Z);
        float shear = target.Shear.Y + file.offsetShearY - (file.relative ? 0 : pose.Shear.Y);
        pose.Shear.Y += (file.relative ? shear : MathF.IEEERemainder(shear, 360)) * Mix.W;
        skeleton.PlaceByPose(bone);
    }

    /// <summary>
    /// For a size of 2, a goal of 1.5, no offset and a mix of 0.5, relative gives 2 * 1.25 = 2.5,
    /// and otherwise the size moves halfway to 1.75.
    /// </summary>
    private Vector2 Mixed(Vector2 size, Vector2 goal, Vector2 offset, float mix) =>
        file.relative ? size * (Vector2.One + (goal - Vector2.One + offset) * mix) : size + (goal - size + offset) * mix;
}
