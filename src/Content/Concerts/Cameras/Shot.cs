namespace Velmo.Content.Concerts;

/// <summary>One way to film people: a frame and one slow move. Whoever sings stands on the picture's left; mirrored, on its right.</summary>
internal sealed record Shot(string Name)
{
    /// <summary>On: it films all people as a group. Otherwise whoever sings.</summary>
    public bool IsOfAll { get; init; }

    /// <summary>On: it stands behind all people, so many metres aside as <see cref="Side"/> says, and looks over them into the crowd.</summary>
    public bool IsFromBehind { get; init; }

    /// <summary>Metres from the picture's left edge to its right one, where the person stands. For all people, times the room that they need.</summary>
    public Sweep Width { get; init; }

    /// <summary>Degrees by which the camera stands aside, towards the edge next to the singer.</summary>
    public Sweep Side { get; init; }

    /// <summary>Of the camera, in metres above the floor. Never below a hem.</summary>
    public Sweep Height { get; init; }

    /// <summary>Where faces stand in the picture: beside the lanes, in the upper half.</summary>
    public Vector2 Face { get; init; }

    /// <summary>Degrees from the picture's lower to its upper edge.</summary>
    public float Lens { get; init; }

    /// <summary>Degrees by which the picture leans.</summary>
    public float Roll { get; init; }

    /// <summary>On: nobody holds this camera.</summary>
    public bool IsStill { get; init; }
}
