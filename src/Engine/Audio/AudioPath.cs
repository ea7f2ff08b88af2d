namespace Velmo.Engine;

/// <summary>One route to the ear: its voices, the sound that it keeps in store, and its clocks.</summary>
internal sealed class AudioPath
{
    private readonly AudioRoute route;
    private readonly int mostInStore;
    private readonly float[] buffer = new float[1024 * AudioFormat.Channels];
    private readonly DeviceClock device = new();
    private readonly SmoothClock heard;
    private int store;
    private int latency;
    private int deviceFrames;
    private long taken;
    private int knownStore;

    public AudioPath(AudioRoute route, int storeMilliseconds)
    {
        this.route = route;
        store = knownStore = storeMilliseconds * AudioFormat.FramesPerMillisecond;
        mostInStore = 3 * store;
        heard = new SmoothClock(now => device.FrameAt(now) - Volatile.Read(ref deviceFrames));
        Playbacks = new PlaybackTable(route, Mixer);
    }

    public Mixer Mixer { get; } = new();

    public PlaybackTable Playbacks { get; }

    /// <summary>Frames that the device has taken so far.</summary>
    public long Taken => Volatile.Read(ref taken);

    /// <summary>The frame of the mix that is being heard.</summary>
    public double Heard => heard.Frame;

    /// <summary>
    /// Whole milliseconds from the mixer to the ear. Stays as it is until it is measured again, since song clocks subtract it from
    /// times that include it.
    /// </summary>
    public int Latency => latency;

    /// <summary>The frame that is being handed to the device: the one heard, plus the latency.</summary>
    public double Handed => heard.Frame + latency * AudioFormat.FramesPerMillisecond;

    public double HandedAt(double now) => heard.FrameAt(now) + latency * AudioFormat.FramesPerMillisecond;

    public void MeasureLatency()
    {
        int frames = Volatile.Read(ref deviceFrames) * 3 / 2 + Volatile.Read(ref store);
        latency = (frames + AudioFormat.FramesPerMillisecond - 1) / AudioFormat.FramesPerMillisecond;
    }

    /// <summary>Fills the queue again and looks at the device's progress. Called by the mixing thread.</summary>
    public void Feed(IAudioOutput output, double now)
    {
        int queued = output.GetQueuedFrames(route);
        if (queued == 0)
        {
            // It ran dry: some silence was played in between. From now on a little more is kept ready.
            device.Forget();
            if (Mixer.Frame > 0) Volatile.Write(ref store, Math.Min(store + AudioFormat.FramesPerMillisecond, mostInStore));
        }

        Volatile.Write(ref deviceFrames, 2 * output.BiteFrames);
        Volatile.Write(ref taken, Mixer.Frame - queued);
        device.Observe(now, taken);

        for (int missing = output.BiteFrames + store - queued; missing > 0;)
        {
            int frames = Math.Min(missing, buffer.Length / AudioFormat.Channels);
            Span<float> samples = buffer.AsSpan(0, frames * AudioFormat.Channels);
            Mixer.Mix(samples);
            output.Write(route, samples);
            missing -= frames;
        }
    }

    /// <summary>Moves the clock and the playbacks on. Called once a frame.</summary>
    public void Update(double now)
    {
        heard.Update(now);
        if (Volatile.Read(ref store) != knownStore && route == AudioRoute.Steady && Playbacks.IsPlaying)
            Log.Warning("Sound broke off for a moment: the device changed, or the program was too busy to mix in time");
        knownStore = store;
        Playbacks.Update(Handed);
    }
}
