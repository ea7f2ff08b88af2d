/*
 * Fills a RoomBoard with rooms that differ in one respect each and checks which of them a search
 * offers, which a list shows, and in what order. No server is needed: the people are SilentLines
 * that throw away whatever they are sent.
 */
using Velmo.Multiplay;
using Velmo.Server.Rooms;
using Room = Velmo.Server.Rooms.Room;

namespace Velmo.Server.Tests.Rooms;

public class RoomSearchTests
{
    private readonly RoomBoard board = new(new RoomClock(new ManualClock()));
    private int lastUser;

    /// <summary>Rooms fill up one after another. People of the town hold no place, and no search sees them.</summary>
    [Fact]
    public void Whoever_looks_for_a_room_comes_to_the_fullest_and_oldest()
    {
        Open("few", players: 1);
        Open("many", players: 3);
        Open("many too", players: 3);
        Open("full of neighbours", players: 2, neighbours: 3);
        Open("full", players: 5);
        Open("larger", players: 4, size: 15);
        Open("closed", players: 4, change: RoomSetting.IsOpen);
        Open("hidden", players: 4, change: RoomSetting.IsVisible);
        Open("elsewhere", players: 4, lobby: "M");

        LobbyFilter any = LobbyFilter.Parse("")!;
        // Same lobby, same size, open, visible and not full. Two players and three neighbours fill
        // five places, yet that room is still offered, and of two equal rooms the older comes
        // first.
        Assert.Equal("many, many too, full of neighbours, few", string.Join(", ", board.FindPlaces("L", 5, any).Select(room => room.Name)));
        // The list also shows full, closed and larger rooms, but no hidden ones. Neighbours are
        // missing from the counts, hence 2 and not 5.
        Assert.Equal("full 5, larger 4, closed 4, many 3, many too 3, full of neighbours 2, few 1", string.Join(", ", board.List("L", any).Select(room => $"{room.Name} {room.PlayerCount}")));
    }

    private void Open(string name, int players, int neighbours = 0, int size = 5, string lobby = "L", RoomSetting? change = null)
    {
        Room room = board.Create(name, lobby, new RoomOptions { MaxPlayers = size })!;
        var master = new SilentLine();
        // The master enters first, because the change below is made in the name of that line.
        // Whoever comes after the players enters as a guest.
        for (int i = 0; i < players + neighbours; i++) room.Enter(i == 0 ? master : new SilentLine(), $"{++lastUser}", "", [], isGuest: i >= players);
        // 0 switches the setting off, so the room becomes closed or hidden.
        if (change is { } setting) room.Change(master, setting, 0);
        board.Open(room);
    }

    private sealed class SilentLine : IRoomLine
    {
        public bool IsFree => true;

        public void Send(RoomMessage message)
        {
        }

        public void Close(DisconnectCause cause)
        {
        }
    }
}
