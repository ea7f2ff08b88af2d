namespace Velmo.Engine;

/// <summary>
/// Where mixed sound goes. It takes sound from two queues in bites of a fixed size and plays their sum. Used by the mixing thread alone.
/// </summary>
public interface IAudioOutput : IDisposable
{
    /// <summary>Frames that it takes at once. Two such bites lie between a queue and the ear.</summary>
    int BiteFrames { get; }

    /// <summary>True when no more sound will be taken, for example because the device was unplugged.</summary>
    bool IsLost { get; }

    /// <summary>Called before the queues are looked at.</summary>
    /// <param name="now">Seconds.</param>
    void Update(double now);

    int GetQueuedFrames(AudioRoute route);

    void Write(AudioRoute route, ReadOnlySpan<float> samples);
}
