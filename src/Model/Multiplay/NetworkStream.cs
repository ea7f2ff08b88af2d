using System.Buffers.Binary;

namespace Velmo.Multiplay;

/// <summary>Where something is, as plain numbers one after the other: written and read in the same order, without a byte of garbage.</summary>
public sealed class NetworkStream
{
    public const int MostNumbers = 32;

    private readonly byte[] bytes = new byte[MostNumbers * sizeof(float)];
    private int length;
    private int position;

    public bool IsWriting { get; private set; } = true;

    /// <summary>Somebody has read more than there was; what is missing reads as 0.</summary>
    public bool IsBroken { get; private set; }

    /// <summary>What has been written so far.</summary>
    public ReadOnlySpan<byte> Written => bytes.AsSpan(0, length);

    public void BeginWriting()
    {
        (length, position) = (0, 0);
        (IsWriting, IsBroken) = (true, false);
    }

    public void BeginReading(ReadOnlySpan<byte> values)
    {
        length = Math.Min(values.Length, bytes.Length);
        values[..length].CopyTo(bytes);
        position = 0;
        (IsWriting, IsBroken) = (false, false);
    }

    public void Write(float value)
    {
        BinaryPrimitives.WriteSingleBigEndian(bytes.AsSpan(length), value);
        length += sizeof(float);
    }

    public void Write(Vector3 value)
    {
        Write(value.X);
        Write(value.Y);
        Write(value.Z);
    }

    public void Write(Quaternion value)
    {
        Write(value.X);
        Write(value.Y);
        Write(value.Z);
        Write(value.W);
    }

    public float ReadSingle()
    {
        if (position + sizeof(float) > length)
        {
            IsBroken = true;
            return 0;
        }

        float value = BinaryPrimitives.ReadSingleBigEndian(bytes.AsSpan(position));
        position += sizeof(float);
        return value;
    }

    public Vector3 ReadVector3() => new(ReadSingle(), ReadSingle(), ReadSingle());

    public Quaternion ReadQuaternion() => new(ReadSingle(), ReadSingle(), ReadSingle(), ReadSingle());

    /// <summary>Whether these are numbers that can stand for a place: finite and not out of this world.</summary>
    public static bool IsSound(ReadOnlySpan<byte> values)
    {
        const float Furthest = 1e6f;
        if (values.Length % sizeof(float) != 0 || values.Length > MostNumbers * sizeof(float)) return false;
        for (; values.Length > 0; values = values[sizeof(float)..])
            if (!(Math.Abs(BinaryPrimitives.ReadSingleBigEndian(values)) <= Furthest)) return false;
        return true;
    }
}
