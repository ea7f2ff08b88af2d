using Velmo.Content.Drawing;

namespace Velmo.Content.Music;

/// <summary>Habits by which one knows a singer even in somebody else's song.</summary>
internal sealed record Manner
{
    /// <summary>Semitones below the first note of a phrase, from which the voice comes up.</summary>
    public double Scoop { get; init; } = 0.8;

    /// <summary>How slowly one note melts into the next: 0 steps, 1 glides.</summary>
    public double Slide { get; init; } = 0.3;

    /// <summary>How much stronger the weighty notes are.</summary>
    public double Accent { get; init; } = 0.5;

    /// <summary>What is cut off short notes: 0 binds them, 1 leaves half.</summary>
    public double Short { get; init; } = 0.1;

    /// <summary>The part of a note that the next consonant may take. Whoever speaks gives more of it than whoever sings.</summary>
    public double Consonants { get; init; } = 0.31;

    /// <summary>Milliseconds by which the pitch comes after its syllable, or before it.</summary>
    public double Late { get; init; }

    /// <summary>Touches the note above on the way into a long one.</summary>
    public bool Turns { get; init; }

    /// <summary>Flips over for a moment on the way up.</summary>
    public bool Cracks { get; init; }

    /// <summary>Lets the last note of a phrase drop.</summary>
    public bool Falls { get; init; }

    /// <summary>The same habits without an ornament.</summary>
    public Manner Plain => this with { Turns = false, Cracks = false, Falls = false };

    public static Manner Read(PageLine line) => new()
    {
        Scoop = line.Number("scoop", 0.8f),
        Slide = line.Number("slide", 0.3f),
        Accent = line.Number("accent", 0.5f),
        Short = line.Number("short", 0.1f),
        Late = line.Number("late", 0),
        Turns = line.Has("turns"),
        Cracks = line.Has("cracks"),
        Falls = line.Has("falls"),
    };
}
