/*
 * Turns a LobbyActionParam into 12 bytes and back, and registers both directions with WireType.
 * The layout is type, id, param without names, so Write and Deserialize must change together.
 */
namespace Velmo.Multiplay;

/// <summary>How a <see cref="LobbyActionParam"/> travels.</summary>
public static class LobbyActionParamSerializer
{
    public const byte Code = 76;
    /// <summary>
    /// Three fields of four bytes each; a new field needs a larger size, or the writer runs out of
    /// room.
    /// </summary>
    public const int Size = 12;

    public static void Register() => WireType.Register<LobbyActionParam>(Code, Size, Write, Deserialize);

    public static byte[] Serialize(LobbyActionParam value)
    {
        var bytes = new byte[Size];
        Write(value, bytes);
        return bytes;
    }

    public static LobbyActionParam Deserialize(ReadOnlySpan<byte> bytes)
    {
        var reader = new FieldReader(bytes);
        return new LobbyActionParam((ActionType)reader.ReadInt(), reader.ReadInt(), reader.ReadFloat());
    }

    private static void Write(LobbyActionParam value, Span<byte> bytes)
    {
        var writer = new FieldWriter(bytes);
        writer.Write((int)value.actionType);
        writer.Write(value.actionId);
        writer.Write(value.param);
    }
}
