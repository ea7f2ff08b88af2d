namespace Velmo;

/// <summary>The seconds at which strings and notes move. What light, water and camera do stands in the timeline "MainTimeline".</summary>
public static class SeaScore
{
    public const float Tap = 5;

    /// <summary>The strings leap up, the lowest first.</summary>
    public const float Leap = 6.2f, LeapApart = 0.035f;

    /// <summary>The mirror breaks for good; before that it cracks twice.</summary>
    public const float Breaks = 8.85f;

    /// <summary>The first note rises out of the water, and has opened around the viewer.</summary>
    public const float Rises = 9.3f, Opens = 10.7f;

    /// <summary>How long a note flies from the water to its place.</summary>
    public const float Flight = 0.42f;

    /// <summary>Where the water breaks.</summary>
    public static readonly Vector3 Break = new(0, 0, 13);

    /// <summary>The water swallows the notes one after the other, the near ones first.</summary>
    public static float FallsAt(int note) => 5.1f + 0.018f * SeaStaff.Lanterns[note].Z + 0.04f * note;

    /// <summary>In the order of the cards, a tenth apart: that makes a tune of them.</summary>
    public static float LandsAt(int note) => 6.72f + 0.1f * note;
}
