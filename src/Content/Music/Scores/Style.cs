namespace Velmo.Content.Music;

/// <summary>A way to play: grooves, instruments and their places in the mix. <see cref="Styles"/> holds them all.</summary>
public sealed record Style(string Name)
{
    public Swing Swing { get; init; } = Swing.None;

    /// <summary>For choruses.</summary>
    public required Groove Full { get; init; }

    /// <summary>For verses.</summary>
    public required Groove Light { get; init; }

    public Drum Snare { get; init; } = Drum.Snare;

    public Drum Hats { get; init; } = Drum.Hat;

    /// <summary>How a verse goes on after its first phrase.</summary>
    public required Telling Telling { get; init; }

    /// <summary>Half bars that lead into the next part; inside a part only their second half is played.</summary>
    public required IReadOnlyList<string> Fills { get; init; }

    /// <summary>The band stops for the fill that ends a verse.</summary>
    public bool Stops { get; init; }

    /// <summary>Once in eight bars a chord comes an eighth before its bar, with bass and kick.</summary>
    public bool Pushes { get; init; }

    /// <summary>Where everybody strikes the last chord: the last stroke rings out.</summary>
    public string Ending { get; init; } = "X";

    /// <summary>Milliseconds by which unimportant notes stray.</summary>
    public double Looseness { get; init; } = 4;

    public required Timbre Lead { get; init; }

    /// <summary>Plays the hook in the middle of the song.</summary>
    public required Timbre BreakLead { get; init; }

    public required Timbre Bass { get; init; }

    /// <summary>The lowest note of the bass: from G1 to F#2 it is deep, and still heard on small speakers.</summary>
    public int Deepest { get; init; } = 31;

    public required IReadOnlyList<Layer> Layers { get; init; }

    /// <summary>How far the kick pushes bass and chords down, from 0 to 1.</summary>
    public double Pumping { get; init; } = 0.15;
}
