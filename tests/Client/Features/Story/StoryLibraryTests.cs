using Velmo.Server;

namespace Velmo.Client.Tests;

public sealed class StoryLibraryTests : ServedTest
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0.1)]
    [InlineData(1_048_576, 1)]
    [InlineData(1_048_577, 1.1)]
    public void What_has_to_be_fetched_is_told_in_tenths(long bytes, double megabytes) => Assert.Equal(megabytes, StoryReadConfirmDialog.MegabytesOf(bytes));

    /// <summary>From the posters into a chapter, through its first episode, and back to what it has opened.</summary>
    [Fact]
    public void An_episode_is_told_of_once_and_skipping_it_counts_only_later()
    {
        using PlayedGame game = Open("StoryTop", player: "new");
        game.UntilSeen("The Nine O'Clock Boat");
        game.Wait(1);
        game.Tap("The Nine O'Clock Boat");
        game.UntilSeen("Cast Off");
        game.Wait(1);
        Assert.Equal(["Cast Off", "Something Knocks", "Eighty-Nine, Ninety-One", "And"], game.FindAll<StorySelectCell>().Select(static it => it.Data.StoryEpisode!.Title));
        Assert.Equal([false, true, true, true], game.FindAll<StorySelectCell>().Select(static it => it.IsLock));

        TakeLog();
        Read(game, "Cast Off");
        Skip(game);
        game.UntilSeen("Thank you for reading!");
        Assert.Equal(["POST user/{me}/story/unit_story/episode/50000"], TakeCalls());
        game.Wait(0.5);
        while (game.Sees("OK"))
        {
            game.Tap("OK");
            game.Wait(0.5);
        }

        Assert.Equal([false, false, true, true], game.FindAll<StorySelectCell>().Select(static it => it.IsLock));
        const string whole = """{"userId":1,"honorMissionType":"unit_story","episodeId":50000,"isNoSkipped":true}""";
        Assert.Equal(whole, ReadNextCall(game, "PATCH", () =>
        {
            Read(game, "Cast Off");
            game.Until(() =>
            {
                game.Tap();
                return !ScreenManager.Instance.IsActiveScreen(MenuScreenType.Scenario);
            });
        }));
        Assert.False(game.Sees("Thank you for reading!"));
    }

    /// <summary>A jar holds one visit; the way back leads to the jars first, and then as ever.</summary>
    [Fact]
    public void The_way_back_leads_from_a_visit_to_all_visits()
    {
        using PlayedGame game = Open("StorySelectVisits", player: "far");
        game.UntilSeen("Vokari and Fernhouse");
        game.Wait(1);
        game.Tap("Vokari and Fernhouse");
        game.UntilSeen("The Last of the Wind");
        Assert.Single(game.FindAll<StorySelectCell>());
        ScreenManager.Instance.BackUIScreen();
        game.UntilSeen("Vokari and Fernhouse");
        Assert.Null(ScreenManager.Instance.OnBackUIScreenOverride);
    }

    /// <summary>By keys alone: from the posters to the jars, into one of them, and out again.</summary>
    [Fact]
    public void Rounds_through_posters_and_chapters_leave_nothing_behind()
    {
        using PlayedGame game = Open("StoryTop");
        var alive = new AliveThings[4];
        for (int i = 0; i < alive.Length; i++)
        {
            foreach (string word in (string[])["A Channel for Everyone", "Vokari and Fernhouse"])
            {
                game.UntilSeen(word);
                game.Wait(1);
                game.Until(() =>
                {
                    game.Press(Key.Tab);
                    return game.FindAll<KeyFinger>().Single().Held?.GetComponentsInChildren<Text>().Exists(text => text.Content == word) == true;
                });
                game.Press(Key.Enter);
            }

            game.UntilSeen("The Last of the Wind");
            game.Wait(1);

            for (int steps = 0; steps < 2; steps++)
            {
                ScreenManager.Instance.BackUIScreen();
                game.Wait(1);
            }

            alive[i] = AliveThings.In(game);
        }

        AliveThings.CheckNoGrowth(alive[1..]);
    }

    [Fact]
    public void Episodes_that_are_read_again_and_again_leave_nothing_behind()
    {
        using PlayedGame game = Open("StorySelect");
        game.UntilSeen("Cast Off");
        game.Wait(1);
        var alive = new AliveThings[5];
        for (int i = 0; i < alive.Length; i++)
        {
            Read(game, "Cast Off");
            Skip(game);
            game.Until(static () => !ScreenManager.Instance.IsActiveScreen(MenuScreenType.Scenario));
            game.Wait(2);
            alive[i] = AliveThings.In(game);
        }

        AliveThings.CheckNoGrowth(alive[1..]);
    }

    [Fact]
    public void Menus_and_what_lies_behind_them_come_back_together()
    {
        using PlayedGame game = Open("StorySelect");
        game.UntilSeen("Cast Off");
        game.Wait(1);
        Read(game, "Cast Off");
        ScreenManager.Instance.GetLayerComponent<ScreenLayerScenario>(MenuScreenType.Scenario)!.FinishScreen();
        game.Until(static () => ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_UI)!.GetComponent<CanvasGroup>()!.Alpha is > 0 and < 1);
        Assert.Equal(CrossFader.State.Show, game.FindAll<CrossFader>().Single().CurrentState);
    }

    [Fact]
    public void Whoever_comes_back_to_a_chapter_finds_its_place()
    {
        using PlayedGame game = Open("StorySelect");
        game.UntilSeen("Cast Off");
        game.Wait(1);
        ScreenManager.Instance.PushUIScreen(MenuScreenType.StampSetting);
        game.Wait(1);
        Assert.Equal(ScreenLayerBackground.BackgroundType.Common, ScreenManager.Instance.GetCurrentBackgroundType());
        ScreenManager.Instance.BackUIScreen();
        game.UntilSeen("Cast Off");
        Assert.Equal(ScreenLayerBackground.BackgroundType.Unknown, ScreenManager.Instance.GetCurrentBackgroundType());
    }

    [Fact]
    public void Memories_are_empty_and_locked()
    {
        using PlayedGame game = Open("StorySelect");
        game.UntilSeen("Cast Off");
        game.Wait(1);
        ScreenLayerStorySelect screen = game.FindAll<ScreenLayerStorySelect>().Single();
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.StoryTop);
        game.UntilSeen("Specials");
        game.Wait(1);
        game.Tap("Memories");
        Assert.True(game.Sees("Stories of past festivals"));
        game.Tap("OK");
        game.Wait(1);
        ScreenManager.Instance.PushUIScreen(MenuScreenType.StorySelect);
        screen.SetupMemorialStory();
        game.Until(() => game.FindAll<StorySelectCell>().Any());
        game.Wait(1);
        Assert.All(game.FindAll<StorySelectCell>(), static cell => Assert.True(cell is { IsLock: true, IsNew: false }));
        game.FindAll<StorySelectCell>().First().OnClick();
        game.Wait(0.5);
        Assert.False(ScreenManager.Instance.HasDialog());
    }

    [Fact]
    public void A_second_tap_asks_nothing_and_a_missing_story_is_told_of()
    {
        using PlayedGame game = Open("StorySelect");
        game.UntilSeen("Cast Off");
        game.Wait(1);
        game.FindAll<StorySelectCell>().First().OnClick();
        Assert.False(CanvasGroup.AllowsUse(ScreenManager.Instance.SceneObject)); // A second tap would reach what lies behind the question.
        game.UntilSeen("Without voices");
        game.Wait(1);
        Assert.Single(game.FindAll<DialogBase>(includeInactive: true));
        game.Press(Key.Escape);
        game.Until(static () => !ScreenManager.Instance.HasDialog());
        Assert.True(game.Sees("Cast Off"));

        StoryReadConfirmDialog.Ask("nobody", "scenario/unitstory/nowhere", "", static _ => { });
        game.UntilSeen("This story cannot be reached");
        game.Wait(1);
        Assert.Single(game.FindAll<DialogBase>(includeInactive: true));
        game.TakeErrors();
    }

    [Fact]
    public void Ten_people_of_one_unit_take_turns()
    {
        using PlayedGame game = Open("EpisodeCharacterDialog");
        game.UntilSeen("Who is in it");
        EpisodeCharacterCell row = game.FindAll<EpisodeCharacterCell>().First();
        row.Setup(new EpisodeCharacterCell.ViewData(UnitType.mastnine, [.. Enumerable.Range(1, 10).Select(static id => MasterDataManager.Instance.GetMasterCharacter2D(id)!)]));
        Assert.Equal(9, Shown());
        row.UpdateCharacterIconPage();
        Assert.Equal(1, Shown());
        row.UpdateCharacterIconPage();
        Assert.Equal(9, Shown());

        int Shown() => row.GetComponentsInChildren<UIPartsCharacterIcon>().Count;
    }

    private static void Read(PlayedGame game, string title)
    {
        game.Tap(title);
        game.UntilSeen("Without voices");
        game.Wait(0.5);
        game.Tap("Without voices");
        game.Until(static () => ScreenManager.Instance.GetLayerComponent<ScreenLayerScenario>(MenuScreenType.Scenario) is { ScreenLayerState: ScreenLayer.State.Playing });
    }

    private static void Skip(PlayedGame game)
    {
        game.Until(() =>
        {
            game.Press(Key.Escape);
            game.Wait(0.5);
            return game.Sees("Skip the rest");
        });
        game.Wait(0.5);
        game.Tap("OK");
    }

    private string[] TakeCalls() => [.. TakeLog().Where(static call => call.Contains("/story/", StringComparison.Ordinal))];
}
