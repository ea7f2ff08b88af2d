/*
 * Checks how the seconds since midnight become a step of a scene and the seconds already spent in
 * that step.
 */
namespace Velmo.Client.Tests;

public class ActionSetProgressTests
{
    [Theory]
    [InlineData("100 50 30", false, 37800, 1, 7800)]
    [InlineData("100 26", false, 37800, 2, 0)]
    [InlineData("20 10", true, 10000, 0, 1000)]
    [InlineData("20 10", true, 17000, 1, 2000)]
    [InlineData("0 0", true, 10000, 0, 0)]
    [InlineData("0 5", false, 300, 1, 300)]
    public void A_scene_has_gone_on_since_midnight(string ticks, bool repeats, double elapsed, int step, double seconds)
    {
        var detail = new ActionSetDetail
        {
            PlayType = repeats ? ActionSetDetail.ActionPlayType.Loop : ActionSetDetail.ActionPlayType.Once,
            ActionPaths = [.. ticks.Split(' ').Select(static it => new ActionSetPath { DurationTick = int.Parse(it) })],
        };
        // A tick is worth 300 seconds: the looping "20 10" lasts 9000, so 17000 leaves 8000, of
        // which the first step takes 6000 and the second has run 2000.
        Assert.Equal(new ActionSetProgress(step, seconds), ActionSetProgress.After(elapsed, detail));
    }
}
