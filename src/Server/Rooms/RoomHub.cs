/*
 * Turns the calls of a game into actions on rooms, with a RoomCode where the game has to know the
 * outcome. SignalR makes a new hub for each call, so whatever lasts (board, nickname, room, missed
 * search) is kept on the connection's GameLine. OnConnectedAsync sets the board that the later
 * calls rely on. Create, JoinRandom and Join bring the line into a room through Enter, and the
 * calls made inside a room do nothing while the line has none. Byte arrays are parsed or checked
 * here before a room gets them.
 */
using MessagePack;
using Microsoft.AspNetCore.SignalR;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>What a game asks of the service: <see cref="RoomHubCalls"/>. Whatever happens comes back as events, in order.</summary>
internal sealed class RoomHub(GameLines<RoomHub> lines, RoomBoards boards, RoomClock clock, RoomNames names) : Hub
{
    /// <summary>So many milliseconds pass at most until a game that has found no room opens one.</summary>
    private const int Moment = 1000;

    private GameLine Line => GameLine.Of(Context);

    public override Task OnConnectedAsync()
    {
        Line.Board = boards.For(GameKind.Of(Context));
        return Task.CompletedTask;
    }

    public short Begin(string nickName)
    {
        // A full service is told by the code alone: no nickname is set and no welcome goes out.
        if (lines.IsFull) return RoomCode.ServiceFull;
        GameLine line = Line;
        line.NickName = names.Check(line.UserId, nickName);
        line.Send(RoomMessage.Of(frame => frame.Welcome(lines.Count)));
        return RoomCode.Ok;
    }

    public void SetNickName(string nickName) => Line.NickName = names.Check(Line.UserId, nickName);

    public int Now() => clock.Now;

    public short List(string lobby, string filter)
    {
        if (LobbyFilter.Parse(filter) is not { } wanted) return RoomCode.Refused;
        RoomInfo[] rooms = Line.Board.List(lobby, wanted);
        Line.Send(RoomMessage.Of(frame => frame.List(rooms)));
        return RoomCode.Ok;
    }

    public short Create(string name, string lobby, byte[] options, byte[] own)
    {
        GameLine line = Line;
        // Read first, so that a bad table throws before anything has changed.
        PropertyTable mine = ReadOwn(own);
        if (line.Room is not null || name.Length > RoomLimits.LongestName || lobby.Length > RoomLimits.LongestName) return RoomCode.Refused;
        RoomOptions wanted = RoomLimits.Check(RoomOptions.FromBytes(options));
        // Held from the repeated search until Open, so that two creators on one board can't miss
        // each other's room or both find the same name free.
        lock (line.Board.Turn)
        {
            // Only a nameless room gives way to an earlier miss; whoever names a room wants that
            // one.
            if (name.Length == 0 && EnterMissed(lobby, mine)) return RoomCode.Ok;
            if (line.Board.Create(name, lobby, wanted) is not { } room) return RoomCode.Exists;
            // The creator enters before Open, because from Open on searches and listeners can
            // reach the room.
            short code = Enter(room, mine);
            line.Board.Open(room);
            return code;
        }
    }

    public short JoinRandom(string lobby, int maxPlayers, string filter, byte[] own)
    {
        PropertyTable mine = ReadOwn(own);
        if (Line.Room is not null || LobbyFilter.Parse(filter) is not { } wanted) return RoomCode.Refused;
        if (EnterAny(lobby, maxPlayers, wanted, mine)) return RoomCode.Ok;
        // Kept for Create, which repeats this search within a Moment: after a miss at 5000, a
        // Create at 5800 searches again and one at 6100 does not.
        Line.Missed = (lobby, maxPlayers, wanted, clock.Now);
        return RoomCode.NoMatch;
    }

    public short Join(string name, bool returns, byte[] own)
    {
        PropertyTable mine = ReadOwn(own);
        if (Line.Room is not null) return RoomCode.Refused;
        return Line.Board.Find(name) is { } room ? Enter(room, mine, returns) : RoomCode.Missing;
    }

    public void Leave(bool mayReturn)
    {
        Line.Room?.Leave(Line, mayReturn);
        // Otherwise the line would still count as inside, and Create, JoinRandom and Join would
        // refuse it.
        Line.Room = null;
    }

    public void SetRoom(byte[] changes) => Line.Room?.SetRoom(Line, RoomValues.ToTable(changes));

    public void ChangeSetting(byte setting, int value) => Line.Room?.Change(Line, (RoomSetting)setting, value);

    public void SetPlayer(byte[] changes) => Line.Room?.SetPlayer(Line, RoomValues.ToTable(changes));

    public void Call(byte target, string name, byte[] arguments)
    {
        if (target > (byte)CallTarget.Master || !RemoteCallNames.All.Contains(name)) throw new ArgumentException("This is no call between players");
        // The values themselves are dropped: reading them here lets unreadable arguments throw
        // before the bytes go on to the room as they came.
        RoomValues.ToValues(arguments);
        Line.Room?.Call(Line, (CallTarget)target, name, arguments);
    }

    public void MakeObject(int view, string template, byte[] place)
    {
        if (template.Length > RoomLimits.LongestName) throw new ArgumentException("The name of a template is too long");
        Line.Room?.Make(Line, view, template, Sound(place));
    }

    public void RemoveObject(int view) => Line.Room?.Remove(Line, view);

    public void Move(int view, byte[] values) => Line.Room?.Move(Line, view, Sound(values));

    public void CloseConnection(int actor) => Line.Room?.Dismiss(Line, actor);

    public void HandOver(int actor) => Line.Room?.HandOver(Line, actor);

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        // A lost line is no farewell, so the player may return; in Leave the game itself decides
        // that.
        Line.Room?.Leave(Line, mayReturn: true);
        return Task.CompletedTask;
    }

    private static PropertyTable ReadOwn(byte[] own)
    {
        PropertyTable table = RoomValues.ToTable(own);
        // Measured as changes to an empty table, so own properties keep the same limits of count,
        // key length and size as a room's.
        return RoomLimits.Allow([], table) ? table : throw new MessagePackSerializationException("Too much to tell about oneself");
    }

    private static byte[] Sound(byte[] place) => NetworkStream.IsSound(place) ? place : throw new ArgumentException("This is no place");

    /// <summary>Two who look for each other at the same moment both find nobody. Whoever is the second to open a room comes into the first one's.</summary>
    private bool EnterMissed(string lobby, PropertyTable own) => Line.Missed is { } missed
        && missed.Lobby == lobby && unchecked(clock.Now - missed.At) <= Moment && EnterAny(lobby, missed.MaxPlayers, missed.Filter, own);

    private bool EnterAny(string lobby, int maxPlayers, LobbyFilter filter, PropertyTable own)
    {
        // The order is settled when the loop starts, but whether a room is open and has a place is
        // looked up as its turn comes. A room that fills up even after that refuses in Enter, and
        // the next one is tried.
        foreach (Room room in Line.Board.FindPlaces(lobby, maxPlayers, filter))
            if (Enter(room, own) == RoomCode.Ok) return true;
        return false;
    }

    private short Enter(Room room, PropertyTable own, bool returns = false)
    {
        short code = room.Enter(Line, Line.UserId, Line.NickName, own, returns);
        // Only success binds the line, so after a refusal another room can be tried.
        if (code == RoomCode.Ok) Line.Room = room;
        return code;
    }
}
