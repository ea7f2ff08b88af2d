namespace Velmo;

/// <summary>
/// Poses somebody by places, not by angles: where the hips are, what the chest faces, what hands and feet reach. It works on plain joints in any
/// unit, allocates nothing, and knows nothing of what was posed before. Joints above come first: hips, spine, chest, then legs and arms.
/// </summary>
public sealed partial class Rig
{
    /// <summary>A leg that is quite straight looks like wood, and its knee would flicker.</summary>
    private const float StraightestLeg = 0.996f, StraightestArm = 0.985f;

    private readonly RigJoint[] joints;
    private readonly Vector3[] steps, places;
    private readonly Quaternion[] turns, wholeTurns;
    private readonly Limb[] arms, legs;

    /// <exception cref="ArgumentException">A joint that everybody has is missing.</exception>
    public Rig(IReadOnlyList<RigJoint> joints)
    {
        this.joints = [.. joints];
        (steps, places) = (new Vector3[this.joints.Length], new Vector3[this.joints.Length]);
        (turns, wholeTurns) = (new Quaternion[this.joints.Length], new Quaternion[this.joints.Length]);
        for (int i = 0; i < steps.Length; i++) steps[i] = Rest(i) - (this.joints[i].Parent < 0 ? default : Rest(this.joints[i].Parent));
        (Hips, Spine, Chest, Neck, Head) = (Need("hips"), Need("spine"), Need("chest"), Need("Neck"), Need("Head"));
        arms = [Arm("right"), Arm("left")];
        legs = [Leg("right", "Right_Toe"), Leg("left", "Left_Toe")];
        fingers = FindFingers();
        skirt = FindSkirt();
        Posed =
        [
            Hips, Spine, Chest, Neck, Head, .. arms.Concat(legs).SelectMany(static limb => (int[])[limb.First, limb.Upper, limb.Lower, limb.End]),
            .. fingers.Where(static finger => finger.Root >= 0).SelectMany(static finger => (int[])[finger.Root, finger.Tip]), .. skirt.Select(static part => part.Joint),
        ];
        Relax();

        Limb Arm(string side) => new(Need("shoulder." + side), Need("upperArm." + side), Need("forearm." + side), Need("hand." + side));
        Limb Leg(string side, string toe) => new(Need(toe), Need("thigh." + side), Need("shin." + side), Need("foot." + side));
    }

    public int Hips { get; }

    public int Spine { get; }

    public int Chest { get; }

    public int Neck { get; }

    public int Head { get; }

    public IReadOnlyList<RigJoint> Joints => joints;

    /// <summary>Those that are ever turned here, the hips first. Hair and hems swing by themselves.</summary>
    public IReadOnlyList<int> Posed { get; }

    /// <summary>How far the hips have left their resting place.</summary>
    public Vector3 Shift { get; private set; }

    /// <summary>How each joint is turned against the one above it.</summary>
    public ReadOnlySpan<Quaternion> Turns => turns;

    public float ArmLength => ArmOf(1).Length(this);

    /// <summary>A turn in degrees: nod, to the person's left, tilt to the person's left.</summary>
    public static Quaternion Turn(float nod, float left, float tilt) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(-left), float.DegreesToRadians(nod), float.DegreesToRadians(tilt));

    public static Quaternion Turn(Vector3 degrees) => Turn(degrees.X, degrees.Y, degrees.Z);

    /// <returns>−1 when there is none.</returns>
    public int Find(string joint) => Array.FindIndex(joints, it => it.Name == joint);

    public Vector3 Rest(int joint) => joints[joint].Place;

    /// <summary>Where a joint is now. All above it must have been posed.</summary>
    public Vector3 PlaceOf(int joint) => joints[joint].Parent is >= 0 and int parent ? places[parent] + Vector3.Transform(StepOf(joint), wholeTurns[parent]) : StepOf(joint);

    /// <summary>A place beside a joint, given at rest.</summary>
    public Vector3 PlaceBeside(int joint, Vector3 rest) => places[joint] + Vector3.Transform(rest - Rest(joint), wholeTurns[joint]);

    /// <summary>The way back: where a place would be if the joint were at rest.</summary>
    public Vector3 RestBeside(int joint, Vector3 place) => Rest(joint) + Vector3.Transform(place - places[joint], Quaternion.Inverse(wholeTurns[joint]));

    /// <summary>Where the ball of a foot is at rest.</summary>
    public Vector3 BallOf(int side) => Rest(LegOf(side).First);

    /// <summary>Everything as it is at rest.</summary>
    public void Relax()
    {
        Shift = default;
        for (int i = 0; i < joints.Length; i++) Pose(i, Quaternion.Identity);
    }

    /// <summary>Puts the hips somewhere, with all that hangs on them.</summary>
    public void PoseHips(Vector3 shift, Quaternion turn)
    {
        Shift = shift;
        Pose(Hips, turn);
    }

    public void Pose(int joint, Quaternion turn)
    {
        int parent = joints[joint].Parent;
        places[joint] = PlaceOf(joint);
        turns[joint] = turn;
        wholeTurns[joint] = parent < 0 ? turn : wholeTurns[parent] * turn;
    }

    /// <summary>How high the hips may be above their resting place so that a leg, nearly straight, still reaches its foot. Their turn counts.</summary>
    public float HighestHips(int side, in FootPlace foot)
    {
        Limb leg = LegOf(side);
        Vector3 ankle = AnkleOf(side, foot), hip = PlaceOf(leg.Upper);
        float length = leg.Length(this) * StraightestLeg, aside = new Vector2(hip.X - ankle.X, hip.Z - ankle.Z).Length();
        return Shift.Y + ankle.Y + MathF.Sqrt(MathF.Max(length * length * 0.01f, length * length - aside * aside)) - hip.Y;
    }

    /// <summary>How low the hips may sink before a thigh leans more than so many degrees from the straight way to its foot.</summary>
    public float LowestHips(int side, in FootPlace foot, float degrees)
    {
        Limb leg = LegOf(side);
        Vector3 ankle = AnkleOf(side, foot), hip = PlaceOf(leg.Upper);
        float thigh = Vector3.Distance(Rest(leg.Upper), Rest(leg.Lower)), shin = Vector3.Distance(Rest(leg.Lower), Rest(leg.End));
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        float least = thigh * cos + MathF.Sqrt(MathF.Max(0, shin * shin - thigh * thigh * sin * sin)), aside = new Vector2(hip.X - ankle.X, hip.Z - ankle.Z).LengthSquared();
        return Shift.Y + ankle.Y + MathF.Sqrt(MathF.Max(0, least * least - aside)) - hip.Y;
    }

    public void PoseLeg(int side, in FootPlace foot)
    {
        Limb leg = LegOf(side);
        Quaternion sole = SoleOf(foot);
        // Knees look where the toes do, a little less.
        Vector3 ahead = Vector3.Transform(Vector3.UnitZ, Turn(0, foot.Turn * 0.6f + side * 4, 0));
        Reach(leg, AnkleOf(side, foot), ahead, Vector3.UnitZ, StraightestLeg);
        PoseWhole(leg.End, sole);
        // The toes stay on the floor when the heel rises.
        Pose(leg.First, Turn(-Math.Clamp(foot.Heel, 0, 55), 0, 0));
    }

    /// <param name="side">1 is the person's left, −1 the right.</param>
    private Limb ArmOf(int side) => arms[side > 0 ? 1 : 0];

    private Limb LegOf(int side) => legs[side > 0 ? 1 : 0];

    private static Quaternion SoleOf(in FootPlace foot) => Turn(foot.Heel, foot.Turn, 0);

    /// <summary>The ball of the foot stays where it is, so the ankle goes up and ahead with the heel.</summary>
    private Vector3 AnkleOf(int side, in FootPlace foot)
    {
        Limb leg = LegOf(side);
        return foot.Ball - Vector3.Transform(Rest(leg.First) - Rest(leg.End), SoleOf(foot));
    }

    /// <summary>Two bones reach a place; the joint between them bends towards a side.</summary>
    /// <param name="restBend">Where that joint would bend at rest.</param>
    private void Reach(in Limb limb, Vector3 target, Vector3 bend, Vector3 restBend, float straightest)
    {
        Vector3 root = PlaceOf(limb.Upper), one = Rest(limb.Lower) - Rest(limb.Upper), two = Rest(limb.End) - Rest(limb.Lower), way = target - root;
        float a = one.Length(), b = two.Length(), far = Math.Clamp(way.Length(), MathF.Abs(a - b) + (a + b) * 0.05f, (a + b) * straightest);
        way = way.LengthSquared() > 1e-12f ? Vector3.Normalize(way) : -Vector3.UnitY;
        Vector3 aside = bend - way * Vector3.Dot(bend, way);
        aside = aside.LengthSquared() > 1e-8f ? Vector3.Normalize(aside) : Vector3.Normalize(Vector3.Cross(way, Vector3.UnitX));
        float along = (far * far + a * a - b * b) / (2 * far);
        Vector3 joint = way * along + aside * MathF.Sqrt(MathF.Max(0, a * a - along * along));
        // The plane of the bend turns with the limb, so sleeves and knees keep their fronts.
        PoseWhole(limb.Upper, Between(one, restBend, joint, aside));
        PoseWhole(limb.Lower, Between(two, restBend, way * far - joint, aside));
    }

    private void PoseWhole(int joint, Quaternion turn) =>
        Pose(joint, joints[joint].Parent is >= 0 and int parent ? Quaternion.Inverse(wholeTurns[parent]) * turn : turn);

    /// <summary>The turn that carries one way, and what lies beside it, into another.</summary>
    private static Quaternion Between(Vector3 way, Vector3 beside, Vector3 toWay, Vector3 toBeside)
    {
        return Quaternion.CreateFromRotationMatrix(Matrix4x4.Transpose(Frame(way, beside)) * Frame(toWay, toBeside));

        static Matrix4x4 Frame(Vector3 way, Vector3 beside)
        {
            Vector3 x = Vector3.Normalize(way), z = Vector3.Cross(x, beside);
            z = z.LengthSquared() > 1e-12f ? Vector3.Normalize(z) : Vector3.Normalize(Vector3.Cross(x, new Vector3(x.Y, x.Z, -x.X)));
            Vector3 y = Vector3.Cross(z, x);
            return new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1);
        }
    }

    private Vector3 StepOf(int joint) => joint == Hips ? steps[joint] + Shift : steps[joint];

    private int Need(string name) => Find(name) is >= 0 and int found ? found : throw new ArgumentException($"The skeleton has no joint \"{name}\"");

    /// <param name="First">What moves besides: an arm's shoulder, a foot's toes.</param>
    private readonly record struct Limb(int First, int Upper, int Lower, int End)
    {
        public float Length(Rig rig) => Vector3.Distance(rig.Rest(Upper), rig.Rest(Lower)) + Vector3.Distance(rig.Rest(Lower), rig.Rest(End));
    }
}
