using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>
/// Lets a body with three dimensions do what its person does beside the menus: the same movements, the same way to wait. Values mean what they mean
/// there, turns and places of limbs follow from them.
/// </summary>
internal sealed class SolidActor
{
    /// <summary>Seconds between two poses that are worked out; curves run between them.</summary>
    private const float Step = 1 / 15f;

    /// <summary>Arms need so long to change.</summary>
    private const float Change = 0.34f;

    /// <summary>How far half a forearm's turn carries a hand, in arm's lengths.</summary>
    private const float Forearm = 0.46f;

    private const float Breath = 3.4f;

    private static readonly string[] Fingers = ["thumb", "index", "middle", "ring", "little"];

    private readonly Stance stance;
    private readonly Act idle;
    private readonly IReadOnlyDictionary<Ask, float> rests;
    private readonly Drawing.Pose trunk;
    private readonly Body body;
    private readonly Rig rig;
    private readonly float height;

    public SolidActor(Traits person, Stance stance)
    {
        this.stance = stance;
        idle = Act.Idles.First(each => each.Name == stance.Idle);
        (rests, trunk, height) = (stance.Rests, stance.Pose, person.Height * 0.01f);
        body = new Body(person);
        var skeleton = new Skeleton();
        _ = new BodyBones(skeleton, body);
        rig = new Rig([.. skeleton.Bones.Select(bone => new RigJoint(bone.Name, bone.Parent, bone.Place * new Vector3(-1, 1, 1) / person.Height)), .. FingersOf(skeleton, person)]);
        Paths = [.. rig.Joints.Select(static joint => joint.Name)];
        for (int i = 0; i < Paths.Length; i++)
            if (rig.Joints[i].Parent is >= 0 and int parent) Paths[i] = $"{Paths[parent]}/{Paths[i]}";
    }

    /// <summary>From the model's own object down to each joint.</summary>
    private string[] Paths { get; }

    /// <summary>What this person does while nothing happens.</summary>
    public Clip Wait(string name) => Film(new Clip(name, idle.Length / stance.Pace, loops: true), null);

    /// <summary>A movement that ends where waiting begins.</summary>
    public Clip Play(string name, Act act) => Film(new Clip(name, act.Length), act);

    /// <summary>On the spot: whoever moves them lets them get ahead.</summary>
    /// <param name="length">Seconds for a step with each foot.</param>
    /// <param name="stride">Metres that a foot takes along the ground; 0 only lifts them in turns.</param>
    public Clip Walk(string name, float length, float stride) => Film(new Clip(name, length, loops: true), null, stride / height);

    private Clip Film(Clip clip, Act? act, float? stride = null)
    {
        int count = (int)MathF.Ceiling(clip.Length / Step);
        var times = new float[count + 1];
        var turns = new Quaternion[rig.Joints.Count][];
        for (int joint = 0; joint < turns.Length; joint++) turns[joint] = new Quaternion[count + 1];
        var places = new Vector3[count + 1];
        for (int i = 0; i <= count; i++)
        {
            times[i] = clip.Length * i / count;
            places[i] = Pose(new Moment(this, act, times[i], clip.Length, stride));
            for (int joint = 0; joint < turns.Length; joint++) turns[joint][i] = rig.Turns[joint];
        }

        // The hips sink and sway with everybody, however tall: only this joint rests at the same place in all.
        MotionCurves.Add(clip, Paths[0], nameof(Transform.LocalPosition), times, Array.ConvertAll(places, static it => new Vector4(it, 0)), channels: 3);
        for (int joint = 0; joint < turns.Length; joint++) MotionCurves.AddTurns(clip, Paths[joint], times, turns[joint]);
        return clip;
    }

    /// <returns>Where the hips carry the whole body.</returns>
    private Vector3 Pose(Moment now)
    {
        float around = now.Around, sway = now[Ask.Sway], hop = now[Ask.Hop], air = MathF.Max(0, hop) * 0.03f;
        float breath = MathF.Sin(now.Waited * MathF.Tau / now.BreathLength);
        Vector3 hips = new(0, trunk.Turn * 0.3f + now[Ask.BodyX] * 0.35f, trunk.HipTilt * 0.5f - sway * 3.5f);
        Vector3 chest = new(
            now[Ask.BodyY] - 1 - breath * 0.9f - now[Ask.Shrug] * 1.2f, trunk.Turn * 0.3f + now[Ask.BodyX] * 0.65f, trunk.ShoulderTilt * 0.6f + now[Ask.BodyZ] * 0.8f + sway * 3.5f);
        Vector3 head = new Vector3(-now[Ask.HeadY], now[Ask.HeadX], now[Ask.HeadZ]) - hips * new Vector3(1, 0.85f, 0.7f) - chest * new Vector3(0.7f, 0.85f, 0.6f);

        rig.Relax();
        var shift = new Vector3(-sway * 0.017f, 0, 0);
        rig.PoseHips(shift, Rig.Turn(hips));
        FootPlace left = Foot(1, now, air), right = Foot(-1, now, air);
        float high = MathF.Min(rig.HighestHips(1, left), rig.HighestHips(-1, right));
        shift.Y = MathF.Min(high, air) + MathF.Min(0, hop) * 0.06f;
        rig.PoseHips(shift, Rig.Turn(hips));
        rig.PoseLeg(1, left);
        rig.PoseLeg(-1, right);
        rig.Pose(rig.Spine, Rig.Turn(chest * 0.45f));
        rig.Pose(rig.Chest, Rig.Turn(chest * 0.55f));
        rig.Pose(rig.Neck, Rig.Turn(head * 0.4f));
        rig.Pose(rig.Head, Rig.Turn(head * 0.6f));
        foreach (int side in (int[])[1, -1]) PoseArm(side, now, breath);
        Quaternion whole = Rig.Turn(0, around, 0);
        rig.Pose(0, whole);
        return Vector3.Transform(shift, whole) * height;
    }

    private void PoseArm(int side, Moment now, float breath)
    {
        (Held from, Held to, float share) = now.ArmOf(side);
        float eased = share * share * (3 - 2 * share);
        // A hand swings outwards on its way and never through the body.
        float swing = MathF.Sin(eased * MathF.PI) * MathF.Min(1, Vector3.Distance(from.Reach, to.Reach));
        Vector3 reach = Vector3.Lerp(ReachOf(from), ReachOf(to), eased) + new Vector3(0.12f, 0, 0.16f) * swing;
        // The person's left hand is on the viewer's right.
        (Ask shoulder, Ask elbow, Ask wrist) = side > 0 ? (Ask.ShoulderR, Ask.ElbowR, Ask.WristR) : (Ask.ShoulderL, Ask.ElbowL, Ask.WristL);
        reach.X += Sine(now[elbow]) * Forearm + Sine(now[shoulder]) * 0.8f;
        reach.Y += breath * 0.006f + now[Ask.Shrug] * 0.02f;
        Vector3 fingers = Vector3.Lerp(from.Fingers, to.Fingers, eased);
        fingers.X += Sine(now[wrist]) * 1.4f * fingers.Length();
        var outwards = new Vector3(-side, 1, 1);
        rig.PoseArm(side, new HandPlace(
            rig.FromShoulder(side, reach), Vector3.Normalize(Vector3.Lerp(from.Palm, to.Palm, eased)) * outwards, fingers * outwards,
            Vector3.Lerp(from.Elbow, to.Elbow, eased) * outwards));
        rig.PoseFingers(side, from.Form, to.Form, eased);

        static float Sine(float degrees) => MathF.Sin(float.DegreesToRadians(degrees));
    }

    private Vector3 ReachOf(Held held)
    {
        const float clothes = 4.5f;
        if (!held.LiesOnTrunk) return held.Reach;
        float arm = body.UpperArm + body.Forearm, side = body.Trunk(MathF.PI / 2, body.ArmRoot.Y + held.Reach.Y * arm, clothes).X;
        return held.Reach with { X = (side - body.ArmRoot.X) / arm };
    }

    /// <summary>One leg carries the weight, the other stands a little aside. Whoever turns around takes small steps.</summary>
    private FootPlace Foot(int side, Moment now, float air)
    {
        if (now.Stride is { } stride) return Tread(side, now.Round + (side > 0 ? 0 : 0.5f), stride);
        bool isFree = rests.GetValueOrDefault(Ask.Sway) * side < 0;
        Vector3 ball = rig.Rest(rig.Find(BodyBones.Toe(side))) + (isFree ? new Vector3(-side * 0.014f, 0, 0.02f) : default);
        (float turned, float lifted) = now.StepOf(side);
        float ahead = turned - now.Around;
        ball = Vector3.Transform(ball, Rig.Turn(0, ahead, 0)) + new Vector3(0, air + lifted, 0);
        return new FootPlace(ball, ahead + side * (isFree ? 20 : 8), MathF.Min(40, (air + lifted) * 700));
    }

    /// <summary>Half of the time a foot stands, and the ground takes it back; then it swings ahead.</summary>
    private FootPlace Tread(int side, float round, float stride)
    {
        const float lift = 0.045f;
        float part = round % 1 * 2, swing = MathF.Max(0, part - 1), ahead = part < 1 ? 0.5f - part : swing * swing * (3 - 2 * swing) - 0.5f, high = MathF.Sin(swing * MathF.PI) * lift;
        return new FootPlace(rig.Rest(rig.Find(BodyBones.Toe(side))) + new Vector3(0, high, ahead * stride), side * 6, MathF.Min(30, high * 700));
    }

    private static IEnumerable<RigJoint> FingersOf(Skeleton skeleton, Traits person)
    {
        int next = skeleton.Bones.Count;
        foreach (string end in (string[])[BodyBones.End(1), BodyBones.End(-1)])
        {
            int hand = skeleton["hand" + end];
            Vector3 place = skeleton.Bones[hand].Place * new Vector3(-1, 1, 1) / person.Height;
            foreach (string finger in Fingers)
            {
                yield return new RigJoint(finger + end, hand, place);
                yield return new RigJoint($"{finger}Tip{end}", next, place);
                next += 2;
            }
        }
    }

    /// <summary>What is asked of the body at a time. Below a movement people go on waiting, so that one passes into the other.</summary>
    private readonly struct Moment(SolidActor actor, Act? act, float time, float length, float? stride)
    {
        private const int Steps = 3;

        private float IdleLength => actor.idle.Length / actor.stance.Pace;

        /// <summary>In body heights; none for whoever stays where they are.</summary>
        public float? Stride => stride;

        /// <summary>Of two steps, from 0 to 1.</summary>
        public float Round => time / length;

        public float Waited => stride is not null ? 0 : act is null ? time : IdleLength - (length - time) % IdleLength;

        /// <summary>Breaths fit into the time of waiting.</summary>
        public float BreathLength => IdleLength / MathF.Round(IdleLength / Breath);

        /// <summary>Degrees to the person's left.</summary>
        public float Around => 360 * Smooth(Turned);

        private float Turned => act?.Turnaround is { } turn ? Math.Clamp((time - turn.From) / (turn.Until - turn.From), 0, 1) : 0;

        public float this[Ask ask] => actor.rests.GetValueOrDefault(ask)
            + At(actor.idle, ask, Waited * actor.stance.Pace) * actor.stance.Reach + (act is null ? 0 : At(act, ask, time) * MathF.Sqrt(actor.stance.Reach));

        public (Held From, Held To, float Share) ArmOf(int side)
        {
            Held usual = Of(actor.stance.Arms);
            if (act?.Arms is not { } arms) return (usual, usual, 0);
            (float from, float until) = act.Span ?? (0, length - Change);
            return time < until ? (usual, Of(arms), Math.Clamp((time - from) / Change, 0, 1)) : (Of(arms), usual, Math.Clamp((time - until) / Change, 0, 1));

            Held Of(string name) => side > 0 ? Held.Named(name).Right : Held.Named(name).Left;
        }

        /// <summary>Feet stay where they are, turn in the air, and stand again: the left one first.</summary>
        public (float Turned, float Lifted) StepOf(int side)
        {
            float steps = Smooth(Turned) * Steps, done = MathF.Floor(steps), now = steps - done;
            float share = Math.Clamp((side > 0 ? now : now - 0.5f) * 2, 0, 1);
            return ((done + Smooth(share)) * 360 / Steps, MathF.Sin(share * MathF.PI) * 0.018f);
        }

        private static float At(Act act, Ask ask, float time)
        {
            foreach (Movement movement in act.Movements)
                if (movement.Ask == ask) return movement.Curve.At(time);
            return 0;
        }

        private static float Smooth(float t) => t * t * (3 - 2 * t);
    }
}
