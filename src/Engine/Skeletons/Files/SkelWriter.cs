/*
 * Puts out each value that a record's Accept names, in the byte form that SkelReader takes in. The
 * values are passed by reference only because SkelPass shares one signature among its passes; here
 * they are left as they were. Counts come from the lists and arrays themselves, except for Floats
 * and Vertices, whose count the record has written earlier.
 */
using System.Buffers.Binary;
using System.Text;

namespace Velmo.Engine;

/// <summary>Writes skeleton files and animation packs.</summary>
internal sealed class SkelWriter(Stream output) : SkelPass
{
    public override void Varint(ref int value)
    {
        // Unsigned, so that a negative number shifts down to zero and ends after five bytes. 300
        // becomes 0xAC 0x02.
        uint rest = (uint)value;
        for (; rest > 0x7F; rest >>= 7) output.WriteByte((byte)(rest | 0x80));
        output.WriteByte((byte)rest);
    }

    public override void SignedVarint(ref int value)
    {
        // Moves the sign into the lowest bit: -1 becomes 1, 1 becomes 2, -2 becomes 3.
        int folded = (value << 1) ^ (value >> 31);
        Varint(ref folded);
    }

    public override void Int(ref int value)
    {
        Span<byte> bytes = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        output.Write(bytes);
    }

    public override void Float(ref float value)
    {
        int bits = BitConverter.SingleToInt32Bits(value);
        Int(ref bits);
    }

    public override void Byte(ref byte value) => output.WriteByte(value);

    public override void String(ref string? value)
    {
        if (value is null)
        {
            output.WriteByte(0);
            return;
        }

        byte[] bytes = Encoding.UTF8.GetBytes(value);
        // One more than the bytes, as 0 stands for null; an empty string is written as 1.
        WriteCount(bytes.Length + 1);
        output.Write(bytes);
    }

    public override void Floats(ref float[] values, int count)
    {
        // No count is written here, so an array of another length would shift all that the reader
        // takes after it.
        if (values.Length != count) throw new InvalidDataException($"{count} numbers are wanted, {values.Length} are there");
        for (int i = 0; i < count; i++) Float(ref values[i]);
    }

    public override void Shorts(ref ushort[] values)
    {
        WriteCount(values.Length);
        foreach (ushort value in values)
        {
            output.WriteByte((byte)(value >> 8));
            output.WriteByte((byte)value);
        }
    }

    public override void Indices(ref int[] values)
    {
        WriteCount(values.Length);
        for (int i = 0; i < values.Length; i++) Varint(ref values[i]);
    }

    public override void List<T>(List<T> items, Action<T> accept)
    {
        WriteCount(items.Count);
        foreach (T item in items) accept(item);
    }

    public override void Vertices(SkeletonBinary.Vertices vertices, int count)
    {
        output.WriteByte(vertices.bones is null ? (byte)0 : (byte)1);
        if (vertices.bones is null)
        {
            Floats(ref vertices.vertices, count * 2);
            return;
        }

        // Two cursors, since each holding bone takes one entry in bones but three floats in
        // vertices. A corner held by bones 4 and 7 is 2, 4, 7 in the one and six floats in the
        // other.
        int at = 0, place = 0;
        for (; count > 0; count--)
        {
            int held = vertices.bones[at];
            Varint(ref vertices.bones[at++]);
            for (; held > 0; held--)
            {
                Varint(ref vertices.bones[at++]);
                for (int i = 0; i < 3; i++) Float(ref vertices.vertices[place++]);
            }
        }
    }

    private void WriteCount(int count) => Varint(ref count);
}
