namespace Velmo;

/// <summary>What a developer wants to play.</summary>
/// <param name="Difficulty">Such as "expert".</param>
/// <param name="Vocal">The version's place among those of the song.</param>
public sealed record LiveChoice(int Song, string Difficulty, bool IsAutomatic, int Vocal = 0);
