namespace Velmo.Content.Music;

/// <summary>A string as a loop: a burst of noise goes round, and each round takes some of its height away.</summary>
/// <param name="dullness">From 0.1 (steel) to 0.45 (nylon, bass).</param>
/// <param name="ring">Seconds until the string is 60 dB softer.</param>
internal sealed class PluckedString(double dullness, double ring, double release, double pickPlace = 0.15) : StruckInstrument
{
    private int plucked;

    protected override double Release => release;

    /// <summary>No finger meets a string twice in the same way.</summary>
    protected override int Turns => 3;

    protected override float[] Strike(int pitch, double strength) => Pluck(Tone.Frequency(pitch), strength, seed: pitch + 200 * plucked++);

    protected override double Place(int pitch) => 0;

    public float[] Pluck(double frequency, double strength, int seed)
    {
        double period = StereoSound.Rate / frequency;
        double turn = 1 / period;

        // The loop is as long as the whole samples, the low-pass's delay and an all-pass for the rest.
        double filterDelay = Delay(dullness * Tone.Sine(turn) / (1 - dullness + dullness * Tone.Cosine(turn)), turn);
        int whole = (int)(period - filterDelay - 0.3);
        double rest = period - filterDelay - whole;
        double allPass = (1 - rest) / (1 + rest);
        // An all-pass bends the delay of high notes a little; one correction brings them back.
        double real = 1 - 2 * Delay(allPass * Tone.Sine(turn) / (1 + allPass * Tone.Cosine(turn)), turn);
        rest += rest - real;
        allPass = (1 - rest) / (1 + rest);

        float[] loop = Excite(whole, strength, seed);
        var sound = new float[StereoSound.FrameAt(Math.Min(ring, 3.5))];
        double keep = Tone.PowerOf2(-9.966 * period / StereoSound.Rate / ring);
        double last = 0, passed = 0, input = 0;
        for (int i = 0, place = 0; i < sound.Length; i++)
        {
            double x = loop[place];
            double low = keep * ((1 - dullness) * x + dullness * last);
            last = x;
            passed = allPass * (low - passed) + input;
            input = low;
            loop[place] = (float)(passed + 1e-20);
            if (++place == whole) place = 0;
            sound[i] = (float)x;
        }

        FadeOut(sound);
        return sound;
    }

    private float[] Excite(int length, double strength, int seed)
    {
        var noise = new Noise(seed + 77);
        var raw = new float[length];
        // Fingers are softer than noise: dull strings and soft strokes lack the highest tones from the start.
        float touch = (float)((0.85 - 1.5 * dullness) * (0.6 + 0.4 * strength)), once = 0, twice = 0;
        foreach (ref float sample in raw.AsSpan())
        {
            once += touch * (noise.Next() - once);
            sample = twice += touch * (once - twice);
        }

        // A pick at a seventh of the string silences every seventh partial.
        int shift = Math.Max(1, (int)(pickPlace * length));
        var loop = new float[length];
        double energy = 0, mean = 0;
        for (int i = 0; i < length; i++)
        {
            loop[i] = raw[i] - raw[(i + length - shift) % length];
            mean += loop[i] / length;
        }

        for (int i = 0; i < length; i++) energy += (loop[i] - mean) * (loop[i] - mean) / length;
        float gain = (float)(0.35 / Math.Sqrt(energy));
        for (int i = 0; i < length; i++) loop[i] = (loop[i] - (float)mean) * gain;
        return loop;
    }

    private static void FadeOut(Span<float> sound)
    {
        int fade = Math.Min(2400, sound.Length);
        for (int i = 1; i <= fade; i++) sound[^i] *= (float)i / fade;
    }

    /// <summary>Samples by which a filter holds a frequency back, from the tangent of its phase.</summary>
    private static double Delay(double tangent, double turn)
    {
        double square = tangent * tangent;
        double angle = tangent * (1 - square * (1 / 3.0 - square * (1 / 5.0 - square / 7)));
        return angle / (Math.Tau * turn);
    }
}
