using System.Buffers.Binary;

namespace Velmo.Multiplay;

/// <summary>Writes numbers one behind the other, four bytes each, the highest byte first.</summary>
internal ref struct FieldWriter(Span<byte> bytes)
{
    private Span<byte> left = bytes;

    public void Write(int number)
    {
        BinaryPrimitives.WriteInt32BigEndian(left, number);
        left = left[sizeof(int)..];
    }

    public void Write(float number) => Write(BitConverter.SingleToInt32Bits(number));
}
