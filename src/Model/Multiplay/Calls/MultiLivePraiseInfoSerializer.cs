/*
 * Turns a MultiLivePraiseInfo into 12 bytes and back, and registers both directions with WireType.
 * Score, count and time follow one another unnamed, so a swap in Write alone would mix up the
 * values without an error.
 */
namespace Velmo.Multiplay;

/// <summary>How a <see cref="MultiLivePraiseInfo"/> travels.</summary>
public static class MultiLivePraiseInfoSerializer
{
    /// <summary>
    /// CallArguments takes the record only when both this code and the size match the extension.
    /// </summary>
    public const byte Code = 3;
    public const int Size = 12;

    public static void Register() => WireType.Register<MultiLivePraiseInfo>(Code, Size, Write, Deserialize);

    public static byte[] Serialize(MultiLivePraiseInfo value)
    {
        var bytes = new byte[Size];
        Write(value, bytes);
        return bytes;
    }

    public static MultiLivePraiseInfo Deserialize(ReadOnlySpan<byte> bytes)
    {
        var reader = new FieldReader(bytes);
        return new MultiLivePraiseInfo(reader.ReadInt(), reader.ReadInt(), reader.ReadFloat());
    }

    private static void Write(MultiLivePraiseInfo value, Span<byte> bytes)
    {
        var writer = new FieldWriter(bytes);
        writer.Write(value.score);
        writer.Write(value.count);
        writer.Write(value.time);
    }
}
