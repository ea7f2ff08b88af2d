namespace Velmo;

/// <summary>The way of a note through a live.</summary>
public enum NoteState
{
    /// <summary>Not yet on the field.</summary>
    Wait = 0,

    Playing = 1,

    /// <summary>A hold has begun, or was taken up again.</summary>
    InputBegan = 2,

    /// <summary>Held, or a flick on its way.</summary>
    Input = 3,

    /// <summary>A hold that was let go.</summary>
    Release = 4,

    /// <summary>Its time has passed. A touch of this very frame can still save it.</summary>
    Last = 5,

    Done = 6,
}
