namespace Velmo;

/// <summary>What somebody does on the square or in the hall.</summary>
public enum ActionStatus
{
    Ready = 0,

    /// <summary>On the way to a place.</summary>
    Move = 1,

    /// <summary>Led by the stick.</summary>
    PadMove = 2,

    Emote = 3,
}
