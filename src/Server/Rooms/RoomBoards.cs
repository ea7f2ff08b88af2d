using System.Collections.Concurrent;

namespace Velmo.Server.Rooms;

/// <summary>A board of rooms for each kind of game.</summary>
internal sealed class RoomBoards(RoomClock clock)
{
    private readonly ConcurrentDictionary<GameKind, RoomBoard> boards = [];

    /// <summary>On any of them.</summary>
    public event Action<Room>? Opened;

    public Room? Find(string room) => boards.Values.Select(board => board.Find(room)).FirstOrDefault(found => found is not null);

    public RoomBoard For(GameKind kind) => boards.GetOrAdd(kind, _ =>
    {
        var board = new RoomBoard(clock);
        board.Opened += room => Opened?.Invoke(room);
        return board;
    });
}
