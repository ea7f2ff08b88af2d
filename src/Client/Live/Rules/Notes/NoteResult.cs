namespace Velmo;

/// <summary>How well a note was played. The larger, the better.</summary>
public enum NoteResult
{
    None = 0,
    Miss = 1,

    /// <summary>A point that nobody judges.</summary>
    Pass = 2,

    Bad = 3,
    Good = 4,
    Great = 5,
    Perfect = 6,
    JustPerfect = 7,
}
