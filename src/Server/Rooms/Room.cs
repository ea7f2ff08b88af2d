/*
 * Holds the people of one room, who leads it and when it ends. Calls and timers take the lock,
 * change the state and write events into one shared frame, which Send empties to every member with
 * a line. A player comes in through Enter and Welcome and goes through Remove, which either keeps
 * the place for PlayerTtl or frees it, and picks a new master if needed. When no player is left,
 * Close starts a timer, and End closes the room for good unless a player is back by then.
 */
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>
/// One room. Everything in it happens in turn, and every member gets the same events in the same order. Places are gathered and the newest of each
/// thing leaves; all else leaves at once.
/// </summary>
internal sealed partial class Room
{
    private static readonly RoomMessage GoodBye = RoomMessage.Of(frame => frame.Left());

    private readonly Lock turn = new();
    private readonly List<RoomMember> members = [];
    /// <summary>
    /// Shared by all methods, so it is touched only under the lock and emptied before a frame for
    /// one member is written.
    /// </summary>
    private readonly RoomFrame events = new();
    private readonly RoomOptions options;
    private readonly RoomClock clock;
    private readonly Action<Room> end;
    private ITimer? ending;
    private int lastActor;
    private int arrivals;
    /// <summary>
    /// An actor number. It is 0 until the first player enters, and actors count from 1, so it
    /// matches nobody before that.
    /// </summary>
    private int master;

    public Room(string name, string lobby, RoomOptions options, RoomClock clock, Action<Room> end)
    {
        (Name, Lobby, this.options, this.clock, this.end) = (name, lobby, options, clock, end);
        Listing = List();
    }

    public string Name { get; }

    public string Lobby { get; }

    public RoomListing Listing { get; private set; }

    public bool HasEnded { get; private set; }

    public bool HasSomebodyCalled(string nickName)
    {
        lock (turn) return members.Exists(member => member.NickName == nickName);
    }

    /// <summary>The place of a player whose line has ended goes over to the new one, whether that end has been noticed or not.</summary>
    /// <param name="returns">Only whoever has a place.</param>
    public short Enter(IRoomLine line, string userId, string nickName, PropertyTable own, bool returns = false, bool isGuest = false)
    {
        lock (turn)
        {
            RoomMember? kept = Find(userId);
            if (HasEnded) return RoomCode.Missing;
            if (kept is null && returns) return RoomCode.NoPlace;
            if (kept is null && !options.IsOpen) return RoomCode.Closed;
            // Kept places count too, so a room can be full with players away. A player then takes
            // the place of the guest added last; a guest is turned away.
            if (kept is null && members.Count >= options.MaxPlayers)
            {
                RoomMember? leaving = isGuest ? null : members.FindLast(member => member.IsGuest);
                if (leaving is null) return RoomCode.Full;
                // Guests keep no place when they go, so one in the list has a line.
                leaving.Line!.Send(GoodBye);
                Remove(leaving, keepsPlace: false);
            }

            if (kept?.Line is { } old && old != line) old.Close(DisconnectCause.InvalidAuthentication);
            if (kept is not null && !returns)
            {
                // A game that was killed and begun again knows nothing of what it had made.
                kept.Properties.Merge(own);
                TakeObjects(kept.Actor);
            }

            // Whoever has a place keeps its actor number, and on a return the objects made under
            // it; numbers are not used twice.
            RoomMember entering = kept ?? new RoomMember(++lastActor, userId, nickName, own, isGuest);
            Welcome(entering, line, isNew: kept is null);
            return RoomCode.Ok;
        }
    }

    /// <param name="line">Of whom. A place that has gone over to another line stays there.</param>
    public void Leave(IRoomLine line, bool mayReturn)
    {
        lock (turn)
        {
            if (Find(line) is not { } member) return;
            Remove(member, keepsPlace: mayReturn && options.PlayerTtl > 0 && !member.IsGuest);
            // Remove has taken the line off the member, so this reaches only the others, and the
            // leaver gets just the goodbye.
            Send();
            line.Send(GoodBye);
        }
    }

    /// <summary>The master shows somebody the door.</summary>
    public void Dismiss(IRoomLine line, int actor)
    {
        lock (turn)
        {
            if (!IsMaster(line) || members.Find(member => member.Actor == actor) is not { } member || member.Line == line) return;
            // Held here because Remove clears it. It is none for a player who is away, and then
            // only the place goes.
            IRoomLine? ended = member.Line;
            Remove(member, keepsPlace: false);
            ended?.Close(DisconnectCause.DisconnectByServerLogic);
            Send();
        }
    }

    /// <summary>The master makes another player the master. Townspeople lead nobody.</summary>
    public void HandOver(IRoomLine line, int actor)
    {
        lock (turn)
        {
            if (!IsMaster(line) || actor == master || !members.Exists(member => member.Actor == actor && member.IsPlayerHere)) return;
            events.MasterSwitched(master = actor);
            Send();
        }
    }

    private void Welcome(RoomMember entering, IRoomLine line, bool isNew)
    {
        Stop(ref ending);
        entering.Waiting?.Dispose();
        // Without a line the newcomer is passed over by the Send below.
        entering.Line = null;
        if (isNew) members.Add(entering);
        // Coming back counts as arriving anew. If players came as 1, 2 and 3 and the first returns
        // as 4, the second is next in line to lead.
        entering.CameAt = ++arrivals;

        // The others hear of it first; the newcomer gets the whole room instead.
        events.PlayerEntered();
        events.Player(entering.Actor, entering.UserId, entering.NickName, false, entering.Properties);
        bool isFirst = !entering.IsGuest && !members.Exists(member => member.Actor == master && member.IsPlayerHere);
        if (isFirst) events.MasterSwitched(master = entering.Actor);
        Send();

        entering.Line = line;
        // The places written below are all there are so far, so later frames need only newer
        // moves.
        entering.KnownMove = lastMove;
        events.Joined(Name, entering.Actor, master, options, members.Count);
        foreach (RoomMember member in members) member.Write(events);
        foreach (RoomObject thing in objects.Values) events.ObjectMade(thing.Owner.Actor, thing.MadeAt, thing.View, thing.Template, thing.Start);
        WritePlaces(after: 0);
        line.Send(new RoomMessage(events.Take()));
        Listing = List();
    }

    /// <summary>
    /// The caller holds the lock and sends the events afterwards.
    /// </summary>
    private void Remove(RoomMember member, bool keepsPlace)
    {
        member.Line = null;
        events.PlayerLeft(member.Actor, keepsPlace);
        if (keepsPlace)
        {
            member.Waiting = clock.After(options.PlayerTtl, () => Forget(member));
        }
        else
        {
            members.Remove(member);
            TakeObjects(member.Actor);
        }

        RoomMember? heir = members.Where(next => next.IsPlayerHere).MinBy(next => next.CameAt);
        if (heir is null) Close();
        else if (member.Actor == master) events.MasterSwitched(master = heir.Actor);
        Listing = List();
    }

    /// <summary>Nobody has come back to this place.</summary>
    private void Forget(RoomMember member)
    {
        lock (turn)
        {
            // The timer may have run out just as the player came back, and then waited for the
            // lock; a line means that the place is in use.
            if (member.Line is not null || !members.Remove(member)) return;
            TakeObjects(member.Actor);
            events.PlayerLeft(member.Actor, false);
            Listing = List();
            Send();
        }
    }

    /// <summary>No player is here any more. Townspeople go, and the room waits for a while.</summary>
    private void Close()
    {
        // FindAll makes a list of its own, so members can shrink meanwhile.
        foreach (RoomMember guest in members.FindAll(member => member.IsGuest))
        {
            guest.Line!.Send(GoodBye);
            members.Remove(guest);
            TakeObjects(guest.Actor);
            events.PlayerLeft(guest.Actor, false);
        }

        Stop(ref ending);
        ending = clock.After(options.EmptyRoomTtl, End);
    }

    private void End()
    {
        lock (turn)
        {
            // A player may have come in while this waited for the lock.
            if (HasEnded || members.Exists(member => member.IsPlayerHere)) return;
            HasEnded = true;
            foreach (RoomMember member in members) member.Waiting?.Dispose();
            members.Clear();
            Stop(ref gathering);
            Stop(ref ending);
        }

        // Called outside the lock, so that the receiver can take its own locks without holding up
        // this room.
        end(this);
    }

    private bool IsMaster(IRoomLine line) => Find(line) is { } member && member.Actor == master;

    private RoomMember? Find(IRoomLine line) => members.Find(member => member.Line == line);

    private RoomMember? Find(string userId) => members.Find(member => member.UserId == userId);

    private RoomListing List()
    {
        var listed = new PropertyTable();
        foreach (string key in options.Listed)
            if (options.Properties.TryGetValue(key, out object? value)) listed[key] = value;
        // With 3 players and 2 guests the first count is 3 and the second 5.
        return new RoomListing(new RoomInfo(Name, members.Count(member => !member.IsGuest), options.MaxPlayers, listed), members.Count, options.IsOpen, options.IsVisible);
    }

    private void Send()
    {
        if (events.IsEmpty) return;
        var message = new RoomMessage(events.Take());
        foreach (RoomMember member in members) member.Line?.Send(message);
    }

    private static void Stop(ref ITimer? timer)
    {
        timer?.Dispose();
        // Needed besides disposing: places start a new gathering only when there is no timer.
        timer = null;
    }
}
