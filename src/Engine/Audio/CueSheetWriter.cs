namespace Velmo.Engine;

/// <summary>Packs sounds into a cue sheet. The same sounds give the same bytes on every machine.</summary>
public sealed class CueSheetWriter
{
    private readonly List<CueHeader> headers = [];
    private readonly List<byte[]> sounds = [];

    public CueSheetWriter Add(CueSource source)
    {
        (byte[] data, int leadIn) = source.Encoding == CueEncoding.Pcm ? (PcmSound.Encode(source.Samples), 0) : OpusSound.Encode(source);
        var header = new CueHeader(
            source.Name, source.Encoding, source.Channels, source.Frames, source.LoopStart, source.LoopEnd, leadIn, data.Length);
        if (!header.Fits(data)) throw new ArgumentException($"{source.Name} is empty, or its channels or loop are wrong", nameof(source));
        if (headers.Exists(other => other.Name == source.Name)) throw new ArgumentException($"Two cues named {source.Name}", nameof(source));
        headers.Add(header);
        sounds.Add(data);
        return this;
    }

    public byte[] ToArray()
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(CueSheet.Mark);
        writer.Write(headers.Count);
        foreach (CueHeader header in headers) header.Write(writer);
        foreach (byte[] sound in sounds) writer.Write(sound);
        return file.ToArray();
    }
}
