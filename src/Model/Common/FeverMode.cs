namespace Velmo;

/// <summary>How far the players of a multi-live have brought the fever.</summary>
public enum FeverMode
{
    None = 0,
    Fever = 1,
    SuperFever = 2,
}
