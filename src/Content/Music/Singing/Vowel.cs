namespace Velmo.Content.Music;

/// <summary>The first three resonances of a mouth in hertz, and the decibels that make all vowels equally loud.</summary>
internal sealed record Vowel(double F1, double F2, double F3, double Gain)
{
    /// <summary>An "n" that is a syllable of its own.</summary>
    public static readonly Vowel Hum = new(300, 1600, 2600, 0);

    private static readonly Dictionary<char, Vowel> ByLetter = new()
    {
        ['a'] = new(960, 1440, 2880, 0),
        ['i'] = new(335, 2660, 3420, 2.5),
        ['u'] = new(350, 1550, 2700, 5),
        ['e'] = new(600, 2050, 2870, 2.5),
        ['o'] = new(575, 950, 2780, 2.5),
    };

    public static Vowel? Find(char letter) => ByLetter.GetValueOrDefault(letter);
}
