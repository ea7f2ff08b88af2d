namespace Velmo.Content.Drawing;

/// <summary>How a body stands: angles in degrees, clockwise and outwards above 0.</summary>
internal sealed record Pose
{
    public float Lean { get; init; }
    public float ShoulderTilt { get; init; }
    public float HipTilt { get; init; }

    /// <summary>Degrees by which the trunk is turned, up to 57.</summary>
    public float Turn { get; init; }

    /// <summary>The length of the trunk: under 1 somebody sits with a round back.</summary>
    public float Trunk { get; init; } = 1;
    public float HeadTurn { get; init; }
    public float HeadTilt { get; init; }

    /// <summary>Above 0 the face looks up.</summary>
    public float HeadNod { get; init; }
    public required ArmPose Left { get; init; }
    public required ArmPose Right { get; init; }
    public LegPose LeftLeg { get; init; } = new(4, 2);
    public LegPose RightLeg { get; init; } = new(4, 2);
    public float Wind { get; init; }

    /// <summary>Where the eyes look; null is at the viewer.</summary>
    public Vector2? Gaze { get; init; }

    /// <summary>What both hands hold together.</summary>
    public string? Between { get; init; }

    /// <summary>The same body whose head is held otherwise; the trunk follows it.</summary>
    public Pose Looking(float turn, float tilt, float nod) => this with
    {
        HeadTurn = turn, HeadTilt = tilt, HeadNod = nod, Turn = Turn + TrunkUnder(turn) - TrunkUnder(HeadTurn),
    };

    /// <summary>How far a trunk turns with its head: nobody looks aside with the neck alone.</summary>
    private static float TrunkUnder(float headTurn) => MathF.Abs(headTurn) > 60 ? 54 * MathF.Sign(headTurn) : headTurn * 0.45f;

    /// <summary>What the viewer sees is the back; a head that is not turned away looks over the shoulder.</summary>
    public bool IsFromBehind { get; init; }

    /// <summary>The same arms on a body that sits: its back is round, and the thighs come towards the viewer, or from the side one knee is drawn up.</summary>
    public Pose Sitting()
    {
        if (MathF.Abs(Turn) < 40) return this with { Trunk = 0.84f, LeftLeg = new LegPose(-34, -4, 0.62f), RightLeg = new LegPose(50, 6, 0.6f) };
        LegPose near = new(-74, -10, 0.8f), far = new(112, 14, 0.72f);
        // A far hand that has nothing to do lies on the knee.
        return Turn > 0
            ? this with { Trunk = 0.9f, LeftLeg = near, RightLeg = far, Right = Right.Target is null ? ArmPose.OnKnee : Right }
            : this with { Trunk = 0.9f, LeftLeg = far, RightLeg = near, Left = Left.Target is null ? ArmPose.OnKnee.Mirrored() : Left };
    }

    /// <summary>The same pose towards the other side.</summary>
    public Pose Mirrored() => this with
    {
        Lean = -Lean, ShoulderTilt = -ShoulderTilt, HipTilt = -HipTilt, Turn = -Turn, HeadTurn = -HeadTurn, HeadTilt = -HeadTilt, Wind = -Wind,
        Gaze = Gaze is { } gaze ? gaze with { X = -gaze.X } : null,
        Left = Right.Mirrored(), Right = Left.Mirrored(), LeftLeg = RightLeg, RightLeg = LeftLeg,
    };

    public static Pose Read(PageLine[] lines)
    {
        PageLine? Line(string key) => lines.LastOrDefault(line => line.Key == key);
        PageLine body = Line("body") ?? new PageLine("body", default), head = Line("head") ?? new PageLine(
            "head", default), legs = Line("legs") ?? new PageLine("legs 5 2 5 2", default);
        float[] angles = legs.Numbers();
        var pose = new Pose
        {
            Lean = body.Number("lean", 0),
            ShoulderTilt = body.Number("shoulders", 0),
            HipTilt = body.Number("hips", 0),
            Turn = body.Number("turn", TrunkUnder(head.Number("turn", 16))),
            HeadTurn = head.Number("turn", 16),
            HeadTilt = head.Number("tilt", 0),
            HeadNod = head.Number("nod", 0),
            Between = Line("between")?.Text,
            Wind = head.Number("wind", 0),
            Gaze = head.Place("gaze"),
            Left = ArmPose.Read(Line("left") ?? new PageLine("left hang 10 8", default)),
            Right = ArmPose.Read(Line("right") ?? new PageLine("right hang 10 8", default)),
            LeftLeg = new LegPose(angles[0], angles[1]),
            RightLeg = new LegPose(angles[2], angles[3]),
        };
        foreach (PageLine line in lines) line.Finish();
        return pose;
    }
}
