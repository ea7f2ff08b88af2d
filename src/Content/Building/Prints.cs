using System.Buffers;
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Velmo.Content;

/// <summary>A fingerprint, and what else must be looked at: numbers of nodes in a <see cref="CodeMap"/>.</summary>
internal readonly record struct Print(UInt128 Hash, int[] Next);

/// <summary>Gathers what a fingerprint is taken from.</summary>
internal sealed class PrintWriter
{
    private readonly ArrayBufferWriter<byte> data = new();
    private readonly HashSet<int> next = [];

    public PrintWriter Add(string text)
    {
        // Lengths keep "ab", "c" apart from "a", "bc".
        Add(text.Length);
        Add(MemoryMarshal.AsBytes(text.AsSpan()));
        return this;
    }

    public void Add(int number)
    {
        BinaryPrimitives.WriteInt32LittleEndian(data.GetSpan(4), number);
        data.Advance(4);
    }

    public void Add(ReadOnlySpan<byte> bytes) => data.Write(bytes);

    public void Add(Print part)
    {
        BinaryPrimitives.WriteUInt128LittleEndian(data.GetSpan(16), part.Hash);
        data.Advance(16);
        next.UnionWith(part.Next);
    }

    public void Lead(int node) => next.Add(node);

    public Print Finish() => new(BinaryPrimitives.ReadUInt128LittleEndian(SHA256.HashData(data.WrittenSpan)), [.. next]);
}
