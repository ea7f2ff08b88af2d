using Velmo.Engine;

namespace Velmo.Content.Music;

/// <summary>A sound of menus or the live, ready to be packed. Loops repeat as a whole.</summary>
internal sealed record GameSound(float[] Samples, int Channels, bool Loops)
{
    /// <summary>Above this length a sound is packed smaller, below it must answer the hand at once.</summary>
    private const double LongestPlain = 1.5;

    /// <summary>Nobody waits for it with a finger on the screen, so it is packed small, however short it is.</summary>
    public bool CanWait { get; init; }

    public static GameSound Mono(float[] samples) => new(samples, 1, false);

    public static GameSound Loop(float[] samples) => new(samples, 1, true);

    public static GameSound Stereo(StereoSound sound) => new(sound.Interleave(0, sound.Length), 2, false);

    public CueSource ToCue(string name)
    {
        int frames = Samples.Length / Channels;
        return new CueSource(name, Samples, Channels)
        {
            Encoding = !CanWait && frames < LongestPlain * StereoSound.Rate ? CueEncoding.Pcm : CueEncoding.Opus,
            LoopEnd = Loops ? frames : 0,
        };
    }
}
