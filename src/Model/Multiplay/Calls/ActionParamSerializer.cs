/*
 * Turns an ActionParam into 24 bytes and back through FieldWriter and FieldReader. Write and
 * Deserialize must keep the same field order, because the bytes carry no names. Register hands
 * both to WireType together with the code and size that mark the record.
 */
namespace Velmo.Multiplay;

/// <summary>How an <see cref="ActionParam"/> travels.</summary>
public static class ActionParamSerializer
{
    public const byte Code = 67;
    /// <summary>
    /// Six numbers of four bytes: type, id, param and the three parts of the vector.
    /// </summary>
    public const int Size = 24;

    public static void Register() => WireType.Register<ActionParam>(Code, Size, Write, Deserialize);

    public static byte[] Serialize(ActionParam value)
    {
        var bytes = new byte[Size];
        Write(value, bytes);
        return bytes;
    }

    public static ActionParam Deserialize(ReadOnlySpan<byte> bytes)
    {
        var reader = new FieldReader(bytes);
        // C# evaluates arguments from left to right, so the reads follow the order of Write.
        return new ActionParam(
            (ActionType)reader.ReadInt(), reader.ReadInt(), reader.ReadFloat(), new Vector3(reader.ReadFloat(), reader.ReadFloat(), reader.ReadFloat()));
    }

    private static void Write(ActionParam value, Span<byte> bytes)
    {
        var writer = new FieldWriter(bytes);
        writer.Write((int)value.actionType);
        writer.Write(value.actionId);
        writer.Write(value.param);
        writer.Write(value.vector.X);
        writer.Write(value.vector.Y);
        writer.Write(value.vector.Z);
    }
}
