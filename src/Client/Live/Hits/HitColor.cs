namespace Velmo;

/// <summary>The light of a hit. The shader "Velmo/Hit" knows each by its number.</summary>
public enum HitColor
{
    Tap = 0,
    Hold = 1,
    Flick = 2,
    Critical = 3,

    /// <summary>For a touch that hit nothing.</summary>
    Empty = 4,
}
