namespace Velmo.Content.Music;

/// <summary>How a syllable begins.</summary>
/// <param name="Time">Milliseconds before the vowel.</param>
/// <param name="F2">Where the second resonance starts, in hertz; below 10 it is a share of the vowel's own, 0 the vowel's.</param>
/// <param name="F3">The same for the third.</param>
/// <param name="Noise">The middle of its noise in hertz; below 10 a share of the vowel's second resonance.</param>
/// <param name="NoiseLevel">Decibels against the vowel.</param>
/// <param name="Dip">What is left of the voice.</param>
internal sealed record Consonant(ConsonantKind Kind, double Time, double F2, double F3, double Noise = 0, double NoiseLevel = 0, double Dip = 0)
{
    public static readonly Consonant None = new(ConsonantKind.None, 0, 0, 0);

    private static readonly Dictionary<string, Consonant> ByName = new(StringComparer.Ordinal)
    {
        [""] = None,
        ["k"] = new(ConsonantKind.Stop, 80, 1.35, 0, 1.5, -6),
        ["g"] = new(ConsonantKind.Stop, 58, 1.35, 0, 1.5, -9, 0.12),
        ["t"] = new(ConsonantKind.Stop, 68, 1850, 2900, 4500, -6),
        ["d"] = new(ConsonantKind.Stop, 50, 1850, 2900, 4500, -9, 0.12),
        ["p"] = new(ConsonantKind.Stop, 66, 900, 2250, 1000, -10),
        ["b"] = new(ConsonantKind.Stop, 54, 900, 2250, 1000, -13, 0.14),
        ["s"] = new(ConsonantKind.Hiss, 95, 1850, 2900, 7800, -8),
        ["z"] = new(ConsonantKind.Hiss, 70, 1850, 2900, 7800, -12, 0.3),
        ["sh"] = new(ConsonantKind.Hiss, 95, 2100, 2900, 3900, -8),
        ["j"] = new(ConsonantKind.StopHiss, 70, 2100, 2900, 3900, -11, 0.2),
        ["ch"] = new(ConsonantKind.StopHiss, 88, 2100, 2900, 3900, -7),
        ["ts"] = new(ConsonantKind.StopHiss, 88, 1850, 2900, 7800, -7),
        ["h"] = new(ConsonantKind.Breath, 70, 0, 0),
        ["f"] = new(ConsonantKind.Breath, 70, 0, 0, 1900, -14),
        ["m"] = new(ConsonantKind.Nasal, 78, 1000, 2250, 1000),
        ["n"] = new(ConsonantKind.Nasal, 74, 2190, 2900, 1500),
        ["r"] = new(ConsonantKind.Glide, 36, 1750, 2500, Dip: 0.36),
        ["l"] = new(ConsonantKind.Glide, 66, 1250, 2900, Dip: 0.7),
        ["y"] = new(ConsonantKind.Glide, 78, 2550, 3250, Dip: 0.75),
        ["w"] = new(ConsonantKind.Glide, 76, 720, 2500, Dip: 0.65),
    };

    public bool IsVoiced => Dip > 0;

    public static Consonant? Find(string name) => ByName.GetValueOrDefault(name);
}
