namespace Velmo;

/// <summary>Whether a difficulty is open to the player.</summary>
public enum MusicDifficultyStatus
{
    available = 0,
    forbidden = 1,
}
