namespace Velmo;

/// <summary>Where the dancers of a song stand: the first in front, the others in rows behind. Only so many members of a deck dance as a song has dancers.</summary>
internal static class DanceFormation
{
    private static readonly Vector2[][] Points =
    [
        [new(0, 0)],
        [new(-18, 0), new(18, 0)],
        [new(0, -8), new(-28, 8), new(28, 8)],
        [new(-16, -9), new(16, -9), new(-42, 9), new(42, 9)],
        [new(0, -17), new(-26, -1), new(26, -1), new(-57, 17), new(57, 17)],
    ];

    /// <summary>Everyone stands where the slots of the deck are.</summary>
    public static int[] Default => [0, 1, 2, 3, 4];

    /// <summary>Around the middle of the stage, as the audience sees it; none for a number of dancers that no stage has.</summary>
    public static ReadOnlySpan<Vector2> PointsOf(int dancerCount) => dancerCount >= 1 && dancerCount <= Points.Length ? Points[dancerCount - 1] : [];
}
