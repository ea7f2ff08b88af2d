/*
 * Turns drum hits into sound in a stereo stem. Play picks a shape from the hit's step, takes that
 * drum's mono sound from the cache or has Make build it, and mixes it in by the hit's strength and
 * the drum's place between left and right. The cached arrays serve later hits too, so nothing may
 * change them once they are stored.
 */
namespace Velmo.Content.Music;

/// <summary>Makes each drum in a few shapes that differ a little, and copies them where they are struck.</summary>
internal sealed class DrumKit
{
    private const int Shapes = 4;

    private static readonly double[] Squares = [205, 304, 370, 523, 540, 800];

    private readonly Dictionary<(Drum Drum, int Shape), float[]> sounds = [];

    public void Play(in DrumHit hit, StereoSound stem)
    {
        // Arithmetic instead of chance, so the same step gets the same shape again: steps 0 to 5
        // give 0, 3, 3, 2, 2, 2, and the row repeats after 11.
        int shape = hit.Step * 7 % 11 % Shapes;
        if (!sounds.TryGetValue((hit.Drum, shape), out float[]? sound)) sounds.Add((hit.Drum, shape), sound = Make(hit.Drum, shape));
        double place = Place(hit.Drum);
        // A rise leads up to its hit, so it starts its own length earlier and ends there.
        int at = StereoSound.FrameAt(hit.Time) - (hit.Drum == Drum.Rise ? sound.Length : 0);
        // The squares of both gains add up to the same sum wherever a drum stands, which keeps its
        // power: place 0.3 gives 0.84 left and 1.14 right.
        stem.Add(sound, at, hit.Strength * (float)Math.Sqrt(1 - place), hit.Strength * (float)Math.Sqrt(1 + place));
    }

    private static double Place(Drum drum) => drum switch
    {
        Drum.Hat or Drum.OpenHat => 0.3,
        Drum.Ride => -0.35,
        Drum.Shaker => -0.3,
        Drum.Crash => 0.25,
        Drum.HighTom => 0.3,
        Drum.LowTom => -0.3,
        _ => 0,
    };

    private static float[] Make(Drum drum, int shape) => drum switch
    {
        Drum.Kick => Kick(),
        Drum.Snare => Snare(shape),
        Drum.Clap => Clap(shape),
        Drum.Brush => NoiseBurst(shape, 0.35, 1800, 7000, 0.004, 0.09, 0.8),
        Drum.Hat => Metal(shape, 0.2, 0.032, 6500),
        Drum.OpenHat => Metal(shape, 0.5, 0.11, 6000),
        Drum.Ride => Metal(shape, 1.2, 0.35, 4800, 0.5),
        Drum.Shaker => NoiseBurst(shape, 0.12, 5200, 10000, 0.012, 0.025, 0.6),
        Drum.Crash => Crash(shape),
        Drum.HighTom => Tom(165),
        Drum.LowTom => Tom(105),
        _ => Rise(),
    };

    private static float[] Kick()
    {
        var sound = new float[StereoSound.FrameAt(0.4)];
        var noise = new Noise(5);
        double turn = 0, high = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            // Drops from about 574 Hz towards 64, the last term within a few milliseconds. The
            // turns are summed frame by frame, because frequency times time would jump while the
            // frequency moves.
            double frequency = 64 + 110 * Tone.Decay(time, 0.028) + 400 * Tone.Decay(time, 0.0015);
            turn += frequency / StereoSound.Rate;
            double white = noise.Next();
            // This average trails the noise and so holds its low part; white minus it leaves the
            // treble for the click.
            high += 0.3 * (white - high);
            double click = 0.5 * (white - high) * Tone.Decay(time, 0.0025);
            sound[i] = 0.9f * Tone.Bend((float)(1.6 * (Tone.Sine(turn) * Tone.Decay(time, 0.095) + click)));
        }

        FadeOut(sound);
        return sound;
    }

    private static float[] Snare(int shape)
    {
        float[] sound = NoiseBurst(shape, 0.4, 1500, 11000, 0.0005, 0.085, 0.9);
        float[] snap = NoiseBurst(shape + 9, 0.03, 3800, 14000, 0.0002, 0.004, 0.8);
        double turn = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            turn += (190 + 2 * shape) * (1 + 0.7 * Tone.Decay(time, 0.009)) / StereoSound.Rate;
            double body = Tone.Decay(time, 0.08) * (0.6 * Tone.Sine(turn) + 0.3 * Tone.Sine(1.72 * turn));
            sound[i] = 0.8f * Tone.Bend((float)(1.4 * (body + sound[i] + (i < snap.Length ? snap[i] : 0))));
        }

        FadeOut(sound);
        return sound;
    }

    private static float[] Clap(int shape)
    {
        var sound = new float[StereoSound.FrameAt(0.4)];
        ReadOnlySpan<double> hands = [0, 0.010, 0.021, 0.031];
        for (int i = 0; i < hands.Length; i++)
        {
            // Only the last hand rings on. It starts at 31 ms and lasts 360, so it ends inside the
            // 400 ms buffer. Five seeds for each shape keep the bursts' seeds apart.
            float[] burst = NoiseBurst(shape * 5 + i, 0.36, 1000, 5500, 0.0003, i == 3 ? 0.085 : 0.007, 0.9);
            StereoSound.Add(burst, sound, StereoSound.FrameAt(hands[i]), 0.8f);
        }

        // Under the hands lies a snare, so that the beat has weight.
        StereoSound.Add(Snare(shape), sound, 0, 0.75f);
        return sound;
    }

    private static float[] Tom(double frequency)
    {
        var sound = new float[StereoSound.FrameAt(0.5)];
        var noise = new Noise((int)frequency);
        double turn = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            turn += frequency * (1 + 0.5 * Tone.Decay(time, 0.03)) / StereoSound.Rate;
            sound[i] = Tone.Bend((float)(1.2 * Tone.Sine(turn) * Tone.Decay(time, 0.13) + 0.4 * noise.Next() * Tone.Decay(time, 0.006)));
        }

        FadeOut(sound);
        return sound;
    }

    /// <summary>Six square waves that fit no scale, which is what metal is to the ear.</summary>
    private static float[] Metal(int shape, double length, double fall, double cutoff, double ping = 0)
    {
        var sound = new float[StereoSound.FrameAt(length)];
        var noise = new Noise(shape + 30);
        // Shapes 0 to 3 lie from 1.5 % below to 1.5 % above the middle tuning, so 205 becomes 273
        // to 281 Hz.
        double tune = 1.35 * (1 + 0.01 * (shape - 1.5));
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            double sum = 0;
            foreach (double square in Squares) sum += time * square * tune % 1 < 0.5 ? 1 : -1;
            sound[i] = (float)((sum / 6 + 0.5 * noise.Next()) * Tone.Decay(time, fall));
            if (ping > 0) sound[i] += (float)(ping * Tone.Sine(time * 5300) * Tone.Decay(time, 0.03));
        }

        // Two high-passes in a row cut more steeply than one. The first moves with the shape: 6275
        // to 6725 Hz for a closed hat.
        Filter.HighPass(cutoff + 150 * (shape - 1.5)).Run(sound);
        Filter.HighPass(cutoff).Run(sound);
        FadeOut(sound);
        return sound;
    }

    private static float[] Crash(int shape)
    {
        float[] sound = Metal(shape, 2.2, 0.5, 3200);
        StereoSound.Add(NoiseBurst(shape, 2, 2500, 13000, 0.001, 0.45, 0.8), sound, 0, 0.8f);
        FadeOut(sound);
        return sound;
    }

    private static float[] Rise()
    {
        var sound = new float[StereoSound.FrameAt(2.2)];
        var noise = new Noise(3);
        var filter = new SweptLowPass();
        double last = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double place = (double)i / sound.Length;
            // Opens slowly at first: 400 Hz at the start, 2650 halfway, nearly 9400 at the end,
            // where the sound is also loudest and stops without a fade.
            if (i % 32 == 0) filter.Set(400 + 9000 * place * place, 1.6);
            double x = filter.Next(noise.Next());
            sound[i] = (float)(0.5 * place * place * (x - last));
            last += 0.05 * (x - last);
        }

        return sound;
    }

    private static float[] NoiseBurst(int seed, double length, double low, double high, double attack, double fall, double gain)
    {
        var sound = new float[StereoSound.FrameAt(length)];
        var noise = new Noise(seed + 11);
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            // The attack must be above zero: 0 / 0 in the first frame would give NaN, which would
            // then enter the filters.
            sound[i] = (float)(gain * noise.Next() * Math.Min(1, time / attack) * Tone.Decay(time, fall));
        }

        Filter.HighPass(low).Run(sound);
        Filter.LowPass(high).Run(sound);
        FadeOut(sound);
        return sound;
    }

    private static void FadeOut(Span<float> sound)
    {
        int fade = sound.Length / 4;
        // Counts back from the last sample, which keeps 1 / fade of its height, to the start of
        // the last quarter, which keeps all. Fewer than four samples stay as they are.
        for (int i = 1; i <= fade; i++) sound[^i] *= (float)i / fade;
    }
}
