using System.Buffers;

namespace Velmo.Multiplay;

/// <summary>
/// What comes with a call, taken one after the other. An argument of another kind is not given, and <see cref="End"/> is true only when all have
/// been taken as what they were: a call that does not fit is dropped.
/// </summary>
public ref struct CallArguments
{
    private readonly ReadOnlyMemory<byte> bytes;
    private MessagePackReader reader;
    private int left;

    public CallArguments(ReadOnlyMemory<byte> bytes)
    {
        this.bytes = bytes;
        reader = new MessagePackReader(bytes);
        left = reader.ReadArrayHeader();
    }

    public readonly bool End => left == 0;

    public bool Take(out int value)
    {
        bool fits = left > 0 && reader.NextCode == MessagePackCode.Int32;
        value = fits ? reader.ReadInt32() : 0;
        return Took(fits);
    }

    public bool Take(out long value)
    {
        bool fits = left > 0 && reader.NextCode == MessagePackCode.Int64;
        value = fits ? reader.ReadInt64() : 0;
        return Took(fits);
    }

    /// <summary>Only a number that one can reckon with.</summary>
    public bool Take(out float value)
    {
        bool fits = left > 0 && reader.NextCode == MessagePackCode.Float32;
        value = fits ? reader.ReadSingle() : 0;
        return Took(fits && float.IsFinite(value));
    }

    public bool Take(out string value)
    {
        bool fits = left > 0 && reader.NextMessagePackType == MessagePackType.String;
        value = fits ? reader.ReadString()! : "";
        return Took(fits);
    }

    public bool Take(out Vector3 value)
    {
        value = default;
        if (!TakeExtension(RoomValues.Vector, 3 * sizeof(float), out ReadOnlySpan<byte> found)) return false;
        value = RoomValues.ReadVector(found);
        return float.IsFinite(value.X + value.Y + value.Z);
    }

    /// <summary>One of the records that are registered as a <see cref="WireType"/>.</summary>
    public bool Take<T>(out T value)
        where T : struct
    {
        value = default;
        if (WireType<T>.Known is not { } type || !TakeExtension((sbyte)type.Code, type.Size, out ReadOnlySpan<byte> found)) return false;
        value = type.ReadValue(found);
        return true;
    }

    private bool TakeExtension(sbyte code, int size, out ReadOnlySpan<byte> found)
    {
        found = default;
        if (left <= 0 || reader.NextMessagePackType != MessagePackType.Extension) return Took(false);
        ExtensionResult extension = reader.ReadExtensionFormat();
        int end = (int)reader.Consumed;
        found = bytes.Span[(end - (int)extension.Data.Length)..end];
        return Took(extension.TypeCode == code && found.Length == size);
    }

    private bool Took(bool fits)
    {
        left = fits ? left - 1 : -1;
        return fits;
    }
}
