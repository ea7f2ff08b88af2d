/*
 * Turns the service's frames into a Room with its players and tells a listener what has changed.
 * The owner calls Apply again and again, each time from the position it returned, until the
 * frame's length is reached. Apply handles what concerns the line or a whole room, ApplyInRoom the
 * changes within a room, and ApplySent what a member has sent. The state is brought up to date
 * before the listener hears of it. Objects and places share one NetworkStream, so events have to
 * be applied one at a time.
 */
namespace Velmo.Multiplay;

/// <summary>A room as one member sees it, kept up to date by the service's events. Games and townspeople share it.</summary>
public sealed class RoomMirror
{
    private readonly IRoomListener listener;
    private readonly IRoomDesk desk;
    private readonly NetworkStream numbers = new();
    /// <summary>
    /// The players of the room last left, kept until the next one is joined so that ReadPlayer can
    /// find them again.
    /// </summary>
    private IReadOnlyList<RoomPlayer> known = [];

    public RoomMirror(IRoomListener listener, IRoomDesk desk)
    {
        (this.listener, this.desk) = (listener, desk);
        Me = new RoomPlayer(desk);
    }

    /// <summary>The same one in every room and outside of them.</summary>
    public RoomPlayer Me { get; }

    /// <summary>None outside a room.</summary>
    public Room? Room { get; private set; }

    /// <summary>Takes one event out of a frame, and tells where the next one begins. At the frame's length there is none.</summary>
    public int Apply(ReadOnlyMemory<byte> frame, int from = 0)
    {
        // Cut at the event's start, so that Consumed counts from there: ReadBytes slices by it,
        // and the return value adds the offset again.
        ReadOnlyMemory<byte> rest = frame[from..];
        var reader = new MessagePackReader(rest);
        var what = (RoomEvent)reader.ReadByte();
        switch (what)
        {
            case RoomEvent.Joined: Join(ref reader); break;
            case RoomEvent.Left: Leave(); break;
            case RoomEvent.Welcome: listener.OnWelcome(reader.ReadInt32()); break;
            case RoomEvent.RoomList: listener.OnRoomList(ReadList(ref reader)); break;
            case RoomEvent.Closing: listener.OnClosing((DisconnectCause)reader.ReadInt32()); break;
            default: ApplyInRoom(what, ref reader, rest); break;
        }

        // An event has no length of its own, so its end is where reading stopped: a MasterSwitched
        // of 7 bytes at 40 gives 47.
        return from + (int)reader.Consumed;
    }

    /// <summary>Out of the room, as the line has ended or the room is left. <see cref="IRoomListener.OnLeft"/> is called when there was one.</summary>
    public void Leave()
    {
        if (Room is null) return;
        // Taken before Room is dropped. Room and Me are cleared before OnLeft, so the listener
        // already finds itself outside.
        known = Room.Players;
        Room = null;
        Me.Room = null;
        Me.ActorNumber = -1;
        listener.OnLeft();
    }

    private void Join(ref MessagePackReader reader)
    {
        var joined = new Room(reader.ReadString()!, desk);
        int me = reader.ReadInt32();
        joined.MasterActor = reader.ReadInt32();
        for (RoomSetting setting = 0; setting <= RoomSetting.EmptyRoomTtl; setting++) joined.Apply(setting, reader.ReadInt32());
        joined.Properties.Merge(RoomValues.ReadTable(ref reader));
        for (int left = reader.ReadArrayHeader(); left > 0; left--) ReadPlayer(ref reader, joined, me);
        Room = joined;
        known = [];
        listener.OnJoined();
    }

    private void ApplyInRoom(RoomEvent what, ref MessagePackReader reader, ReadOnlyMemory<byte> rest)
    {
        switch (what)
        {
            case RoomEvent.PlayerEntered:
                RoomPlayer entered = ReadPlayer(ref reader, Room, Me.ActorNumber);
                if (Room is not null && !entered.IsLocal) listener.OnPlayerEntered(entered);
                break;
            case RoomEvent.PlayerLeft:
                RoomPlayer? leaving = Room?.Find(reader.ReadInt32());
                bool stays = reader.ReadBoolean();
                if (leaving is null) break;
                leaving.IsInactive = stays;
                // A player whose place is kept stays in the list with IsInactive set. The listener
                // is called either way and can tell the two cases apart by that flag.
                if (!stays) Room!.Remove(leaving);
                listener.OnPlayerLeft(leaving);
                break;
            case RoomEvent.MasterSwitched:
                int heir = reader.ReadInt32();
                if (Room is null) break;
                Room.MasterActor = heir;
                if (Room.Find(heir) is { } master) listener.OnMasterSwitched(master);
                break;
            case RoomEvent.RoomProperties:
                PropertyTable changes = RoomValues.ReadTable(ref reader);
                if (Room is null) break;
                Room.Properties.Merge(changes);
                // The listener gets the changes alone, where null marks a deleted key that the
                // merged table no longer has.
                listener.OnRoomProperties(changes);
                break;
            case RoomEvent.PlayerProperties:
                RoomPlayer? owner = Room?.Find(reader.ReadInt32());
                PropertyTable own = RoomValues.ReadTable(ref reader);
                if (owner is null) break;
                owner.Properties.Merge(own);
                listener.OnPlayerProperties(owner, own);
                break;
            case RoomEvent.RoomSetting:
                var setting = (RoomSetting)reader.ReadByte();
                Room?.Apply(setting, reader.ReadInt32());
                break;
            case RoomEvent.ObjectGone: listener.OnObjectGone(reader.ReadInt32()); break;
            default: ApplySent(what, ref reader, rest); break;
        }
    }

    private void ApplySent(RoomEvent what, ref MessagePackReader reader, ReadOnlyMemory<byte> rest)
    {
        RoomPlayer? sender = Room?.Find(reader.ReadInt32());
        int sentAt = reader.ReadInt32();
        switch (what)
        {
            case RoomEvent.Call:
                var target = (CallTarget)reader.ReadByte();
                string name = reader.ReadString()!;
                // Read before the sender is judged, since a call that is dropped must still be
                // passed over to reach the next event.
                ReadOnlyMemory<byte> arguments = ReadBytes(ref reader, rest);
                if (sender is null || !Hears(target, sender)) break;
                listener.OnCall(sender, sentAt, name, new CallArguments(arguments));
                break;
            case RoomEvent.ObjectMade:
                int made = reader.ReadInt32();
                string template = reader.ReadString()!;
                // The listener gets the shared stream, which is good only during its call: the
                // next object or place overwrites it.
                numbers.BeginReading(ReadBytes(ref reader, rest).Span);
                if (sender is not null) listener.OnObjectMade(sender, sentAt, made, template, numbers);
                break;
            case RoomEvent.Place:
                int moved = reader.ReadInt32();
                numbers.BeginReading(ReadBytes(ref reader, rest).Span);
                if (sender is { IsLocal: false }) listener.OnMove(sender, sentAt, moved, numbers);
                break;
            default: throw new MessagePackSerializationException("No event of a room");
        }
    }

    /// <summary>
    /// Master is judged at this point in the order of events, so a MasterSwitched earlier in the
    /// frame already counts. A call to Others from actor 2 is heard by 1 and 3, but not by 2.
    /// </summary>
    private bool Hears(CallTarget target, RoomPlayer sender) => target switch
    {
        CallTarget.Others => !sender.IsLocal,
        CallTarget.Master => Me.IsMasterClient,
        _ => true,
    };

    /// <summary>Whoever was there before is the same object again: others may hold on to it.</summary>
    private RoomPlayer ReadPlayer(ref MessagePackReader reader, Room? room, int me)
    {
        int actor = reader.ReadInt32();
        string userId = reader.ReadString()!;
        // Me comes first, then whoever is in the room, then one from the room left before. A new
        // object is made only if all of these fail.
        RoomPlayer player = actor == me ? Me : room?.Find(actor) ?? FindKnown(actor, userId) ?? new RoomPlayer();
        player.ActorNumber = actor;
        player.UserId = userId;
        player.NickName = reader.ReadString()!;
        player.IsInactive = reader.ReadBoolean();
        // What arrives is the whole table, so the old keys go first; Merge alone would keep them.
        player.Properties.Clear();
        player.Properties.Merge(RoomValues.ReadTable(ref reader));
        if (room is not null && room.Find(actor) is null) room.Add(player);
        return player;
    }

    private RoomPlayer? FindKnown(int actor, string userId)
    {
        // Number and user must both agree, as another room may give the same number to somebody
        // else.
        foreach (RoomPlayer player in known)
            if (player.ActorNumber == actor && player.UserId == userId && !player.IsLocal) return player;
        return null;
    }

    private static RoomInfo[] ReadList(ref MessagePackReader reader)
    {
        var rooms = new RoomInfo[reader.ReadArrayHeader()];
        for (int i = 0; i < rooms.Length; i++)
            rooms[i] = new RoomInfo(reader.ReadString()!, reader.ReadInt32(), reader.ReadInt32(), RoomValues.ReadTable(ref reader));
        return rooms;
    }

    /// <summary>Without a copy.</summary>
    private static ReadOnlyMemory<byte> ReadBytes(ref MessagePackReader reader, ReadOnlyMemory<byte> frame)
    {
        // The reader now stands right behind the bytes, so they begin at its position less their
        // length: at 30 with 12 bytes, the slice starts at 18. This holds only if the memory
        // passed in is the one the reader was made with.
        int length = (int)reader.ReadBytes()!.Value.Length;
        int end = (int)reader.Consumed;
        return frame.Slice(end - length, length);
    }
}
