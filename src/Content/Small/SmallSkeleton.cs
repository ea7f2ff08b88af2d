/*
 * Builds the skeleton file that small figures share, from a table of joints in the painter's units
 * and a list of slots from back to front. Create turns places into offsets from parent bones with
 * Place, which also flips y, and fills one skin with pictures and meshes. The skin names parts and
 * never a person, so that another picture with the same names fits it. Bones and slots are
 * referred to by their index, so the order of both tables is part of the result.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Small;

/// <summary>The one skeleton: bones, slots and meshes that fit everybody's pictures.</summary>
internal static class SmallSkeleton
{
    /// <summary>Where the feet stand, in units of the painter.</summary>
    public static readonly Vector2 Ground = new(3, 190);

    /// <summary>Of somebody without a hat, in units of the skeleton: one is a pixel of the picture.</summary>
    public const float Height = 331;

    /// <summary>A square with room for hats and lifted arms.</summary>
    private const float Room = 420;

    public const string Face = "face", Arm = "arm_near", Held = "held";

    /// <summary>
    /// Static fields are set from top to bottom. NearHand and Bones are worked out from this one,
    /// so it has to stand above them, or they would be built from zeros.
    /// </summary>
    private static readonly (Joints Arm, Joints Leg) Limbs = SmallPainter.Limbs();

    /// <summary>The far side lies a little higher, as the ground does that it stands on.</summary>
    private static readonly Vector2 FarArm = new(-13.5f, 52), NearArm = new(18.5f, 54), FarLeg = new(-4.5f, 102), NearLeg = new(10.5f, 105);

    /// <summary>Inside the hand that hangs down.</summary>
    private static readonly Vector2 NearHand = NearArm + Limbs.Arm.End - Limbs.Arm.Root + new Vector2(0, 6);

    /// <summary>
    /// At looks a bone up by its number, so each row must stand at the place of its SmallBone
    /// value, and parents stand above their children. Places are absolute, in the painter's units.
    /// Held is a child of the trunk: turning the near arm does not by itself carry a tool along, so
    /// a motion has to move both.
    /// </summary>
    private static readonly (SmallBone Bone, SmallBone Parent, Vector2 At)[] Bones =
    [
        (SmallBone.Root, SmallBone.Root, Ground),
        (SmallBone.Hips, SmallBone.Root, new Vector2(3, 105)),
        (SmallBone.Trunk, SmallBone.Hips, new Vector2(3, 104)),
        (SmallBone.Head, SmallBone.Trunk, new Vector2(3, 37)),
        (SmallBone.Face, SmallBone.Head, new Vector2(-3, 10)),
        (SmallBone.Hair, SmallBone.Head, new Vector2(3, 26)),
        (SmallBone.Skirt, SmallBone.Hips, new Vector2(3, 86)),
        (SmallBone.ArmFar, SmallBone.Trunk, FarArm),
        (SmallBone.ForearmFar, SmallBone.ArmFar, FarArm + Limbs.Arm.Bend - Limbs.Arm.Root),
        (SmallBone.ArmNear, SmallBone.Trunk, NearArm),
        (SmallBone.ForearmNear, SmallBone.ArmNear, NearArm + Limbs.Arm.Bend - Limbs.Arm.Root),
        (SmallBone.ThighFar, SmallBone.Hips, FarLeg),
        (SmallBone.ShinFar, SmallBone.ThighFar, FarLeg + Limbs.Leg.Bend - Limbs.Leg.Root),
        (SmallBone.FootFar, SmallBone.ShinFar, FarLeg + Limbs.Leg.End - Limbs.Leg.Root),
        (SmallBone.ThighNear, SmallBone.Hips, NearLeg),
        (SmallBone.ShinNear, SmallBone.ThighNear, NearLeg + Limbs.Leg.Bend - Limbs.Leg.Root),
        (SmallBone.FootNear, SmallBone.ShinNear, NearLeg + Limbs.Leg.End - Limbs.Leg.Root),
        (SmallBone.Held, SmallBone.Trunk, NearHand),
    ];

    /// <summary>From back to front.</summary>
    public static readonly SmallSlot[] Slots =
    [
        new("hair", SmallBone.Hair, SmallPart.Hair, null),
        new("back", SmallBone.Trunk, SmallPart.Back, null),
        new("arm_far", SmallBone.ArmFar, SmallPart.Arm, SmallPart.Arm),
        new("leg_far", SmallBone.ThighFar, SmallPart.Leg, SmallPart.Leg),
        new("leg_near", SmallBone.ThighNear, SmallPart.Leg, SmallPart.Leg),
        new("skirt", SmallBone.Skirt, SmallPart.Skirt, SmallPart.Skirt),
        new("torso", SmallBone.Trunk, SmallPart.Torso, SmallPart.BackOfTorso),
        // An arm that waves comes out from under long hair; from behind that covers both arms.
        new("locks", SmallBone.Hair, SmallPart.Locks, null),
        new(Held, SmallBone.Held, null, null),
        new(Arm, SmallBone.ArmNear, SmallPart.Arm, SmallPart.Arm),
        new("locks_b", SmallBone.Hair, null, SmallPart.BackLocks),
        new("head", SmallBone.Head, SmallPart.Head, null),
        new(Face, SmallBone.Face, null, null),
        new("head_b", SmallBone.Head, null, SmallPart.BackOfHead),
    ];

    public static int BoneCount => Bones.Length;

    public static Vector2 At(SmallBone bone) => Bones[(int)bone].At;

    /// <summary>The lengths of thigh and shin.</summary>
    public static (float Thigh, float Shin) LegLengths => (Limbs.Leg.Bend.Y - Limbs.Leg.Root.Y, Limbs.Leg.End.Y - Limbs.Leg.Bend.Y);

    /// <summary>From the units of the painter, whose y points down.</summary>
    public static Vector2 Place(Vector2 at) => new((at.X - Ground.X) * SmallPicture.Pixels, (Ground.Y - at.Y) * SmallPicture.Pixels);

    /// <summary>
    /// A slot starts with its front part. Those without one, held, face, locks_b and head_b, start
    /// empty until an animation names a key. The skin's slots take their index from the same list,
    /// so the two can't drift apart.
    /// </summary>
    public static SkelFile Create(IEnumerable<SkelAnimation> animations) => new()
    {
        width = Room, height = Room,
        bones = [.. Bones.Select(bone =>
        {
            // The file wants offsets from the parent. The head at y 37 lies 206.55 above the
            // ground and the trunk at y 104 lies 116.1 above it, so the head gets y 90.45.
            Vector2 at = bone.Bone == SmallBone.Root ? default : Place(bone.At) - Place(At(bone.Parent));
            return new SkelBone { name = NameOf(bone.Bone), parent = (int)bone.Parent, x = at.X, y = at.Y };
        })],
        slots = [.. Slots.Select(slot => new SkelSlot
        {
            name = slot.Name, bone = (int)slot.Bone, attachment = slot.KeyOf(isBehind: false),
            // What is turned away lies in the shade.
            color = slot.Name.EndsWith("_far", StringComparison.Ordinal) ? unchecked((int)0xD8D4E4FF) : -1,
        })],
        defaultSkin = new SkelSkin { name = SkelFile.DefaultSkinName, slots = [.. Slots.Select((slot, i) => new SkelSkinSlot { slot = i, attachments = [.. AttachmentsOf(slot)] })] },
        animationList = new SkelAnimationList { animations = [.. animations] },
    };

    /// <summary>
    /// Gives the keys by which animations choose what a slot shows. Faces and tools are listed by
    /// name; another slot has up to two entries, front and behind. An arm serves both sides and
    /// gives "arm" and "arm_turned", the torso gives "torso" and "torso_b", and a side without a
    /// part gives nothing.
    /// </summary>
    private static IEnumerable<SkelSkinEntry> AttachmentsOf(SmallSlot slot)
    {
        if (slot.Name == Face)
        {
            foreach (string mood in SmallPart.Moods) yield return Entry(SmallPart.FaceOf(mood), Picture(slot.Bone, SmallPart.Face));
            yield break;
        }

        if (slot.Name == Held)
        {
            foreach (string tool in SmallPart.Tools) yield return Entry(tool, Picture(slot.Bone, SmallTools.FrameInHand(tool)));
            yield break;
        }

        foreach (bool isBehind in new[] { false, true })
        {
            if ((isBehind ? slot.Behind : slot.Front) is not { } part) continue;
            // What hangs on the head bone stays a stiff picture. Other parts become meshes, which
            // are told whether they are turned round.
            SkelAttachment picture = slot.Bone == SmallBone.Head ? Picture(slot.Bone, part.Frame) : SmallMesh.Of(slot.Bone, part, slot.IsTurned(isBehind));
            // The path names the sprite, which can differ from the key: "arm_turned" shows the
            // sprite "arm". Faces and tools have the sprite's name as their key, and no path is
            // set for them.
            picture.path = part.Name;
            yield return Entry(slot.KeyOf(isBehind)!, picture);
        }
    }

    private static SkelSkinEntry Entry(string key, SkelAttachment attachment) => new() { key = key, attachment = attachment };

    /// <summary>A picture that no joint bends.</summary>
    private static SkelAttachment Picture(SmallBone bone, SKRect frame)
    {
        // The place is the frame's middle as seen from the bone. The face's frame has its middle
        // at -3, 7.75 and its bone is at -3, 10, which gives 0, 3.0375.
        Vector2 middle = Place(new Vector2(frame.MidX, frame.MidY)) - Place(At(bone));
        // The size comes from the frame and not from the painted pixels. A tool is painted at 0.9
        // for a unit and yet laid out at 1.35, so it is stretched by half and keeps its proportion
        // to the body.
        return new SkelAttachment { x = middle.X, y = middle.Y, width = frame.Width * SmallPicture.Pixels, height = frame.Height * SmallPicture.Pixels };
    }

    /// <summary>
    /// Animations that go by name need this spelling: ForearmNear becomes "forearm_near".
    /// </summary>
    private static string NameOf(SmallBone bone) => System.Text.Json.JsonNamingPolicy.SnakeCaseLower.ConvertName(bone.ToString());
}
