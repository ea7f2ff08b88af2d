/*
 * Turns a PlayerLiveInfo into 28 bytes and back, and registers both directions with WireType.
 * Life, score and base total come first, then the combo and fever pairs, whereas the record begins
 * with combo.
 */
namespace Velmo.Multiplay;

/// <summary>On its way a <see cref="PlayerLiveInfo"/> has another order than its fields.</summary>
public static class PlayerLiveInfoSerializer
{
    public const byte Code = 1;
    /// <summary>
    /// Seven fields of four bytes each, the float included.
    /// </summary>
    public const int Size = 28;

    public static void Register() => WireType.Register<PlayerLiveInfo>(Code, Size, Write, Deserialize);

    public static byte[] Serialize(PlayerLiveInfo value)
    {
        var bytes = new byte[Size];
        Write(value, bytes);
        return bytes;
    }

    public static PlayerLiveInfo Deserialize(ReadOnlySpan<byte> bytes)
    {
        var reader = new FieldReader(bytes);
        // Set by name because the positional constructor would expect combo first. Initializers
        // run from top to bottom, so the order of these lines is the order of the bytes and must
        // not be tidied to match the record.
        return new PlayerLiveInfo
        {
            life = reader.ReadInt(),
            score = reader.ReadInt(),
            baseTotalScore = reader.ReadFloat(),
            combo = reader.ReadInt(),
            totalCombo = reader.ReadInt(),
            fever = reader.ReadInt(),
            totalFever = reader.ReadInt(),
        };
    }

    private static void Write(PlayerLiveInfo value, Span<byte> bytes)
    {
        var writer = new FieldWriter(bytes);
        writer.Write(value.life);
        writer.Write(value.score);
        writer.Write(value.baseTotalScore);
        writer.Write(value.combo);
        writer.Write(value.totalCombo);
        writer.Write(value.fever);
        writer.Write(value.totalFever);
    }
}
