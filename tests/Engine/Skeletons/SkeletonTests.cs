/*
 * Builds small skeletons in memory and compares their bone matrices, mesh corners and attachments
 * with values worked out by hand. The bone and constraint tests go through Data, which wraps a
 * bone list in a SkelFile, lets a callback add constraints or slots and hands the file to
 * SkeletonData. A Skeleton made from that already stands in its setup pose with the constraints
 * applied, so these tests read Bones straight after construction. The tests of corners and skins
 * start from SampleSkeleton instead.
 */
using System.Numerics;

namespace Velmo.Engine.Tests.Skeletons;

public class SkeletonTests
{
    /// <summary>The parent is turned by 90 degrees, twice as long and mirrored across; the child lies at (1, 0) and is turned by 30.</summary>
    [Theory]
    [InlineData(BoneTransformMode.Normal, 0.5f, 1.732f, 0.866f, -1f)]
    [InlineData(BoneTransformMode.OnlyTranslation, 0.866f, 0.5f, -0.5f, 0.866f)]
    [InlineData(BoneTransformMode.NoRotationOrReflection, 0.866f, 1f, -0.5f, 1.732f)]
    [InlineData(BoneTransformMode.NoScale, 0.277f, 0.961f, 0.961f, -0.277f)]
    [InlineData(BoneTransformMode.NoScaleOrReflection, 0.277f, 0.961f, -0.961f, 0.277f)]
    public void Bones_take_over_what_their_mode_says(BoneTransformMode mode, float x1, float x2, float y1, float y2)
    {
        // The child names no parent and so hangs from bone 0, whose axes come out as (0, 2) and
        // (1, 0). In Normal mode its own X axis (0.866, 0.5) becomes 0.866 * (0, 2) + 0.5 * (1, 0)
        // = (0.5, 1.732). NoScale brings that to length 1, (0.277, 0.961), and keeps the mirrored
        // Y axis; NoScaleOrReflection turns the Y axis round to (-0.961, 0.277).
        var skeleton = new Skeleton(Data(
            [new SkelBone { rotation = 90, scaleX = 2, scaleY = -1 }, new SkelBone { x = 1, rotation = 30, transformMode = (int)mode }]));

        Matrix3x2 child = skeleton.Bones[1];

        Near(new Vector2(x1, x2), new Vector2(child.M11, child.M12));
        Near(new Vector2(y1, y2), new Vector2(child.M21, child.M22));
        // The mode touches just the axes: the child's place (1, 0) goes through the parent's full
        // matrix in all five cases.
        Near(new Vector2(0, 2), child.Translation);
    }

    [Fact]
    public void Corners_follow_their_bones_and_are_bent()
    {
        SkelFile file = SampleSkeleton.Create();
        (file.ik, file.transform, file.path) = ([], [], []);
        file.animationList.animations = file.animationList.animations[..1];
        // With constraints and bone timelines emptied, the bones keep their setup pose while the
        // animation plays, so the bent corner below can still be worked out from Bones[1].
        SkelAnimation move = file.animationList.animations[0];
        (move.ik, move.transform, move.path, move.bone) = (new(), new(), new(), new());
        var data = new SkeletonData(file, []);
        var skeleton = new Skeleton(data);
        var tracks = new SkeletonTracks(data);
        var mesh = (ShapeAttachment)skeleton.Slots[1].Attachment!;
        Vector2 arm = Vector2.Transform(new Vector2(5, 0), skeleton.Bones[1]), hand = Vector2.Transform(new Vector2(-15, 0), skeleton.Bones[2]);

        Vector2[] places = mesh.Shape.Place(skeleton, skeleton.Slots[1]);
        // Corner 1 hangs on two bones with equal weight, hence the mean of the two places, each
        // given in the space of its own bone.
        Near((arm + hand) / 2, places[1]);

        // At one second the animation shifts the corner by (1, -2) in the space of its first bone.
        // That bone weighs half, so half the shift arrives; TransformNormal turns it without
        // adding the bone's position.
        tracks.Play(0, "a", loops: false)!.TrackTime = 1;
        skeleton.Pose(tracks);
        Vector2[] bent = mesh.Shape.Place(skeleton, skeleton.Slots[1]);
        Near(places[1] + Vector2.TransformNormal(new Vector2(1, -2), skeleton.Bones[1]) / 2, bent[1]); // the first of its two bones
        Assert.Equal([1, 0], skeleton.DrawOrder);
        Assert.Null(skeleton.Slots[0].Attachment);
    }

    [Fact]
    public void A_skin_shows_over_the_default_one()
    {
        var skeleton = new Skeleton(new SkeletonData(SampleSkeleton.Create(), []));
        SkeletonAttachment plain = skeleton.Slots[0].Attachment!, sleeve = skeleton.Slots[1].Attachment!;

        skeleton.Skin = skeleton.Data.Skins[1];

        // The second skin brings its own attachment for slot 0 but none for slot 1, which
        // therefore keeps the very same object from the default skin.
        Assert.NotSame(plain, skeleton.Slots[0].Attachment);
        Assert.Same(sleeve, skeleton.Slots[1].Attachment);
    }

    [Theory]
    [InlineData(1f, 1f, 1, 0f)]
    [InlineData(1f, 1f, -1, 90f)] // bent to the other side
    [InlineData(9f, 9f, 1, 45f)] // too far away: straight
    public void An_arm_reaches_for_its_target(float x, float y, int bend, float upper)
    {
        // Two bones of length 1 reach for (1, 1): the upper one lies at 0 degrees and the lower
        // one rises from (1, 0), or with the other bend the upper one stands at 90 and the lower
        // one runs across from (0, 1). Bone 3 marks the hand at the end of the lower bone.
        var skeleton = new Skeleton(Data(
            [new SkelBone(), new SkelBone { length = 1 }, new SkelBone { parent = 1, x = 1, length = 1 }, new SkelBone { parent = 2, x = 1 }, new SkelBone { x = x, y = y }],
            file => file.ik.Add(new SkelIKConstraint { bones = [1, 2], target = 4, bendDirection = (sbyte)bend })));

        // Just the targets at (1, 1) are within the reach of 2; for (9, 9) the hand cannot arrive
        // and the angle alone is checked.
        if (x == 1) Near(new Vector2(x, y), skeleton.Bones[3].Translation);
        Assert.Equal(upper, AngleOf(skeleton.Bones[1]), 0.01);
    }

    [Fact]
    public void Constraints_act_in_their_order()
    {
        SkelBone[] bones = [new(), new() { x = 5, rotation = 40 }, new() { x = 1 }, new() { x = 9, y = 3 }];
        var follow = new SkelTransformConstraint { order = 0, bones = [2], target = 1, translateMix = 1, rotateMix = 0.5f, offsetRotation = 20 };
        var aim = new SkelIKConstraint { order = 1, bones = [2], target = 3 };

        var skeleton = new Skeleton(Data(bones, file => file.transform.Add(follow)));
        Near(new Vector2(5, 0), skeleton.Bones[2].Translation);
        // The target's 40 degrees plus the offset of 20 make 60, and a mix of 0.5 from the bone's
        // own 0 gives 30.
        Assert.Equal(30, AngleOf(skeleton.Bones[2]), 0.01);

        // The constraints sit in separate lists, so their order fields decide. Following comes
        // first and moves the bone to (5, 0); aiming from there at (9, 3) gives atan2(3, 4), about
        // 36.9 degrees. Aimed first, from (1, 0), the bone would be turned away again by the
        // following.
        skeleton = new Skeleton(Data(bones, file => (file.ik, file.transform) = ([aim], [follow])));
        Near(new Vector2(5, 0), skeleton.Bones[2].Translation);
        Assert.Equal(MathF.Atan2(3, 4) * 180 / MathF.PI, AngleOf(skeleton.Bones[2]), 0.01);
    }

    [Theory]
    [InlineData(true, 25f)]
    [InlineData(false, 35f)]
    public void Local_constraints_read_poses(bool relative, float rotation)
    {
        var skeleton = new Skeleton(Data(
            [new SkelBone { rotation = 70 }, new SkelBone { rotation = 30 }, new SkelBone { rotation = 10 }],
            file => file.transform.Add(new SkelTransformConstraint { bones = [2], target = 1, local = true, relative = relative, rotateMix = relative ? 0.5f : 1, offsetRotation = relative ? 0 : 5 })));

        // Relative adds to the bone's own pose: 10 + 30 * 0.5 = 25. Otherwise the target's pose
        // replaces it: 30 + 5 = 35. Both use the target's local 30 degrees, and the parent's 70
        // come on top for the world angle.
        Assert.Equal(70 + rotation, AngleOf(skeleton.Bones[2]), 0.01);
    }

    [Fact]
    public void Bones_stand_along_a_path()
    {
        // A straight line from (0, 0) to (9, 0), its curve as fast everywhere.
        var path = new SkelAttachment
        {
            type = (byte)SkelAttachmentType.Path, constantSpeed = true, vertexCount = 6, lengths = [9, 9],
            vertices = new SkeletonBinary.Vertices { vertices = [-3, 0, 0, 0, 3, 0, 6, 0, 9, 0, 12, 0] },
        };
        // The slot names its attachment by key and the default skin holds the path under that key,
        // so both entries are needed for the constraint to find its rail.
        var skeleton = new Skeleton(Data([new SkelBone(), new SkelBone { y = 4, rotation = 50 }, new SkelBone { y = 7 }], file =>
        {
            file.slots.Add(new SkelSlot { attachment = "rail" });
            file.defaultSkin.slots.Add(new SkelSkinSlot { attachments = { new SkelSkinEntry { key = "rail", attachment = path } } });
            file.path.Add(new SkelPathConstraint
            {
                bones = [1, 2], positionMode = (int)PathPositionMode.Percent, position = 0.5f, spacingMode = (int)PathSpacingMode.Fixed, spacing = 6, rotateMix = 1, translateMix = 1,
            });
        }));

        // Half of the length 9 is 4.5; the fixed spacing of 6 puts the next bone at 10.5, which is
        // 1.5 past the end.
        Near(new Vector2(4.5f, 0), skeleton.Bones[1].Translation);
        Near(new Vector2(10.5f, 0), skeleton.Bones[2].Translation); // goes straight on after the end
        Assert.Equal(0, AngleOf(skeleton.Bones[1]), 0.01);
    }

    /// <summary>
    /// The change runs before SkeletonData is built, because that is what the skeleton reads; later
    /// edits to the file are not what these tests look at.
    /// </summary>
    internal static SkeletonData Data(SkelBone[] bones, Action<SkelFile>? change = null)
    {
        var file = new SkelFile { bones = [.. bones] };
        change?.Invoke(file);
        return new SkeletonData(file, []);
    }

    /// <summary>
    /// Takes the direction of the X axis, the matrix's first row, so the length of the bone and a
    /// mirrored Y axis have no influence. The result lies between -180 and 180.
    /// </summary>
    internal static float AngleOf(in Matrix3x2 bone) => MathF.Atan2(bone.M12, bone.M11) * 180 / MathF.PI;

    /// <summary>
    /// The tolerance has to cover expected values rounded to three digits, which can be off by
    /// 0.0007 when both coordinates are.
    /// </summary>
    private static void Near(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.002f, $"{actual} instead of {expected}");
}
