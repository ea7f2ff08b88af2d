namespace Velmo;

/// <summary>The table that a singer comes from.</summary>
public enum CharacterType
{
    game_character = 0,
    outside_character = 1,
    mob = 2,
}
