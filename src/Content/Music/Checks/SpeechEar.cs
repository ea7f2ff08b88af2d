namespace Velmo.Content.Music;

/// <summary>
/// Names sung vowels like somebody who has never heard a song from here: it knows the resonances with which people speak, and finds out how long a
/// singer's throat is from all that is sung.
/// </summary>
internal sealed class SpeechEar
{
    /// <summary>Of grown women, in hertz.</summary>
    private static readonly (char Vowel, double[] Resonances)[] Spoken =
    [
        ('a', [888, 1363, 2900, 4000]), ('i', [325, 2725, 3400, 4200]), ('u', [375, 1675, 2800, 4000]), ('e', [483, 2317, 3000, 4100]), ('o', [483, 925, 2800, 3900]),
    ];

    private const int Window = 2048;

    /// <summary>Hertz up to which vowels are told apart, and decibels under the loudest tone that nobody hears beside it.</summary>
    private const double Highest = 4200, Covered = 35;

    /// <summary>Decibels that a voice loses with each octave, and by how much singers differ in that.</summary>
    private const double Tilt = -6, MostTilt = 4;

    private readonly List<(int Singer, string Song, bool IsChorus, char Vowel, double Pitch, double[] Tones)> heard = [];

    public void Listen(Score score, int vocal)
    {
        IReadOnlyList<int> singers = score.Page.Vocals[vocal];
        float[] voice = Choir.SingLead(score, singers);
        char vowel = ' ';
        foreach ((SungNote sung, int turn) in Choir.LeadOf(score, singers))
        {
            if (sung.Syllable != SungNote.Held) vowel = sung.Syllable[^1];
            if (vowel == 'n') continue;
            int middle = StereoSound.FrameAt((sung.Note.Time + sung.Note.EndTime) / 2);
            double pitch = SungPitch.FrequencyAt(voice, middle, Tone.Frequency(sung.Note.Pitch));
            heard.Add((singers[turn], score.Page.VocalName(vocal), score.SectionAt(sung.Note.Step).IsChorus, vowel, pitch, TonesOf(voice.AsSpan(middle - Window / 2, Window), pitch)));
        }
    }

    public IEnumerable<(string Song, bool IsChorus, char Sung, char Heard)> Judge()
    {
        Dictionary<int, double> throats = heard.GroupBy(sound => sound.Singer).ToDictionary(singer => singer.Key, singer =>
            Enumerable.Range(0, 23).Select(step => 0.72 + 0.025 * step).MinBy(throat => singer.Average(sound => Nearest(sound.Tones, sound.Pitch, throat))));
        return heard.Select(sound => (sound.Song, sound.IsChorus, sound.Vowel,
            Spoken.MinBy(spoken => Distance(sound.Tones, sound.Pitch, spoken.Resonances, throats[sound.Singer])).Vowel));
    }

    private static double Nearest(double[] tones, double pitch, double throat) => Spoken.Min(spoken => Distance(tones, pitch, spoken.Resonances, throat));

    /// <summary>Decibels of a voice's own tones: between them there is nothing to hear.</summary>
    private static double[] TonesOf(ReadOnlySpan<float> voice, double pitch)
    {
        var tones = new double[(int)(Highest / pitch)];
        for (int tone = 0; tone < tones.Length; tone++)
        {
            double turn = (tone + 1) * pitch / StereoSound.Rate, cosine = 0, sine = 0;
            for (int i = 0; i < Window; i++)
            {
                double sample = (0.5 - 0.5 * Tone.Cosine((double)i / Window)) * voice[i];
                cosine += sample * Tone.Cosine(i * turn);
                sine += sample * Tone.Sine(i * turn);
            }

            tones[tone] = Tone.Decibels(Math.Sqrt(cosine * cosine + sine * sine + 1e-9));
        }

        return Cover(tones);
    }

    /// <summary>How far the tones are from those of a spoken vowel, at any loudness and brightness.</summary>
    private static double Distance(double[] tones, double pitch, double[] resonances, double throat)
    {
        double[] spoken = Cover([.. tones.Select((_, tone) => LevelOf((tone + 1) * pitch, pitch, resonances, throat))]);
        double weights = 0, x = 0, xx = 0, y = 0, xy = 0;
        (double Weight, double Octave, double Error)[] errors = [.. tones.Select((level, tone) =>
            (1 / (1 + tone * pitch / 1500), Math.Log2((tone + 1) * pitch / 500), level - spoken[tone]))];
        foreach ((double weight, double octave, double error) in errors)
        {
            weights += weight;
            x += weight * octave;
            xx += weight * octave * octave;
            y += weight * error;
            xy += weight * octave * error;
        }

        double tilt = Math.Clamp((weights * xy - x * y) / Math.Max(1e-9, weights * xx - x * x), -MostTilt, MostTilt), level = (y - tilt * x) / weights;
        return errors.Sum(tone => tone.Weight * Math.Pow(tone.Error - level - tilt * tone.Octave, 2)) / weights;
    }

    private static double LevelOf(double frequency, double pitch, double[] resonances, double throat)
    {
        double level = Tilt * Math.Log2(Math.Max(frequency, 200) / 200);
        for (int i = 0; i < resonances.Length; i++)
        {
            // Whoever sings high opens the jaw.
            double own = Math.Max(resonances[i] * throat, i == 0 ? pitch : 0), width = 60 + 0.05 * own + 0.1 * pitch;
            double away = own * own - frequency * frequency;
            level += Tone.Decibels(own * own / Math.Sqrt(away * away + width * width * frequency * frequency));
        }

        return level;
    }

    private static double[] Cover(double[] tones)
    {
        double loudest = tones.Max();
        return [.. tones.Select(tone => Math.Max(tone, loudest - Covered))];
    }
}
