/*
 * Runs whole stories in a served game: a test opens a menu, starts a story through
 * ScenarioUtility, reads it to its end and looks at what the menu gets back. Read does the reading
 * for most of them, by pressing keys until the story screen is gone. The tests cover the order of
 * the callbacks, objects left over after many stories, the music, and bundles that are lost or
 * damaged.
 */
namespace Velmo.Client.Tests;

/// <summary>Stories on their screen, from a menu and back to it.</summary>
public class StoryScreenTests : ServedTest
{
    private const string Menu = "LiveTop", Story = "mastnine_01_01";

    private static readonly string Bundle = AssetBundleNames.GetUnitStoryScenarioBundleName("mastnine_01");

    private static ScreenManager Screens => ScreenManager.Instance;

    private static SoundManager Sounds => SoundManager.Instance;

    /// <summary>
    /// Both rounds attach the same five hooks, yet the expected list holds each word once. The
    /// second round calls SetupScenario again after attaching them, and that must drop the hooks
    /// set on the screen as well as the two callbacks given to PlayScenario.
    /// </summary>
    [Fact]
    public void Hooks_hear_in_turn_what_becomes_of_a_story_and_never_of_the_next_one()
    {
        using PlayedGame game = Open(Menu);
        List<string> told = [];
        for (int round = 0; round < 2; round++)
        {
            ScreenLayerScenario screen = ScenarioUtility.PlayScenario(Bundle, "", Story, () => told.Add("leaves"), () => told.Add("read"));
            screen.OnStartScenario = () => told.Add("starts");
            screen.OnScenarioLayerExited = () => told.Add("left");
            screen.OnScenarioLayerUnloadAll = () => told.Add("all gone");
            if (round == 1) screen.SetupScenario(Story, Bundle, "");
            Read(game);
            game.Wait(1);
        }

        Assert.Equal(["starts", "leaves", "all gone", "read", "left"], told);
        Assert.False(Screen.StaysAwake);
    }

    [Fact]
    public void Ten_rounds_of_all_kinds_of_stories_leave_nothing_behind()
    {
        using PlayedGame game = Open("Home");
        AreaObjectCharacter talker = game.FindTalker();
        var alive = new AliveThings[10];
        for (int round = 0; round < alive.Length; round++)
        {
            // Each round has a unit story, a card story, a unit story that is skipped and a talk
            // with somebody in the area, so a leak in one of these ways shows as growth from round
            // to round.
            Play(Bundle, Story);
            Play(AssetBundleNames.GetCardStoryScenarioBundleName("card_013"), "card_013_01");
            Play(Bundle, Story, skips: true);
            talker.OnClick!(talker);
            Read(game);
            // The objects are counted when the header is back and the experience animation is
            // over, or a round could be measured halfway through a change of screens.
            game.Until(static () => Screens.IsActiveScreen(MenuScreenType.Header) && !Screens.IsActiveScreen(MenuScreenType.AreaExpAnimation));
            game.Wait(1);
            alive[round] = AliveThings.In(game);
        }

        // The first round is left out, since what it loads and keeps for later would look like
        // growth.
        AliveThings.CheckNoGrowth(alive[1..]);

        void Play(string bundle, string story, bool skips = false)
        {
            ScenarioUtility.PlayScenario(bundle, "", story, null);
            Read(game, skips);
            game.Wait(1);
        }
    }

    [Fact]
    public void The_music_from_before_a_story_comes_back_after_it()
    {
        using PlayedGame game = Open(Menu);
        game.Until(static () => Sounds.GetCurrentBGMName().Length > 0);
        string before = Sounds.GetCurrentBGMName();
        Sounds.Load("loops", SilentSounds.Write(["night_ferry", "quiet"]));
        ScreenLayerScenario screen = ScenarioUtility.PlayScenario(Bundle, "", Story, null);
        game.Until(() => screen.Player.IsPlaying);
        // Swaps the steps of the running story for two tunes and a line that waits. The line holds
        // the story open while the music is checked, and PlayAt starts the new steps from the
        // first one.
        screen.Player.CurrentSceneData.Snippets =
        [
            .. new[] { "night_ferry", "quiet" }.Select(static (_, i) => new ScenarioSnippet { Action = ScenarioSnippet.ActionType.Sound, ReferenceIndex = i }),
            new ScenarioSnippet { Action = ScenarioSnippet.ActionType.Talk, ProgressBehavior = ScenarioSnippet.ProgressType.WaitFinished },
        ];
        screen.Player.CurrentSceneData.SoundData = [new() { Bgm = "night_ferry" }, new() { Bgm = "quiet" }];
        screen.Player.PlayAt(0, screen.FinishScreen);
        game.Wait(0.5);
        // Two tunes were started, but the stack stands at 1: the second takes the place of the
        // first and does not pile up on it. After the story it must be back at 0.
        Assert.Equal(("quiet", 1), (Sounds.GetCurrentBGMName(), Sounds.GetCurrentBGMStack()));
        Read(game);
        game.Wait(1);
        Assert.Equal((before, 0), (Sounds.GetCurrentBGMName(), Sounds.GetCurrentBGMStack()));
    }

    [Theory]
    [InlineData("", "nobody_wrote_it", false)]
    [InlineData("scenario/unitstory/lost", Story, false)]
    [InlineData(null, Story, true)] // The line is lost while it is fetched.
    public void A_story_that_cannot_be_had_leads_back(string? bundle, string story, bool isFetched)
    {
        using PlayedGame game = Open(Menu);
        if (isFetched)
        {
            // The copy from earlier has to go, or the story could be read from disk and the
            // failing request would never be made.
            AssetBundleManager.Instance.DeleteBundle(Bundle);
            Faults.Set("GET */scenario/*", new Velmo.Server.Fault { Status = 500 });
        }

        bool hasRead = false;
        game.Until(static () => Sounds.GetCurrentBGMName().Length > 0);
        string music = Sounds.GetCurrentBGMName();
        ScenarioUtility.PlayScenario(bundle ?? Bundle, "", story, null, () => hasRead = true);
        // A failed fetch is answered with "Cancel", a story or bundle that does not exist with
        // "OK".
        string answer = isFetched ? "Cancel" : "OK";
        game.Until(() => game.Texts.Contains(answer));
        game.Tap(answer);
        game.Until(static () => !Screens.IsActiveScreen(MenuScreenType.Scenario));
        game.Wait(0.5);
        Assert.Equal((false, music), (hasRead, Sounds.GetCurrentBGMName()));
        Assert.NotEmpty(game.TakeErrors());
        // Tapping a button of the menu shows that it takes input again and that no dialog is left
        // in front of it.
        game.Tap("Free Live");
    }

    [Fact]
    public void A_story_is_told_without_the_person_the_place_and_the_voices_that_are_damaged()
    {
        using PlayedGame game = Open("StoryTop"); // Nobody stands there who is already loaded.
        const string place = "deck_night";
        string voices = AssetBundleNames.GetTutorialStoryVoiceBundleName("op_00");
        int ends = 0;
        // The first telling uses whole files and brings them into the folder, where the loop then
        // finds them.
        Tell();
        foreach (string bundle in (string[])[voices, AssetBundleNames.GetScenarioBackgroundName(place), AssetBundleNames.GetLive2DModelName("chr_001")])
        {
            // On disk the slashes of a bundle name are dots. Single fails the test if a file is
            // missing or there twice, so nothing goes undamaged unnoticed.
            string file = Directory.GetFiles(Folder, bundle.Replace('/', '.'), SearchOption.AllDirectories).Single();
            // Keeps the first 200 bytes, so the file is still there but breaks off early.
            Kt.FileUtility.WriteAllBytes(file, File.ReadAllBytes(file)[..200]);
        }

        // Empties the list, so the error looked for below must come from the second telling.
        game.TakeErrors();
        Tell();
        Assert.Contains(game.TakeErrors(), static it => it.Contains("ModelLoadError:chr_001", StringComparison.Ordinal));
        Assert.Equal(2, ends);

        void Tell()
        {
            ScenarioUtility.PlayScenario(Bundle, voices, Story, null, () => ends++).Player.OverwriteBackgroundName = place;
            Read(game);
            game.Wait(1);
        }
    }

    private static void Read(PlayedGame game, bool skips = false)
    {
        // No key is pressed before a player is playing and the loading circle is gone, so the keys
        // reach a story that can take them.
        game.Until(() => game.FindAll<ScenarioPlayer>().Any(static it => it.IsPlaying) && !game.FindAll<UIPartsLoadingCircle>().Any());
        if (skips)
        {
            game.Press(Key.Escape);
            game.Until(() => game.Texts.Contains("OK"));
            game.Tap("OK");
        }

        game.Until(() =>
        {
            // Space is pressed again at each check, because a line needs one press to complete it
            // and another to end it. A skipped story has already been answered with OK and needs
            // no keys.
            if (!skips) game.Press(Key.Space);
            return !Screens.IsActiveScreen(MenuScreenType.Scenario);
        });
    }
}
