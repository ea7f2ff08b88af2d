/*
 * Add checks and encodes a sound at once, AddName adds only a header, and ToArray writes the mark,
 * the count, all headers and then the sounds, as CueSheet reads them. Both lists keep the order of
 * the calls, though there may be more headers than sounds.
 */
namespace Velmo.Engine;

/// <summary>Packs sounds into a cue sheet. The same sounds give the same bytes on every machine.</summary>
public sealed class CueSheetWriter
{
    private readonly List<CueHeader> headers = [];
    private readonly List<byte[]> sounds = [];

    public CueSheetWriter Add(CueSource source)
    {
        if (headers.Exists(other => other.Name == source.Name)) throw new ArgumentException($"Two cues named {source.Name}", nameof(source));
        var header = new CueHeader(
            source.Name, source.Encoding, source.Channels, source.Frames, source.LoopStart, source.LoopEnd, LeadIn: 0, DataLength: 0);
        // Must precede the encoding: the Opus encoder takes remainders by the length of the loop,
        // which must not be 0.
        if (!header.IsSound) throw new ArgumentException($"{source.Name} is empty, or its channels or loop are wrong", nameof(source));

        (byte[] data, int leadIn) = source.Encoding == CueEncoding.Pcm ? (PcmSound.Encode(source.Samples), 0) : OpusSound.Encode(source);
        headers.Add(header with { LeadIn = leadIn, DataLength = data.Length });
        sounds.Add(data);
        return this;
    }

    /// <summary>A second name for the sound that was added last. It takes no room.</summary>
    public CueSheetWriter AddName(string name)
    {
        // Frames and lead-in stay, since the reader checks them against the shared data. Throws if
        // nothing was added before.
        headers.Add(headers[^1] with { Name = name, DataLength = CueHeader.SameAsBefore });
        return this;
    }

    public byte[] ToArray()
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(CueSheet.Mark);
        writer.Write(headers.Count);
        foreach (CueHeader header in headers) header.Write(writer);
        // No places are stored; the reader adds up the lengths in the headers.
        foreach (byte[] sound in sounds) writer.Write(sound);
        return file.ToArray();
    }
}
