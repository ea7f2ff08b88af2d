namespace Velmo;

/// <summary>The charts that a song can have.</summary>
public enum MusicDifficulty
{
    none = 0,
    easy = 1,
    normal = 2,
    hard = 3,
    expert = 4,
    master = 5,
}
