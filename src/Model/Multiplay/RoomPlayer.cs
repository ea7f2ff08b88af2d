namespace Velmo.Multiplay;

/// <summary>Who is in a room, as every member sees it.</summary>
public sealed class RoomPlayer
{
    private readonly IRoomDesk? desk;

    /// <param name="desk">Takes the wishes of the local player; the others have none.</param>
    public RoomPlayer(IRoomDesk? desk = null) => this.desk = desk;

    /// <summary>The order in which they came, from 1; -1 outside a room.</summary>
    public int ActorNumber { get; internal set; } = -1;

    public string UserId { get; set; } = "";

    public string NickName { get; set; } = "";

    public PropertyTable Properties { get; } = [];

    public bool IsLocal => desk is not null;

    public bool IsMasterClient => Room is not null && Room.MasterActor == ActorNumber;

    /// <summary>The line has ended, and the place is kept for a while.</summary>
    public bool IsInactive { get; internal set; }

    internal Room? Room { get; set; }

    /// <summary>Everybody changes only themselves. In a room it counts when it comes back from there.</summary>
    public void SetCustomProperties(PropertyTable changes)
    {
        if (desk is null) return;
        if (Room is null) Properties.Merge(changes);
        else desk.SetPlayer(changes);
    }
}
