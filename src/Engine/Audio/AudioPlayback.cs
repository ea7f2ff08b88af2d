namespace Velmo.Engine;

/// <summary>One started cue. Stays a harmless value when the sound is long gone.</summary>
public readonly struct AudioPlayback
{
    private readonly AudioSystem? system;

    internal AudioPlayback(AudioSystem system, uint id)
    {
        this.system = system;
        Id = id;
    }

    /// <summary>Never 0 for a playback that was started.</summary>
    public uint Id { get; }

    public PlaybackStatus Status => system?.GetStatus(Id) ?? PlaybackStatus.Removed;

    /// <summary>
    /// Milliseconds from the beginning of the cue to the sound that is being handed to the device: smooth, never running backwards,
    /// growing on through loops, still while paused, 0 when gone.
    /// </summary>
    public double Time => system?.GetTime(Id) ?? 0;

    /// <summary>
    /// Song time: the place in the cue that is being heard. Before the first sample has reached the ear it is below the start time.
    /// 0 when gone.
    /// </summary>
    public double HeardTime => system?.GetHeardTime(Id) ?? 0;

    /// <summary>Song time at another moment near this frame, for example that of a press.</summary>
    /// <param name="moment">Seconds, from the clock that the audio system was given.</param>
    public double HeardTimeAt(double moment) => system?.GetHeardTimeAt(Id, moment) ?? 0;

    public void Stop() => system?.Stop(Id);
}
