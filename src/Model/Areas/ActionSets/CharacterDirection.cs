namespace Velmo;

/// <summary>Where somebody in the town looks.</summary>
public enum CharacterDirection
{
    None = 0,
    Up = 1,
    Down = 2,
    Left = 3,
    Right = 4,
}
