using Velmo.Content.Drawing;

namespace Velmo.Content.Music;

/// <summary>What makes one voice differ from another: three lines on a person's page.</summary>
internal sealed record Singer
{
    /// <summary>The throat, in centimetres, whose vowels stand in <see cref="Vowel"/>.</summary>
    private const double UsualThroat = 14.6;

    private static readonly Book<int, Singer> People = new(static () => PersonPage.Singers.Values.Select(static page => KeyValuePair.Create(page.Id, Read(page))));

    /// <summary>A longer throat has lower resonances: 0.8 for a tall man, 1.15 for a child.</summary>
    public double Resonance { get; init; } = 1;

    /// <summary>How closely the upper resonances stand together, from 0 to 1: a voice that carries over a band.</summary>
    public double Ring { get; init; } = 0.2;

    /// <summary>The pitch around which this voice is at home.</summary>
    public double Middle { get; init; } = 67;

    /// <summary>Air that slips through closed cords: 0 is clear, 1 nearly a whisper.</summary>
    public double Breath { get; init; } = 0.3;

    /// <summary>Unevenness of a strained voice: 0 is smooth, 1 a growl.</summary>
    public double Grit { get; init; }

    /// <summary>How hard the cords close: 0 is soft and round, 1 sharp and bright.</summary>
    public double Firm { get; init; } = 0.5;

    /// <summary>In cents, either way.</summary>
    public double Vibrato { get; init; } = 32;

    public double VibratoRate { get; init; } = 5.6;

    /// <summary>The part of a long note that stays straight.</summary>
    public double Straight { get; init; } = 0.38;

    public Manner Manner { get; init; } = new();

    public static Singer Of(int character) => People[character];

    /// <summary>Semitones that bring a tune around some pitch home to this voice: low voices sing an octave under what is written.</summary>
    public int OctaveFor(double middle) => Middle < middle - 6 ? -12 : 0;

    public static Singer Read(PersonPage page)
    {
        PageLine throat = page.Line("throat"), cords = page.Line("cords");
        return new Singer
        {
            Resonance = UsualThroat / throat.Numbers(1)[0],
            Ring = throat.Number("ring", 0.2f),
            Middle = PitchName.ParseWithOctave(throat.Word("middle") ?? "G4"),
            Breath = cords.Number("breath", 0.3f),
            Grit = cords.Number("grit", 0),
            Firm = cords.Number("firm", 0.5f),
            Vibrato = cords.Number("vibrato", 32),
            VibratoRate = cords.Number("rate", 5.6f),
            Straight = cords.Number("straight", 0.38f),
            Manner = Manner.Read(page.Line("manner")),
        };
    }
}
