namespace Velmo;

/// <summary>What lies in front of what, by sorting order. Notes stand at 0, the nearer ones in front.</summary>
public static class FieldOrder
{
    public const int Floor = -101;
    public const int LaneFlashes = -50;
    public const int Ribbons = -30;
    public const int PairBars = -20;
    public const int HitGlows = -15;
    public const int JudgmentLine = -10;

    /// <summary>Behind the notes, so that no hit hides the next one.</summary>
    public const int Hits = -5;
}
