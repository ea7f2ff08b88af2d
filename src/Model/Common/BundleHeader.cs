using System.Buffers.Binary;

namespace Kt;

/// <summary>The scrambled beginning of an asset bundle. Scrambling twice gives the first bytes back.</summary>
public static class BundleHeader
{
    /// <summary>Agreed between the content builder, which scrambles, and the client. No byte of it is 0, so every byte changes.</summary>
    public const ulong Mask = 0x9D3A_57E1_6C8F_24B5;

    private const int ScrambledBytes = 128;

    /// <summary>Scrambles the beginning of a bundle's archive, or gives it back. One that is very short changes whole.</summary>
    public static void Scramble(Span<byte> archive)
    {
        Span<byte> words = stackalloc byte[ScrambledBytes];
        Span<byte> start = archive[..Math.Min(archive.Length, ScrambledBytes)];
        start.CopyTo(words);
        Apply(words, ScrambledBytes);
        words[..start.Length].CopyTo(start);
    }

    /// <summary>Combines the first <paramref name="size"/> bytes with a mask, always in whole words of 8 bytes.</summary>
    public static void Apply(Span<byte> bytes, int size, ulong mask = Mask)
    {
        Span<byte> words = bytes[..((size + 7) / 8 * 8)];
        for (; words.Length > 0; words = words[8..])
            BinaryPrimitives.WriteUInt64LittleEndian(words, BinaryPrimitives.ReadUInt64LittleEndian(words) ^ mask);
    }
}
