/*
 * Packs chat events into one growing buffer and plays them back to an IChatListener. Each event
 * starts with the same four values, kind, channel, number and person, which Write puts down and
 * Read takes up in that order. After Messages, Message must be called once for each message
 * announced. Take hands out what has gathered and empties the buffer for the next frame.
 */
using System.Buffers;

namespace Velmo.Multiplay;

/// <summary>Events of the chat on their way to a game, one behind the other.</summary>
public sealed class ChatFrame
{
    private readonly ArrayBufferWriter<byte> buffer = new(256);

    /// <summary>
    /// Wraps the text in a list of one, the shape by which ToMessage tells it from a table's map.
    /// </summary>
    public static byte[] ToBytes(string message) => RoomValues.ToBytes([message]);

    public static byte[] ToBytes(PropertyTable message) => RoomValues.ToBytes(message);

    /// <exception cref="MessagePackSerializationException">This is neither a text nor a table.</exception>
    public static ChatMessage ToMessage(string sender, ReadOnlyMemory<byte> bytes)
    {
        // The throwaway reader only peeks at the first code, so the bytes are parsed from their
        // start afterwards.
        if (new MessagePackReader(bytes).NextMessagePackType == MessagePackType.Map) return new ChatMessage(sender, "", RoomValues.ToTable(bytes));
        // The pattern wants exactly one value, a string; two values or a lone number end in the
        // exception.
        return RoomValues.ToValues(bytes) is [string text] ? new ChatMessage(sender, text, null) : throw new MessagePackSerializationException("Nothing to say");
    }

    public byte[] Take()
    {
        // Copied before the reset, since WrittenSpan looks into memory that the next events
        // overwrite.
        byte[] events = buffer.WrittenSpan.ToArray();
        buffer.ResetWrittenCount();
        return events;
    }

    public ChatFrame Welcome() => Write(ChatEvent.Welcome, "");

    public ChatFrame Joined(string channel, bool isIn) => Write(ChatEvent.Joined, channel, isIn ? 1 : 0);

    public ChatFrame Left(string channel) => Write(ChatEvent.Left, channel);

    public ChatFrame PersonJoined(string channel, string userId) => Write(ChatEvent.PersonJoined, channel, 0, userId);

    public ChatFrame PersonLeft(string channel, string userId) => Write(ChatEvent.PersonLeft, channel, 0, userId);

    public ChatFrame Closing(DisconnectCause cause) => Write(ChatEvent.Closing, "", (int)cause);

    /// <summary>As many messages follow.</summary>
    public ChatFrame Messages(string channel, int lastId, int count)
    {
        Write(ChatEvent.Messages, channel, lastId);
        var writer = new MessagePackWriter(buffer);
        // Counts messages, not values: for 2 messages the header says 2, and sender and bytes
        // follow twice, four values in all.
        writer.WriteArrayHeader(count);
        writer.Flush();
        return this;
    }

    public ChatFrame Message(string sender, ReadOnlySpan<byte> message)
    {
        var writer = new MessagePackWriter(buffer);
        writer.Write(sender);
        writer.Write(message);
        writer.Flush();
        return this;
    }

    /// <summary>Tells all that a frame holds.</summary>
    public static void Read(ReadOnlyMemory<byte> frame, IChatListener listener)
    {
        var reader = new MessagePackReader(frame);
        // Nothing announces the number of events, so reading goes on to the last byte; an empty
        // frame tells the listener nothing.
        while (!reader.End)
        {
            // All four values are read for each kind, even where a slot holds only 0 or an empty
            // text, or the next event would start in the wrong place.
            var what = (ChatEvent)reader.ReadByte();
            string channel = reader.ReadString()!;
            int number = reader.ReadInt32();
            string person = reader.ReadString()!;
            switch (what)
            {
                case ChatEvent.Welcome: listener.OnWelcome(); break;
                case ChatEvent.Joined: listener.OnJoined(channel, number != 0); break;
                case ChatEvent.Left: listener.OnLeft(channel); break;
                case ChatEvent.Messages: listener.OnMessages(channel, number, ReadMessages(ref reader)); break;
                case ChatEvent.PersonJoined: listener.OnPersonJoined(channel, person); break;
                case ChatEvent.PersonLeft: listener.OnPersonLeft(channel, person); break;
                case ChatEvent.Closing: listener.OnClosing((DisconnectCause)number); break;
                default: throw new MessagePackSerializationException("No event of the chat");
            }
        }
    }

    private static ChatMessage[] ReadMessages(ref MessagePackReader reader)
    {
        var messages = new ChatMessage[reader.ReadArrayHeader()];
        for (int i = 0; i < messages.Length; i++) messages[i] = ToMessage(reader.ReadString()!, reader.ReadBytes()!.Value.ToArray());
        return messages;
    }

    private ChatFrame Write(ChatEvent what, string channel, int number = 0, string person = "")
    {
        var writer = new MessagePackWriter(buffer);
        writer.WriteUInt8((byte)what);
        writer.Write(channel);
        writer.WriteInt32(number);
        writer.Write(person);
        // Commits the bytes to the shared buffer; without it the next writer would not continue
        // behind them.
        writer.Flush();
        return this;
    }
}
