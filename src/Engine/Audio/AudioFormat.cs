namespace Velmo.Engine;

/// <summary>What all sound in the engine is made of: 48,000 frames a second, each with a left and a right sample.</summary>
public static class AudioFormat
{
    public const int SampleRate = 48_000;
    public const int Channels = 2;
    public const int FramesPerMillisecond = SampleRate / 1000;
}
