namespace Velmo;

/// <summary>What a note looks like. The shader "Velmo/Note" knows each by its number.</summary>
public enum NoteFace
{
    Tap = 0,
    Hold = 1,

    /// <summary>A note head on a line across the ribbon.</summary>
    Point = 2,

    /// <summary>Peaked in the middle; the two after it on the side that they fly to.</summary>
    Flick = 3,
    FlickLeft = 4,
    FlickRight = 5,

    /// <summary>What rises from a flick.</summary>
    Arrow = 6,
}
