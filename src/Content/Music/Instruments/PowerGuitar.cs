namespace Velmo.Content.Music;

/// <summary>Two takes of a distorted guitar, hard left and hard right.</summary>
internal sealed class PowerGuitar : Instrument
{
    /// <summary>Nobody plays the same thing twice at the same time.</summary>
    private const double Apart = 0.007;

    /// <summary>Eighths in a row that all sound a little different.</summary>
    private const int Strokes = 3;

    /// <summary>Softer strokes are damped by the palm. The hand itself strikes as hard as ever, or the amplifier would sleep.</summary>
    private const float Damped = 0.5f;
    private const float DampedStrength = 0.8f;

    private readonly PluckedString open = new(0.18, 3.2, 0.03, 0.12);
    private readonly PluckedString damped = new(0.32, 0.3, 0.02, 0.1);
    private readonly Dictionary<(int Pitch, int Take, int Stroke, bool Damped), float[]> strings = [];

    public override void Play(in Note note, StereoSound stem)
    {
        Add(note, 0, stem.Left, note.Time);
        Add(note, 1, stem.Right, note.Time + Apart * Tone.Sine(note.Step * 0.37));
    }

    public override void Finish(StereoSound stem) => Amplifier.Run(stem, 7);

    private void Add(in Note note, int take, float[] side, double time)
    {
        int stroke = note.Step / 2 % Strokes;
        bool palm = note.Strength < Damped;
        if (!strings.TryGetValue((note.Pitch, take, stroke, palm), out float[]? sound))
        {
            double cents = (take == 0 ? -3 : 3) + stroke;
            sound = (palm ? damped : open).Pluck(Tone.Frequency(note.Pitch + cents / 100), 0.9, note.Pitch + 100 * take + 200 * stroke);
            strings.Add((note.Pitch, take, stroke, palm), sound);
        }

        int held = Math.Min(sound.Length, StereoSound.FrameAt(note.Length));
        int at = StereoSound.FrameAt(time);
        float level = palm ? DampedStrength : note.Strength, fall = (float)Tone.Decay(1.0 / StereoSound.Rate, 0.012);
        StereoSound.Add(sound.AsSpan(0, held), side, at, level);
        for (int i = held; i < Math.Min(sound.Length, held + 4000) && at + i < side.Length; i++, level *= fall)
        {
            if (at + i >= 0) side[at + i] += sound[i] * level;
        }
    }
}
