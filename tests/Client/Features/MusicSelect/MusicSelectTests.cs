/*
 * Plays the song list of free live in a running game and checks what a player can do there by tap
 * and by key. A test opens a screen, waits in UntilChosen until the list has a song, then acts and
 * lets game time pass before it looks again. Chosen and Screen ask the ScreenManager anew at each
 * read, so they follow the game through screen changes. Several tests alter the songs in
 * MasterDataManager, and do so before the list or the filter that shall notice it is opened.
 */
namespace Velmo.Client.Tests.Features.MusicSelect;

public sealed class MusicSelectTests : ServedTest
{
    /// <summary>
    /// Null while the ScreenManager has no such layer, which is why Chosen is null too before the
    /// list is there.
    /// </summary>
    private static ScreenLayerFreeLiveMusicSelect? Screen =>
        ScreenManager.Instance.GetLayerComponent<ScreenLayerFreeLiveMusicSelect>(MenuScreenType.FreeLiveMusicSelect);

    private static MusicViewDataBase? Chosen => Screen?.SelectMusicCellData;

    [Fact]
    public void A_tap_on_a_row_brings_it_to_the_middle_where_it_grows()
    {
        using PlayedGame game = Open("FreeLiveMusicSelect");
        UntilChosen(game);
        MusicSelectSingleListView list = game.FindAll<MusicSelectSingleListView>().Single();
        // Sorted by Line, so that an index further on is a row further on. The chosen row is the
        // one with a Growth of exactly 1, and the tapped one lies two places after it.
        MusicSelectSingleListCell[] rows = [.. game.FindAll<MusicSelectSingleListCell>().OrderBy(static it => it.Line)];
        MusicSelectSingleListCell chosen = rows.Single(static it => it.Growth == 1), tapped = rows[Array.IndexOf(rows, chosen) + 2];
        MusicViewDataBase song = Chosen!;

        tapped.OnClickSelectedCell();
        game.Step();
        // Taken one step after the click, so that the measured stretch holds movement alone.
        double start = list.GetContentPosition().Y;
        game.Step(5);
        // Distance over five frames, scaled to a second at 60 frames: 2000 units a second is about
        // 166.7 units in these five frames.
        Assert.Equal(2000, (list.GetContentPosition().Y - start) * 60 / 5, 1.0);
        // Size and choice change at different times: six frames after the click the tapped row is
        // already full grown and the old one small, yet Chosen is still the old song until the
        // list has come to rest.
        Assert.Equal((song, 1f, 0f), (Chosen, MathF.Round(tapped.Growth, 3), MathF.Round(chosen.Growth, 3)));
        game.Wait(0.3);
        Assert.Same(tapped.ViewData, Chosen);

        // On the way nothing else can be touched.
        chosen.OnClickSelectedCell();
        // The click above sends the list back by two rows, and this tap falls into that movement.
        // The old song is chosen again afterwards, but the difficulty is still easy because the
        // tap was not taken.
        game.TapAt(PlayedGame.PlaceOf("NORMAL"));
        Assert.Equal((song, MusicDifficulty.easy), (Chosen, Screen!.DifficultyType));
        // The same button works once the list rests, so it was the movement that kept the first
        // tap out.
        game.Tap("NORMAL");
        Assert.Equal(MusicDifficulty.normal, Screen.DifficultyType);
    }

    [Fact]
    public void Keys_choose_song_and_difficulty()
    {
        using PlayedGame game = Open("FreeLiveMusicSelect");
        UntilChosen(game);
        MusicViewDataBase song = Chosen!;
        // Two down and one up leave the list one row below the start, so the song must differ; the
        // digit picks the difficulty without moving the list.
        Press(Key.Down, Key.Down, Key.Up, Key.Digit2);
        Assert.Equal((false, MusicDifficulty.normal), (Chosen == song, Screen!.DifficultyType));
        Press(Key.Up, Key.Digit1);
        Assert.Equal((song, MusicDifficulty.easy), (Chosen, Screen.DifficultyType));

        // Each key is held for one step and followed by 0.2 s, which gives the list time to move
        // before the next key comes.
        void Press(params Key[] keys)
        {
            foreach (Key key in keys)
            {
                GameLoop.Current.Devices.KeyDown(key);
                game.Step();
                GameLoop.Current.Devices.KeyUp(key);
                game.Wait(0.2);
            }
        }
    }

    [Fact]
    public void Without_a_song_there_is_nothing_to_start()
    {
        using PlayedGame game = Open("FreeLiveMusicSelect");
        UntilChosen(game);
        // The videos are taken away after the list has opened but before the filter is set, so
        // that the filter finds no song at all.
        foreach (MasterMusicAll music in MasterDataManager.Instance.Data.musicAlls!.Values) music.haveMV = false;
        Choose(game, "All songs", "With a video");
        game.UntilSeen("No song is like that.");
        Assert.Null(Chosen);
        Assert.False(Start(game).Enabled);
        // A difficulty can be chosen even without a song, while Down and Enter must neither choose
        // one nor write an error.
        game.Tap("HARD");
        game.Press(Key.Down);
        game.Wait(0.3);
        game.Press(Key.Enter);
        Assert.Equal((null, MusicDifficulty.hard), (Chosen, Screen!.DifficultyType));
        Assert.Empty(game.TakeErrors());

        Choose(game, "With a video", "With MASTER");
        // The filter brings its own difficulty along: HARD was chosen above, and now it is master.
        Assert.Equal(MusicDifficulty.master, Screen!.DifficultyType);
        Assert.DoesNotContain("No song is like that.", game.Texts);
        // The button is compared with the release state of the song the filter happened to choose,
        // so the check holds for a locked song as well as for a free one.
        Assert.Equal(Chosen!.IsReleased(MusicDifficulty.master), Start(game).Enabled);
    }

    [Fact]
    public void Filter_and_order_stay_until_the_player_changes_them()
    {
        // Declared outside the block because the first game has to be disposed before the second
        // opens, and the order of songs is compared across both.
        int[] shown;
        using (PlayedGame game = Open("FreeLiveMusicSelect"))
        {
            UntilChosen(game);
            Choose(game, "All songs", "Not cleared");
            Choose(game, "Standard", "Level");
            shown = Songs(game);
            // The list is left for another screen before the game ends, so the filter and order go
            // through a regular leave.
            ScreenManager.Instance.PushUIScreen(MenuScreenType.LiveTop);
            game.Wait(1);
        }

        using PlayedGame next = Open("FreeLiveMusicSelect");
        UntilChosen(next);
        // Except keeps the wanted labels that are not on the screen; nothing left means both are
        // shown.
        Assert.Empty(new[] { "Not cleared", "Level" }.Except(next.Texts));
        Assert.Equal(shown, Songs(next));

        static int[] Songs(PlayedGame game) => [.. game.FindAll<MusicSelectSingleListCell>().OrderBy(static it => it.Line).Select(static it => it.ViewData!.MusicId)];
    }

    /// <summary>Also after one has left while the list moved, and when the filter would leave the song out by now.</summary>
    [Fact]
    public void The_list_opens_at_the_song_on_the_sign()
    {
        using PlayedGame game = Open("LiveTop");
        // With a video for every song the filter chosen below leaves none out, until the test
        // takes one video away.
        foreach (MasterMusicAll music in MasterDataManager.Instance.Data.musicAlls!.Values) music.haveMV = true;
        OpenList();
        Choose(game, "All songs", "With a video");
        MusicViewDataBase first = Chosen!;
        // The list is set moving and left at once. It has not reached the next row, so the sign
        // must still name the first song.
        game.FindAll<MusicSelectSingleListView>().Single().Turn(1);
        Assert.Equal(first.MasterMusic.title, LeaveList());
        OpenList();
        Assert.Equal(first.MusicId, Chosen!.MusicId);

        game.Press(Key.Down);
        game.Wait(0.5);
        MusicViewDataBase second = Chosen!;
        Assert.NotEqual(first.MusicId, second.MusicId);
        Assert.Equal(second.MasterMusic.title, LeaveList());
        // The filter for videos is still set, so this song no longer fits it. The list must open
        // at it all the same.
        second.MasterMusicAll.haveMV = false;
        OpenList();
        Assert.Equal(second.MusicId, Chosen!.MusicId);

        void OpenList()
        {
            game.Tap("Free Live");
            UntilChosen(game);
            game.Wait(1);
        }

        // Goes back, waits for the sign and returns the song title that stands on it.
        string LeaveList()
        {
            ScreenManager.Instance.BackUIScreen();
            game.Until(() => game.FindAll<LastSong>().Any());
            game.Wait(1);
            return game.FindAll<LastSong>().Single().GetComponentsInChildren<Text>().Single(static it => it.Name == "songName").Content;
        }
    }

    /// <summary>
    /// One case leaves with the list at rest, the other while it turns, when a late stop could
    /// start the song's music again.
    /// </summary>
    [Theory]
    [InlineData(MenuScreenType.Inventory, false)]
    [InlineData(MenuScreenType.LiveTop, true)]
    public void Other_screens_have_their_music_again(MenuScreenType next, bool isMoving)
    {
        using PlayedGame game = Open("FreeLiveMusicSelect");
        UntilChosen(game);
        Settle();
        // Makes sure that the title music is not playing already; otherwise the last check would
        // hold without any change.
        Assert.NotEqual(SoundDefine.BGM_TITLE, SoundManager.Instance.GetCurrentBGMName());

        // The list comes to rest while the screen leaves.
        if (isMoving) game.FindAll<MusicSelectSingleListView>().Single().Turn(1);
        ScreenManager.Instance.PushUIScreen(next);
        Settle();
        Assert.Equal(SoundDefine.BGM_TITLE, SoundManager.Instance.GetCurrentBGMName());

        // The second passes first, because a load that has not begun yet would look the same as
        // one that is done.
        void Settle()
        {
            game.Wait(1);
            game.Until(static () => !MusicSelectBGMController.Instance.IsLoading);
        }
    }

    [Fact]
    public void Screens_share_their_pictures()
    {
        using PlayedGame game = Open("LiveTop");
        LookAt<LastSong>();
        ScreenManager.Instance.PushUIScreen(MenuScreenType.FreeLiveMusicSelect);
        LookAt<MusicSelectSingleListCell>();
        // Any shop of the music type will do, so the first one found is taken.
        int shop = MasterDataManager.Instance.Data.shops!.Values.First(static it => it.shopType == MasterShop.TYPE_MUSIC).id;
        ScreenLayerAreaShopBase.Open(shop, default);
        LookAt<MusicShopCell>();
        ScreenManager.Instance.BackUIScreen();
        LookAt<MusicSelectSingleListCell>();
        ScreenManager.Instance.BackUIScreen();
        LookAt<LastSong>();

        // Waits for a component that belongs to the wanted screen, then looks at the thumbnails.
        // The check for at least one is needed since Assert.All passes on an empty list. A texture
        // freed by the screen just left would show up here as not alive.
        void LookAt<T>() where T : Component
        {
            game.Until(() => game.FindAll<T>().Any());
            game.Wait(1);
            Assert.NotEmpty(game.FindAll<UIPartsThumbnail>());
            Assert.All(game.FindAll<UIPartsThumbnail>(), static it => Assert.True(it.ThumbnailImage.Texture.IsAlive()));
        }
    }

    /// <summary>Each fault costs lines in the log; the screen works on.</summary>
    [Fact]
    public void Songs_with_faults_can_be_passed_by()
    {
        using PlayedGame game = Open("LiveTop");
        // Three songs get one fault each, before the list is built: no singers, a picture bundle
        // called missing, and release condition 999 on the difficulty at index 4.
        MasterMusicAll[] all = [.. MasterDataManager.Instance.Data.musicAlls!.Values.Take(3)];
        all[0].musicVocals = [];
        all[1].music!.assetbundleName = "missing";
        all[2].musicDifficulties![4].releaseConditionId = 999;
        ScreenManager.Instance.PushUIScreen(MenuScreenType.FreeLiveMusicSelect);
        UntilChosen(game);
        foreach (MasterMusicAll music in all)
        {
            game.Wait(0.5);
            // Looked up anew in each round by song id, since the list has moved since the last
            // one.
            MusicSelectSingleListCell row = game.FindAll<MusicSelectSingleListCell>().First(it => it.ViewData!.MusicId == music.id);
            row.OnClickSelectedCell();
            game.Until(() => Chosen?.MusicId == music.id);
            // A fault must not decide over the button; it still follows whether the song is
            // released at the current difficulty.
            Assert.Equal(Chosen!.IsReleased(Screen!.DifficultyType), Start(game).Enabled);
        }

        Assert.NotEmpty(game.TakeErrors());
    }

    private static CustomButton Start(PlayedGame game) => game.FindAll<CustomButton>().Single(static it => it.SceneObject.Name == "decideButton");

    /// <summary>Another filter, or another order.</summary>
    private static void Choose(PlayedGame game, string now, string wanted)
    {
        // The button carries the current setting as its label, so now must be what is set at this
        // moment. The choice counts only after OK.
        game.Tap(now);
        game.Wait(0.3);
        game.Tap(wanted);
        game.Tap("OK");
        game.Wait(0.5);
    }

    /// <summary>
    /// The half second after the first choice lets the list settle, so that the first tap of a test
    /// is not lost to its movement.
    /// </summary>
    private static void UntilChosen(PlayedGame game)
    {
        game.Until(static () => Chosen != null);
        game.Wait(0.5);
    }
}
