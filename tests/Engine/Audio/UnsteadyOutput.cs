using Velmo.Shared;

namespace Velmo.Engine.Tests.Audio;

/// <summary>A device seen by an audio thread that often wakes up late, and once not at all for a while.</summary>
internal sealed class UnsteadyOutput(IAudioOutput device, double stallStart, double stallEnd) : IAudioOutput
{
    private SeededRandom random = new(1);
    private bool isAwake;

    public int BiteFrames => device.BiteFrames;

    public bool IsLost => false;

    public void Update(double now)
    {
        isAwake = random.NextFloat() < 0.3f && (now < stallStart || now >= stallEnd);
        device.Update(now);
    }

    /// <summary>Asleep, nothing is missing from the queue: so nothing is written.</summary>
    public int GetQueuedFrames(int queue) => isAwake ? device.GetQueuedFrames(queue) : int.MaxValue / 2;

    public void Write(int queue, ReadOnlySpan<float> samples) => device.Write(queue, samples);

    public void Dispose() => device.Dispose();
}
