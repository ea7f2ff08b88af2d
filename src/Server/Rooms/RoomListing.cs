using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>What searches see of a room. It changes as a whole, so nobody waits for the room's own turn.</summary>
internal sealed record RoomListing(RoomInfo Info, bool IsOpen, bool IsVisible)
{
    public bool HasPlace => Info.PlayerCount < Info.MaxPlayers;
}
