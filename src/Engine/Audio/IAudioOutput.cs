namespace Velmo.Engine;

/// <summary>
/// Where mixed sound goes. It takes sound from several queues in bites of a fixed size and plays their sum; an empty queue is silence.
/// Used by the mixing thread alone.
/// </summary>
public interface IAudioOutput : IDisposable
{
    /// <summary>The queue that is never empty. One for each voice of <see cref="AudioRoute.Quick"/> follows it.</summary>
    const int SteadyQueue = 0;

    const int QueueCount = 1 + Mixer.VoiceCount;

    /// <summary>Frames that it takes at once. Two such bites lie between a queue and the ear.</summary>
    int BiteFrames { get; }

    /// <summary>True when no more sound will be taken, for example because the device was unplugged.</summary>
    bool IsLost { get; }

    /// <summary>Called before the queues are looked at.</summary>
    /// <param name="now">Seconds.</param>
    void Update(double now);

    /// <summary>Takes so many times as much sound as usual from now on. One that follows the time it is told need not care.</summary>
    void SetSpeed(float speed)
    {
    }

    int GetQueuedFrames(int queue);

    void Write(int queue, ReadOnlySpan<float> samples);
}
