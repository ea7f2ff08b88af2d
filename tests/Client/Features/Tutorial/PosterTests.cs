/*
 * Covers the draw of a unit from the answers, the question screen and the screen that shows all
 * five. The first test calls LotteryUnit directly with a count for each unit. The others open the
 * question screen, and two go on to the selection, where turning takes time, so they wait for a
 * text or for the status Ready before they act.
 */
namespace Velmo.Client.Tests;

/// <summary>The poster on which a new player finds a unit: three questions, then all five.</summary>
public sealed class PosterTests : ServedTest
{
    [Theory]
    [InlineData(new[] { 1, 0, 1, 1, 0 }, 3)]
    [InlineData(new[] { 1, 0, 0, 2, 0 }, 1)]
    [InlineData(new[] { 0, 0, 3, 0, 0 }, 1)]
    [InlineData(new[] { 0, 2, 0, 0, 2 }, 1)]
    public void Who_was_chosen_twice_is_recommended_or_anybody_who_was_chosen(int[] answers, int possible)
    {
        KeyValuePair<UnitType, int>[] map = [.. TutorialUnits.All.Zip(answers, KeyValuePair.Create)];
        // So many draws make it all but certain that each unit with a fair chance turns up, and
        // one that must not be drawn would show too.
        HashSet<UnitType> seen = [.. Enumerable.Range(0, 200).Select(_ => ScreenLayerTutorialUnitQuestion.LotteryUnit(map))];
        // Candidates are the units with the highest count. For 1 0 1 1 0 these are three and all
        // must turn up; for 0 2 0 0 2 two units tie, but only the first may be drawn, which is why
        // Take cuts the list to one.
        Assert.Equal(map.Where(it => it.Value == Math.Max(1, answers.Max())).Take(possible).Select(static it => it.Key), seen.Order().OrderBy(TutorialUnits.NumberOf));
    }

    [Fact]
    public void Three_answers_pluck_out_a_unit()
    {
        using PlayedGame game = Open("TutorialUnitQuestion");
        foreach (UnitType answer in (UnitType[])[UnitType.tockthread, UnitType.fernhouse, UnitType.tockthread])
        {
            game.Until(() => game.FindAll<TutorialUnitQuestionIcon>().Any(it => it.TapEnable && it.Unit == answer));
            TutorialUnitQuestionIcon icon = game.FindAll<TutorialUnitQuestionIcon>().Single(it => it.Unit == answer);
            // The middle answer is given by key and the others by finger, so both kinds of input
            // are covered.
            if (answer == UnitType.fernhouse) game.Press(Key.Digit2);
            else game.TapAt(ScreenManager.Instance.RenderCamera!.WorldToScreen(icon.Transform.Position).AsVector2(), PointerDevice.Finger);
            game.Wait(0.5); // Some answers were still appearing.
            // Until the next question is ready no icon takes a tap, so one question cannot be
            // answered twice.
            Assert.All(game.FindAll<TutorialUnitQuestionIcon>(), static it => Assert.False(it.TapEnable));
        }

        // The text of tockthread, which two of the three answers named.
        game.UntilSeen("Four apprentices");
    }

    [Fact]
    public void The_five_go_round_and_only_a_real_flick_turns_them()
    {
        using PlayedGame game = Open("TutorialUnitQuestion");
        game.UntilSeen("Show me all five");
        game.Tap("Show me all five");
        UntilReady("The night ferry");
        game.TapButton("leftButton");
        UntilReady("Four apprentices");
        game.TapButton("rightButton");
        UntilReady("The night ferry");

        ScreenLayerTutorialUnitSelect screen = game.FindAll<ScreenLayerTutorialUnitSelect>().Single();
        // A flick of 32 is still too short in either direction, while the 33 below turns the
        // poster.
        foreach (float way in (float[])[32, -32]) screen.OnFlick(new PointerGestureData { FlickVector = new Vector2(way, 0) });
        game.Wait(1);
        Assert.True(game.Sees("The night ferry"));
        screen.OnFlick(new PointerGestureData { FlickVector = new Vector2(-33, 0) });
        UntilReady("Their greenhouse");

        // Waits for Ready as well as the text, because the text can be seen while the poster is
        // still turning.
        void UntilReady(string text) => game.Until(() => game.Sees(text) && game.FindAll<TutorialUnitSelectVelmoInfo>().Single().CurrentStatus == TutorialUnitSelectVelmoInfo.Status.Ready);
    }

    [Fact]
    public void Turning_the_poster_leaves_nothing_behind()
    {
        using PlayedGame game = Open("TutorialUnitQuestion");
        var alive = new List<AliveThings>();
        for (int round = 0; round < 5; round++)
        {
            game.UntilSeen("Where do");
            game.Wait(1);
            Change(MenuScreenType.TutorialUnitSelect);
            game.UntilSeen("The night ferry");
            game.Wait(2);
            alive.Add(AliveThings.In(game));
            Change(MenuScreenType.TutorialUnitQuestion);
        }

        // Leaves out the first round, in which things are loaded for the first time, and compares
        // the other four.
        AliveThings.CheckNoGrowth([.. alive[1..]]);

        void Change(MenuScreenType screen)
        {
            game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
            ScreenManager.Instance.ChangeUIScreen(screen);
        }
    }
}
