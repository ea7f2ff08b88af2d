namespace Velmo.Engine;

/// <summary>
/// Sounds by name, from one file: a mark, the number of cues, a header for each, then their sounds in the same order.
/// <see cref="CueSheetWriter"/> makes such files.
/// </summary>
public sealed class CueSheet
{
    internal const uint Mark = 'C' | 'U' << 8 | 'E' << 16 | '1' << 24;

    private readonly Dictionary<string, Cue> byName = new(StringComparer.Ordinal);
    private readonly List<Cue> cues = [];

    private CueSheet(string name) => Name = name;

    public string Name { get; }

    public IReadOnlyList<Cue> Cues => cues;

    /// <summary>Reads a sheet. The bytes are kept and must not change.</summary>
    /// <exception cref="InvalidDataException">The bytes are no sheet, or a damaged one.</exception>
    public static CueSheet Read(string name, byte[] file)
    {
        try
        {
            var sheet = new CueSheet(name);
            sheet.Read(file);
            return sheet;
        }
        catch (Exception error) when (error is EndOfStreamException or FormatException or InvalidDataException)
        {
            throw new InvalidDataException($"Cue sheet {name}: {(error is InvalidDataException ? error.Message : "cut short")}", error);
        }
    }

    public Cue? Find(string cue) => byName.GetValueOrDefault(cue);

    private void Read(byte[] file)
    {
        using var reader = new BinaryReader(new MemoryStream(file, writable: false));
        if (reader.ReadUInt32() != Mark) throw new InvalidDataException("not a cue sheet");

        // A wrong number of cues runs into the end of the file, never into a huge list.
        int count = reader.ReadInt32();
        var headers = new List<CueHeader>();
        for (int i = 0; i < count; i++) headers.Add(CueHeader.Read(reader));

        int place = (int)reader.BaseStream.Position;
        ReadOnlyMemory<byte> data = default;
        foreach (CueHeader header in headers)
        {
            if (header.DataLength < 0 || header.DataLength > file.Length - place) throw new EndOfStreamException();
            if (header.DataLength != CueHeader.SameAsBefore) data = new ReadOnlyMemory<byte>(file, place, header.DataLength);
            place += header.DataLength;
            if (!header.IsSound || !header.Fits(data.Span)) throw new InvalidDataException($"the sound of {header.Name} is damaged");

            var cue = new Cue(header, data);
            if (!byName.TryAdd(cue.Name, cue)) throw new InvalidDataException($"two cues are named {cue.Name}");
            cues.Add(cue);
        }
    }
}
