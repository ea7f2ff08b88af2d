/*
 * Turns a figure into one run of bytes and back. Both halves go through mark, origin, unit size,
 * parameters, pulls and layers in the same order; the bytes carry no field names, so a change of
 * order or width in one half needs the same change in the other. Items of varying size go one by
 * one through WriteList and ReadList, plain values as blocks of memory through WriteAll and
 * ReadAll, in both cases after their count. The name of the model is not stored: whoever reads it
 * supplies one.
 */
using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>Writes figures and reads them. Each method of the reading half stands below the one that writes the same.</summary>
public static class PuppetFile
{
    public const string Extension = ".puppet";

    /// <summary>
    /// BinaryWriter puts the low byte first, so a file begins with the bytes 50 55 50 31.
    /// </summary>
    private const int Mark = 0x31505550; // "PUP1"

    /// <summary>
    /// These numbers, 0 to 3, stand in the files. A new kind belongs at the end, or existing files
    /// would be read as other bends.
    /// </summary>
    private enum BendKind : byte
    {
        Shift,
        Turn,
        Hang,
        Joint,
    }

    /// <exception cref="InvalidDataException">Something in the figure does not fit together; the text names it.</exception>
    public static byte[] Write(PuppetModel model)
    {
        PuppetCheck.Run(model);
        using var file = new MemoryStream();
        using var to = new BinaryWriter(file);
        to.Write(Mark);
        // The origin goes out as an array of one: a count of 4 bytes, then two floats. Reading
        // takes the first item, or (0, 0) if the count is 0.
        WriteAll(to, [model.Origin]);
        to.Write(model.UnitSize);
        WriteList(to, model.Parameters, WriteParameter);
        WriteList(to, model.Pulls, static (to, pull) => WriteList(to, pull.Dials, WriteDial));
        WriteList(to, model.Layers, WriteLayer);
        to.Flush();
        return file.ToArray();
    }

    /// <summary>Any bytes may come: they cost no more time and memory than there are of them.</summary>
    /// <exception cref="InvalidDataException">It is cut off or damaged.</exception>
    public static PuppetModel Read(string name, byte[] data)
    {
        using var from = new BinaryReader(new MemoryStream(data));
        // The length is tested first, so that data shorter than the mark gets this same message
        // instead of an error about the end of the stream.
        if (data.Length < sizeof(int) || from.ReadInt32() != Mark) throw new InvalidDataException("it is no figure");
        try
        {
            // Initializers run in the order in which they are written, so their order here is the
            // order of the file. Sorting them otherwise would break the reading.
            var model = new PuppetModel
            {
                Name = name,
                Origin = ReadAll<Vector2>(from).FirstOrDefault(),
                UnitSize = from.ReadSingle(),
                Parameters = ReadList(from, ReadParameter),
                Pulls = ReadList(from, static from => new PuppetPull(ReadList(from, ReadDial))),
                Layers = ReadList(from, ReadLayer),
            };
            // The check waits until all is read, because a layer may be masked by one that comes
            // later. Its InvalidDataException passes the filter below and keeps its own text.
            PuppetCheck.Run(model);
            return model;
        }
        catch (Exception error) when (error is EndOfStreamException or FormatException)
        {
            // A FormatException comes from ReadString when the length before a text is malformed.
            throw new InvalidDataException("it is cut off", error);
        }
    }

    private static void WriteParameter(BinaryWriter to, PuppetParameter parameter)
    {
        to.Write(parameter.Id);
        to.Write(parameter.Min);
        to.Write(parameter.Max);
        to.Write(parameter.Rest);
    }

    private static PuppetParameter ReadParameter(BinaryReader from) => new(from.ReadString(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle());

    private static void WriteDial(BinaryWriter to, PuppetDial dial)
    {
        // Shares go out as they lie in memory, so a change to the fields of PuppetShare changes
        // the format as well.
        WriteAll(to, dial.Shares);
        WriteAll(to, dial.Line);
    }

    private static PuppetDial ReadDial(BinaryReader from) => new(ReadAll<PuppetShare>(from), ReadAll<Vector2>(from));

    private static void WriteLayer(BinaryWriter to, PuppetLayer layer)
    {
        to.Write(layer.Name);
        to.Write(layer.Picture);
        to.Write(layer.Order);
        to.Write((byte)layer.Blend);
        to.Write(layer.Opacity);
        WriteAll(to, layer.Masks);
        WriteAll(to, layer.Places);
        WriteAll(to, layer.Texture);
        WriteAll(to, layer.Triangles);
        WriteList(to, layer.Bends, WriteBend);
    }

    /// <summary>
    /// The name comes first as the constructor's argument, then the initializers from top to
    /// bottom, just as WriteLayer wrote them.
    /// </summary>
    private static PuppetLayer ReadLayer(BinaryReader from) => new(from.ReadString())
    {
        Picture = from.ReadInt32(),
        Order = from.ReadInt32(),
        Blend = (PuppetBlend)from.ReadByte(),
        Opacity = from.ReadInt32(),
        Masks = ReadAll<int>(from),
        Places = ReadAll<Vector2>(from),
        Texture = ReadAll<Vector2>(from),
        Triangles = ReadAll<ushort>(from),
        Bends = ReadList(from, ReadBend),
    };

    /// <summary>
    /// The byte for the kind goes first, since ReadBend chooses by it what to read next. A new bend
    /// needs a case here, in ReadBend, in PuppetCheck and in LayerBend.Create.
    /// </summary>
    private static void WriteBend(BinaryWriter to, PuppetBend bend)
    {
        switch (bend)
        {
            case PuppetShift shift:
                to.Write((byte)BendKind.Shift);
                to.Write(shift.Pull);
                WriteAll(to, shift.Ways);
                break;
            case PuppetTurn turn:
                to.Write((byte)BendKind.Turn);
                to.Write(turn.Aside);
                to.Write(turn.Up);
                WriteAll(to, [turn.Middle]);
                WriteAll(to, turn.Depths);
                WriteAll(to, turn.Firmness);
                break;
            case PuppetHang hang:
                to.Write((byte)BendKind.Hang);
                to.Write(hang.Pull);
                WriteAll(to, hang.Lengths);
                break;
            case PuppetJoint joint:
                to.Write((byte)BendKind.Joint);
                to.Write(joint.Pull);
                WriteAll(to, [joint.Middle]);
                WriteAll(to, joint.Shares);
                break;
            default:
                throw new ArgumentException($"{bend.GetType().Name} has no place in a file");
        }
    }

    /// <summary>
    /// Arguments are evaluated from left to right, which keeps them in step with WriteBend. An
    /// unknown kind ends the reading, because nothing tells how many bytes it would take.
    /// </summary>
    private static PuppetBend ReadBend(BinaryReader from) => (BendKind)from.ReadByte() switch
    {
        BendKind.Shift => new PuppetShift(from.ReadInt32(), ReadAll<Vector2>(from)),
        BendKind.Turn => new PuppetTurn(
            from.ReadInt32(), from.ReadInt32(), ReadAll<Vector2>(from).FirstOrDefault(), ReadAll<float>(from), ReadAll<float>(from)),
        BendKind.Hang => new PuppetHang(from.ReadInt32(), ReadAll<float>(from)),
        BendKind.Joint => new PuppetJoint(from.ReadInt32(), ReadAll<Vector2>(from).FirstOrDefault(), ReadAll<float>(from)),
        var unknown => throw new InvalidDataException($"nothing bends in way {unknown}"),
    };

    private static void WriteList<T>(BinaryWriter to, IReadOnlyList<T> items, Action<BinaryWriter, T> write)
    {
        to.Write(items.Count);
        foreach (T item in items) write(to, item);
    }

    private static T[] ReadList<T>(BinaryReader from, Func<BinaryReader, T> read)
    {
        // No item takes less than a byte, and memory is taken as items come: a false count runs into the end of the file.
        int count = ReadCount(from, 1);
        var items = new List<T>(Math.Min(count, 64));
        for (int i = 0; i < count; i++) items.Add(read(from));
        return [.. items];
    }

    /// <summary>
    /// Three corners of a triangle take 4 bytes for the count and 6 for the items, in the machine's
    /// own byte order.
    /// </summary>
    private static void WriteAll<T>(BinaryWriter to, ReadOnlySpan<T> items) where T : unmanaged
    {
        to.Write(items.Length);
        to.Write(MemoryMarshal.AsBytes(items));
    }

    private static unsafe T[] ReadAll<T>(BinaryReader from) where T : unmanaged
    {
        // The count is held against the bytes that are left before the array is made, so a false
        // one costs no memory.
        var items = new T[ReadCount(from, sizeof(T))];
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }

    private static int ReadCount(BinaryReader from, int size)
    {
        int count = from.ReadInt32();
        // The product is taken as a long: 1073741824 items of 8 bytes would come to 0 in an int
        // and seem to fit. For lists the size of 1 is only a lower bound.
        long left = from.BaseStream.Length - from.BaseStream.Position;
        return count >= 0 && (long)count * size <= left ? count : throw new InvalidDataException($"it has no room for {count} items");
    }
}
