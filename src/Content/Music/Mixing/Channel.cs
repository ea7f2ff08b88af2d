namespace Velmo.Content.Music;

/// <summary>One stem on its way into the mix.</summary>
/// <param name="Level">Decibels against the voice, by measured loudness.</param>
/// <param name="LowCut">Hertz under which it leaves the room to the bass.</param>
internal sealed record Channel(string Name, StemKind Kind, double Level, double LowCut)
{
    /// <summary>Hertz over which it is held back; 0 for none.</summary>
    public double HighCut { get; init; }

    /// <summary>Shares that go to the small room, the large plate and the echo.</summary>
    public double Room { get; init; }

    public double Plate { get; init; }

    public double Echo { get; init; }

    /// <summary>Whether the kick pushes it down.</summary>
    public bool Ducks { get; init; }

    /// <summary>Whether it makes room around 1.7 kHz while someone sings.</summary>
    public bool Yields { get; init; }

    /// <summary>Whether it is spread over both sides.</summary>
    public bool Wide { get; init; }

    /// <summary>Only thickens another stem, so nobody needs to tell it apart.</summary>
    public bool Blends { get; init; }

    public Compressor? Compressor { get; init; }
}
