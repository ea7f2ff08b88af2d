namespace Velmo;

/// <summary>Who shares a track of a show's timelines.</summary>
public enum MotionType
{
    /// <summary>Whoever stands in the place.</summary>
    Single = 0,

    /// <summary>Women and men have tracks of their own.</summary>
    Gender = 1,
    Unique = 2,
    GenderUnique = 3,
}
