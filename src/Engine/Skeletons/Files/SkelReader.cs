/*
 * Turns the bytes of a skeleton stream into the values that each record's Accept names, one call
 * after another. Nothing in the stream marks where a value begins, so the calls must come in the
 * order in which the values were written. Multi-byte numbers are big-endian, and counts are
 * varints. The stream must tell its Length and Position, because Checked weighs counts against the
 * bytes that are left before arrays are made.
 */
using System.Buffers.Binary;
using System.Text;

namespace Velmo.Engine;

/// <summary>Reads skeleton files. What a damaged one claims to hold is never more than its bytes allow.</summary>
internal sealed class SkelReader(Stream input) : SkelPass
{
    private readonly byte[] buffer = new byte[32];
    private readonly long mostItems = input.Length;
    /// <summary>
    /// Summed over all lists of this reader, nested ones too, and never reset.
    /// </summary>
    private long itemCount;

    public override void Varint(ref int value)
    {
        // 0xAC 0x02 gives 0x2C + (2 << 7) = 300. Five bytes at most are taken, and the fifth can
        // set the sign bit, so the result may be negative.
        value = 0;
        for (int shift = 0; shift < 35; shift += 7)
        {
            byte next = ReadByte();
            value |= (next & 0x7F) << shift;
            if ((next & 0x80) == 0) return;
        }
    }

    public override void SignedVarint(ref int value)
    {
        Varint(ref value);
        // The lowest bit holds the sign: 0, 1, 2, 3 become 0, -1, 1, -2.
        value = (value >>> 1) ^ -(value & 1);
    }

    public override void Int(ref int value) => value = BinaryPrimitives.ReadInt32BigEndian(Read(4));

    public override void Float(ref float value) => value = BinaryPrimitives.ReadSingleBigEndian(Read(4));

    public override void Byte(ref byte value) => value = ReadByte();

    public override void String(ref string? value)
    {
        int length = 0;
        Varint(ref length);
        // The stored number is one more than the count of UTF-8 bytes, which leaves 0 free for
        // null: 6 means five bytes.
        value = length switch
        {
            0 => null,
            1 => "",
            _ => Encoding.UTF8.GetString(Read(Checked(length - 1, bytesEach: 1))),
        };
    }

    public override void Floats(ref float[] values, int count)
    {
        values = new float[Checked(count, bytesEach: 4)];
        for (int i = 0; i < count; i++) Float(ref values[i]);
    }

    public override void Shorts(ref ushort[] values)
    {
        values = new ushort[ReadCount(bytesEach: 2)];
        for (int i = 0; i < values.Length; i++) values[i] = BinaryPrimitives.ReadUInt16BigEndian(Read(2));
    }

    public override void Indices(ref int[] values)
    {
        values = new int[ReadCount(bytesEach: 1)];
        for (int i = 0; i < values.Length; i++) Varint(ref values[i]);
    }

    public override void List<T>(List<T> items, Action<T> accept)
    {
        // Some records take no bytes at all, so that only their sum over the whole file shows a false count.
        int count = ReadCount(bytesEach: 0);
        itemCount += count;
        if (itemCount > mostItems) throw new InvalidDataException($"{count} records do not fit into {mostItems} bytes");
        items.Clear();
        for (int i = 0; i < count; i++)
        {
            var item = new T();
            // Added before it is filled, since the callback for bones compares the record with the
            // first in the list to find the root.
            items.Add(item);
            accept(item);
        }
    }

    public override void Vertices(SkeletonBinary.Vertices vertices, int count)
    {
        if (ReadByte() == 0)
        {
            vertices.bones = null;
            // Checked before doubling, so that the product cannot overflow.
            Floats(ref vertices.vertices, Checked(count, bytesEach: 8) * 2);
            return;
        }

        List<int> bones = [];
        List<float> places = [];
        for (Checked(count, bytesEach: 1); count > 0; count--)
        {
            // Each holding bone takes at least 13 bytes: a varint of one or more, then three
            // floats.
            int held = ReadCount(bytesEach: 13);
            bones.Add(held);
            for (; held > 0; held--)
            {
                int bone = 0;
                Varint(ref bone);
                bones.Add(bone);
                for (int i = 0; i < 3; i++) places.Add(BinaryPrimitives.ReadSingleBigEndian(Read(4)));
            }
        }

        (vertices.bones, vertices.vertices) = ([.. bones], [.. places]);
    }

    private int ReadCount(int bytesEach)
    {
        int count = 0;
        Varint(ref count);
        return Checked(count, bytesEach);
    }

    private int Checked(int count, int bytesEach)
    {
        // Multiplied as long, since an int product could wrap round and pass the test.
        long left = input.Length - input.Position;
        if (count < 0 || (long)count * bytesEach > left) throw new InvalidDataException($"{count} values of {bytesEach} bytes do not fit into the {left} that are left");
        return count;
    }

    private byte ReadByte()
    {
        int next = input.ReadByte();
        return next >= 0 ? (byte)next : throw new EndOfStreamException();
    }

    /// <summary>Good until the next one.</summary>
    private ReadOnlySpan<byte> Read(int count)
    {
        // Up to 32 bytes land in the shared buffer, which the next short read overwrites; longer
        // runs get their own array.
        Span<byte> bytes = count <= buffer.Length ? buffer.AsSpan(0, count) : new byte[count];
        input.ReadExactly(bytes);
        return bytes;
    }
}
