namespace Velmo.Content.Music;

/// <summary>
/// Names the vowels that somebody sings, by nothing but the colour of their sound. It has learned them from other singers, as whoever hears a
/// voice for the first time.
/// </summary>
internal sealed class VowelEar
{
    private const int Bands = 24;
    private const int Shades = 12;

    /// <summary>So many known sounds, the likest ones, decide together.</summary>
    private const int Likest = 9;

    /// <summary>What is weaker than this share of the strongest band drowns in the music around the singer.</summary>
    private const double Covered = 0.03;

    private readonly Fourier fourier = new(2048);
    private readonly List<(int Singer, char Vowel, double[] Colour)> known = [];

    /// <summary>Remembers all vowels of one singer. What they have in common belongs to the voice, not to the vowels.</summary>
    public void Learn(int singer, IReadOnlyList<SungNote> notes, ReadOnlySpan<float> voice)
    {
        var heard = new List<(char Vowel, double[] Colour)>();
        char vowel = ' ';
        foreach (SungNote sung in notes)
        {
            if (sung.Syllable != SungNote.Held) vowel = sung.Syllable[^1];
            if (vowel != 'n') heard.Add((vowel, ColourOf(voice, sung.Note)));
        }

        double[] usual = [.. Enumerable.Range(0, Shades).Select(i => heard.Average(sound => sound.Colour[i]))];
        known.AddRange(heard.Select(sound => (singer, sound.Vowel, sound.Colour.Zip(usual, (own, mean) => own - mean).ToArray())));
    }

    /// <summary>What was sung and what was heard, each singer judged by an ear that knows all others.</summary>
    public IEnumerable<(int Singer, char Sung, char Heard)> Judge() => known.AsParallel().AsOrdered().Select(sound =>
        (sound.Singer, sound.Vowel, known
            .Where(other => other.Singer != sound.Singer)
            .OrderBy(other => Distance(sound.Colour, other.Colour))
            .Take(Likest)
            .GroupBy(other => other.Vowel)
            .MaxBy(vowel => vowel.Count())!.Key));

    private static double Distance(double[] one, double[] other) => one.Zip(other, (a, b) => (a - b) * (a - b)).Sum();

    /// <summary>The outline of the spectrum in the middle of a note, as waves over the bands of hearing: the first few tell vowels apart.</summary>
    private double[] ColourOf(ReadOnlySpan<float> voice, in Note note)
    {
        var spectrum = new double[fourier.Size / 2];
        var bands = new double[Bands];
        fourier.Measure(voice[(StereoSound.FrameAt((note.Time + note.EndTime) / 2) - fourier.Size / 2)..], spectrum);
        for (int band = 0; band < Bands; band++)
        {
            double middle = FrequencyOf(band + 1), low = FrequencyOf(band - 1), high = FrequencyOf(band + 3), sum = 0;
            for (int i = 1; i < spectrum.Length; i++)
            {
                double frequency = (double)i * StereoSound.Rate / fourier.Size;
                sum += spectrum[i] * Math.Max(0, frequency < middle ? (frequency - low) / (middle - low) : (high - frequency) / (high - middle));
            }

            bands[band] = sum;
        }

        double covered = Covered * bands.Max() + 1e-10;

        return [.. Enumerable.Range(1, Shades).Select(wave =>
            Enumerable.Range(0, Bands).Sum(band => Tone.Log2(bands[band] + covered) * Tone.Cosine((band + 0.5) * wave / Bands / 2)))];

        static double FrequencyOf(double band) => 700 * (Tone.PowerOf2(0.17 * (band + 1)) - 1);
    }
}
