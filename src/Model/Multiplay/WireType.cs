/*
 * Keeps a registry of fixed-size records, found by code when reading and by type when writing.
 * Register fills both WireType<T>.Known and the table behind Find, and must run before RoomValues
 * meets the record. The generic class wraps the two typed delegates so that callers can work with
 * boxed values.
 */
namespace Velmo.Multiplay;

public delegate void WireWriter<in T>(T value, Span<byte> bytes);

public delegate T WireReader<out T>(ReadOnlySpan<byte> bytes);

/// <summary>A plain record with a layout of its own on the way between games. It is known by a code.</summary>
public abstract class WireType(byte code, int size)
{
    private static readonly WireType?[] ByCode = new WireType?[128];

    public byte Code { get; } = code;

    public int Size { get; } = size;

    /// <summary>Once for each type; again changes nothing.</summary>
    public static void Register<T>(byte code, int size, WireWriter<T> write, WireReader<T> read)
        where T : struct
    {
        // The first registration wins: a second one for the same T is dropped, even with another
        // code or size.
        if (WireType<T>.Known is not null) return;
        WireType<T>.Known = new WireType<T>(code, size, write, read);
        ByCode[code] = WireType<T>.Known;
    }

    /// <summary>
    /// Negative extension codes give null here instead of an index error.
    /// </summary>
    public static WireType? Find(int code) => code is >= 0 and < 128 ? ByCode[code] : null;

    public static WireType? Find(Type type) => Array.Find(ByCode, known => known?.Type == type);

    public abstract Type Type { get; }

    public abstract void Write(object value, Span<byte> bytes);

    public abstract object Read(ReadOnlySpan<byte> bytes);
}

/// <inheritdoc cref="WireType"/>
public sealed class WireType<T>(byte code, int size, WireWriter<T> write, WireReader<T> read) : WireType(code, size)
    where T : struct
{
    public static WireType<T>? Known { get; internal set; }

    public override Type Type => typeof(T);

    /// <summary>
    /// The cast unboxes, so the value must be exactly a T.
    /// </summary>
    public override void Write(object value, Span<byte> bytes) => write((T)value, bytes);

    public override object Read(ReadOnlySpan<byte> bytes) => read(bytes);

    public T ReadValue(ReadOnlySpan<byte> bytes) => read(bytes);
}
