namespace Velmo.Content.Drawing;

/// <summary>
/// A posed body. Its places are named by u, across, and v, down the spine from the neck, so that all clothes follow every pose.
/// </summary>
internal sealed class Body
{
    public static readonly Vector2 Neck = new(0, 60);

    private const float UpperArm = 60;
    private const float Forearm = 52;

    private readonly Build build;
    private readonly Pose pose;
    private readonly float turn;
    private readonly (float Sin, float Cos) turned;

    public Body(Build build, Pose pose)
    {
        this.build = build;
        this.pose = pose;
        turn = Math.Clamp(pose.Turn, -57, 57) * MathF.PI / 180;
        turned = MathF.SinCos(turn);
        LeftArm = Reach(-1, pose.Left);
        RightArm = Reach(1, pose.Right);
        LeftLeg = Stand(-1, pose.LeftLeg);
        RightLeg = Stand(1, pose.RightLeg);
    }

    public Build Build => build;

    public Pose Pose => pose;

    public Joints LeftArm { get; }

    public Joints RightArm { get; }

    public Joints LeftLeg { get; }

    public Joints RightLeg { get; }

    public Vector2 At(float u, float v)
    {
        float lean = pose.Lean * MathF.PI / 180, down = v * pose.Trunk;
        // A leaning spine bows, as if the hips stayed behind.
        var spine = new Vector2(
            -MathF.Sin(lean) * down + 0.06f * pose.Lean * MathF.Sin(Math.Clamp(v / 140, 0, 1) * MathF.PI), Neck.Y + MathF.Cos(lean) * down);
        float share = Math.Clamp((v - 25) / 95, 0, 1);
        float angle = float.Lerp(
            pose.ShoulderTilt * Math.Clamp(v / 14, 0, 1), pose.HipTilt, share * share * (3 - 2 * share)) * MathF.PI / 180 + lean * 0.7f;
        u = Turned(u, v);
        return spine + new Vector2(MathF.Cos(angle) * u, MathF.Sin(angle) * u);
    }

    /// <summary>The shoulder on this side has turned away behind the chest.</summary>
    public bool IsFar(int side) => pose.Turn * side > 30;

    /// <summary>
    /// The trunk is a rounded box. Turned, it grows narrower, its front moves to the side that it faces, and what lay there goes around the edge.
    /// </summary>
    private float Turned(float u, float v)
    {
        if (pose.Turn == 0) return u;
        float wide = MathF.Max(1, Width(v)), share = Math.Clamp(u / wide, -1, 1), below = Math.Clamp(v / 12, 0, 1);
        float place = MathF.Sin(MathF.Asin(share) + turn * (1 - share * share) * below), deep = Depth(v);
        float narrow = MathF.Sqrt(wide * wide * turned.Cos * turned.Cos + deep * deep * turned.Sin * turned.Sin);
        // The spine stands behind the middle, the chest before it.
        float ahead = turned.Sin * (6 * MathF.Exp(-(v - 46) * (v - 46) / 700) * (share * MathF.Sign(turn) + 1) / 2 - 5 * below);
        return narrow * place + (u - share * wide) + ahead;
    }

    private float Depth(float v) => v < 20 ? float.Lerp(build.Neck, build.Ribs * 0.68f, v / 20) : float.Lerp(build.Ribs * 0.68f, build.Hips * 0.72f, Math.Clamp((v - 50) / 70, 0, 1));

    /// <summary>The half width of the body below the shoulders, and of the slope towards the neck above them.</summary>
    public float Width(float v)
    {
        ReadOnlySpan<(float V, float Width)> knots =
        [
            (0, build.Neck), (4, build.Neck + 2.5f), (7.5f, build.Shoulders * 0.52f), (11, build.Shoulders * 0.8f), (17, build.Shoulders * 0.97f), (28, build.Shoulders - 1.5f),
            (52, build.Ribs), (70, float.Lerp(build.Ribs, build.Waist, 0.42f)), (90, build.Waist), (
                108, float.Lerp(build.Waist, build.Hips, 0.62f)), (126, build.Hips), (142, build.Hips),
        ];
        for (int i = 1; i < knots.Length; i++)
        {
            if (v <= knots[i].V) return float.Lerp(
                knots[i - 1].Width, knots[i].Width, Math.Clamp((v - knots[i - 1].V) / (knots[i].V - knots[i - 1].V), 0, 1));
        }
        return build.Hips;
    }

    /// <summary>A shoulder rises with its arm and comes closer to the neck.</summary>
    private Joints Reach(int side, ArmPose arm)
    {
        Joints resting = Reach(side, arm, At(side * (build.Shoulders - 7.5f), 23));
        float lift = Math.Clamp(0.55f - (resting.Bend.Y - resting.Root.Y) / UpperArm, 0, 1.4f) / 1.4f;
        return lift == 0 ? resting : Reach(side, arm, At(side * (build.Shoulders - 7.5f - 4 * lift), 23 - 8 * lift));
    }

    private Joints Reach(int side, ArmPose arm, Vector2 shoulder)
    {
        if (arm.Target is not { } target)
        {
            Vector2 hanging = shoulder + Along(side, arm.Upper) * UpperArm;
            return new Joints(shoulder, hanging, hanging + Along(side, arm.Fore) * Forearm);
        }

        if (arm.Elbow is { } elbow) return new Joints(shoulder, elbow, target);

        Vector2 way = target - shoulder;
        float far = Math.Clamp(way.Length(), 24, UpperArm + Forearm - 0.5f);
        way = Vector2.Normalize(way);
        // An arm that folds up comes towards the viewer and looks shorter; with a thing between both hands only the forearms do.
        float folded = 1 - Math.Clamp((far - 24) / 44, 0, 1);
        float holds = pose.Between is null
            ? 0
            : Math.Clamp((target.Y - shoulder.Y) / 25, 0, 1) * Math.Clamp(2 - MathF.Abs(target.X - shoulder.X) / 10, 0, 1);
        float upper = UpperArm * (1 - 0.22f * folded * (1 - holds)), lower = Forearm * (1 - folded * float.Lerp(0.22f, 0.6f, holds));
        float along = (far * far + upper * upper - lower * lower) / (2 * far);
        float aside = MathF.Sqrt(MathF.Max(0, upper * upper - along * along));
        Vector2 normal = new Vector2(-way.Y, way.X) * aside, one = shoulder + way * along + normal, other = shoulder + way * along - normal;
        bool isOneOuter = Outwards(one) > Outwards(other);
        return new Joints(shoulder, isOneOuter ? one : other, shoulder + way * far);

        float Outwards(Vector2 bend) => arm.IsHigh ? -bend.Y + bend.X * side * 0.3f : bend.X * side + bend.Y * 0.55f;
    }

    private Joints Stand(int side, LegPose leg)
    {
        // Turned, they stand close together, under the middle of the trunk.
        Vector2 middle = (At(-build.Hips, 128) + At(build.Hips, 128)) / 2;
        Vector2 hip = Vector2.Lerp(middle, At(side * 0.52f * build.Hips, 128), pose.Turn == 0 ? 1 : turned.Cos * turned.Cos);
        hip += Vector2.Normalize(At(build.Hips, 128) - middle) * (side * 0.3f * build.Hips * (1 - turned.Cos * turned.Cos));
        Vector2 knee = hip + Along(side, leg.Thigh) * 100 * build.Legs * leg.Near;
        return new Joints(hip, knee, knee + Along(side, leg.Shin) * 96 * build.Legs);
    }

    private static Vector2 Along(int side, float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(side * sin, cos);
    }
}
