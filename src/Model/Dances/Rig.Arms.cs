namespace Velmo;

public sealed partial class Rig
{
    /// <summary>Degrees by which a hand bends against its forearm.</summary>
    private const float MostWrist = 72;

    private static readonly string[] FingerNames = ["index", "middle", "ring", "little", "thumb"];

    /// <summary>For each form how far each finger's root and tip are curled, in degrees.</summary>
    private static readonly (float Root, float Tip)[][] Forms =
    [
        [(14, 18), (20, 24), (25, 28), (29, 30), (8, 12)],
        [(-6, 2), (-4, 2), (-4, 2), (-6, 2), (-22, 0)],
        [(3, 3), (3, 3), (3, 3), (4, 3), (6, 6)],
        [(82, 88), (86, 90), (88, 90), (90, 88), (40, 46)],
        [(0, 0), (84, 90), (88, 90), (90, 88), (42, 46)],
        [(-4, 0), (3, 0), (88, 90), (90, 88), (46, 50)],
        [(52, 50), (54, 50), (56, 50), (58, 50), (-24, 6)],
        [(48, 62), (50, 64), (52, 64), (54, 62), (26, 34)],
    ];

    /// <summary>Five for the right hand, then five for the left; −1 where a skeleton has none.</summary>
    private readonly (int Root, int Tip)[] fingers;

    /// <summary>A place beside the chest at rest.</summary>
    /// <param name="reach">From the shoulder: outwards, up and ahead. 1 is an arm's length.</param>
    public Vector3 FromShoulder(int side, Vector3 reach) => Rest(ArmOf(side).Upper) + reach * new Vector3(-side, 1, 1) * ArmLength;

    public int HandOf(int side) => ArmOf(side).End;

    /// <summary>Where the fingers of a posed hand end when they are straight.</summary>
    public Vector3 FingertipsOf(int side)
    {
        Limb arm = ArmOf(side);
        return PlaceBeside(arm.End, Rest(arm.End) + Vector3.Normalize(Rest(arm.End) - Rest(arm.Lower)) * ArmLength * 0.26f);
    }

    public void PoseArm(int side, in HandPlace hand)
    {
        Limb arm = ArmOf(side);
        Vector3 reach = (hand.Wrist - Rest(arm.Upper)) * new Vector3(-side, 1, 1) / ArmLength;
        // Whoever reaches up or across takes the shoulder along.
        float lift = 20 * Smooth(-0.1f, 1, reach.Y), across = 14 * Smooth(0, -0.6f, reach.X);
        Pose(arm.First, Turn(0, -side * across, -side * lift));

        Quaternion chest = wholeTurns[Chest];
        Reach(arm, PlaceBeside(Chest, hand.Wrist), Vector3.Transform(hand.Elbow, chest), new Vector3(-side * 0.5f, 0.36f, -0.8f), StraightestArm);
        PoseHand(side, arm, Vector3.Transform(hand.Palm, chest), Vector3.Transform(hand.Fingers, chest));
    }

    /// <summary>Closes a hand, also on its way from one form to another.</summary>
    public void PoseFingers(int side, HandForm form, HandForm next, float share)
    {
        Limb arm = ArmOf(side);
        (Vector3 along, Vector3 palm) = HandAtRest(side, arm);
        Vector3 curl = Vector3.Cross(along, palm), inwards = Vector3.Normalize(palm + 0.5f * along - 0.6f * ThumbWay(along));
        for (int i = 0; i < FingerNames.Length; i++)
        {
            (int root, int tip) = fingers[i + (side > 0 ? FingerNames.Length : 0)];
            if (root < 0) continue;
            (float first, float last) = Forms[(int)form][i];
            first = float.Lerp(first, Forms[(int)next][i].Root, share);
            last = float.Lerp(last, Forms[(int)next][i].Tip, share);
            Vector3 axis = i < 4 ? curl : Vector3.Normalize(Vector3.Cross(ThumbWay(along), inwards));
            Pose(root, Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(first)));
            Pose(tip, Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(last)));
        }
    }

    private static Vector3 ThumbWay(Vector3 along) => Vector3.Normalize(Vector3.UnitZ - along * along.Z);

    private static float Smooth(float from, float to, float x)
    {
        float t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>At rest the thumb points ahead and the palm to the thigh.</summary>
    private (Vector3 Along, Vector3 Palm) HandAtRest(int side, in Limb arm)
    {
        Vector3 along = Vector3.Normalize(Rest(arm.End) - Rest(arm.Lower)), palm = Vector3.Cross(ThumbWay(along), along);
        return (along, palm.X * side > 0 ? palm : -palm);
    }

    private void PoseHand(int side, in Limb arm, Vector3 palm, Vector3 pointing)
    {
        (Vector3 along, Vector3 restPalm) = HandAtRest(side, arm);
        Quaternion forearm = wholeTurns[arm.Lower];
        Vector3 straight = Vector3.Transform(along, forearm);
        float share = MathF.Min(1, pointing.Length());
        Vector3 way = straight * (1 - share) + pointing;
        way = way.LengthSquared() > 1e-6f ? Vector3.Normalize(way) : straight;
        float bend = Vector3.Dot(way, straight), most = float.DegreesToRadians(MostWrist);
        if (bend < MathF.Cos(most) && way - straight * bend is { } aside && aside.LengthSquared() > 1e-8f)
            way = straight * MathF.Cos(most) + Vector3.Normalize(aside) * MathF.Sin(most);

        // A palm that would have to face along its own fingers stays as the forearm has it.
        Vector3 natural = Vector3.Transform(restPalm, forearm), facing = palm - way * Vector3.Dot(palm, way);
        facing += (natural - way * Vector3.Dot(natural, way)) * 0.15f;
        Quaternion whole = Between(along, restPalm, way, facing), against = Quaternion.Inverse(forearm) * whole;
        // The forearm takes half of the twist, or the wrist would look wrung out.
        float twist = 2 * MathF.Atan2(Vector3.Dot(new Vector3(against.X, against.Y, against.Z), along), against.W);
        twist = MathF.IEEERemainder(twist, MathF.Tau);
        Pose(arm.Lower, turns[arm.Lower] * Quaternion.CreateFromAxisAngle(along, twist * 0.5f));
        PoseWhole(arm.End, whole);
    }

    private (int, int)[] FindFingers() =>
        [.. ((string[])[".right", ".left"]).SelectMany(side => FingerNames.Select(name => (Find(name + side), Find($"{name}Tip{side}"))))];
}
