/*
 * Plays two result screens in a served game and measures when their numbers change. Both tests
 * wait until the layer is Playing, read texts through Number or Power, and compare game time with
 * a schedule. Plain strips the markup first, because int.Parse would fail on tags.
 */
namespace Velmo.Client.Tests;

/// <summary>How long results take, and how a tap ends them.</summary>
public sealed class GrowthResultTests : ServedTest
{
    [Fact]
    public void The_first_level_takes_half_a_second_and_each_further_one_a_tenth()
    {
        using PlayedGame game = Open("PracticeResult");
        game.Until(() => game.FindAll<ScreenLayerPracticeResult>().Any(static it => it.ScreenLayerState == ScreenLayer.State.Playing));
        double begun = game.Time;
        int first = Number(game, "cardLvText"), last = UserDataManager.Instance.GetCard(3)!.level;
        List<double> times = [];
        // Entry i of times is the moment when the text first went beyond level first + i, so the
        // check below can derive its due time from i.
        for (int level = first; level < last; level++)
        {
            game.Until(() => Number(game, "cardLvText") > level);
            times.Add(game.Time);
        }

        Assert.Equal(last, Number(game, "cardLvText"));
        // What is left is the delay. The third new level (i = 2) is due 0.5 + 0.2 = 0.7 seconds
        // after the start and may come up to 0.08 late, but not early.
        Assert.All(times.Select((time, i) => time - begun - 0.5 - i * 0.1), static late => Assert.InRange(late, 0, 0.08));
    }

    [Fact]
    public void A_lesson_lifts_the_rank_first_and_then_the_numbers()
    {
        using PlayedGame game = Open("MasterLessonResult");
        game.Until(() => game.FindAll<ScreenLayerMasterLessonResult>().Any(static it => it.ScreenLayerState == ScreenLayer.State.Playing));
        game.FindAll<ScreenLayerMasterLessonResult>().First().OnClickScreen();
        game.Step();
        int rank = Number(game, "masterRankText");
        int power = Power();
        game.Wait(0.25);
        double begun = game.Time;
        game.Until(() => Number(game, "masterRankText") > rank);
        Assert.InRange(game.Time - begun, 0.19, 0.27);
        Assert.InRange(Power() - power, 0, 20);
        game.Wait(0.5);
        int end = Power();
        Assert.True(end > power);
        game.Wait(1);
        // An equal value a second later shows that the counting had ended, not merely paused
        // between two reads.
        Assert.Equal(end, Power());

        int Power() => int.Parse(Plain(game.FindAll<UIPartsNumberChanger>().First(static it => it.SceneObject.Name == "totalParam")
            .SceneObject.GetComponentsInChildren<Text>().First(static it => it.SceneObject.Name == "numberAfterText").Content).Replace(",", ""));
    }

    /// <summary>
    /// Only the part before a slash counts: "12/60" gives 12, and a text without a slash is parsed
    /// whole.
    /// </summary>
    private static int Number(PlayedGame game, string name) =>
        int.Parse(Plain(game.FindAll<Text>().First(it => it.SceneObject.Name == name).Content).Split('/')[0]);

    private static string Plain(string markup) => System.Text.RegularExpressions.Regex.Replace(markup, "<.*?>", "");
}
