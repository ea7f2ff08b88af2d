/*
 * Computes a CRC-32C, eight bytes at a time and then the rest singly.
 */
using System.Buffers.Binary;

namespace Velmo.Engine;

/// <summary>Tells damaged bytes from sound ones.</summary>
internal static class Checksum
{
    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        uint sum = uint.MaxValue;
        // Little-endian order gives the same sum as feeding single bytes.
        for (; bytes.Length >= 8; bytes = bytes[8..]) sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (byte rest in bytes) sum = BitOperations.Crc32C(sum, rest);
        return ~sum;
    }
}
