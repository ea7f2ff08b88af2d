using Velmo.Content.Music;
using Velmo.Content.Shows;

namespace Velmo.Content.Tests;

public sealed class GachaSoundsTests
{
    /// <summary>Seconds from the tap to the moment at which the strings leap up.</summary>
    private const double Leap = 1.2;

    [Fact]
    public void Before_the_strings_leap_nothing_is_heard()
    {
        float[] tap = GachaSounds.All["SE_GACHA_TAP"]().Samples, staff = GachaSounds.All["SE_GACHA_STAFF"]().Samples;
        double held = Level(tap, Leap - 0.25, Leap), burst = Level(staff, 0, 0.25);
        Assert.True(burst - held >= 20, $"{held:0} dB before {burst:0} dB");
    }

    /// <summary>Whoever closes their eyes still hears what the water shows, and which note is worth more.</summary>
    [Fact]
    public void Every_rarity_has_a_sound_of_its_own()
    {
        foreach (string[] sounds in (string[][])[["SE_GACHA_DAY", "SE_GACHA_SUNSET", "SE_GACHA_BREAK"], ["SE_GACHA_BLUE_4", "SE_GACHA_GOLD_4", "SE_GACHA_ROSE_4"]])
        {
            float[][] heard = [.. sounds.Select(static name => GachaSounds.All[name]().Samples)];
            Assert.True(Difference(heard[0], heard[1]) > 0.3);
            Assert.True(Difference(heard[1], heard[2]) > 0.1);
        }
    }

    private static double Level(float[] stereo, double from, double to)
    {
        ReadOnlySpan<float> part = stereo.AsSpan(2 * StereoSound.FrameAt(from), 2 * StereoSound.FrameAt(to - from));
        double power = 0;
        foreach (float sample in part) power += sample * sample;
        return Tone.Decibels(Math.Sqrt(power / part.Length));
    }

    /// <summary>0 for the same sound, 1 and more for one that has nothing of it.</summary>
    private static double Difference(float[] one, float[] other)
    {
        double apart = 0, all = 0;
        for (int i = 0; i < Math.Min(one.Length, other.Length); i++)
        {
            apart += (one[i] - other[i]) * (one[i] - other[i]);
            all += one[i] * one[i];
        }

        return Math.Sqrt(apart / all);
    }
}
