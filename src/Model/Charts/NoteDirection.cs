namespace Velmo;

/// <summary>Where a flick goes.</summary>
public enum NoteDirection
{
    /// <summary>Up.</summary>
    Default = 0,

    Left = 1,
    Right = 2,
}
