namespace Velmo.Engine;

/// <summary>Whose time a mix of clips follows.</summary>
public enum ClipClock
{
    Audio = 0,
    Game = 1,

    /// <summary>Runs on when game time is slowed or stands still.</summary>
    Unscaled = 2,
    Manual = 3,
}
