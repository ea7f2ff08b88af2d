namespace Velmo.Content.Music;

/// <summary>A few notes for a great moment, played by an instrument of the songs under bells, in the same hall.</summary>
internal static class Fanfare
{
    private const double Hall = 1.2;

    /// <summary>Without bells.</summary>
    public static StereoSound Play(Timbre timbre, string notes, double gap, double length, double peak) => Play(timbre, notes, gap, length, "", 0, peak);

    /// <param name="gap">Seconds from note to note; with 0 they are a chord.</param>
    /// <param name="length">Seconds of the last note. The others last until it begins.</param>
    /// <param name="peak">Decibels.</param>
    public static StereoSound Play(Timbre timbre, string notes, double gap, double length, string bells, double bellGap, double peak,
        bool drums = false)
    {
        int[] pitches = [.. notes.Split(' ').Select(PitchName.ParseWithOctave)];
        double end = gap * (pitches.Length - 1) + length;
        var sound = new StereoSound(StereoSound.FrameAt(end + Hall));
        Instrument instrument = Instruments.Create(timbre);
        for (int i = 0; i < pitches.Length; i++)
        {
            double time = gap * i;
            instrument.Play(new Note(i, 4, time, gap > 0 && i < pitches.Length - 1 ? time + 0.9 * gap : end, pitches[i], 1), sound);
        }

        instrument.Finish(sound);
        if (drums)
        {
            var kit = new DrumKit();
            kit.Play(new DrumHit(0, end - length, Drum.Crash, 0.5f), sound);
            kit.Play(new DrumHit(0, end - length, Drum.Kick, 1), sound);
        }

        if (bells.Length > 0) sound.Add(Chime.Ring(bells, bellGap, 2, 0.2), StereoSound.FrameAt(end - length), 0.8f, 1);
        var middle = new float[sound.Length];
        for (int i = 0; i < middle.Length; i++) middle[i] = (sound.Left[i] + sound.Right[i]) / 2;
        new Reverb(Hall, 0.8, 0.4, 0.015).Run(middle, sound, 0.22f);
        return Scale(sound, peak);
    }

    public static StereoSound Scale(StereoSound sound, double peak)
    {
        float highest = Math.Max(sound.Left.Max(Math.Abs), sound.Right.Max(Math.Abs));
        sound.Scale((float)Tone.Gain(peak) / highest);
        for (int i = 1; i <= Math.Min(sound.Length, 9600); i++)
        {
            sound.Left[^i] *= i / 9600f;
            sound.Right[^i] *= i / 9600f;
        }

        return sound;
    }
}
