/*
 * Turns single values, property tables and argument lists into MessagePack bytes and back.
 * ToBytes, ToTable and ToValues handle whole messages and pass each value to Write or Read, which
 * pick the form by runtime type or by format code. Int arrays, vectors and the records registered
 * with WireType go out as extensions, and ReadExtension matches their code and length on the way
 * in. Such a record must be registered on both sides before it travels. The position lives in the
 * writer or reader passed by reference.
 */
using System.Buffers;
using System.Buffers.Binary;

namespace Velmo.Multiplay;

/// <summary>
/// The values that travel in rooms, as MessagePack in which a value keeps its type: an int stays an int whatever its size. What MessagePack has no
/// type for is an extension.
/// </summary>
public static class RoomValues
{
    /// <summary>
    /// Checked holds the counts of incoming tables and argument lists to this: 64 passes, 65
    /// throws. Arrays of texts have a bound of their own in ReadTexts.
    /// </summary>
    public const int MostEntries = 64;
    /// <summary>
    /// Shares one range of codes with WireType.Code. ReadExtension tries 105 and 86 before it asks
    /// WireType, so a registered record needs another code.
    /// </summary>
    internal const sbyte WholeNumbers = 105;
    internal const sbyte Vector = 86;

    /// <exception cref="ArgumentException">This does not travel.</exception>
    public static void Write(ref MessagePackWriter writer, object? value)
    {
        switch (value)
        {
            case null: writer.WriteNil(); break;
            case bool flag: writer.Write(flag); break;
            // The fixed-width form is what keeps the type: the int 5 takes five bytes, D2 00 00 00
            // 05, and the long 5 takes nine, starting with D3. Read tells them apart by that first
            // byte.
            case int number: writer.WriteInt32(number); break;
            case long number: writer.WriteInt64(number); break;
            case float number: writer.Write(number); break;
            case string text: writer.Write(text); break;
            case byte[] bytes: writer.Write(bytes); break;
            // The enum type is lost on the way: Read gives back a plain int, which the receiver
            // must cast. A value outside the range of int throws an OverflowException.
            case Enum name: writer.WriteInt32(Convert.ToInt32(name, null)); break;
            case string[] texts:
                writer.WriteArrayHeader(texts.Length);
                foreach (string text in texts) writer.Write(text);
                break;
            // Goes as an extension because Read takes a MessagePack array to be texts. Two numbers
            // make 8 bytes of data, an empty array makes 0.
            case int[] numbers:
                Span<byte> space = Extend(ref writer, WholeNumbers, sizeof(int) * numbers.Length);
                for (int i = 0; i < numbers.Length; i++) BinaryPrimitives.WriteInt32BigEndian(space[(sizeof(int) * i)..], numbers[i]);
                // GetSpan only lends the space. Without Advance the next write would land on top
                // of these bytes.
                writer.Advance(sizeof(int) * numbers.Length);
                break;
            case Vector3 vector:
                Span<byte> place = Extend(ref writer, Vector, 3 * sizeof(float));
                BinaryPrimitives.WriteSingleBigEndian(place, vector.X);
                BinaryPrimitives.WriteSingleBigEndian(place[4..], vector.Y);
                BinaryPrimitives.WriteSingleBigEndian(place[8..], vector.Z);
                writer.Advance(3 * sizeof(float));
                break;
            default:
                WireType type = WireType.Find(value.GetType()) ?? throw new ArgumentException($"{value.GetType().Name} does not travel in rooms");
                // Extend runs before type.Write, so the header precedes the record. The cast to
                // sbyte keeps the number, as Register has only 128 places and codes end at 127.
                type.Write(value, Extend(ref writer, (sbyte)type.Code, type.Size));
                writer.Advance(type.Size);
                break;
        }
    }

    /// <exception cref="MessagePackSerializationException">This is no value of a room.</exception>
    public static object? Read(ref MessagePackReader reader)
    {
        switch (reader.NextMessagePackType)
        {
            case MessagePackType.Nil: reader.ReadNil(); return null;
            case MessagePackType.Boolean: return reader.ReadBoolean();
            // Forms that Write does not produce fall through to the default and throw, such as a
            // double, or the int 5 packed into one byte.
            case MessagePackType.Float when reader.NextCode == MessagePackCode.Float32: return reader.ReadSingle();
            case MessagePackType.String: return reader.ReadString();
            // ToArray copies, so the result does not depend on the buffer that the message came
            // in.
            case MessagePackType.Binary: return reader.ReadBytes()!.Value.ToArray();
            case MessagePackType.Integer when reader.NextCode == MessagePackCode.Int32: return reader.ReadInt32();
            case MessagePackType.Integer when reader.NextCode == MessagePackCode.Int64: return reader.ReadInt64();
            case MessagePackType.Array: return ReadTexts(ref reader);
            case MessagePackType.Extension:
                ExtensionResult extension = reader.ReadExtensionFormat();
                // Data split over several segments is first copied into one array, because
                // ReadExtension needs a single span.
                return ReadExtension(extension.TypeCode, extension.Data.IsSingleSegment ? extension.Data.FirstSpan : extension.Data.ToArray());
            default: throw new MessagePackSerializationException("No value of a room");
        }
    }

    public static void Write(ref MessagePackWriter writer, PropertyTable table)
    {
        writer.WriteMapHeader(table.Count);
        foreach ((string key, object? value) in table)
        {
            writer.Write(key);
            Write(ref writer, value);
        }
    }

    /// <inheritdoc cref="Read"/>
    public static PropertyTable ReadTable(ref MessagePackReader reader)
    {
        int count = Checked(reader.ReadMapHeader());
        var table = new PropertyTable();
        // The index is evaluated before the right side, so the key is read before its value, in
        // the order they were written. A nil key becomes an empty one.
        for (int i = 0; i < count; i++) table[reader.ReadString() ?? ""] = Read(ref reader);
        return table;
    }

    public static byte[] ToBytes(PropertyTable table)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        Write(ref writer, table);
        // The writer holds bytes back until Flush; without it WrittenSpan could lack the end of
        // the message.
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    /// <inheritdoc cref="Read"/>
    public static PropertyTable ToTable(ReadOnlyMemory<byte> bytes)
    {
        var reader = new MessagePackReader(bytes);
        PropertyTable table = ReadTable(ref reader);
        // Bytes left after the table mean that this is another kind of message or a damaged one,
        // so the table is refused as well.
        return reader.End ? table : throw new MessagePackSerializationException("More than a table");
    }

    /// <summary>The arguments of a call.</summary>
    public static byte[] ToBytes(params ReadOnlySpan<object?> values)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        // No values at all still make a message: one byte, the header of an empty array, which
        // ToValues turns into an empty array.
        writer.WriteArrayHeader(values.Length);
        foreach (object? value in values) Write(ref writer, value);
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    /// <inheritdoc cref="Read"/>
    public static object?[] ToValues(ReadOnlyMemory<byte> bytes)
    {
        var reader = new MessagePackReader(bytes);
        // The count is checked before the array is made, so a false header cannot ask for more
        // than 64 places.
        var values = new object?[Checked(reader.ReadArrayHeader())];
        for (int i = 0; i < values.Length; i++) values[i] = Read(ref reader);
        return reader.End ? values : throw new MessagePackSerializationException("More than its arguments");
    }

    internal static int Checked(int count) => count <= MostEntries ? count : throw new MessagePackSerializationException("Too many");

    /// <summary>
    /// Writes the header and lends room for the data. The caller must fill exactly this size and
    /// then Advance by it, or the header and the data disagree.
    /// </summary>
    private static Span<byte> Extend(ref MessagePackWriter writer, sbyte code, int size)
    {
        writer.WriteExtensionFormatHeader(new ExtensionHeader(code, size));
        return writer.GetSpan(size);
    }

    private static string[] ReadTexts(ref MessagePackReader reader)
    {
        int count = reader.ReadArrayHeader();
        // A text takes at least one byte, so a count above the length of the whole sequence cannot
        // be true. It is refused before the array is made.
        if (count > reader.Sequence.Length) throw new MessagePackSerializationException("Too many");
        var texts = new string[count];
        // A null text was written as nil and comes back empty.
        for (int i = 0; i < count; i++) texts[i] = reader.ReadString() ?? "";
        return texts;
    }

    private static object ReadExtension(sbyte code, ReadOnlySpan<byte> bytes)
    {
        switch (code)
        {
            // 8 bytes give two numbers. With 6 bytes the guard fails and the default case decides.
            case WholeNumbers when bytes.Length % sizeof(int) == 0:
                var numbers = new int[bytes.Length / sizeof(int)];
                for (int i = 0; i < numbers.Length; i++) numbers[i] = BinaryPrimitives.ReadInt32BigEndian(bytes[(sizeof(int) * i)..]);
                return numbers;
            case Vector when bytes.Length == 3 * sizeof(float): return ReadVector(bytes);
            default:
                WireType? type = WireType.Find(code);
                // An unknown code gives a null size, which equals no length, so it throws just as
                // a wrong length does.
                return type?.Size == bytes.Length ? type.Read(bytes) : throw new MessagePackSerializationException("No value of a room");
        }
    }

    /// <summary>
    /// Needs 12 bytes, with X at 0, Y at 4 and Z at 8. ReadExtension checks the length first; other
    /// callers must do so themselves.
    /// </summary>
    internal static Vector3 ReadVector(ReadOnlySpan<byte> bytes) => new(
        BinaryPrimitives.ReadSingleBigEndian(bytes),
        BinaryPrimitives.ReadSingleBigEndian(bytes[4..]),
        BinaryPrimitives.ReadSingleBigEndian(bytes[8..]));
}
