namespace Velmo.Content.Charts;

/// <summary>What a difficulty may ask of the player.</summary>
/// <param name="Levels">The lowest and the highest play level.</param>
/// <param name="PressesPerSecond">The most taps, flicks and starts of holds in any second.</param>
/// <param name="SameHand">Seconds after which a hand can press again.</param>
/// <param name="Narrowest">Lanes of the narrowest note.</param>
internal sealed record ChartLimits(MusicDifficulty Difficulty,
    (int Lowest, int Highest) Levels, int PressesPerSecond, double SameHand, int Narrowest)
{
    public static readonly IReadOnlyList<ChartLimits> All =
    [
        new(MusicDifficulty.easy, (5, 8), 2, 0.5, 4),
        new(MusicDifficulty.normal, (9, 13), 3, 0.33, 3),
        new(MusicDifficulty.hard, (14, 18), 5, 0.25, 3),
        new(MusicDifficulty.expert, (20, 26), 8, 0.17, 2),
        new(MusicDifficulty.master, (27, 31), 11, 0.13, 2),
    ];

    /// <summary>Easy charts are for one finger, or for the mouse.</summary>
    public int Hands => Difficulty == MusicDifficulty.easy ? 1 : 2;

    /// <summary>Whether charts use everything there is: flicks to all sides, curved holds with points, critical notes.</summary>
    public bool IsRich => Difficulty >= MusicDifficulty.hard;

    public string Name => Difficulty.ToString();
}
