namespace Velmo;

/// <summary>The version of a song that a player prefers.</summary>
public enum DefaultMusicType
{
    velmo = 0,
    original_music = 1,
}
