/*
 * Builds one small skeleton as the objects of the file format and turns it into bytes, for tests
 * that read, copy, damage and play skeletons. Create fills bones, slots, constraints, skins, an
 * event and two animations: "a", made by Move, and the empty "b". Entries point at each other by
 * their index in these lists, so inserting or reordering one changes what the others mean. Names,
 * numbers and counts are checked by the tests that use them; change them only together. Write
 * takes what Create returns, also after a test has altered it.
 */
namespace Velmo.Engine.Tests.Skeletons;

/// <summary>A skeleton with one of everything that a file can hold.</summary>
internal static class SampleSkeleton
{
    /// <summary>
    /// Tests pass 3.5 and 3.6 as version to get both binary layouts. Without nonessential, fps,
    /// imagesPath and the arm's colour stay at 0, null and -1. The arm hangs on the root and the
    /// hand on the arm, 20 further along x. The three constraints have the orders 0, 1 and 2
    /// between them, in a sequence other than that of the lists: transform first, then ik, then
    /// path. The skin "winter" has the same key "shirt" as the default skin but the path "wool".
    /// </summary>
    public static SkelFile Create(string version = "3.6", bool nonessential = false) => new()
    {
        hash = "abc", version = version, width = 200, height = 300, nonessential = nonessential, fps = nonessential ? 30 : 0, imagesPath = nonessential ? "./images/" : null,
        bones =
        [
            new SkelBone { name = "root" },
            new SkelBone { name = "arm", parent = 0, x = 10, length = 20, rotation = 30, color = nonessential ? 0x11223344 : -1 },
            new SkelBone { name = "hand", parent = 1, x = 20, transformMode = (int)BoneTransformMode.NoScale },
        ],
        slots =
        [
            new SkelSlot { name = "body", bone = 0, attachment = "shirt", color = 0x7F7F7FFF },
            new SkelSlot { name = "sleeve", bone = 1, attachment = "sleeve", blendMode = (int)SlotBlendMode.Additive },
        ],
        ik = [new SkelIKConstraint { name = "reach", order = 1, bones = [1], target = 2, bendDirection = -1 }],
        transform = [new SkelTransformConstraint { name = "follow", order = 0, bones = [2], target = 0, offsetX = 3, rotateMix = 0.5f }],
        path = [new SkelPathConstraint { name = "rail", order = 2, bones = [2], target = 0, position = 4, spacing = 5, positionMode = (int)PathPositionMode.Fixed }],
        defaultSkin = new SkelSkin
        {
            name = SkelFile.DefaultSkinName,
            slots =
            [
                new SkelSkinSlot
                {
                    // A slot finds an attachment by its key, while path names the picture, here
                    // "cloth", which the tests must have in their atlas. In the mesh of slot 1,
                    // bones holds for each vertex a count and then that many bones: one (1), two
                    // (1, 2), one (2). Each of these four has x, y and weight in vertices. The
                    // second vertex is given twice, as 5 from the arm and as -15 from the hand,
                    // which is the same place since the hand is 20 further out. The counts have to
                    // agree, or the mesh cannot be read.
                    slot = 0,
                    attachments =
                    [
                        Entry("shirt", new SkelAttachment { type = 0, path = "cloth", x = 1, y = 2, width = 30, height = 40 }),
                        Entry("box", Shape(SkelAttachmentType.BoundingBox)),
                        Entry("rail", Shape(SkelAttachmentType.Path, lengths: [7])),
                        Entry("point", new SkelAttachment { type = (byte)SkelAttachmentType.Point, rotation = 90, x = 5 }),
                        Entry("cut", Shape(SkelAttachmentType.Clipping)),
                        Entry("unknown", new SkelAttachment { type = 9 }),
                    ],
                },
                new SkelSkinSlot
                {
                    slot = 1,
                    attachments =
                    [
                        Entry("sleeve", new SkelAttachment
                        {
                            type = (byte)SkelAttachmentType.Mesh, vertexCount = 3, uvs = [0, 0, 1, 0, 1, 1], triangles = [0, 1, 2], hullLength = 3,
                            vertices = new SkeletonBinary.Vertices { bones = [1, 1, 2, 1, 2, 1, 2], vertices = [0, 0, 1, 5, 0, 0.5f, -15, 0, 0.5f, 0, 5, 1] },
                        }),
                        Entry("torn", new SkelAttachment { type = (byte)SkelAttachmentType.LinkedMesh, path = "cloth", parentMesh = "sleeve", inheritDeform = true }),
                    ],
                },
            ],
        },
        skins = [new SkelSkin { name = "winter", slots = [new SkelSkinSlot { slot = 0, attachments = [Entry("shirt", new SkelAttachment { path = "wool" })] }] }],
        events = [new SkelEvent { name = "step", intValue = -1, floatValue = 0.5f, stringValue = "" }],
        animationList = new SkelAnimationList { animations = [Move("a"), new SkelAnimation { s_name = "b" }] },
    };

    /// <summary>
    /// The array holds just the bytes written and is the caller's own, so a test may cut or
    /// overwrite it.
    /// </summary>
    public static byte[] Write(SkelFile file)
    {
        using var stream = new MemoryStream();
        file.Write(stream);
        return stream.ToArray();
    }

    private static SkelSkinEntry Entry(string key, SkelAttachment attachment) => new() { key = key, attachment = attachment };

    /// <summary>
    /// Three corners as plain x, y pairs without bones, so six numbers for vertexCount 3; a mesh
    /// with bones has triples instead. Without lengths the array is empty, not null.
    /// </summary>
    private static SkelAttachment Shape(SkelAttachmentType type, params float[] lengths) => new()
    {
        type = (byte)type, vertexCount = 3, vertices = new SkeletonBinary.Vertices { vertices = [0, 0, 10, 0, 10, 10] }, lengths = lengths,
    };

    /// <summary>Every kind of timeline, one with a kind that nobody knows, and every kind of curve.</summary>
    private static SkelAnimation Move(string name) => new()
    {
        s_name = name,
        slot =
        {
            timelineSets =
            [
                new SkelAnimationSlotTimelineSet
                {
                    // The kind decides which fields of a frame count: names for 0, colours for 1
                    // and 2. Frames without f_time stand at 0. The attachment timeline has a frame
                    // with a name, one without and one with an empty name, so all three have to
                    // survive reading and writing. Kind 7 has two frames of nothing but defaults.
                    vi_slotIndex = 0,
                    timelines =
                    [
                        new SkelAnimationSlotTimeline { b_timelineType = 0, frames = [new() { s_attachmentName = "shirt" }, new() { f_time = 1 }, new() { f_time = 2, s_attachmentName = "" }] },
                        new SkelAnimationSlotTimeline { b_timelineType = 1, frames = [new() { i_color = 0x11223344 }, new() { f_time = 1 }] },
                        new SkelAnimationSlotTimeline { b_timelineType = 2, frames = [new() { i_color2 = 0x223344 }] },
                        new SkelAnimationSlotTimeline { b_timelineType = 7, frames = [new(), new()] },
                    ],
                },
            ],
        },
        bone =
        {
            timelineSets =
            [
                new SkelAnimationBoneTimelineSet
                {
                    // Bone 1 is the arm.
                    vi_boneIndex = 1,
                    timelines =
                    [
                        new SkelAnimationBoneTimeline
                        {
                            // Three frames, three curves: kind 2 with its four numbers, kind 1,
                            // and none set on the last frame, which no other follows. The last
                            // frame at 2 seconds is also the latest in the animation, so it
                            // settles how long a test must play to come round again. Kind 0 uses
                            // f_rotation, while the timelines of kinds 1 and 3 below use f_x and
                            // f_y.
                            b_timelineType = 0,
                            frames =
                            [
                                new() { f_rotation = 10, curve = new SkelCurve { b_curveType = 2, f_c1 = 0.1f, f_c2 = 0.2f, f_c3 = 0.3f, f_c4 = 1 } },
                                new() { f_time = 1, f_rotation = 20, curve = new SkelCurve { b_curveType = 1 } },
                                new() { f_time = 2, f_rotation = 30 },
                            ],
                        },
                        new SkelAnimationBoneTimeline { b_timelineType = 1, frames = [new() { f_x = 1, f_y = 2 }] },
                        new SkelAnimationBoneTimeline { b_timelineType = 3, frames = [new() { f_x = 3, f_y = 4 }] },
                    ],
                },
            ],
        },
        ik = { timelines = [new SkelAnimationIKTimeline { frames = [new() { f_mix = 1 }, new() { f_time = 1, f_mix = 0, sb_bendDirection = -1 }] }] },
        transform = { timelines = [new SkelAnimationTransformTimeline { frames = [new() { f_rotate_mix = 1, f_shear_mix = 0.5f }] }] },
        path =
        {
            timelineSets =
            [
                new SkelAnimationPathTimelineSet
                {
                    // Kinds 0 and -3 carry f_value, kind 2 the two mixes. The kind is a signed
                    // number here, unlike those of slots and bones.
                    timelines =
                    [
                        new SkelAnimationPathTimeline { sb_timelineType = 0, frames = [new() { f_value = 6 }, new() { f_time = 1, f_value = 8 }] },
                        new SkelAnimationPathTimeline { sb_timelineType = -3, frames = [new() { f_value = 1 }] },
                        new SkelAnimationPathTimeline { sb_timelineType = 2, frames = [new() { f_rotateMix = 1, f_translateMix = 0.5f }] },
                    ],
                },
            ],
        },
        skin =
        {
            skinSets =
            [
                new SkelAnimationSkinSet
                {
                    slots =
                    [
                        new SkelAnimationSkinSlot
                        {
                            // Slot 1 and "sleeve" lead to the mesh in the default skin. The first
                            // frame moves nothing; the second gives two values from position 2 on.
                            // Further down, the two draw order changes each swap the only two
                            // slots, once by moving slot 0 up and once by moving slot 1 down. The
                            // events carry int.MinValue and 1 << 30, which need the longest form
                            // of a signed number, and a character that takes more than one byte in
                            // UTF-8.
                            vi_slotIndex = 1,
                            timelines = [new SkelAnimationSkinDeformTimeline { s_name = "sleeve", frames = [new(), new() { f_time = 1, vi_startVertex = 2, vertexValues = [1, -2] }] }],
                        },
                    ],
                },
            ],
        },
        drawOrder = { frames = [new() { f_time = 0.5f, changes = [new() { vi_slotIndex = 0, vi_amount = 1 }] }, new() { f_time = 1, changes = [new() { vi_slotIndex = 1, vi_amount = -1 }] }] },
        events = { frames = [new() { f_time = 0.25f, vim_Int = int.MinValue, b_hasString = 1, s_String = "左" }, new() { f_time = 0.5f, vim_Int = 1 << 30 }] },
    };
}
