namespace Velmo.Engine;

internal enum MixerOrder
{
    Start, Stop, Pause, Resume, SetVolume,
}

/// <summary>What the game asks of a voice. Travels to the mixing thread through a queue.</summary>
internal readonly struct MixerCommand(MixerOrder order, int voice)
{
    public MixerOrder Order { get; } = order;

    public int Voice { get; } = voice;

    /// <summary>Of the playback that starts.</summary>
    public uint Id { get; init; }

    public Sound? Sound { get; init; }

    /// <summary>Whose analyser hears the voice.</summary>
    public AudioPlayer? Player { get; init; }

    /// <summary>Where a start or resume begins, in frames from the beginning of the sound.</summary>
    public long Position { get; init; }

    /// <summary>Counts the resumes of a playback, so that a late report from before is known as such.</summary>
    public int Turn { get; init; }

    /// <summary>In frames; a loop whose end is 0 is none.</summary>
    public (int Start, int End) Loop { get; init; }

    /// <summary>Time does not wait for a sound that is still being decoded: it begins where the others of its player are.</summary>
    public bool KeepsPace { get; init; }

    public float Volume { get; init; }

    /// <summary>Fade-in of a start, fade-out of a stop, in frames.</summary>
    public int Fade { get; init; }
}
