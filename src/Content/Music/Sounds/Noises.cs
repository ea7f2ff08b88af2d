namespace Velmo.Content.Music;

/// <summary>What things and weather sound like: air, struck metal and glass, whistles and horns.</summary>
internal static class Noises
{
    /// <summary>Noise through a band that moves.</summary>
    /// <param name="length">Seconds.</param>
    /// <param name="band">Hertz, by the seconds that have passed.</param>
    /// <param name="level">From 0 to 1, by the seconds that have passed.</param>
    /// <param name="q">How narrow the band is: 0.7 is a breath, 5 whistles.</param>
    public static float[] Air(double length, double q, double peak, Func<double, double> band, Func<double, double> level)
    {
        var sound = new float[StereoSound.FrameAt(length)];
        var noise = new Noise((int)(1000 * length));
        var filter = new SweptBand();
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            if (i % 32 == 0) filter.Set(band(time), q);
            sound[i] = (float)(filter.Next(noise.Next()) * level(time));
        }

        return Chime.Scale(sound, peak);
    }

    /// <summary>A tone whose height moves, with overtones that grow weaker.</summary>
    /// <param name="overtones">What is left of each from one to the next.</param>
    public static float[] Voice(double length, double overtones, double peak, Func<double, double> hertz, Func<double, double> level)
    {
        var sound = new float[StereoSound.FrameAt(length)];
        double turn = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate, sum = 0, strength = 1;
            turn += hertz(time) / StereoSound.Rate;
            for (int part = 1; part <= 10 && strength > 0.01; part++, strength *= overtones) sum += strength * Tone.Sine(part * turn);
            sound[i] = (float)(sum * level(time));
        }

        return Chime.Scale(sound, peak);
    }

    /// <summary>Something that is hit once: bells, lids, glass.</summary>
    /// <param name="length">Seconds.</param>
    public static float[] Struck(double length, double peak, params ReadOnlySpan<Partial> partials)
    {
        var sound = new float[StereoSound.FrameAt(length)];
        Partial.AddAll(partials, sound);
        // It ends softly, however long it would ring.
        int fade = sound.Length / 4;
        for (int i = 1; i <= fade; i++) sound[^i] *= (float)i / fade;
        return Chime.Scale(sound, peak);
    }

    /// <summary>A bell of a tower: its overtones are no harmonics, and the lowest outlives them all.</summary>
    public static float[] TowerBell(string note, double length, double peak)
    {
        double pitch = Tone.Frequency(PitchName.ParseWithOctave(note));
        return Struck(
            length, peak, new(0.5 * pitch, 0.5, 1.5), new(pitch, 1, 0.9), new(1.19 * pitch, 0.55, 0.6), new(1.5 * pitch, 0.3, 0.4), new(2 * pitch, 0.7, 0.45),
            new(2.51 * pitch, 0.25, 0.2), new(3.01 * pitch, 0.25, 0.16), new(4.2 * pitch, 0.18, 0.07));
    }

    /// <summary>Up, there, and away again.</summary>
    public static Func<double, double> Swell(double rise, double length, double fall) => time =>
        Math.Clamp(Math.Min(time / rise, (length - time) / fall), 0, 1);

    /// <summary>Sounds one after the other.</summary>
    /// <param name="sounds">Each with the second at which it begins.</param>
    public static float[] InTurn(params (double At, float[] Sound)[] sounds)
    {
        var all = new float[sounds.Max(each => StereoSound.FrameAt(each.At) + each.Sound.Length)];
        foreach ((double at, float[] sound) in sounds) StereoSound.Add(sound, all, StereoSound.FrameAt(at), 1);
        return all;
    }
}
