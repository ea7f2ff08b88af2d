/*
 * Lays a chain of bones along the path that the target slot shows. Apply has PathLine measure the
 * path anew, then walks the bones in file order: each begins at place and reaches for next, which
 * becomes the place of the one after it. Nothing happens if both mixes are 0, the slot shows no
 * path or the path has no length.
 */
namespace Velmo.Engine;

/// <summary>Bones that stand along a path, one after the other.</summary>
internal sealed class PathConstraint(SkelPathConstraint file) : SkeletonConstraint(file.order)
{
    private readonly PathLine line = new();

    public float Position { get; set; }

    public float Spacing { get; set; }

    /// <summary>How much the path turns the bones, and how much it moves them.</summary>
    public Vector2 Mix { get; set; }

    public override void Rest() => (Position, Spacing, Mix) = (file.position, file.spacing, new Vector2(file.rotateMix, file.translateMix));

    public override void Apply(Skeleton skeleton)
    {
        if (Mix == default || skeleton.Slots[file.target].Attachment is not PathAttachment path) return;
        line.Follow(skeleton, skeleton.Slots[file.target], path);
        if (line.Length == 0) return;

        // As a percentage, 0.25 on a path 200 long starts at 50; otherwise Position is already a
        // distance.
        float at = file.positionMode == (int)PathPositionMode.Percent ? Position * line.Length : Position;
        (Vector2 place, float direction) = line.At(at);
        foreach (int number in file.bones)
        {
            Matrix3x2 bone = skeleton.Bones[number];
            float length = AxisX(bone).Length() * skeleton.Data.Bones[number].length;
            // This is where the bone ends, not where it begins. In the last case Spacing is a
            // share of the whole path, so 0.1 of 200 moves on by 20.
            at += (PathSpacingMode)file.spacingMode switch
            {
                PathSpacingMode.Length => length + Spacing,
                PathSpacingMode.Fixed => Spacing,
                _ => Spacing * line.Length,
            };
            (Vector2 next, float nextDirection) = line.At(at);

            bone.Translation = Vector2.Lerp(bone.Translation, place, Mix.Y);
            Vector2 way = next - place;
            if (file.rotateMode == (int)PathRotateMode.ChainScale && length > 0)
            {
                // For a bone 50 long and a way of 75, a Mix.X of 0.5 stretches by 1.25. Only the x
                // axis changes, so the bone gets longer but not wider.
                float stretch = float.Lerp(1, way.Length() / length, Mix.X);
                (bone.M11, bone.M12) = (bone.M11 * stretch, bone.M12 * stretch);
            }

            // A chain reaches from each bone to the next; otherwise each lies along the path where it stands.
            float goal = file.rotateMode == (int)PathRotateMode.Tangent || way == default ? direction : AngleOf(way);
            float turn = goal + float.DegreesToRadians(file.offsetRotation) - AngleOf(AxisX(bone));
            skeleton.Hold(number, Turned(bone, Short(turn) * Mix.X));
            (place, direction) = (next, nextDirection);
        }
    }
}
