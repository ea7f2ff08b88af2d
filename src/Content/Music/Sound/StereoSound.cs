/*
 * Holds a stereo sound as two arrays of one fixed length and mixes, scales, cuts and interleaves
 * it. Every Add ends in the static one, which also serves single buffers and trims the source to
 * the target, so a sound may begin too early or run over the end. Cut and Interleave give copies;
 * the rest change samples in place.
 */
using System.Runtime.InteropServices;

namespace Velmo.Content.Music;

/// <summary>Samples of both sides, 48,000 a second.</summary>
internal sealed class StereoSound(int length)
{
    public const int Rate = 48_000;

    public float[] Left { get; } = new float[length];

    public float[] Right { get; } = new float[length];

    public int Length => length;

    public static int FrameAt(double time) => (int)Math.Round(time * Rate);

    /// <summary>Adds a sound from a frame on; what lies outside is left out.</summary>
    public void Add(ReadOnlySpan<float> source, int at, float left, float right)
    {
        Add(source, Left, at, left);
        Add(source, Right, at, right);
    }

    public void Add(StereoSound other, float gain)
    {
        Add(other.Left, Left, 0, gain);
        Add(other.Right, Right, 0, gain);
    }

    public void Scale(float gain)
    {
        Scale(Left, gain);
        Scale(Right, gain);
    }

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    /// <summary>What sounds between two times, in seconds.</summary>
    public StereoSound Cut(double from, double to)
    {
        // Only the end is trimmed to the sound. The start must lie within it and not after the
        // end, or the slices throw.
        int start = FrameAt(from);
        var part = new StereoSound(Math.Min(Length, FrameAt(to)) - start);
        Left.AsSpan(start, part.Length).CopyTo(part.Left);
        Right.AsSpan(start, part.Length).CopyTo(part.Right);
        return part;
    }

    /// <summary>Left and right in turns, as cues and files want them.</summary>
    public float[] Interleave(int from, int frames)
    {
        var samples = new float[2 * frames];
        for (int i = 0; i < frames; i++)
        {
            samples[2 * i] = Left[from + i];
            samples[2 * i + 1] = Right[from + i];
        }

        return samples;
    }

    public static void Add(ReadOnlySpan<float> source, Span<float> target, int at, float gain)
    {
        if (at < 0)
        {
            // A negative position drops the beginning of the source: at -23 its sample 23 lands on
            // frame 0, and a source of 23 samples or fewer adds nothing.
            if (source.Length <= -at) return;
            source = source[-at..];
            at = 0;
        }

        if (at >= target.Length || gain == 0) return;
        target = target[at..];
        int count = Math.Min(source.Length, target.Length);
        source = source[..count];
        target = target[..count];
        // The cast keeps whole vectors only, and the last loop adds the rest. With 8 floats to a
        // vector, 20 samples make two vectors and 4 single steps.
        ReadOnlySpan<Vector<float>> wideSource = MemoryMarshal.Cast<float, Vector<float>>(source);
        Span<Vector<float>> wideTarget = MemoryMarshal.Cast<float, Vector<float>>(target);
        for (int i = 0; i < wideSource.Length; i++) wideTarget[i] += wideSource[i] * gain;
        for (int i = wideSource.Length * Vector<float>.Count; i < count; i++) target[i] += source[i] * gain;
    }

    private static void Scale(Span<float> samples, float gain)
    {
        foreach (ref float sample in samples) sample *= gain;
    }
}
