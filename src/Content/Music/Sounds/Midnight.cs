using static Velmo.Content.Music.Noises;

namespace Velmo.Content.Music;

/// <summary>What happens at midnight in the town clock, second by second: its movie and its sound keep to it.</summary>
internal static class Midnight
{
    public const float Beat = 0.625f, FirstStroke = 2 * Beat, StrokeGap = Beat / 2;

    /// <summary>When the bird sits down, and from when to when it holds up the clock.</summary>
    public const float Landing = 9 * Beat, Stop = 11 * Beat, LastStroke = Stop + 4 * Beat;

    private const int Strokes = 12;

    public static float[] Sound() => InTurn(
    [
        .. Enumerable.Range(0, Strokes).Select(static i => ((double)(FirstStroke + i * StrokeGap), TowerBell("D4", i == Strokes - 1 ? 3 : 1.6, -17))),
        .. Enumerable.Range(1, 11).Concat(Enumerable.Range(15, 3)).Select(static i => ((double)(i * Beat), Chime.Tick(2600, 2300, 0.008, -21))),
        (Landing - 1.5, StorySounds.Common["SE_STORY_WINGS"]().Samples),
        (Stop + 1.1f * Beat, StorySounds.Common["SE_STORY_PEEP"]().Samples),
        (LastStroke, StorySounds.Common["SE_STORY_BELOW"]().Samples),
    ]);
}
