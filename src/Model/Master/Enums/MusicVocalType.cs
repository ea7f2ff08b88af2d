namespace Velmo;

/// <summary>Who sings a version of a song. The number 2 is the unit of the virtual singers.</summary>
public enum MusicVocalType
{
    original_song = 0,
    velmo = 1,
    vokari = 2,
    another_vocal = 3,
}
