namespace Velmo.Content.Music;

/// <summary>
/// An instrument that plays the chords. Each section has a rhythm of "X" (loud), "x", "o" (soft), "-" (the note goes on) and "." (silence);
/// an empty one rests. The level is in decibels below the voice.
/// </summary>
public sealed record Layer(Timbre Timbre, Playing Playing, double Level)
{
    public string Intro { get; init; } = "";

    public string Verse { get; init; } = "";

    public string Build { get; init; } = "";

    public string Chorus { get; init; } = "";

    public string Contrast { get; init; } = "";

    /// <summary>Semitones above the band's common voicing.</summary>
    public int Shift { get; init; }

    /// <summary>-1 left, 1 right.</summary>
    public double Place { get; init; }

    public string RhythmIn(SectionKind section) => section switch
    {
        SectionKind.Intro => Intro,
        SectionKind.Verse => Verse,
        SectionKind.Build => Build,
        SectionKind.Contrast => Contrast,
        SectionKind.Break => Chorus,
        _ => Chorus,
    };
}
