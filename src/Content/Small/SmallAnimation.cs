/*
 * Samples a SmallMotion at even times and writes it down as a skeleton animation seen from one
 * side. Create asks StateOf for the bones at each time, makes rotation, translation and scale
 * timelines of them, and has Thinned drop frames that a straight line can replace. AddPictures
 * then sets what the slots show, and LiftHand brings the arm before the face for a while. Bone
 * states are differences from the rest pose, and the sign in ahead mirrors what goes forwards.
 */
using Velmo.Engine;

namespace Velmo.Content.Small;

/// <summary>Turns a motion into frames of the bones.</summary>
/// <param name="isBehind">Seen from behind it goes to the right, from the front to the left.</param>
internal sealed class SmallAnimation(SmallMotion motion, Stature stature, bool isBehind)
{
    private const float FramesPerSecond = 20;

    /// <summary>Frames that a straight line between their neighbours comes so close to are left out: degrees, units, shares.</summary>
    private const float FineTurn = 0.3f, FineWay = 0.25f, FineSize = 0.002f;

    private readonly int ahead = isBehind ? 1 : -1;

    public SkelAnimation Create(string name)
    {
        // A length of 1.02 seconds makes 21 steps and so 22 samples, 0.049 seconds apart. Rounding
        // up and dividing anew puts the last one exactly at the end, where the loop closes.
        int last = (int)MathF.Ceiling(motion.Length * FramesPerSecond);
        float[] times = [.. Enumerable.Range(0, last + 1).Select(i => motion.Length * i / last)];
        BoneState[][] frames = [.. times.Select(time => StateOf(motion.At(time)))];
        var animation = new SkelAnimation { s_name = name };
        for (int bone = 0; bone < frames[0].Length; bone++)
        {
            var set = new SkelAnimationBoneTimelineSet { vi_boneIndex = bone };
            Add(set, SkeletonBinary.BONE_ROTATE, FineTurn, state => new Vector2(state.Turn, 0), default);
            Add(set, SkeletonBinary.BONE_TRANSLATE, FineWay, state => state.Way * SmallPicture.Pixels, default);
            Add(set, SkeletonBinary.BONE_SCALE, FineSize, state => state.Size, Vector2.One);
            if (set.timelines.Count > 0) animation.bone.timelineSets.Add(set);

            void Add(SkelAnimationBoneTimelineSet timelines, int type, float fine, Func<BoneState, Vector2> read, Vector2 rest)
            {
                Vector2[] values = [.. frames.Select(frame => read(frame[timelines.vi_boneIndex]))];
                // A bone at rest throughout gets no timeline of this type. One that holds another
                // value does, and Thinned then keeps a single frame.
                if (!Array.TrueForAll(values, value => value == rest)) timelines.timelines.Add(Thinned((byte)type, times, values, fine));
            }
        }

        AddPictures(animation);
        if (!isBehind && motion.BeforeFace.Until > 0) LiftHand(animation);
        return animation;
    }

    /// <summary>The figure's pictures from this side, and what the face does.</summary>
    private void AddPictures(SkelAnimation animation)
    {
        for (int i = 0; i < SmallSkeleton.Slots.Length; i++)
        {
            SmallSlot slot = SmallSkeleton.Slots[i];
            // From the front the face slot follows the motion's faces, and a face without a mood
            // empties it. What is held shows only from the front.
            List<SkelAnimationSlotTimelineFrame> frames = slot.Name == SmallSkeleton.Face && !isBehind
                ? [.. motion.Faces.Select(face => Shows(face.From, face.Mood is { } mood ? SmallPart.FaceOf(mood) : null))]
                : [Shows(0, slot.Name == SmallSkeleton.Held ? isBehind ? null : motion.Tool : slot.KeyOf(isBehind))];
            animation.slot.timelineSets.Add(new SkelAnimationSlotTimelineSet { vi_slotIndex = i, timelines = { new SkelAnimationSlotTimeline { frames = frames } } });
        }

        static SkelAnimationSlotTimelineFrame Shows(float time, string? key) => new() { f_time = time, s_attachmentName = key };
    }

    private void LiftHand(SkelAnimation animation)
    {
        int arm = Array.FindIndex(SmallSkeleton.Slots, slot => slot.Name == SmallSkeleton.Arm), face = Array.FindIndex(SmallSkeleton.Slots, slot => slot.Name == SmallSkeleton.Face);
        // Moves the arm to the place of the face, which slips one down: from slot 3, with the face
        // in 7, it goes by 4. The later frame has no changes and so restores the usual order; a
        // hand that stays until the end needs none.
        animation.drawOrder.frames.Add(new SkelAnimationDrawOrderFrame { f_time = motion.BeforeFace.From, changes = { new() { vi_slotIndex = arm, vi_amount = face - arm } } });
        if (motion.BeforeFace.Until < motion.Length) animation.drawOrder.frames.Add(new SkelAnimationDrawOrderFrame { f_time = motion.BeforeFace.Until });
    }

    private BoneState[] StateOf(SmallPose pose)
    {
        var states = new BoneState[SmallSkeleton.BoneCount];
        // A default state has a size of 0 and would make its bone vanish, so all begin at rest.
        Array.Fill(states, BoneState.Rest);
        float lean = pose[Move.Lean], head = pose[Move.Head], squash = pose[Move.Squash];
        states[(int)SmallBone.Root].Size = new Vector2(1 + squash / 2, 1 - squash) * stature.Size;
        states[(int)SmallBone.Hips].Way = new Vector2(ahead * pose[Move.Along], pose[Move.Up]);
        // The trunk points up and limbs hang down, so the same turn takes them opposite ways:
        // hence a minus here and none in Hang.
        states[(int)SmallBone.Trunk].Turn = -ahead * lean;
        // Root has already scaled the head by Size; dividing by it leaves the head at
        // stature.Head.
        states[(int)SmallBone.Head] = new BoneState(-ahead * head, new Vector2(0, pose[Move.HeadUp]), new Vector2(stature.Head / stature.Size));
        // Somebody seen from behind may go on making a face.
        if (isBehind) states[(int)SmallBone.Face].Size = default;
        // Hair and arms hang straight down, whatever they hang from does.
        Hang(SmallBone.Hair, pose[Move.Hair] + (lean + head) * 0.8f);
        // The left arm of somebody who turns round is on the other side of the picture.
        (SmallBone arm, SmallBone otherArm) = isBehind ? (SmallBone.ArmFar, SmallBone.ArmNear) : (SmallBone.ArmNear, SmallBone.ArmFar);
        (SmallBone leg, SmallBone otherLeg) = isBehind ? (SmallBone.ThighFar, SmallBone.ThighNear) : (SmallBone.ThighNear, SmallBone.ThighFar);
        // The lean undoes the trunk's turn: from the front, leaning by 10 turns the trunk by 10
        // and the arm by -10. Adding 1 to an arm gives its forearm, because SmallBone lists them
        // in that order.
        Hang(arm, pose[Move.ArmNear] + lean);
        Hang(arm + 1, pose[Move.ElbowNear]);
        Hang(otherArm, pose[Move.ArmFar] + lean);
        Hang(otherArm + 1, pose[Move.ElbowFar]);
        // An arm that swings forwards takes its shoulder along, or that of the coat would look out behind it.
        float shoulder = isBehind ? 0 : 0.06f * Math.Clamp(pose[Move.ArmNear] + lean, 0, 40);
        states[(int)SmallBone.ArmNear].Way = new Vector2(stature.Shoulders + shoulder, 0);
        states[(int)SmallBone.ArmFar].Way = new Vector2(-stature.Shoulders, 0);
        // Has to come after the turns and the way of ArmNear, which InHand reads. The lean cancels
        // the trunk's turn, so only Tilt is seen.
        states[(int)SmallBone.Held] = InHand(states, ahead * (lean + pose[Move.Tilt]));
        float near = Step(leg, pose.Foot(Move.StepNear)), far = Step(otherLeg, pose.Foot(Move.StepFar));
        // A skirt follows both knees and is spread by them. A long one lies in folds where the hips come lower.
        float swing = 50 * MathF.Tan(Math.Clamp((near + far) / 2, -40, 50) * 0.6f * MathF.PI / 180) + pose[Move.Skirt];
        // Thighs at 10 and 40 degrees move the hem by 50 * tan(15 degrees) = 13.4 units and make
        // it 1.15 times as wide. It widens no further from 60 degrees apart, and only lowered hips
        // shorten it: 10 units down give 0.9.
        var folded = new Vector2(1 + MathF.Min(0.3f, MathF.Abs(near - far) * 0.005f), 1 + MathF.Min(0, pose[Move.Up]) / 100);
        states[(int)SmallBone.Skirt] = new BoneState(0, new Vector2(ahead * swing, 0), folded);
        return states;

        void Hang(SmallBone bone, float angle) => states[(int)bone].Turn = ahead * angle;

        // Poses one leg and returns its thigh's angle for the skirt. What the hips move along is
        // taken off the foot's way, so the foot stays where it stands.
        float Step(SmallBone thigh, SmallFoot foot)
        {
            (float upper, float knee, float ankle) = (foot with { Ahead = foot.Ahead - pose[Move.Along] }).Reach(pose[Move.Up]);
            Hang(thigh, upper);
            Hang(thigh + 1, knee);
            Hang(thigh + 2, ankle);
            return upper;
        }
    }

    /// <summary>Where the near arm has brought the hand.</summary>
    private static BoneState InHand(BoneState[] states, float turn)
    {
        Vector2 elbow = Rest(SmallBone.ForearmNear) - Rest(SmallBone.ArmNear), hand = Rest(SmallBone.Held) - Rest(SmallBone.ForearmNear);
        float upper = states[(int)SmallBone.ArmNear].Turn, lower = upper + states[(int)SmallBone.ForearmNear].Turn;
        // The shoulder's shift, plus how far both turned pieces end from where they rest. An upper
        // arm that hangs 20 down and turns by 90 degrees adds (20, 0) - (0, -20) = (20, 20).
        return new BoneState(turn, states[(int)SmallBone.ArmNear].Way + Turned(elbow, upper) + Turned(hand, lower) - elbow - hand, Vector2.One);

        static Vector2 Rest(SmallBone bone) => SmallSkeleton.At(bone) * new Vector2(1, -1);

        static Vector2 Turned(Vector2 way, float degrees) => Vector2.Transform(way, Matrix3x2.CreateRotation(degrees * MathF.PI / 180));
    }

    private static SkelAnimationBoneTimeline Thinned(byte type, float[] times, Vector2[] values, float fine)
    {
        var timeline = new SkelAnimationBoneTimeline { b_timelineType = type };
        List<int> kept = [0];
        if (Array.Exists(values, value => Vector2.Distance(value, values[0]) > fine)) Keep(0, values.Length - 1);
        foreach (int i in kept) timeline.frames.Add(new SkelAnimationBoneTimelineFrame { f_time = times[i], f_rotation = values[i].X, f_x = values[i].X, f_y = values[i].Y });
        return timeline;

        // Keeps the frame furthest off the line between both ends, then does the same on either
        // side until none is off by more than fine: of 0, 8, 10 the 8 stays, of 0, 5, 10 the 5
        // goes. The left side comes first, so kept stays in order of time.
        void Keep(int from, int to)
        {
            int worst = 0;
            float most = fine;
            for (int i = from + 1; i < to; i++)
            {
                float off = Vector2.Distance(values[i], Vector2.Lerp(values[from], values[to], (times[i] - times[from]) / (times[to] - times[from])));
                if (off > most) (worst, most) = (i, off);
            }

            if (worst > 0) Keep(from, worst);
            if (worst > 0) Keep(worst, to);
            else kept.Add(to);
        }
    }

    private record struct BoneState(float Turn, Vector2 Way, Vector2 Size)
    {
        public static readonly BoneState Rest = new(0, default, Vector2.One);
    }
}
