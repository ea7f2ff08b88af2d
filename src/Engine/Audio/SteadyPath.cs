namespace Velmo.Engine;

/// <summary>The route of music: one queue with the sum of all voices, and much of it in store. What the device takes from it is the clock.</summary>
internal sealed class SteadyPath(AudioClock clock) : AudioPath(AudioRoute.Steady, clock)
{
    private const int FirstStore = 40 * AudioFormat.FramesPerMillisecond, MostInStore = 3 * FirstStore;

    private readonly float[] buffer = new float[1024 * AudioFormat.Channels];
    private int store = FirstStore;
    private int knownStore = FirstStore;

    protected override int FramesBefore => Volatile.Read(ref store);

    public override void Feed(IAudioOutput output, double now)
    {
        int queued = output.GetQueuedFrames(IAudioOutput.SteadyQueue);
        // It ran dry: some silence was played in between. From now on a little more is kept ready.
        if (queued == 0 && Mixer.Frame > 0) Volatile.Write(ref store, Math.Min(store + AudioFormat.FramesPerMillisecond, MostInStore));
        Clock.Observe(now, Mixer.Frame - queued, output.BiteFrames, hadGap: queued == 0);

        for (int missing = output.BiteFrames + store - queued; missing > 0;)
        {
            int frames = Math.Min(missing, buffer.Length / AudioFormat.Channels);
            Span<float> samples = buffer.AsSpan(0, frames * AudioFormat.Channels);
            Mixer.Mix(samples);
            output.Write(IAudioOutput.SteadyQueue, samples);
            missing -= frames;
        }
    }

    public override void Update()
    {
        if (Volatile.Read(ref store) != knownStore && Playbacks.IsPlaying)
            Log.Warning("Sound broke off for a moment: the device changed, or the program was too busy to mix in time");
        knownStore = store;
        base.Update();
    }
}
