namespace Velmo;

/// <summary>What a finger does that goes down in a part of the screen.</summary>
public enum GestureAreaTag
{
    None = 0,

    /// <summary>It walks.</summary>
    Joystick = 1,

    /// <summary>It looks round, and two of them come nearer.</summary>
    Camera = 2,

    /// <summary>It swings the lights.</summary>
    Action = 3,
}
