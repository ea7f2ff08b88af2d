/*
 * Brings singers onto the menu screens and checks what they say, where they stand, what is
 * downloaded for them and what remains once they have gone. Most tests open a screen and call
 * Meet, which returns the talk window when somebody has begun to speak; then they touch, switch or
 * leave. Leftovers are judged by the models still in the scene and by CountBundles, which asks the
 * shared asset and sound managers about the 26 singers' bundles. Switching steps through the ids
 * with "% 26 + 1", so 25 leads to 26 and 26 back to 1.
 */
namespace Velmo.Client.Tests;

public class SingerTests : ServedTest
{
    /// <summary>
    /// Points on the screen: on the singer, beside the singer at the same height, and on the talk
    /// window. They depend on the layout and must move with it.
    /// </summary>
    private static readonly Vector2 Body = new(430, 720), Air = new(700, 720), Words = new(430, 138);

    private static ScreenManager Manager => ScreenManager.Instance;

    [Fact]
    public void Ten_touches_are_answered_without_a_line_twice_running_and_one_beside_the_body_is_not()
    {
        using PlayedGame game = Open("LiveTop");
        TalkWindow words = Meet(game);
        for (int i = 0; i < 10; i++)
        {
            // Read anew before each touch, so a line is compared with the one directly before it.
            // An older line may come back.
            string before = words.Words;
            game.TapAt(Body, i % 2 == 0 ? PointerDevice.Mouse : PointerDevice.Finger);
            Assert.NotEqual(before, words.Words);
        }

        // The tenth line is still being written out. A touch on the window completes it, which the
        // next check confirms.
        Assert.False(words.IsEndShowWords());
        game.TapAt(Words, PointerDevice.Finger);
        Assert.True(words.IsEndShowWords());

        string last = words.Words;
        game.TapAt(Air);
        Assert.Equal(last, words.Words);

        game.Tap("Free Live");
        game.UntilSeen("Choose a song");
        // Inactive objects count too, so a singer who was merely hidden would keep this waiting.
        game.Until(() => !game.FindAll<Model2D>(includeInactive: true).Any());
        game.TapButton("backUIScreenButton");
        Meet(game);
    }

    [Fact]
    public void A_singer_steps_aside_for_the_rank_missions_and_speaks_again_afterwards()
    {
        using PlayedGame game = Open("Model2DCharacter");
        string greeting = Meet(game).Words;
        var singer = (RectTransform)game.FindAll<UIPartsModel2DCharacterViewer>().Single().Transform;
        Assert.Equal(-530, singer.AnchoredPosition.X);

        game.Tap("CharacterRankMission");
        // The singer moves 70 units to the left for the missions, and the greeting must vanish
        // with the move.
        Assert.Equal(-600, singer.AnchoredPosition.X);
        Assert.False(game.Sees(greeting));

        game.Tap("LiveTop");
        Assert.Equal(-530, singer.AnchoredPosition.X);
        Assert.NotEqual(greeting, game.FindAll<TalkWindow>().Single().Words);
    }

    [Fact]
    public void Whoever_leaves_at_any_moment_leaves_nothing_behind()
    {
        using PlayedGame game = Open("Model2DCharacter");
        Meet(game);
        Model2DCharacterPage page = game.FindAll<Model2DCharacterPage>().Single();
        // Runs through 0 to 12 frames one by one, then 20, 28, 36, 44 and 52, so leaving is tried
        // most densely in the first moments of loading.
        for (int frames = 0; frames < 60; frames += frames < 12 ? 1 : 8)
        {
            page.Show("LiveTop");
            game.Step(frames);
            page.Show("Home");
            // Waits for the asset manager to be idle as well. A download that ended later could
            // otherwise bring in a bundle after the count.
            game.Until(static () => !Manager.IsActiveScreen(MenuScreenType.Model2DCharacter) && !AssetManager.Instance.IsActive);
            game.Wait(0.2);
            Assert.Empty(game.FindAll<Model2D>(includeInactive: true));
            Assert.Equal(0, CountBundles());
        }
    }

    [Fact]
    public void Rounds_through_title_and_menus_leave_nothing_behind()
    {
        // The server must be running with this content before Play starts the client.
        StartServerWith(SmallContent.Folder);
        using PlayedGame game = Play();
        List<(int, int, int)> alive = [];
        for (int round = 0; round < 4; round++)
        {
            game.EnterAsNewPlayer();
            for (int i = 0; i < 3; i++)
            {
                Meet(game);
                ScreenLayerModel2DCharacter screen = game.FindAll<ScreenLayerModel2DCharacter>().Single();
                screen.ChangeCharacter(screen.GetCharacterId() % 26 + 1);
            }

            Meet(game);
            game.TapButton("backUIScreenButton");
            game.UntilSeen("Tap to start");
            game.Wait(5);
            alive.Add((game.FindAll<Component>(includeInactive: true).Count(), Model2DManager.Instance!.RenderStudios.Count, CountBundles()));
        }

        // Compares the second round with the fourth. The first is passed over because it also
        // creates what is made once and then stays.
        Assert.Equal(alive[1], alive[^1]);
    }

    [Fact]
    public void Of_several_wishes_the_last_is_met_and_nothing_is_fetched_that_is_not_needed()
    {
        using PlayedGame game = Open("Model2DCharacter");
        Meet(game);
        ScreenLayerModel2DCharacter screen = game.FindAll<ScreenLayerModel2DCharacter>().Single();
        int first = screen.GetCharacterId();
        // Four ids other than the present one: if that is 2, these are 1, 3, 4 and 5.
        int[] others = [.. Enumerable.Range(1, 26).Where(id => id != first).Take(4)];
        TakeLog();
        // No waiting in between, so the later wishes arrive while the first is still being loaded.
        foreach (int id in others) screen.ChangeCharacter(id);
        Meet(game);

        Assert.Equal(others[^1], screen.GetCharacterId());
        Assert.True(AssetManager.Instance.Exists($"live2d/model/chr_{others[^1]:000}"));
        // The first wish was already under way and is fetched to its end; the two in the middle
        // are skipped. With 1, 3, 4 and 5 the log holds model and motion of 1, then of 5. Each
        // line is cut to start at "live2d", without method and leading path.
        Assert.Equal(
            new[] { others[0], others[^1] }.SelectMany(static id => (string[])[$"live2d/model/chr_{id:000}", $"live2d/motion/chr_{id:000}_motion_base"]),
            TakeLog().Select(static call => call[call.IndexOf("live2d", StringComparison.Ordinal)..]));

        screen.ChangeCharacter(first);
        Meet(game);
        // Going back to the first singer asks nothing of the server, since those files were
        // fetched before.
        Assert.Empty(TakeLog());
    }

    [Fact]
    public void Without_additional_voices_the_mouth_follows_the_words()
    {
        using PlayedGame game = Open("Model2DCharacter");
        Meet(game);
        // The setting is changed before the singer is, so that the next one speaks under it.
        ApplicationLocalSettings.Change(static settings => settings.IsAdditionalVoice = false);
        ScreenLayerModel2DCharacter screen = game.FindAll<ScreenLayerModel2DCharacter>().Single();
        screen.ChangeCharacter(screen.GetCharacterId() % 26 + 1);
        TalkWindow words = Meet(game);
        float widest = 0;
        // The condition is evaluated again and again while the words run, and so also gathers the
        // widest opening of the mouth. One look at the end would find it closing or closed.
        game.Until(() =>
        {
            widest = MathF.Max(widest, MouthOf(game));
            return words.IsEndShowWords();
        });
        Assert.InRange(widest, 0.4f, 1);
        game.Wait(1);
        Assert.InRange(MouthOf(game), 0, 0.01f);
    }

    [Fact]
    public void Somebody_who_cannot_be_fetched_is_not_seen_and_the_next_one_is()
    {
        using PlayedGame game = Open("Model2DCharacter");
        Meet(game);
        ScreenLayerModel2DCharacter screen = game.FindAll<ScreenLayerModel2DCharacter>().Single();
        UIPartsModel2DCharacterViewer viewer = game.FindAll<UIPartsModel2DCharacterViewer>().Single();
        int lost = screen.GetCharacterId() % 26 + 1, next = lost % 26 + 1;
        // Fails up to a hundred times, so that repeated attempts do not get through either.
        Faults.Set($"GET */live2d/model/chr_{lost:000}", new Server.Fault { Status = 404, Times = 100 });
        screen.ChangeCharacter(lost);
        game.Until(() => viewer.CurrentStatus == ViewerStatus.Error);
        Assert.Contains($"chr_{lost:000}", string.Join('\n', game.TakeErrors()));

        screen.SetupCharacter(next);
        game.Until(() => viewer.CurrentStatus == ViewerStatus.Show);
    }

    /// <summary>Of those that singers come in.</summary>
    private static int CountBundles() => Enumerable.Range(1, 26).Sum(static id => new[]
    {
        AssetManager.Instance.Exists($"live2d/model/chr_{id:000}"), AssetManager.Instance.Exists($"live2d/motion/chr_{id:000}_motion_base"),
        SoundManager.Instance.IsLoadedSoundBundle($"sound/system_live2d/voice/chr_{id:000}"),
    }.Count(static it => it));

    /// <summary>
    /// Single also demands that there is exactly one model in the scene, so this throws while
    /// nobody is there.
    /// </summary>
    private static float MouthOf(PlayedGame game) => game.FindAll<Model2D>().Single().Model.Find("PARAM_MOUTH_OPEN_Y")!.Value;

    /// <summary>Waits until somebody has begun to speak.</summary>
    private static TalkWindow Meet(PlayedGame game)
    {
        // Needs one window with words in it and a screen that allows speech. No window yet counts
        // as "not ready", but two at once would throw.
        game.Until(() => game.FindAll<TalkWindow>().SingleOrDefault() is { Words.Length: > 0 }
            && game.FindAll<ScreenLayerModel2DCharacter>().Single().EnablePlaySerif());
        game.Wait(0.3);
        return game.FindAll<TalkWindow>().Single();
    }
}
