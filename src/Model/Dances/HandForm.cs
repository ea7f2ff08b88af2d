namespace Velmo;

/// <summary>What the fingers do.</summary>
public enum HandForm
{
    Relaxed,
    Open,
    Flat,
    Fist,
    Point,
    Two,

    /// <summary>Half of a heart, for which the other hand is needed.</summary>
    Heart,

    /// <summary>Around something: a rail, a microphone, another hand.</summary>
    Hold,
}
