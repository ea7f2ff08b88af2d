namespace Velmo;

/// <summary>What songs are ordered by. Those that the player cannot play yet come last in any case.</summary>
public enum MusicSelectSortType
{
    Default = 0,
    ReleaseDate = 1,
    MusicLevel = 2,
    HighScore = 3,
}
