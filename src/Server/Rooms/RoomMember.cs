using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>Who is in a room, or has a place kept there.</summary>
internal sealed class RoomMember(int actor, string userId, string nickName, PropertyTable properties, bool isGuest)
{
    public int Actor { get; } = actor;

    public string UserId { get; } = userId;

    public string NickName { get; } = nickName;

    public PropertyTable Properties { get; } = properties;

    /// <summary>A townsperson: holds no place that a player wants, and is never the master.</summary>
    public bool IsGuest { get; } = isGuest;

    /// <summary>None while the place is only kept.</summary>
    public IRoomLine? Line { get; set; }

    /// <summary>Whoever has the smallest number has been here longest without a break.</summary>
    public int CameAt { get; set; }

    /// <summary>The last move that this member knows of.</summary>
    public long KnownMove { get; set; }

    /// <summary>Ends the place.</summary>
    public ITimer? Waiting { get; set; }

    public bool IsPlayerHere => Line is not null && !IsGuest;

    public void Write(RoomFrame frame) => frame.Player(Actor, UserId, NickName, Line is null, Properties);
}
