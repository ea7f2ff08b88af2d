namespace Velmo.Engine;

/// <summary>
/// The samples of a cue in memory. Decoding runs many times faster than playing, so a sound can begin while its end is still missing.
/// </summary>
internal sealed class Sound(int frames, int channels)
{
    /// <summary>How much must lie ready beyond the place where a voice begins.</summary>
    private const int Head = AudioFormat.SampleRate / 10;

    private int ready;

    /// <summary>Not cleared beforehand: a song takes 27 MB.</summary>
    public short[] Samples { get; } = GC.AllocateUninitializedArray<short>(frames * channels);

    public int Frames => frames;

    public int Channels => channels;

    /// <summary>Frames that may be read. Written by the decoding thread, read by the mixing one.</summary>
    public int Ready
    {
        get => Volatile.Read(ref ready);
        set => Volatile.Write(ref ready, value);
    }

    /// <summary>The work that fills the samples.</summary>
    public Task Decoding { get; set; } = Task.CompletedTask;

    /// <summary>Leaves silence where no samples came.</summary>
    public void Silence()
    {
        Samples.AsSpan(Ready * channels).Clear();
        Ready = frames;
    }

    public bool CanBegin(int frame) => Ready >= Math.Min(frames, frame + Head);
}
