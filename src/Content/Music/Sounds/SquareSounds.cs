using Velmo.Shared;
using static Velmo.Content.Music.Noises;

namespace Velmo.Content.Music;

/// <summary>The square before the hall: water in a ring, feet on stones, and whoever waits there.</summary>
internal static class SquareSounds
{
    private const double Length = 12;

    public static readonly SoundTable All = new()
    {
        ["SE_SQUARE_MURMUR"] = static () => CrowdSounds.Murmur(34, dullest: 900, brightest: 3000, echo: 0.16f) with { CanWait = true },
        ["SE_SQUARE_WATER"] = static () => Flow(-19, drops: 150, static turn => 420 + 160 * Tone.Sine(2 * turn) + 70 * Tone.Sine(5 * turn), static turn => 0.5 + 0.3 * Tone.Sine(3 * turn) + 0.2 * Tone.Sine(5 * turn)),
        ["SE_SQUARE_FOUNTAIN"] = static () => Flow(-17, drops: 900, static turn => 2300 + 300 * Tone.Sine(3 * turn), static turn => 0.85 + 0.15 * Tone.Sine(7 * turn)),
        ["SE_SQUARE_STEP_1"] = static () => GameSound.Mono(Step(310, -21)),
        ["SE_SQUARE_STEP_2"] = static () => GameSound.Mono(Step(270, -22)),
        ["SE_SQUARE_STEP_FAR"] = static () => GameSound.Mono(Step(230, -32)),
        ["SE_SQUARE_DOORS"] = static () => GameSound.Mono(InTurn(
            (0, Chime.Ring("D5 E5 F#5 A5 B5 D6 E6 F#6 A6 B6 D7", 0.2, -5, 0.5)), (1.9, Air(2.6, 0.6, -18, static time => 700 + 1900 * Math.Min(1, time), Swell(0.7, 2.6, 1.6))))) with { CanWait = true },
    };

    /// <summary>A soft sole on stone.</summary>
    private static float[] Step(double height, double peak) => Chime.Scale(
        Chime.Together(Chime.Tick(height, 0.45 * height, 0.014), Air(0.07, 0.8, -22, _ => 6 * height, static time => Tone.Decay(time, 0.012))), peak);

    /// <summary>Water that runs, with drops that fall into it. It goes round without an end.</summary>
    /// <param name="band">Hertz, by the turns of the loop that have passed.</param>
    /// <param name="level">The same for how loud it is.</param>
    private static GameSound Flow(double peak, int drops, Func<double, double> band, Func<double, double> level)
    {
        var water = new StereoSound(StereoSound.FrameAt(Length));
        foreach ((float[] side, double lead) in ((float[], double)[])[(water.Left, 0), (water.Right, 0.07)])
            Air(Length + lead, 0.55, -14, time => band((time + lead) / Length), time => level((time + lead) / Length)).AsSpan(0, side.Length).CopyTo(side);
        var random = new SeededRandom(drops);
        for (int i = 0; i < drops; i++)
        {
            double height = 700 + 1500 * random.NextFloat();
            CrowdSounds.Put(water, Chime.Tick(0.7 * height, height, 0.006 + 0.012 * random.NextFloat()), ref random, 0.05f + 0.3f * random.NextFloat() * random.NextFloat());
        }

        return new GameSound(Chime.Scale(water.Interleave(0, water.Length), peak), 2, Loops: true);
    }
}
