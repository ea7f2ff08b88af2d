namespace Velmo.Content.Music;

/// <summary>
/// An instrument whose notes ring by themselves once struck. Each pitch is made for three strengths and then copied.
/// </summary>
internal abstract class StruckInstrument : Instrument
{
    private const int Strengths = 3;

    private readonly Dictionary<(int Pitch, int Strength, int Turn), float[]> strikes = [];
    private float[] fading = [];
    private int turn;

    /// <summary>Seconds in which a damped note falls to 1/e; 0 lets it ring.</summary>
    protected virtual double Release => 0.05;

    /// <summary>So many strikes of one note follow each other before one comes again.</summary>
    protected virtual int Turns => 1;

    protected abstract float[] Strike(int pitch, double strength);

    /// <summary>Where a pitch stands, from -1 (left) to 1: low notes left, like on a keyboard.</summary>
    protected virtual double Place(int pitch) => Math.Clamp((pitch - 66) / 40.0, -0.5, 0.5);

    public override void Play(in Note note, StereoSound stem)
    {
        int strength = Math.Clamp((int)(note.Strength * Strengths), 1, Strengths);
        turn = (turn + 1) % Turns;
        if (!strikes.TryGetValue((note.Pitch, strength, turn), out float[]? strike))
            strikes.Add((note.Pitch, strength, turn), strike = Strike(note.Pitch, (double)strength / Strengths));

        int at = StereoSound.FrameAt(note.Time);
        double place = Place(note.Pitch);
        float left = note.Strength * (float)Math.Sqrt((1 - place) / 2), right = note.Strength * (float)Math.Sqrt((1 + place) / 2);
        int held = StereoSound.FrameAt(note.Length);
        if (Release == 0 || held >= strike.Length)
        {
            stem.Add(strike, at, left, right);
            return;
        }

        stem.Add(strike.AsSpan(0, held), at, left, right);
        int tail = Math.Min(strike.Length - held, StereoSound.FrameAt(7 * Release));
        if (fading.Length < tail) fading = new float[tail];
        float level = 1, fall = (float)Tone.Decay(1.0 / StereoSound.Rate, Release);
        for (int i = 0; i < tail; i++, level *= fall) fading[i] = strike[held + i] * level;
        stem.Add(fading.AsSpan(0, tail), at + held, left, right);
    }
}
