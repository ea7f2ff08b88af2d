using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>What searches see of a room. It changes as a whole, so nobody waits for the room's own turn.</summary>
/// <param name="MemberCount">With the people of the town, whom nobody else counts.</param>
internal sealed record RoomListing(RoomInfo Info, int MemberCount, bool IsOpen, bool IsVisible)
{
    public bool HasPlace => Info.PlayerCount < Info.MaxPlayers;
}
