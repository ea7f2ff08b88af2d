namespace Velmo.Content.Music;

/// <summary>What makes one voice differ from another.</summary>
internal sealed record Singer
{
    /// <summary>A longer throat has lower resonances: 0.9 to 1.06.</summary>
    public double Resonance { get; init; } = 1;

    public double Breath { get; init; } = 0.14;

    /// <summary>The part of each wave in which the vocal cords are open.</summary>
    public double Open { get; init; } = 0.6;

    /// <summary>Hertz above which a loud voice grows softer.</summary>
    public double Brightness { get; init; } = 8000;

    /// <summary>In cents, either way.</summary>
    public double Vibrato { get; init; } = 32;

    public double VibratoRate { get; init; } = 5.6;

    /// <summary>Semitones below the first note of a phrase.</summary>
    public double Scoop { get; init; } = 1.2;

    /// <summary>The voice of a character, as different from its neighbours as can be.</summary>
    public static Singer Of(int character) => new()
    {
        Resonance = 0.9 + 0.16 * Spread(character, 0.618034),
        Breath = 0.1 + 0.12 * Spread(character, 0.754878),
        Open = 0.55 + 0.11 * Spread(character, 0.569840),
        Brightness = 6500 + 4000 * Spread(character, 0.819173),
        Vibrato = 28 + 8 * Spread(character, 0.671044),
        VibratoRate = 5.3 + 0.6 * Spread(character, 0.438579),
        Scoop = 0.8 + 0.6 * Spread(character, 0.856675),
    };

    /// <summary>Multiples of such numbers, without their whole part, fill a line evenly and never meet.</summary>
    private static double Spread(int character, double step) => (character * step + 0.5) % 1;
}
