namespace Velmo.Content.Music;

/// <summary>Turns what mouth and breath do into sound: vocal cords, throat, nose and the noise of consonants.</summary>
internal sealed class Voice(Singer singer, int seed)
{
    /// <summary>Samples in a millisecond, the step of all tracks.</summary>
    private const int Step = 48;

    private readonly Throat throat = new(singer.Resonance, singer.Ring);
    private readonly float[] cords = new float[Step];
    private readonly float[] stretch = new float[Step];
    private readonly SweptBand[] nose = new SweptBand[4];
    private readonly SweptBand[] teeth = new SweptBand[2];
    private Noise noise = new(seed);
    private double phase, smooth, soft, low, stretched = 1, strength = 1, rasp;

    public void Sing(VoiceTracks tracks, Span<float> target)
    {
        for (int i = 0; i < tracks.Length; i++)
        {
            int from = i * Step;
            if (from + Step > target.Length) return;
            Span<float> samples = target.Slice(from, Step);
            double pitch = Tone.Frequency(tracks.Pitch[i]);
            int next = Math.Min(i + 1, tracks.Length - 1);
            MakeSource(pitch, tracks.Effort[i], tracks.Loudness[i], tracks.Loudness[next], tracks.Air[i], tracks.F2[i]);
            if (tracks.Nose[i] > 0.001f) AddNose(samples, pitch, tracks.Nose[i], tracks.NosePlace[i]);
            throat.Run(stretch, tracks.F1[i], tracks.F2[i], tracks.F3[i], pitch);
            for (int j = 0; j < Step; j++) samples[j] += stretch[j];
            if (tracks.Hiss[i] > 0.0005f) AddHiss(samples, tracks.Hiss[i], tracks.HissPlace[i], tracks.HissFocus[i]);
        }
    }

    /// <summary>
    /// The air's push: it grows while the cords are open and breaks off when they close. Who gives more closes them harder and longer, and
    /// sounds brighter; who gives little leaves a gap, and air hisses through it.
    /// </summary>
    private void MakeSource(double pitch, double effort, float loudness, float next, float air, float f2)
    {
        double step = pitch / StereoSound.Rate;
        double open = Math.Clamp(0.78 - 0.2 * singer.Firm - 0.14 * (effort - 0.75), 0.45, 0.85);
        // What is low would be dull, since its waves are long and the cords close no slower.
        double brighter = 0.9 * Math.Max(0, Tone.Log2(330 / pitch));
        double corner = 3300 * Tone.PowerOf2(2.2 * (singer.Firm - 0.5) + 2.4 * (effort - 0.75) + brighter);
        double soften = 1 - Tone.Exp(-Math.Tau * corner / StereoSound.Rate);
        // In "i" and "e" the upper resonances ring together and would make a hiss of every breath.
        double leak = (0.06 + 0.5 * singer.Breath) * Tone.PowerOf2(1.5 * (0.75 - effort)) * 1400 / Math.Max(1400, f2);
        double loud = loudness, slope = (next - loudness) / (double)Step;
        for (int i = 0; i < Step; i++, loud += slope)
        {
            phase += step * stretched;
            if (phase >= 1)
            {
                phase -= 1;
                BeginWave(effort);
            }

            double x = phase / open;
            double push = x < 1 ? x * (2 - 3 * x) : 0;
            push += Rounding((phase - open) / (step * stretched));
            smooth += soften * (strength * push - smooth);
            // Streaming air has little that is low, since the open throat swallows it, and grows softer towards the top.
            soft += 0.42 * (noise.Next() - soft);
            low += 0.15 * (soft - low);
            double breath = 1.5 * (soft - low) * (leak * loud * (x < 1 ? 0.25 + x * (1 - x) * 3 : 0.25) + 0.5 * air);
            cords[i] = (float)smooth;
            stretch[i] = (float)(smooth * loud + breath + 1e-18);
        }
    }

    /// <summary>
    /// No two waves are alike: lengths differ by some thousandths, heights by some hundredths. In a rough voice every other wave is weak, for
    /// a while, until it stumbles: that is the growl.
    /// </summary>
    private void BeginWave(double effort)
    {
        double grit = singer.Grit * Math.Clamp(2.4 * (effort - 0.45), 0.1, 1.3);
        stretched = 1 + (0.007 + 0.012 * grit) * noise.Next();
        rasp = noise.Next() > 0.6 ? 0.5 * rasp : -rasp;
        rasp += 0.12 * noise.Next();
        rasp = Math.Clamp(rasp, -1, 1);
        strength = 1 + 0.02 * noise.Next() + 0.4 * grit * rasp;
    }

    /// <summary>Rounds the jump from -1 to 0 over two samples, where the cords close.</summary>
    private static double Rounding(double distance) => distance switch
    {
        > -1 and < 0 => 0.5 * (distance + 1) * (distance + 1),
        >= 0 and < 1 => -0.5 * (1 - distance) * (1 - distance),
        _ => 0,
    };

    /// <summary>With a closed mouth the sound leaves through the nose: four soft bands side by side.</summary>
    private void AddNose(Span<float> samples, double pitch, float level, float place)
    {
        // Above its own lowest resonance a nose still carries the tone itself.
        nose[0].Set(Math.Max(270, pitch), 3);
        nose[1].Set(place, 5);
        nose[2].Set(2250, 7);
        nose[3].Set(3400, 8);
        for (int i = 0; i < samples.Length; i++)
        {
            double x = cords[i];
            samples[i] += (float)(level * (nose[0].Next(x) + 0.2 * nose[1].Next(x) + 0.35 * nose[2].Next(x) + 0.2 * nose[3].Next(x)));
        }
    }

    private void AddHiss(Span<float> samples, float level, float place, float focus)
    {
        teeth[0].Set(place, focus);
        teeth[1].Set(place * 1.05, focus);
        // A higher band is a wider one: this keeps all consonants as loud as they say.
        double gain = 3.6 * Math.Sqrt(focus) * level * Math.Sqrt(7800 / place);
        foreach (ref float sample in samples) sample += (float)(gain * teeth[1].Next(teeth[0].Next(noise.Next())));
    }
}
