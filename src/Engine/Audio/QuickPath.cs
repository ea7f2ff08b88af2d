namespace Velmo.Engine;

/// <summary>
/// The route of sounds that answer the hand. Each voice has a queue of its own, which is empty until it sounds: so nothing stands before a
/// new sound, and yet each has enough in store to survive a busy moment.
/// </summary>
internal sealed class QuickPath(AudioClock clock) : AudioPath(AudioRoute.Quick, clock)
{
    /// <summary>A stop is heard so much later.</summary>
    private const int Store = 20 * AudioFormat.FramesPerMillisecond;

    private readonly float[] block = new float[Mixer.BlockFrames * AudioFormat.Channels];

    protected override int FramesBefore => 0;

    public override void Feed(IAudioOutput output, double now)
    {
        Mixer.Obey();
        for (int voice = 0; voice < Mixer.VoiceCount; voice++)
        {
            if (Mixer.IsIdle(voice)) continue;
            int queue = IAudioOutput.SteadyQueue + 1 + voice, queued = output.GetQueuedFrames(queue);
            for (; queued < output.BiteFrames + Store && Mixer.MixAlone(voice, block, Clock.Taken + queued); queued += Mixer.BlockFrames)
                output.Write(queue, block);
        }
    }
}
