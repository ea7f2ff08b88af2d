namespace Velmo.Engine;

/// <summary>How far a movie is. The numbers are those of the game's players.</summary>
public enum MovieStatus
{
    Stop = 0,

    /// <summary>The first picture is on its way.</summary>
    Prep = 3,
    Ready = 4,
    Playing = 5,
    PlayEnd = 6,
    Error = 7,
}
