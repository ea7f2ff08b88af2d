namespace Velmo.Engine;

/// <summary>A sound on its way into a cue sheet.</summary>
/// <param name="Samples">Between -1 and 1, 48,000 frames a second; left and right take turns in a stereo sound.</param>
public sealed record CueSource(string Name, float[] Samples, int Channels)
{
    public CueEncoding Encoding { get; init; } = CueEncoding.Opus;

    /// <summary>Bits a second, for Opus.</summary>
    public int Bitrate { get; init; } = Channels == 1 ? 64_000 : 128_000;

    /// <summary>In frames. With an end above 0 the cue repeats this part until it is stopped.</summary>
    public int LoopStart { get; init; }

    public int LoopEnd { get; init; }

    public int Frames => Samples.Length / Channels;
}
