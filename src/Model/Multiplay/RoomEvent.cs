namespace Velmo.Multiplay;

/// <summary>What the room service tells a game. All members of a room get the same events in the same order.</summary>
public enum RoomEvent : byte
{
    /// <summary>The whole room, as it is now. Its objects and their places follow.</summary>
    Joined = 1,
    Left,
    PlayerEntered,
    PlayerLeft,
    MasterSwitched,
    RoomProperties,
    PlayerProperties,
    RoomSetting,
    Call,
    ObjectMade,
    ObjectGone,

    /// <summary>Where something is now.</summary>
    Place,

    /// <summary>The first thing that a game hears: how many are here.</summary>
    Welcome,
    RoomList,

    /// <summary>The line ends, and why.</summary>
    Closing,
}
