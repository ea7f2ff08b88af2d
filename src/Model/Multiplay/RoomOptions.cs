/*
 * Holds a room's settings and properties and turns them into bytes and back, as the Create call
 * needs them. The indexer gives the settings as plain ints, and both loops, like those of
 * RoomFrame and RoomMirror, go through it in the order of RoomSetting. The properties and the
 * listed names come after them, so FromBytes must read just as ToBytes writes. Room also keeps one
 * of these as its present state.
 */
using System.Buffers;

namespace Velmo.Multiplay;

/// <summary>How a room begins.</summary>
public sealed class RoomOptions
{
    public const int DefaultMaxPlayers = 5;

    public bool IsOpen { get; set; } = true;

    public bool IsVisible { get; set; } = true;

    public int MaxPlayers { get; set; } = DefaultMaxPlayers;

    /// <summary>How long the place of a player is kept whose line has ended, in milliseconds.</summary>
    public int PlayerTtl { get; set; }

    /// <summary>How long a room without players stands, in milliseconds.</summary>
    public int EmptyRoomTtl { get; set; } = 1000;

    public PropertyTable Properties { get; set; } = [];

    /// <summary>The properties that searches see.</summary>
    public string[] Listed { get; set; } = [];

    public static RoomOptions FromBytes(ReadOnlyMemory<byte> bytes)
    {
        var options = new RoomOptions();
        var reader = new MessagePackReader(bytes);
        for (RoomSetting setting = 0; setting <= RoomSetting.EmptyRoomTtl; setting++) options[setting] = reader.ReadInt32();
        options.Properties = RoomValues.ReadTable(ref reader);
        // Anything but a string[] counts as no listed names.
        options.Listed = RoomValues.Read(ref reader) as string[] ?? [];
        return options;
    }

    public byte[] ToBytes()
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        // EmptyRoomTtl ends the loop, so a setting numbered behind it would not travel.
        for (RoomSetting setting = 0; setting <= RoomSetting.EmptyRoomTtl; setting++) writer.WriteInt32(this[setting]);
        RoomValues.Write(ref writer, Properties);
        RoomValues.Write(ref writer, Listed);
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    /// <summary>
    /// Flags become 1 or 0: a new object gives 1 for IsOpen and 5 for MaxPlayers. A setting not
    /// known here reads as 0 and is ignored when set.
    /// </summary>
    public int this[RoomSetting setting]
    {
        get => setting switch
        {
            RoomSetting.IsOpen => IsOpen ? 1 : 0,
            RoomSetting.IsVisible => IsVisible ? 1 : 0,
            RoomSetting.MaxPlayers => MaxPlayers,
            RoomSetting.PlayerTtl => PlayerTtl,
            RoomSetting.EmptyRoomTtl => EmptyRoomTtl,
            _ => 0,
        };

        set
        {
            switch (setting)
            {
                case RoomSetting.IsOpen: IsOpen = value != 0; break;
                case RoomSetting.IsVisible: IsVisible = value != 0; break;
                case RoomSetting.MaxPlayers: MaxPlayers = value; break;
                case RoomSetting.PlayerTtl: PlayerTtl = value; break;
                case RoomSetting.EmptyRoomTtl: EmptyRoomTtl = value; break;
            }
        }
    }
}
