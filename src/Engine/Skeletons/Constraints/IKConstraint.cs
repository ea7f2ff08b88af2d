/*
 * Turns one bone towards a target bone, or bends two so that the second one's tip reaches it. Rest
 * loads the file's settings, and Apply picks Aim or Reach by the number of bones. Both work on the
 * bones' matrices in radians and write back through Skeleton.Hold.
 */
namespace Velmo.Engine;

/// <summary>A bone that points at a target, or two that reach for it as an arm does.</summary>
internal sealed class IKConstraint(SkelIKConstraint file) : SkeletonConstraint(file.order)
{
    public float Mix { get; set; }

    public int BendDirection { get; set; }

    public override void Rest() => (Mix, BendDirection) = (file.mix, file.bendDirection);

    public override void Apply(Skeleton skeleton)
    {
        if (Mix == 0 || file.bones.Length == 0) return;
        Vector2 target = skeleton.Bones[file.target].Translation;
        if (file.bones.Length == 1) Aim(skeleton, file.bones[0], target);
        else Reach(skeleton, file.bones[0], file.bones[1], target);
    }

    private void Aim(Skeleton skeleton, int number, Vector2 target)
    {
        Matrix3x2 bone = skeleton.Bones[number];
        float turn = AngleOf(target - bone.Translation) - AngleOf(AxisX(bone));
        // From 170 to -170 degrees the plain difference is -340. Short makes it 20, so a Mix of
        // 0.5 turns by 10.
        skeleton.Hold(number, Turned(bone, Short(turn) * Mix));
    }

    private void Reach(Skeleton skeleton, int upper, int lower, Vector2 target)
    {
        Matrix3x2 shoulder = skeleton.Bones[upper], elbow = skeleton.Bones[lower];
        Vector2 arm = elbow.Translation - shoulder.Translation, way = target - shoulder.Translation;
        float upperLength = arm.Length(), lowerLength = AxisX(elbow).Length() * skeleton.Data.Bones[lower].length, distance = way.Length();
        if (upperLength == 0 || distance == 0) return;

        // The angle at the shoulder of a triangle with these three sides. Too far away, the arm is straight.
        float cos = (upperLength * upperLength + distance * distance - lowerLength * lowerLength) / (2 * upperLength * distance);
        // With arms of 3 and 4 and a distance of 5, cos is 0.6 and the upper arm stands about 53
        // degrees off the way. Without the clamp, Acos would give NaN where no triangle fits.
        float angle = AngleOf(way) - MathF.Acos(Math.Clamp(cos, -1, 1)) * BendDirection;
        Vector2 bent = shoulder.Translation + Towards(angle) * upperLength;
        float bend = AngleOf(target - bent) - angle, bendNow = AngleOf(AxisX(elbow)) - AngleOf(arm);

        skeleton.Hold(upper, Turned(shoulder, Short(angle - AngleOf(arm)) * Mix));
        // Both bends are measured from the upper arm, so they leave out the shoulder's own turn.
        // The elbow is read again because the upper bone has just been held.
        skeleton.Hold(lower, Turned(skeleton.Bones[lower], Short(bend - bendNow) * Mix));
    }
}
