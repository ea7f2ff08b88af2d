/*
 * Measures a stereo sound's loudness. Curve sends both sides through two filters at once, one
 * vector lane each, and gives the mean power of each tenth of a second; Gate averages four
 * neighbouring tenths at a time, drops quiet blocks in two passes and turns the rest into LUFS.
 * Filter state lives in Curve's locals, so one measurement does not touch the next.
 */
using System.Runtime.Intrinsics;

namespace Velmo.Content.Music;

/// <summary>Loudness as broadcasters measure it: weighted like an ear, without the quiet parts.</summary>
internal static class Loudness
{
    private const int Hop = StereoSound.Rate / 10;
    private const int HopsPerBlock = 4;
    private const double Silence = -70;

    private static readonly Filter Head = new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
    private static readonly Filter Bass = new(1, -2, 1, -1.99004745483398, 0.99007225036621);

    /// <summary>In LUFS.</summary>
    public static double Measure(StereoSound sound) => Gate(Curve(sound));

    public static double Measure(StereoSound sound, double from, double to)
    {
        double[] curve = Curve(sound);
        // Seconds become tenths, rounded down and kept inside the curve: 1.25 to 2.5 takes entries
        // 12 to 24. Fewer than four entries make no block, and Gate then returns -70.
        int first = Math.Clamp((int)(from * 10), 0, curve.Length), last = Math.Clamp((int)(to * 10), first, curve.Length);
        return Gate(curve[first..last]);
    }

    /// <summary>The weighted power of each tenth of a second.</summary>
    public static double[] Curve(StereoSound sound)
    {
        var powers = new double[sound.Length / Hop + 1];
        Vector128<double> h1 = default, h2 = default, b1 = default, b2 = default;
        for (int hop = 0; hop < powers.Length; hop++)
        {
            Vector128<double> sum = default;
            int end = Math.Min(sound.Length, (hop + 1) * Hop);
            for (int i = hop * Hop; i < end; i++)
            {
                Vector128<double> x = Vector128.Create(sound.Left[i], (double)sound.Right[i]) + Vector128.Create(1e-25);
                Vector128<double> y = Head.B0 * x + h1;
                h1 = Head.B1 * x - Head.A1 * y + h2;
                h2 = Head.B2 * x - Head.A2 * y;
                Vector128<double> z = y + b1;
                // Bass's numerators 1, -2, 1 are written out here, so changing them in the field
                // alone has no effect.
                b1 = -2 * y - Bass.A1 * z + b2;
                b2 = y - Bass.A2 * z;
                sum += z * z;
            }

            // The last entry may cover only part of a hop, or nothing, yet is divided by a whole
            // one.
            powers[hop] = (sum[0] + sum[1]) / Hop;
        }

        return powers;
    }

    public static double ToLufs(double power) => -0.691 + Tone.Decibels(Math.Sqrt(power));

    private static double Gate(double[] powers)
    {
        var blocks = new List<double>();
        for (int i = 0; i + HopsPerBlock <= powers.Length; i++)
        {
            double power = (powers[i] + powers[i + 1] + powers[i + 2] + powers[i + 3]) / HopsPerBlock;
            if (ToLufs(power) > Silence) blocks.Add(power);
        }

        if (blocks.Count == 0) return Silence;
        // A tenth of the mean power is 10 dB less. The loudest block lies above that, so the
        // second average has something to work on.
        double gate = blocks.Average() / 10;
        return ToLufs(blocks.Where(power => power > gate).Average());
    }
}
