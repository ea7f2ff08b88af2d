/*
 * Adds one line to a chart that has no faults for easy and normal and looks at what ChartCheck
 * says, so that a fault can be traced to that line. At 120 beats a minute a bar lasts 2 s, so the
 * added notes of bar 3 begin at 6.00 s.
 */
using Velmo.Content.Charts;

namespace Velmo.Content.Tests;

public sealed class ChartCheckTests
{
    /// <summary>A tap on the left every two seconds, skills and a fever.</summary>
    private static readonly string Sound = string.Join('\n',
    [
        "#BPM01: 120", "#00008:01", "#0101f:11", "#0151f:21",
        .. from bar in Enumerable.Range(1, 20) select $"#{bar:000}12:14",
        .. from bar in (int[])[1, 5, 9, 13, 17] select $"#{bar:000}10:41",
    ]);

    /// <summary>
    /// The difficulty picks the limits, so the same line may be fine for one and a fault for
    /// another.
    /// </summary>
    private static IReadOnlyList<string> FaultsWith(string line, MusicDifficulty difficulty) =>
        ChartCheck.Faults($"{Sound}\n{line}\n", ChartLimits.All.Single(limits => limits.Difficulty == difficulty));

    /// <summary>
    /// The tap of each bar covers lanes 2 to 5. A hold on lane 7 leaves lane 6 free and passes,
    /// while one on lane 6 is refused below.
    /// </summary>
    [Theory]
    [InlineData(MusicDifficulty.easy, "#00312:00140000")]
    [InlineData(MusicDifficulty.normal, "#00317:13")]
    [InlineData(MusicDifficulty.normal, "#003370:13002300")]
    public void A_sound_chart_has_no_faults(MusicDifficulty difficulty, string line) => Assert.Empty(FaultsWith(line, difficulty));

    /// <summary>
    /// The digits after the colon split the bar into equal parts: in eight pairs the second falls
    /// at 6.25 s, in four pairs the third at 7.00 s. Some faults need the tap already there: three
    /// new presses within the second make four. The last case adds nothing, since hard also asks
    /// for a critical note.
    /// </summary>
    [Theory]
    [InlineData(MusicDifficulty.easy, "#00317:14", "at 6.00 s one finger cannot reach the next note")]
    [InlineData(MusicDifficulty.easy, "#00312:0014000000000000", "at 6.25 s one finger cannot reach the next note")]
    [InlineData(MusicDifficulty.easy, "#00312:00001300", "at 7.00 s a note is 3 lanes wide, not 4")]
    [InlineData(MusicDifficulty.normal, "#00317:13\n#0031a:13", "at 6.00 s two hands cannot reach the next note")]
    [InlineData(MusicDifficulty.normal, "#00317:0013131300000000", "at 6.00 s 4 presses come in one second, not 3")]
    [InlineData(MusicDifficulty.normal, "#003360:13002300", "at 6.00 s a note lies beside a hold without a free lane between them")]
    [InlineData(MusicDifficulty.normal, "#00314:13", "at 6.00 s two notes share a lane")]
    [InlineData(MusicDifficulty.normal, "#003370:13", "at 6.00 s a hold never ends")]
    [InlineData(MusicDifficulty.normal, "#01910:41", "there are 6 skill marks, not 5")]
    [InlineData(MusicDifficulty.normal, "#0121f:11", "there must be one beginning of the fever and, after it, one start")]
    [InlineData(MusicDifficulty.hard, "", "it lacks a critical note")]
    public void A_broken_rule_is_named_with_its_time(MusicDifficulty difficulty, string line, string fault) =>
        Assert.Contains(fault, FaultsWith(line, difficulty));
}
