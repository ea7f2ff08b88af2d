namespace Velmo;

/// <summary>What the arms of an avatar do with their lights, whatever the rest of it does.</summary>
public enum GestureType
{
    Idle = 0,

    /// <summary>One stroke.</summary>
    Swing = 1,

    /// <summary>The player's own stroke answers at once.</summary>
    SwingMine = 2,

    /// <summary>Both lights are held out to the stage.</summary>
    Sasage = 3,

    Wave = 4,
}
