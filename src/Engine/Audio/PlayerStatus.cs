namespace Velmo.Engine;

public enum PlayerStatus
{
    /// <summary>Never started, or stopped by the game.</summary>
    Stop,
    Preparing,
    Playing,

    /// <summary>All that it played has come to its end.</summary>
    PlayEnd,

    /// <summary>The last start failed.</summary>
    Error,
}
