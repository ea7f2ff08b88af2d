using System.Runtime.Intrinsics;

namespace Velmo.Content.Music;

/// <summary>How a group of saw waves sounds. Times are in seconds, pitches in cents.</summary>
internal sealed record SawSound
{
    /// <summary>Up to eight players, each as far from the written pitch as said here.</summary>
    public required double[] Players { get; init; }

    /// <summary>How far the players stand from each other, 0 to 1.</summary>
    public double Spread { get; init; } = 0.8;

    public double Attack { get; init; } = 0.005;

    public double Release { get; init; } = 0.08;

    /// <summary>The level that a note falls to, and the time in which it does.</summary>
    public double Sustain { get; init; } = 1;

    public double Fall { get; init; } = 0.3;

    /// <summary>Hertz that the low-pass always leaves, and what it opens beyond when a note begins.</summary>
    public required double Cutoff { get; init; }

    public double Opening { get; init; }

    public double OpeningFall { get; init; } = 0.25;

    /// <summary>How much of the note's own frequency is added to the cutoff.</summary>
    public double Tracking { get; init; } = 1;

    public double Resonance { get; init; } = 0.75;

    public double Vibrato { get; init; }

    public double VibratoRate { get; init; } = 5.4;

    public double VibratoDelay { get; init; } = 0.22;

    /// <summary>Where notes begin, and how fast they reach their pitch.</summary>
    public double Scoop { get; init; }

    /// <summary>The last player comes in so much later than the first.</summary>
    public double Late { get; init; }

    /// <summary>Air that is heard beside the tone, most of all when a note begins.</summary>
    public double Breath { get; init; }

    /// <summary>By how much long notes grow after their first stroke, which is how players keep them alive.</summary>
    public double Swell { get; init; }

    /// <summary>By how much long notes sink while they end.</summary>
    public double Drop { get; init; }

    /// <summary>A share of sine an octave below or on the note, which gives a bass its body.</summary>
    public double Body { get; init; }

    public int BodyShift { get; init; }
}

/// <summary>Plays <see cref="SawSound"/>s: up to eight saws, one in each lane of a vector.</summary>
internal class Saws(SawSound sound) : Instrument
{
    /// <summary>Pitch, loudness and filter change between stretches of this many samples.</summary>
    private const int Stretch = 32;

    private const double ScoopFall = 0.03;

    /// <summary>Seconds from which on a note is long.</summary>
    private const double Long = 0.6;

    public override void Play(in Note note, StereoSound stem)
    {
        double frequency = Tone.Frequency(note.Pitch);
        int start = StereoSound.FrameAt(note.Time);
        int held = StereoSound.FrameAt(note.Length);
        int frames = Math.Min(held + StereoSound.FrameAt(6 * sound.Release), stem.Length - start);

        Span<float> phase = stackalloc float[8], step = stackalloc float[8], left = stackalloc float[8], right = stackalloc float[8];
        Place(note, phase, left, right);
        Vector256<float> phases = Vector256.Create<float>(phase);
        Vector256<float> lefts = Vector256.Create<float>(left), rights = Vector256.Create<float>(right);
        var leftFilter = new SweptLowPass();
        var rightFilter = new SweptLowPass();
        var air = new Noise(note.Step * 17 + note.Pitch);
        double body = 0, level = 0;
        for (int from = 0; from < frames; from += Stretch)
        {
            double time = (double)from / StereoSound.Rate;
            double cents = Bend(note, time);
            double now = frequency * Tone.PowerOf2(cents / 1200);
            if (sound.Late > 0) Enter(time, left, right, out lefts, out rights);
            for (int i = 0; i < sound.Players.Length; i++)
            {
                // Each player has a vibrato of his own.
                double swing = Wobble(time, i) * sound.Vibrato;
                step[i] = (float)(now * Tone.PowerOf2((sound.Players[i] + swing) / 1200) / StereoSound.Rate);
            }

            Vector256<float> steps = Vector256.Create<float>(step);
            Vector256<float> safe = Vector256.Max(steps, Vector256.Create(1e-9f));
            double next = Level(time + (double)Stretch / StereoSound.Rate, note.Length);
            double slope = (next - level) / Stretch;
            double cutoff = sound.Cutoff + sound.Tracking * frequency
                + sound.Opening * (0.4 + 0.6 * note.Strength) * (sound.Attack > 0.02 ? level : Tone.Decay(time, sound.OpeningFall));
            leftFilter.Set(cutoff, sound.Resonance);
            rightFilter.Set(cutoff, sound.Resonance);

            float breath = (float)(sound.Breath * (0.25 + Tone.Decay(time, 0.025)));
            double bodyStep = now * Tone.PowerOf2(sound.BodyShift) / StereoSound.Rate;
            int end = Math.Min(frames, from + Stretch);
            for (int i = from; i < end; i++)
            {
                phases += steps;
                phases -= Vector256.Floor(phases);
                Vector256<float> saws = Saw(phases, safe);
                double low = 0;
                if (sound.Body > 0)
                {
                    body += bodyStep;
                    low = sound.Body * Tone.Sine(body);
                }

                float blown = breath > 0 ? breath * air.Next() : 0;
                double loud = level * note.Strength;
                level += slope;
                if (start + i < 0) continue;
                stem.Left[start + i] += (float)(loud * (leftFilter.Next(Sum(saws * lefts) + blown) + low));
                stem.Right[start + i] += (float)(loud * (rightFilter.Next(Sum(saws * rights) + blown) + low));
            }
        }
    }

    private void Place(in Note note, Span<float> phase, Span<float> left, Span<float> right)
    {
        int players = sound.Players.Length;
        var noise = new Noise(note.Step * 131 + note.Pitch);
        double gain = 0.35 / Math.Sqrt(players);
        for (int i = 0; i < players; i++)
        {
            phase[i] = 0.5f + 0.49f * noise.Next();
            double place = players == 1 ? 0 : sound.Spread * (2.0 * i / (players - 1) - 1) * (i % 2 == 0 ? 1 : -1);
            left[i] = (float)(gain * Math.Sqrt(1 - place));
            right[i] = (float)(gain * Math.Sqrt(1 + place));
        }
    }

    /// <summary>One player after the other, each within 6 ms.</summary>
    private void Enter(double time, ReadOnlySpan<float> left, ReadOnlySpan<float> right, out Vector256<float> lefts, out Vector256<float> rights)
    {
        Span<float> there = stackalloc float[8];
        for (int i = 0; i < sound.Players.Length; i++)
            there[i] = (float)Math.Clamp((time - sound.Late * i / sound.Players.Length) / 0.006, 0, 1);
        Vector256<float> entered = Vector256.Create<float>(there);
        lefts = Vector256.Create(left) * entered;
        rights = Vector256.Create(right) * entered;
    }

    private double Bend(in Note note, double time)
    {
        double cents = sound.Scoop * Tone.Decay(time, ScoopFall);
        double ending = time - note.Length + 0.05;
        return ending > 0 && note.Length > 0.3 ? cents - sound.Drop * Math.Min(1, ending / 0.15) : cents;
    }

    private double Wobble(double time, int player)
    {
        double grown = Math.Clamp((time - sound.VibratoDelay) / 0.25, 0, 1);
        return grown * Tone.Sine(time * (sound.VibratoRate + 0.23 * player) + 0.31 * player);
    }

    private double Level(double time, double length)
    {
        double rise = Math.Min(1, time / sound.Attack);
        double level = rise * (sound.Sustain + (1 - sound.Sustain) * Tone.Decay(time, sound.Fall));
        if (length > Long) level += sound.Swell * Math.Clamp((time - Long / 2) / (length - Long / 2), 0, 1);
        return time < length ? level : level * Tone.Decay(time - length, sound.Release);
    }

    /// <summary>A saw whose jump is rounded over two samples, so that it does not squeal.</summary>
    private static Vector256<float> Saw(Vector256<float> phase, Vector256<float> step)
    {
        Vector256<float> one = Vector256<float>.One;
        Vector256<float> after = phase / step;
        Vector256<float> before = (phase - one) / step;
        Vector256<float> rounded = after + after - after * after - one;
        Vector256<float> risen = before * before + before + before + one;
        Vector256<float> correction = Vector256.ConditionalSelect(Vector256.LessThan(phase, step), rounded, Vector256<float>.Zero)
            + Vector256.ConditionalSelect(Vector256.GreaterThan(phase, one - step), risen, Vector256<float>.Zero);
        return phase + phase - one - correction;
    }

    /// <summary>Always in the same order, so that the last bit is the same on every processor.</summary>
    private static float Sum(Vector256<float> v)
    {
        Vector128<float> half = v.GetLower() + v.GetUpper();
        return half[0] + half[2] + (half[1] + half[3]);
    }
}
