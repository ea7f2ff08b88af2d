using Velmo.Content.Music;

namespace Velmo.Content.Tests.Music;

public class GameSoundTests
{
    public static TheoryData<string> Sounds => [.. All.Keys];

    private static Dictionary<string, Func<GameSound>> All { get; } =
        new(HitSounds.All.Concat(LiveSounds.All).Concat(MenuSounds.BuiltIn).Concat(MenuSounds.Common));

    /// <summary>Hits are loud from their first sample; menus rise from silence. All end in it, or go on without a seam.</summary>
    [Theory]
    [MemberData(nameof(Sounds))]
    public void No_sound_clicks(string name)
    {
        GameSound sound = All[name]();
        float[] samples = sound.Samples;
        float peak = samples.Max(Math.Abs);
        Assert.InRange(peak, 0.01f, 0.99f);
        if (sound.Loops) Assert.InRange(BendAt(samples, 0), 0, 1.05 * Enumerable.Range(2, samples.Length - 2).Max(i => BendAt(samples, i)));
        else Assert.InRange(samples[^sound.Channels..].Max(Math.Abs), 0, 0.01 * peak);
        if (!sound.Loops && MenuSounds.Common.ContainsKey(name)) Assert.InRange(Math.Abs(samples[0]), 0, 0.02 * peak);
    }

    /// <summary>How far a sample lies from the line through the two before it; the last ones stand before the first.</summary>
    private static double BendAt(float[] samples, int i)
    {
        int last = samples.Length;
        return Math.Abs(samples[i] - 2 * samples[(i - 1 + last) % last] + samples[(i - 2 + last) % last]);
    }
}
