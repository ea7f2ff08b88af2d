namespace Velmo.Server.Rooms;

/// <summary>Where people of the town come by, and as whom.</summary>
/// <param name="Lobby">All whose names begin so.</param>
/// <param name="UpTo">No more in one room.</param>
/// <param name="First">Seconds until somebody comes.</param>
/// <param name="Next">The least and the most seconds until the next one.</param>
/// <param name="OnlyPublished">The rooms of this lobby are private until somebody opens them to others.</param>
internal sealed record TownVisit(string Lobby, int UpTo, double First, (double Least, double Most) Next, Func<TownPerson, Townsperson> Make, bool OnlyPublished = false)
{
    private const string Published = "C4";

    public bool Wants(RoomListing room) => room is { IsOpen: true, IsVisible: true } && room.Info.PlayerCount > 0 && room.MemberCount < room.Info.MaxPlayers
        && (!OnlyPublished || room.Info.Properties.GetValueOrDefault(Published) is int and not 0);
}
