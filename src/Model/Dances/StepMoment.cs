namespace Velmo;

/// <summary>
/// What is where on a beat of a step; parts that are not named go on their way. Places are in parts of a body's height with x to the person's left,
/// turns in degrees: nod, to the left, tilt to the left.
/// </summary>
internal sealed record StepMoment(float Beat)
{
    public Vector3? Hips { get; init; }

    /// <summary>How high the hips of somebody who sits are over the floor; 0 stands up.</summary>
    public float? Seat { get; init; }

    public Vector3? HipTurn { get; init; }

    public Vector3? Chest { get; init; }

    public Vector3? Head { get; init; }

    public HandMark? Left { get; init; }

    public HandMark? Right { get; init; }

    public FootMark? LeftFoot { get; init; }

    public FootMark? RightFoot { get; init; }

    /// <summary>How high both feet have been in the air when they land on this beat.</summary>
    public float Leap { get; init; }

    /// <summary>Degrees by which the whole figure has turned to its left until this beat.</summary>
    public float Spin { get; init; }

    public string? Look { get; init; }

    /// <summary>The same for the other side.</summary>
    public StepMoment Mirrored() => this with
    {
        Hips = Hips * new Vector3(-1, 1, 1), HipTurn = Flip(HipTurn), Chest = Flip(Chest), Head = Flip(Head),
        Left = Right, Right = Left, LeftFoot = RightFoot, RightFoot = LeftFoot, Spin = -Spin,
    };

    private static Vector3? Flip(Vector3? turn) => turn * new Vector3(1, -1, -1);
}
