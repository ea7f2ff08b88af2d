namespace Velmo;

/// <summary>The videos that a song can have.</summary>
public enum MusicCategory
{
    mv = 0,
    mv_2d = 1,
    image = 2,
    none = 3,
    original = 4,
}
