namespace Velmo.Multiplay;

/// <summary>By this an object is the same one in every game of a room.</summary>
public sealed class NetworkView : Component
{
    public int ViewID { get; set; }

    /// <summary>Who made it and moves it. None for what belongs to the room.</summary>
    public RoomPlayer? Owner { get; internal set; }

    public bool IsMine => Owner is { IsLocal: true };

    internal INetworkSynchronized[] Synchronized { get; set; } = [];
}
