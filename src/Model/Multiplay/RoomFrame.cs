/*
 * Packs events as MessagePack values into one growing buffer, which Take empties into an array. A
 * method for a whole event lets Begin put down the kind, adds the values and flushes. Joined and
 * PlayerEntered are only heads, and the caller has to add the players with Player right behind
 * them. No event carries its length, so the order and number of values must match what RoomMirror
 * reads, or what follows in the frame is misread.
 */
using System.Buffers;

namespace Velmo.Multiplay;

/// <summary>Events on their way to the members of a room, one behind the other: each is its kind and its values. <see cref="RoomMirror"/> reads them.</summary>
public sealed class RoomFrame
{
    private readonly ArrayBufferWriter<byte> buffer = new(1024);

    public bool IsEmpty => buffer.WrittenCount == 0;

    /// <summary>What has been written. The next frame begins.</summary>
    public byte[] Take()
    {
        // Copied before the reset, since the buffer is used again and the next event overwrites
        // the same memory.
        byte[] events = buffer.WrittenSpan.ToArray();
        buffer.ResetWrittenCount();
        return events;
    }

    /// <summary>As many players follow.</summary>
    public void Joined(string name, int actor, int master, RoomOptions options, int players)
    {
        MessagePackWriter writer = Begin(RoomEvent.Joined);
        writer.Write(name);
        writer.WriteInt32(actor);
        writer.WriteInt32(master);
        // The settings go without names, in the order of their enumeration. RoomMirror.Join runs
        // the same loop, so both must cover the same range.
        for (RoomSetting setting = 0; setting <= RoomSetting.EmptyRoomTtl; setting++) writer.WriteInt32(options[setting]);
        RoomValues.Write(ref writer, options.Properties);
        // A header only: exactly this many calls of Player have to follow, or the reader takes the
        // next event for a player.
        writer.WriteArrayHeader(players);
        writer.Flush();
    }

    public void Player(int actor, string userId, string nickName, bool isInactive, PropertyTable properties)
    {
        // No kind is written, as this is the tail of Joined or PlayerEntered and not an event of
        // its own.
        var writer = new MessagePackWriter(buffer);
        writer.WriteInt32(actor);
        writer.Write(userId);
        writer.Write(nickName);
        writer.Write(isInactive);
        RoomValues.Write(ref writer, properties);
        writer.Flush();
    }

    public void Left() => Begin(RoomEvent.Left).Flush();

    /// <summary>The player follows.</summary>
    public void PlayerEntered() => Begin(RoomEvent.PlayerEntered).Flush();

    public void PlayerLeft(int actor, bool isInactive)
    {
        MessagePackWriter writer = Begin(RoomEvent.PlayerLeft);
        writer.WriteInt32(actor);
        writer.Write(isInactive);
        writer.Flush();
    }

    public void MasterSwitched(int actor) => Number(RoomEvent.MasterSwitched, actor);

    public void RoomProperties(PropertyTable changes)
    {
        MessagePackWriter writer = Begin(RoomEvent.RoomProperties);
        RoomValues.Write(ref writer, changes);
        writer.Flush();
    }

    public void PlayerProperties(int actor, PropertyTable changes)
    {
        MessagePackWriter writer = Begin(RoomEvent.PlayerProperties);
        writer.WriteInt32(actor);
        RoomValues.Write(ref writer, changes);
        writer.Flush();
    }

    public void Setting(RoomSetting setting, int value)
    {
        MessagePackWriter writer = Begin(RoomEvent.RoomSetting);
        writer.WriteUInt8((byte)setting);
        writer.WriteInt32(value);
        writer.Flush();
    }

    public void Call(int sender, int sentAt, CallTarget target, string name, ReadOnlySpan<byte> arguments)
    {
        MessagePackWriter writer = Begin(RoomEvent.Call);
        writer.WriteInt32(sender);
        writer.WriteInt32(sentAt);
        writer.WriteUInt8((byte)target);
        writer.Write(name);
        // Goes in as one binary value with its length, so RoomMirror can step over the arguments
        // and hand them on without understanding them.
        writer.Write(arguments);
        writer.Flush();
    }

    public void ObjectMade(int owner, int sentAt, int view, string template, ReadOnlySpan<byte> place)
    {
        MessagePackWriter writer = Begin(RoomEvent.ObjectMade);
        writer.WriteInt32(owner);
        writer.WriteInt32(sentAt);
        writer.WriteInt32(view);
        writer.Write(template);
        writer.Write(place);
        writer.Flush();
    }

    public void ObjectGone(int view) => Number(RoomEvent.ObjectGone, view);

    public void Place(int owner, int sentAt, int view, ReadOnlySpan<byte> values)
    {
        MessagePackWriter writer = Begin(RoomEvent.Place);
        writer.WriteInt32(owner);
        writer.WriteInt32(sentAt);
        writer.WriteInt32(view);
        writer.Write(values);
        writer.Flush();
    }

    public void Welcome(int usersOnline) => Number(RoomEvent.Welcome, usersOnline);

    public void List(IReadOnlyCollection<RoomInfo> rooms)
    {
        MessagePackWriter writer = Begin(RoomEvent.RoomList);
        writer.WriteArrayHeader(rooms.Count);
        foreach (RoomInfo room in rooms)
        {
            writer.Write(room.Name);
            writer.WriteInt32(room.PlayerCount);
            writer.WriteInt32(room.MaxPlayers);
            RoomValues.Write(ref writer, room.Properties);
        }

        writer.Flush();
    }

    public void Closing(DisconnectCause cause) => Number(RoomEvent.Closing, (int)cause);

    private void Number(RoomEvent what, int value)
    {
        // Comes to 7 bytes, 2 for the kind and 5 for the number, as both are written at full width
        // whatever their value.
        MessagePackWriter writer = Begin(what);
        writer.WriteInt32(value);
        writer.Flush();
    }

    /// <summary>
    /// The writer holds its output back until Flush, so a caller that leaves that out can lose part
    /// or all of the event, kind included.
    /// </summary>
    private MessagePackWriter Begin(RoomEvent what)
    {
        var writer = new MessagePackWriter(buffer);
        writer.WriteUInt8((byte)what);
        return writer;
    }
}
