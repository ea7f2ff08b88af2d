using System.Collections.Concurrent;
using System.Security.Cryptography;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>All rooms for games of one version and application, by name.</summary>
internal sealed class RoomBoard(RoomClock clock)
{
    private readonly ConcurrentDictionary<string, (Room Room, long Number)> rooms = new(StringComparer.Ordinal);
    private long lastNumber;

    public event Action<Room>? Opened;

    /// <summary>Rooms open one after the other, so that nobody misses the one before.</summary>
    public Lock Turn { get; } = new();

    /// <summary>Within <see cref="Turn"/>. Nobody finds it yet.</summary>
    /// <returns>None when there is a room of this name.</returns>
    public Room? Create(string name, string lobby, RoomOptions options)
    {
        if (name.Length == 0) name = Convert.ToHexString(RandomNumberGenerator.GetBytes(8));
        return rooms.ContainsKey(name) ? null : new Room(name, lobby, options, clock, ended => rooms.TryRemove(ended.Name, out _));
    }

    /// <summary>The first player is inside.</summary>
    public void Open(Room room)
    {
        rooms[room.Name] = (room, ++lastNumber);
        Opened?.Invoke(room);
    }

    public Room? Find(string name) => rooms.TryGetValue(name, out (Room Room, long) found) ? found.Room : null;

    public RoomInfo[] List(string lobby, LobbyFilter filter) =>
        [.. Search(lobby, filter).Select(room => room.Listing.Info).Take(RoomLimits.MostListedRooms)];

    /// <summary>Where somebody can go: the fullest first, so that rooms fill up one after another, and of several equals the oldest.</summary>
    public IEnumerable<Room> FindPlaces(string lobby, int maxPlayers, LobbyFilter filter) =>
        Search(lobby, filter).Where(room => room.Listing is { IsOpen: true, HasPlace: true } listing && (maxPlayers <= 0 || listing.Info.MaxPlayers == maxPlayers));

    private IEnumerable<Room> Search(string lobby, LobbyFilter filter) =>
        from entry in rooms.Values
        let listing = entry.Room.Listing
        where entry.Room.Lobby == lobby && listing.IsVisible && filter.Fits(listing.Info.Properties)
        orderby listing.Info.PlayerCount descending, entry.Number
        select entry.Room;
}
