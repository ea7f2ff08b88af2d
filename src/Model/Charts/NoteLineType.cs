namespace Velmo;

/// <summary>The curve from one point of a hold to the next, as it looks on the field.</summary>
public enum NoteLineType
{
    Linear = 0,
    EaseIn = 1,
    EaseOut = 2,
}
