namespace Velmo.Engine;

/// <summary>How the samples of a cue lie in its sheet.</summary>
public enum CueEncoding : byte
{
    /// <summary>16 bits a sample. For short sounds that answer the hand: there is nothing to decode.</summary>
    Pcm,
    Opus,
}

/// <summary>What a sheet says of a cue. All but the last are lengths and places in frames.</summary>
/// <param name="LeadIn">Frames that the decoder gives before the first one of the sound.</param>
/// <param name="DataLength">Bytes of sound.</param>
internal readonly record struct CueHeader(
    string Name, CueEncoding Encoding, int Channels, int Frames, int LoopStart, int LoopEnd, int LeadIn, int DataLength)
{
    /// <summary>Where the length of the data stands: the cue is another name for the one before it.</summary>
    public const int SameAsBefore = 0;

    /// <summary>Ten minutes. A few kilobytes of packed silence could ask for any amount of memory.</summary>
    private const int MostFrames = 10 * 60 * AudioFormat.SampleRate;

    public static CueHeader Read(BinaryReader reader) => new(
        reader.ReadString(), (CueEncoding)reader.ReadByte(), reader.ReadByte(),
        reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());

    public void Write(BinaryWriter writer)
    {
        writer.Write(Name);
        writer.Write((byte)Encoding);
        writer.Write((byte)Channels);
        writer.Write(Frames);
        writer.Write(LoopStart);
        writer.Write(LoopEnd);
        writer.Write(LeadIn);
        writer.Write(DataLength);
    }

    /// <summary>Whether the numbers fit together.</summary>
    public bool IsSound =>
        Channels is 1 or 2 && Frames is > 0 and <= MostFrames && LeadIn >= 0
        && (LoopEnd == 0 || (LoopStart >= 0 && LoopStart < LoopEnd && LoopEnd <= Frames));

    /// <summary>Whether the data holds as much sound as the numbers promise.</summary>
    public bool Fits(ReadOnlySpan<byte> data) => Encoding switch
    {
        CueEncoding.Pcm => data.Length == (long)Frames * Channels * sizeof(short),
        CueEncoding.Opus => OpusSound.CountFrames(data) >= (long)LeadIn + Frames,
        _ => false,
    };
}
