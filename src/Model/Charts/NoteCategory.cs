namespace Velmo;

/// <summary>What a point of a chart is.</summary>
public enum NoteCategory
{
    Normal = 0,
    Long = 1,

    /// <summary>A visible point of a hold.</summary>
    Connection = 2,

    Flick = 3,

    /// <summary>A tick that a hold gives while it lasts.</summary>
    Combo = 4,

    /// <summary>A point that shapes a hold and is neither seen nor judged.</summary>
    Hidden = 5,

    Skip = 6,
    Error = 7,
}
