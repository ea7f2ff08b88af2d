namespace Velmo.Content.Music;

public enum Drum
{
    Kick,
    Snare,
    Clap,
    Brush,
    Hat,
    OpenHat,
    Ride,
    Shaker,
    Crash,
    HighTom,
    LowTom,

    /// <summary>Noise that rises until the given time.</summary>
    Rise,
}
