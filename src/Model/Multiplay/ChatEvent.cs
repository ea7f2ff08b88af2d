namespace Velmo.Multiplay;

/// <summary>What the chat tells a game.</summary>
public enum ChatEvent : byte
{
    Welcome = 1,
    Joined,
    Left,
    Messages,
    PersonJoined,
    PersonLeft,

    /// <summary>The line ends, and why.</summary>
    Closing,
}
