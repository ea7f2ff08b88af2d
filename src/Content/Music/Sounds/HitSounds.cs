namespace Velmo.Content.Music;

/// <summary>
/// What a hand hears when it meets a note. Each is loud from its first sample and has its strength where songs are thin, so that it stays
/// clear over all of them.
/// </summary>
internal static class HitSounds
{
    private const double Peak = -7.5;

    /// <summary>What often comes together with a tap of the other hand: both and the song stay within full scale.</summary>
    private const double BesideTap = -10;

    public static readonly SoundTable All = new()
    {
        ["se_live_tap"] = () => GameSound.Mono(Chime.Scale(Tap(0.3), -15)),
        ["se_live_good"] = () => GameSound.Mono(Chime.Scale(Tap(0.5), -10.5)),
        ["se_live_great"] = () => GameSound.Mono(Chime.Scale(Tap(0.8), -8.5)),
        ["se_live_perfect"] = () => GameSound.Mono(Tap(1)),
        ["se_live_critical"] = () => GameSound.Mono(WithSparkle(Tap(1))),
        ["se_live_connect"] = () => GameSound.Mono(Chime.Scale(Hold(), BesideTap)),
        ["se_live_connect_critical"] = () => GameSound.Mono(Chime.Scale(WithSparkle(Hold()), BesideTap)),
        ["se_live_flick"] = () => GameSound.Mono(Chime.Scale(Flick(), BesideTap)),
        ["se_live_flick_critical"] = () => GameSound.Mono(Chime.Scale(WithSparkle(Flick()), BesideTap)),
        ["se_live_long"] = () => GameSound.Loop(Hum(1319, 2637)),
        ["se_live_long_critical"] = () => GameSound.Loop(Hum(2637, 3951)),
    };

    /// <summary>A click, a falling ping and a knock. Better hits ring higher.</summary>
    public static float[] Tap(double brightness)
    {
        double top = 2349 * (0.75 + 0.25 * brightness);
        return Make(0.16, (time, turn, noise) =>
            0.3 * noise * Tone.Decay(time, 0.004)
            + 0.9 * Tone.Cosine(turn) * Tone.Decay(time, 0.02)
            + 0.65 * brightness * Tone.Cosine(2 * turn) * Tone.Decay(time, 0.012)
            + 0.2 * Tone.Sine(300 * time) * Tone.Decay(time, 0.012), time => top + 700 * brightness * Tone.Decay(time, 0.02), 4200);
    }

    private static float[] Hold() => Make(
        0.3,
        (time, turn, noise) =>
            0.5 * noise * Tone.Decay(time, 0.003) + (0.7 * Tone.Cosine(turn) + 0.4 * Tone.Cosine(turn / 2)) * Tone.Decay(time, 0.05),
        _ => 2637, 5000);

    /// <summary>A short flight upwards.</summary>
    private static float[] Flick() => Make(
        0.2,
        (time, turn, noise) => 0.55 * noise * Tone.Decay(time, 0.03) + 0.8 * Tone.Cosine(turn) * Tone.Decay(time, 0.035),
        time => 1480 + 2040 * Math.Min(1, time / 0.03), 2600, 7800);

    private static float[] WithSparkle(float[] sound)
    {
        var longer = new float[StereoSound.FrameAt(0.45)];
        sound.CopyTo(longer, 0);
        for (int i = 0; i < longer.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            longer[i] += (float)((0.42 * Tone.Cosine(3951 * time) + 0.3 * Tone.Cosine(5274 * time)) * Tone.Decay(time, 0.085));
        }

        return Finish(longer);
    }

    /// <summary>One second of two tones that fit into it a whole number of times, so that nobody hears where it begins again.</summary>
    private static float[] Hum(int low, int high)
    {
        var sound = new float[StereoSound.Rate];
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            double beat = 0.7 + 0.3 * Tone.Cosine(8 * time);
            sound[i] = (float)(beat * (0.7 * Tone.Cosine(low * time) + 0.4 * Tone.Cosine((low + 3) * time)
                + 0.35 * Tone.Cosine(high * time)));
        }

        return Chime.Scale(sound, -20);
    }

    private static float[] Make(
        double length, Func<double, double, double, double> shape, Func<double, double> frequency, double noiseFrom, double noiseTo = 0)
    {
        var sound = new float[StereoSound.FrameAt(length)];
        var noise = new Noise(23);
        var band = new SweptBand();
        double turn = 0;
        // The band-pass is already moving when the sound begins.
        band.Set(noiseFrom, 0.8);
        for (int i = 0; i < 400; i++) band.Next(noise.Next());
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            if (noiseTo > 0 && i % 16 == 0) band.Set(noiseFrom + (noiseTo - noiseFrom) * Math.Min(1, time / 0.03), 0.8);
            sound[i] = (float)shape(time, turn, 2.2 * band.Next(noise.Next()));
            turn += frequency(time) / StereoSound.Rate;
        }

        return Finish(sound);
    }

    /// <summary>Bent a little, a hit is louder at the same height.</summary>
    private static float[] Finish(float[] sound)
    {
        Chime.Scale(FadeOut(sound), 0);
        foreach (ref float sample in sound.AsSpan()) sample = Tone.Bend(1.6f * sample);
        return Chime.Scale(sound, Peak);
    }

    private static float[] FadeOut(float[] sound)
    {
        for (int i = 1; i <= sound.Length / 4; i++) sound[^i] *= 4f * i / sound.Length;
        return sound;
    }
}
