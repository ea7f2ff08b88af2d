namespace Velmo.Client.Tests;

/// <summary>The whole way of a new player, station by station.</summary>
public sealed class FirstRunTests : ServedTest
{
    [Fact]
    public void A_first_live_ends_in_its_result_and_the_way_goes_on()
    {
        using PlayedGame game = Begin(TutorialStatus.gameplay);
        game.UntilSeen("Touch a note");
        foreach (string page in (string[])["Next", "Next", "Next", "Close"]) game.Tap(page);
        game.Wait(1);
        game.Press(Key.Escape);
        game.UntilSeen("Skip the rest");
        TakeLog();
        game.Tap("OK");
        game.UntilSeen("Tap to go on");
        game.Tap();
        game.Until(() => game.Texts.Contains("OK"));
        Assert.DoesNotContain(TakeLog(), static call => call.Contains("/live/"));
        game.Tap("OK");
        game.Until(static () => TutorialManager.CurrentStatus == TutorialStatus.opening_2);
        SkipStory(game);
        TellName(game);
        game.UntilSeen("Where do");
        Assert.Equal(TutorialStatus.unit_select, TutorialManager.CurrentStatus);
    }

    [Fact]
    public void Whoever_has_chosen_hears_two_stories_and_is_led_through_home()
    {
        using PlayedGame game = Begin(TutorialStatus.unit_select);
        game.UntilSeen("Where do");
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.TutorialUnitSelect);
        game.Until(() => game.FindAll<TutorialUnitSelectVelmoInfo>().FirstOrDefault()?.CurrentStatus == TutorialUnitSelectVelmoInfo.Status.Ready);
        game.Tap("These ones!");
        game.UntilSeen("Shall their name");
        game.Tap("These ones!");
        SkipStory(game);
        TellName(game);
        game.Until(static () => TutorialManager.Instance.Seq == 3);
        SkipStory(game);
        game.Until(() => game.FindAll<DownloadConfirmDialog>().Any());
        Assert.Equal(TutorialStatus.mastnine_opening, TutorialManager.CurrentStatus);
        game.Tap("OK");
        game.Until(() => game.FindAll<UIPartsTutorialCursor>().Any());
        Assert.Equal(TutorialStatus.summary, TutorialManager.CurrentStatus);
        game.Until(() =>
        {
            game.Tap();
            return TutorialManager.CurrentStatus == TutorialStatus.end;
        });
        Assert.All(game.TakeErrors(), static error => Assert.Contains("voice", error)); // The stand-ins of episodes have none.
    }

    private PlayedGame Begin(TutorialStatus status) => OpenScene(nameof(FirstRun), new() { ["status"] = $"{status}" });

    private static void TellName(PlayedGame game)
    {
        game.UntilSeen("What shall we call you");
        game.Tap("OK");
    }

    private static void SkipStory(PlayedGame game)
    {
        game.Until(() => game.FindAll<ScenarioPlayer>().Any(static it => it.IsPlaying));
        game.Wait(1);
        game.Press(Key.Escape);
        game.Until(() => game.FindAll<Common2ButtonDialog>().Any());
        game.Tap("OK");
    }
}
