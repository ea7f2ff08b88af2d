/*
 * Takes big-endian four-byte numbers off the front of a span, so calls must follow the order of
 * writing; fewer than four bytes left throws.
 */
using System.Buffers.Binary;

namespace Velmo.Multiplay;

/// <summary>Reads what <see cref="FieldWriter"/> has written.</summary>
internal ref struct FieldReader(ReadOnlySpan<byte> bytes)
{
    private ReadOnlySpan<byte> left = bytes;

    public int ReadInt()
    {
        int number = BinaryPrimitives.ReadInt32BigEndian(left);
        left = left[sizeof(int)..];
        return number;
    }

    public float ReadFloat() => BitConverter.Int32BitsToSingle(ReadInt());
}
