namespace Velmo;

/// <summary>What a music select hands on to the last check before a live, which reads it as its boot data.</summary>
public sealed record MusicSelectDataShip(MusicDifficulty DifficultyType, MusicViewDataBase SelectMusicCellData, CategoryTabType CategoryTabType)
{
    /// <summary>The character of a challenge live; 0 for any other.</summary>
    public int ChallengerId { get; init; }
}
