/*
 * Adds 16-bit voices into a stereo float mix and keeps the finished sum within ±1. AddStereo and
 * AddMono scale the samples and move the gain frame by frame, in vectors of four with a scalar
 * loop for the rest; Add sums buffers that are already float. These three add to what the target
 * holds, so it must be cleared before the first voice. Limit belongs after the last one, since
 * bending single voices would not bound their total.
 */
using System.Runtime.Intrinsics;

namespace Velmo.Engine;

/// <summary>
/// The inner loops of mixing. Products and sums are kept apart (never fused), so every processor gives the same samples.
/// </summary>
internal static class SampleMath
{
    /// <summary>
    /// Maps -32768 to -1 and 32767 to just under 1.
    /// </summary>
    private const float Scale = 1 / 32768f;

    /// <summary>Above this a sample is bent towards 1 instead of being cut off there.</summary>
    private const float Knee = 0.9f;

    /// <summary>Adds interleaved stereo samples, while the gain moves by a step with each frame.</summary>
    public static void AddStereo(ReadOnlySpan<short> source, Span<float> target, float gain, float step)
    {
        gain *= Scale;
        step *= Scale;
        int i = 0;
        // Both sides of a frame share one gain, so a vector spans two frames: gain 1 and step 0.1,
        // before scaling, give 1, 1, 1.1, 1.1, and the next vector adds 0.2.
        Vector128<float> gains = Vector128.Create(gain, gain, gain + step, gain + step);
        Vector128<float> two = Vector128.Create(2 * step);
        for (; i <= source.Length - 8; i += 8)
        {
            (Vector128<int> low, Vector128<int> high) = Vector128.Widen(Vector128.Create(source.Slice(i, 8)));
            Accumulate(target.Slice(i, 4), Vector128.ConvertToSingle(low) * gains);
            gains += two;
            Accumulate(target.Slice(i + 4, 4), Vector128.ConvertToSingle(high) * gains);
            gains += two;
        }

        // Lane 0 holds the gain of the next unmixed frame, so the ramp runs on unbroken through
        // the last frames, three at most. The source must hold whole frames, or i + 1 passes its
        // end.
        for (gain = gains[0]; i < source.Length; i += 2, gain += step)
        {
            target[i] += source[i] * gain;
            target[i + 1] += source[i + 1] * gain;
        }
    }

    /// <summary>Adds mono samples to both sides.</summary>
    public static void AddMono(ReadOnlySpan<short> source, Span<float> target, float gain, float step)
    {
        gain *= Scale;
        step *= Scale;
        int i = 0;
        Vector128<float> gains = Vector128.Create(gain, gain + step, gain + 2 * step, gain + 3 * step);
        Vector128<float> four = Vector128.Create(4 * step);
        for (; i <= source.Length - 8; i += 8)
        {
            (Vector128<int> low, Vector128<int> high) = Vector128.Widen(Vector128.Create(source.Slice(i, 8)));
            // Eight mono samples fill sixteen floats, so the target must be twice as long as the
            // source.
            AccumulateTwice(target.Slice(2 * i, 8), Vector128.ConvertToSingle(low) * gains);
            gains += four;
            AccumulateTwice(target.Slice(2 * i + 8, 8), Vector128.ConvertToSingle(high) * gains);
            gains += four;
        }

        for (gain = gains[0]; i < source.Length; i++, gain += step)
        {
            target[2 * i] += source[i] * gain;
            target[2 * i + 1] += source[i] * gain;
        }
    }

    public static void Add(ReadOnlySpan<float> source, Span<float> target)
    {
        for (int i = 0; i < source.Length; i++) target[i] += source[i];
    }

    /// <summary>Keeps the sum of many loud sounds within ±1. Samples up to the knee pass untouched.</summary>
    public static void Limit(Span<float> samples)
    {
        if (!IsAbove(samples, Knee)) return;
        foreach (ref float sample in samples)
        {
            float over = Math.Abs(sample) - Knee;
            if (over <= 0) continue;
            const float room = 1 - Knee;
            // The curve leaves the knee with slope 1, so there is no kink, and nears 1 without
            // passing it: 1.0 becomes 0.9 + 0.1 * 0.1 / 0.2 = 0.95.
            sample = MathF.CopySign(Knee + room * over / (over + room), sample);
        }
    }

    private static bool IsAbove(ReadOnlySpan<float> samples, float level)
    {
        int i = 0;
        Vector128<float> peak = Vector128<float>.Zero;
        for (; i <= samples.Length - 4; i += 4) peak = Vector128.Max(peak, Vector128.Abs(Vector128.Create(samples.Slice(i, 4))));
        if (Vector128.GreaterThanAny(peak, Vector128.Create(level))) return true;
        for (; i < samples.Length; i++)
        {
            if (Math.Abs(samples[i]) > level) return true;
        }

        return false;
    }

    private static void AccumulateTwice(Span<float> target, Vector128<float> mono)
    {
        // Samples a, b, c, d become a, a, b, b and then c, c, d, d.
        Accumulate(target[..4], Vector128.Shuffle(mono, Vector128.Create(0, 0, 1, 1)));
        Accumulate(target.Slice(4, 4), Vector128.Shuffle(mono, Vector128.Create(2, 2, 3, 3)));
    }

    private static void Accumulate(Span<float> target, Vector128<float> sum) => (Vector128.Create(target) + sum).CopyTo(target);
}
