namespace Velmo;

/// <summary>What a developer wants to play.</summary>
/// <param name="Difficulty">Such as "expert".</param>
/// <param name="Vocal">The version's place among those of the song.</param>
/// <param name="Background">What is seen behind the notes.</param>
public sealed record LiveChoice(
    int Song, string Difficulty, bool IsAutomatic, int Vocal = 0, MusicCategory Background = MusicCategory.image);
