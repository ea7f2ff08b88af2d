/*
 * Takes a new player through the openings, the choice of a unit and the guided tour of home, and
 * checks the result of a live that the server was not told about. Begin starts the FirstRun scene
 * at a given status, so a test can enter midway. SkipStory and TellName pass the stops that come
 * up more than once, and TutorialManager.CurrentStatus shows how far the player has come.
 */
namespace Velmo.Client.Tests;

/// <summary>The whole way of a new player, station by station.</summary>
public sealed class FirstRunTests : ServedTest
{
    [Fact]
    public void A_live_that_the_server_does_not_know_shows_what_was_played_and_reports_nothing()
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("Any song, at your own pace");
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        UserDataManager player = UserDataManager.Instance;
        // Both the boot data and the result are put in place before the screen changes, because no
        // live was played that could have left them.
        player.FreeLiveBootData = new FreeLiveBootData(1, "easy", MasterDataManager.Instance.GetMasterMusicAll(1)!.musicVocals![0].id, player.information!.userGamedata!.deck, [0, 1, 2, 3, 4]);
        player.FreeLiveResultData = new FreeLiveResultData(new LiveScore { totalScore = 4321, perfectCount = 17, maxCombo = 9, life = 1000 });
        // Throws away what was logged so far, so the check at the end sees only calls made from
        // the result screen on.
        TakeLog();
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.FreeLiveResult);
        game.UntilSeen("Tap to go on");
        game.Tap();
        game.Until(() => game.Texts.Contains("OK"));
        // The screen may show more than these two; 4321 has to appear with its thousands
        // separator.
        Assert.Superset(new HashSet<string> { "4,321", "17" }, game.Texts.ToHashSet());
        game.Tap("OK");
        game.UntilSeen("Any song, at your own pace");
        Assert.DoesNotContain(TakeLog(), static call => call.Contains("/live/", StringComparison.Ordinal));
    }

    [Fact]
    public void The_second_opening_asks_for_the_name_and_leads_to_the_questions()
    {
        using PlayedGame game = Begin(TutorialStatus.opening_2);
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
        // The button that confirms the choice bears the same words as the one that makes it, hence
        // the second tap.
        game.Tap("These ones!");
        SkipStory(game);
        TellName(game);
        // SkipStory takes any story that is playing, so the step number has to tell that the
        // second one is reached.
        game.Until(static () => TutorialManager.Instance.Seq == 3);
        SkipStory(game);
        game.Until(() => game.FindAll<DownloadConfirmDialog>().Any());
        Assert.Equal(TutorialStatus.mastnine_opening, TutorialManager.CurrentStatus);
        game.Tap("OK");
        game.Until(() => game.FindAll<ScreenLayerHome>().Any(static it => it.ScreenLayerState == ScreenLayer.State.Playing));
        game.TakeGifts();
        game.Until(() => game.FindAll<UIPartsTutorialCursor>().Any());
        Assert.Equal(TutorialStatus.summary, TutorialManager.CurrentStatus);
        // Taps again at each check until the status is end, so the number of steps in the tour
        // does not matter.
        game.Until(() =>
        {
            game.Tap();
            return TutorialManager.CurrentStatus == TutorialStatus.end;
        });
        Assert.All(game.TakeErrors(), static error => Assert.Contains("voice", error)); // The stand-ins of episodes have none.
    }

    /// <summary>
    /// The status travels as the text of its name, such as "unit_select".
    /// </summary>
    private PlayedGame Begin(TutorialStatus status) => OpenScene(nameof(FirstRun), new() { ["status"] = $"{status}" });

    /// <summary>
    /// Confirms the name as the dialog offers it, without typing one.
    /// </summary>
    private static void TellName(PlayedGame game)
    {
        game.UntilSeen("What shall we call you");
        game.Tap("OK");
    }

    /// <summary>
    /// Escape does not end the story by itself: it raises a question with two buttons, and OK there
    /// confirms the skip.
    /// </summary>
    private static void SkipStory(PlayedGame game)
    {
        game.Until(() => game.FindAll<ScenarioPlayer>().Any(static it => it.IsPlaying));
        game.Wait(1);
        game.Press(Key.Escape);
        game.Until(() => game.FindAll<Common2ButtonDialog>().Any());
        game.Tap("OK");
    }
}
