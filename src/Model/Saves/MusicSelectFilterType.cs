namespace Velmo;

/// <summary>Which songs are shown, by what the player has reached at the chosen difficulty.</summary>
public enum MusicSelectFilterType
{
    None = 0,
    NotClear = 1,
    NotFullCombo = 2,
    NotScoreS = 3,

    /// <summary>Those with a master chart.</summary>
    Master = 4,

    /// <summary>Those with a music video.</summary>
    MV = 5,
}
