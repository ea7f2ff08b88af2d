namespace Velmo.Content.Music;

/// <summary>Two takes of a distorted guitar, hard left and hard right.</summary>
internal sealed class PowerGuitar : Instrument
{
    /// <summary>Nobody plays the same thing twice at the same time.</summary>
    private const double Apart = 0.007;

    /// <summary>Eighths in a row that all sound a little different.</summary>
    private const int Strokes = 3;

    private readonly PluckedString open = new(0.18, 3.2, 0.03, 0.12);
    private readonly Dictionary<(int Pitch, int Take, int Stroke), float[]> strings = [];

    public override void Play(in Note note, StereoSound stem)
    {
        Add(note, 0, stem.Left, note.Time);
        Add(note, 1, stem.Right, note.Time + Apart * Tone.Sine(note.Step * 0.37));
    }

    public override void Finish(StereoSound stem) => Amplifier.Run(stem, 7);

    private void Add(in Note note, int take, float[] side, double time)
    {
        int stroke = note.Step / 2 % Strokes;
        if (!strings.TryGetValue((note.Pitch, take, stroke), out float[]? sound))
        {
            double cents = (take == 0 ? -3 : 3) + stroke;
            sound = open.Pluck(Tone.Frequency(note.Pitch + cents / 100), 0.9, note.Pitch + 100 * take + 200 * stroke);
            strings.Add((note.Pitch, take, stroke), sound);
        }

        // A short stroke is held down by the palm: dark, and over at once.
        int held = Math.Min(sound.Length, StereoSound.FrameAt(note.Length));
        int at = StereoSound.FrameAt(time);
        StereoSound.Add(sound.AsSpan(0, held), side, at, note.Strength);
        float level = note.Strength, fall = (float)Tone.Decay(1.0 / StereoSound.Rate, 0.012);
        for (int i = held; i < Math.Min(sound.Length, held + 4000) && at + i < side.Length; i++, level *= fall)
        {
            if (at + i >= 0) side[at + i] += sound[i] * level;
        }
    }
}
