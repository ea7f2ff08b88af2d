namespace Velmo.Content.Music;

/// <summary>
/// Soft little bells, the voice of the menus. All play in D major without its fourth and seventh, so any two go together.
/// </summary>
internal static class Chime
{
    private const double Peak = -14;
    private const double Attack = 0.0015;

    /// <summary>Notes such as "A5 D6", one after the other.</summary>
    /// <param name="gap">Seconds between them.</param>
    /// <param name="fall">Seconds in which a note falls to 1/e.</param>
    public static float[] Ring(string notes, double gap, double level = 0, double fall = 0.11)
    {
        string[] names = notes.Split(' ');
        var sound = new float[StereoSound.FrameAt(gap * (names.Length - 1) + 6 * fall)];
        for (int i = 0; i < names.Length; i++) Add(sound, gap * i, PitchName.ParseWithOctave(names[i]), fall, 1);
        return Scale(sound, Peak + level);
    }

    /// <summary>A pattern that goes on without end: what still rings at the end is heard at the beginning.</summary>
    public static float[] Repeat(string notes, double gap, double level, double fall)
    {
        string[] names = notes.Split(' ');
        var sound = new float[StereoSound.FrameAt(gap) * names.Length];
        var note = new float[StereoSound.FrameAt(14 * fall)];
        for (int i = 0; i < names.Length; i++)
        {
            Array.Clear(note);
            Add(note, 0, PitchName.ParseWithOctave(names[i]), fall, i % 2 == 0 ? 1 : 0.7);
            int shift = i * StereoSound.FrameAt(gap);
            for (int j = 0; j < note.Length; j++) sound[(j + shift) % sound.Length] += note[j];
        }

        return Scale(sound, Peak + level);
    }

    /// <summary>A tick: one short wave that slides from one height to another.</summary>
    public static float[] Tick(double from, double to, double fall, double level = 0)
    {
        var sound = new float[StereoSound.FrameAt(8 * fall)];
        double turn = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / StereoSound.Rate;
            turn += (to + (from - to) * Tone.Decay(time, fall)) / StereoSound.Rate;
            sound[i] = (float)(Tone.Sine(turn) * Tone.Decay(time, fall) * Math.Min(1, time / Attack));
        }

        return Scale(sound, Peak + level);
    }

    /// <summary>Air that moves past: noise whose middle slides.</summary>
    public static float[] Sweep(double from, double to, double length, double level = 0)
    {
        var sound = new float[StereoSound.FrameAt(length)];
        var noise = new Noise(17);
        var band = new SweptBand();
        for (int i = 0; i < sound.Length; i++)
        {
            double place = (double)i / sound.Length;
            if (i % 32 == 0) band.Set(from + (to - from) * place, 1.2);
            sound[i] = (float)(band.Next(noise.Next()) * Tone.Sine(place / 2) * Tone.Sine(place / 2));
        }

        return Scale(sound, Peak + level);
    }

    public static float[] Together(params float[][] sounds)
    {
        var sum = new float[sounds.Max(sound => sound.Length)];
        foreach (float[] sound in sounds) StereoSound.Add(sound, sum, 0, 1);
        return sum;
    }

    public static float[] Scale(float[] sound, double peak)
    {
        float highest = sound.Max(Math.Abs), gain = (float)Tone.Gain(peak) / highest;
        foreach (ref float sample in sound.AsSpan()) sample *= gain;
        return sound;
    }

    private static void Add(Span<float> target, double time, int pitch, double fall, double level)
    {
        double frequency = Tone.Frequency(pitch);
        Span<float> place = target[StereoSound.FrameAt(time)..];
        var note = new float[place.Length];
        Partial.AddAll(
            [new Partial(frequency, level, fall), new Partial(3 * frequency, 0.16 * level, 0.4 * fall),
                new Partial(6.1 * frequency, 0.05 * level, 0.15 * fall)],
            note);
        int attack = StereoSound.FrameAt(Attack);
        for (int i = 0; i < attack; i++) note[i] *= (float)i / attack;
        StereoSound.Add(note, place, 0, 1);
    }
}
