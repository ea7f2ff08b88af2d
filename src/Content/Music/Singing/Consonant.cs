namespace Velmo.Content.Music;

/// <summary>How a syllable begins.</summary>
/// <param name="Time">Milliseconds before the vowel.</param>
/// <param name="F2">Where the second resonance starts, in hertz; below 10 it is a share of the vowel's own, 0 the vowel's.</param>
/// <param name="F3">The same for the third.</param>
/// <param name="Noise">The middle of its noise in hertz; below 10 a share of the vowel's second resonance.</param>
/// <param name="NoiseLevel">Decibels against the vowel.</param>
/// <param name="Dip">What is left of the voice.</param>
/// <param name="Breath">Milliseconds of breath between a burst and the vowel: they tell k from g and p from b.</param>
internal sealed record Consonant(ConsonantKind Kind, double Time, double F2, double F3, double Noise = 0, double NoiseLevel = 0,
    double Dip = 0, double Breath = 9)
{
    public static readonly Consonant None = new(ConsonantKind.None, 0, 0, 0);

    private static readonly Dictionary<string, Consonant> ByName = new(StringComparer.Ordinal)
    {
        [""] = None,
        ["k"] = new(ConsonantKind.Stop, 107, 1.44, 0, 1.2, -10, Breath: 68) { Air = 0.65 },
        ["g"] = new(ConsonantKind.Stop, 79, 1.21, 0, 1.05, -7, 0.17, Breath: 12),
        ["t"] = new(ConsonantKind.Stop, 88, 1850, 2900, 4500, -16, Breath: 22) { Air = 0.6 },
        ["d"] = new(ConsonantKind.Stop, 50, 1850, 2900, 4500, -15, 0.12),
        ["p"] = new(ConsonantKind.Stop, 96, 900, 2250, 1000, -20, Breath: 45) { Air = 0.55 },
        ["b"] = new(ConsonantKind.Stop, 54, 900, 2250, 1000, -17, 0.14),
        ["s"] = new(ConsonantKind.Hiss, 108, 1850, 2900, 5900, -6),
        ["z"] = new(ConsonantKind.Hiss, 76, 1850, 2900, 6900, -6, 0.2),
        ["sh"] = new(ConsonantKind.Hiss, 95, 2100, 2900, 3900, -8),
        ["j"] = new(ConsonantKind.StopHiss, 90, 2100, 2900, 3900, -5, 0.15),
        ["ch"] = new(ConsonantKind.StopHiss, 96, 2100, 2900, 3900, -7),
        ["ts"] = new(ConsonantKind.StopHiss, 96, 1850, 2900, 6900, -6),
        ["h"] = new(ConsonantKind.Breath, 94, 0, 0) { Air = 0.9 },
        ["f"] = new(ConsonantKind.Breath, 88, 1310, 2280, 3540, -20.7) { Air = 0.2, Focus = 0.5 },
        ["m"] = new(ConsonantKind.Nasal, 78, 1000, 2250, 1000),
        ["n"] = new(ConsonantKind.Nasal, 74, 2100, 2900, 1650),
        ["r"] = new(ConsonantKind.Glide, 58, 1500, 1950, Dip: 0.7),
        ["l"] = new(ConsonantKind.Glide, 66, 1250, 2900, Dip: 0.7),
        ["y"] = new(ConsonantKind.Glide, 78, 2550, 3250, Dip: 0.75),
        ["w"] = new(ConsonantKind.Glide, 76, 720, 2500, Dip: 0.65),
    };

    public bool IsVoiced => Dip > 0;

    /// <summary>How loud the breath is against the vowel.</summary>
    public double Air { get; init; } = 0.45;

    /// <summary>
    /// How narrow the noise is. A burst behind the tongue has a height of its own, at the teeth it is only bright, and lips have no mouth in
    /// front of them at all.
    /// </summary>
    public double Focus { get; init; } = Noise < 3200 ? 3 : 2;

    public static Consonant? Find(string name) => ByName.GetValueOrDefault(name);
}
