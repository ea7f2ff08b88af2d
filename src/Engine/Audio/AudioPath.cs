namespace Velmo.Engine;

/// <summary>One route to the ear: its voices, and how long they take.</summary>
internal abstract class AudioPath
{
    protected AudioPath(AudioRoute route, AudioClock clock)
    {
        Clock = clock;
        Playbacks = new PlaybackTable(route, Mixer);
    }

    public PlaybackTable Playbacks { get; }

    public AudioClock Clock { get; }

    /// <summary>
    /// Whole milliseconds from the mixer to the ear. Stays as it is until it is measured again, since song clocks subtract it from
    /// times that include it.
    /// </summary>
    public int Latency { get; private set; }

    /// <summary>The frame that is being handed to the device: the one heard, plus the latency.</summary>
    public double Handed => Clock.Heard + Latency * AudioFormat.FramesPerMillisecond;

    protected Mixer Mixer { get; } = new();

    /// <summary>Frames that a new sound has to let pass before the device takes it.</summary>
    protected abstract int FramesBefore { get; }

    public double HandedAt(double now) => Clock.HeardAt(now) + Latency * AudioFormat.FramesPerMillisecond;

    public void MeasureLatency()
    {
        int frames = Clock.DeviceFrames * 3 / 2 + FramesBefore;
        Latency = (frames + AudioFormat.FramesPerMillisecond - 1) / AudioFormat.FramesPerMillisecond;
    }

    /// <summary>Fills the queues again. Called by the mixing thread.</summary>
    public abstract void Feed(IAudioOutput output, double now);

    /// <summary>Moves the playbacks on. Called once a frame.</summary>
    public virtual void Update() => Playbacks.Update(Handed);
}
