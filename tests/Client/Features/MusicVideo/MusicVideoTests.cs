/*
 * Follows a music video from the menus through the check screen to the show and back, in a running
 * game with a server whose calls are logged. OpenTop starts at the top menu for the whole way,
 * OpenCheck directly at the deck choice. Watch presses the button and waits for the loading
 * screen; after that the boot data in UserDataManager tells what will be played and who dances,
 * which Video and Dancers read.
 */
namespace Velmo.Client.Tests.Features.MusicVideo;

public sealed class MusicVideoTests : ServedTest
{
    /// <summary>
    /// The stops on the way in their order: the text that shows where one is, and the button to tap
    /// there.
    /// </summary>
    private static readonly (string Seen, string Tapped)[] ToTheVideo = [("What shall we play?", "Live"), ("Any song, at your own pace", "Music Video"), ("Choose a song", "Choose"), ("Ready?", "Watch")];

    private static ScreenManager Screens => ScreenManager.Instance;

    private static FreeLiveBootData Video => UserDataManager.Instance.FreeLiveBootData!;

    /// <summary>
    /// Character ids in the order of the members. Readable only after a video has been started,
    /// since the boot data must have its models.
    /// </summary>
    private static int[] Dancers => Array.ConvertAll(Video.LiveModelData!.Members, static member => member.Character!.id);

    /// <summary>Three rounds: stopped, watched to the end, stopped again.</summary>
    [Fact]
    public void A_video_pauses_at_a_tap_asks_at_the_next_and_leaves_nothing_behind()
    {
        using PlayedGame game = OpenTop();
        var alive = new AliveThings[3];
        for (int round = 0; round < alive.Length; round++)
        {
            game.WalkTo("The stage is being set", ToTheVideo);
            MusicVideoController? video = null;
            game.Until(() => (video = game.FindAll<MusicVideoController>().FirstOrDefault()) is not null);
            float Now() => video!.currentAudioLatencyMusicTimeMs;

            game.Until(() => Now() > 3);
            // The first tap must not stop the video for good: its time still has to pass 6.5, and
            // the hint has to be gone by then.
            game.Tap();
            game.Until(() => Now() > 6.5f);
            Assert.DoesNotContain("Tap again to choose: watch on or leave.", game.Texts);
            game.Tap();
            // After this tap the time stands still through a whole second of waiting. Escape then
            // brings up the question.
            float held = Now();
            game.Wait(1);
            Assert.Equal(held, Now());
            game.Press(Key.Escape);
            game.UntilSeen("The video is paused.");
            game.Wait(0.5);
            // Round 1 goes on and runs until the video ends by itself; rounds 0 and 2 leave at
            // once. All must arrive in OutGame.
            game.Tap(round == 1 ? "Watch on" : "Into town");
            game.Until(() => game.Scene == "OutGame");
            game.WalkTo("What shall we play?", [("", "OK"), ("", "Next"), ("", "Close")]);
            // Loaded files and version requests are left out, so that what remains are calls a
            // video could have caused.
            string[] calls = [.. TakeLog().Where(static call => !call.StartsWith("GET /") && !call.StartsWith("GET version/"))];
            if (round > 0) Assert.Equal(["GET system"], calls); // Whoever comes to the menus first is asked for a name.
            game.Wait(8);
            alive[round] = AliveThings.In(game) with { Sounds = 0 }; // Each time somebody else says good evening.
        }

        // The first round is not compared, because things loaded once and kept would look like
        // growth there. Rounds 1 and 2 must match up.
        AliveThings.CheckNoGrowth(alive[1..]);
    }

    [Fact]
    public void The_deck_on_the_screen_dances_though_it_was_never_saved()
    {
        using PlayedGame game = OpenCheck();
        DeckView.DeckData deck = ShowDeck(game, 1);
        // Puts a card of a character who is not yet in the deck at index 2, so the changed deck
        // can be told from the saved one.
        deck.Place(new CardDeckCutOutViewDataBase(CardBeside(deck).cardId, deck.DeckIndex, 2));
        Watch(game);
        // Cut to the number of dancers, as a video may use fewer than the deck has.
        Assert.Equal(deck.MemberDatas.Take(Dancers.Length).Select(static member => member.MasterCharacter!.id), Dancers);
        // Saving a deck would need something other than a GET.
        Assert.DoesNotContain(TakeLog(), static call => !call.StartsWith("GET"));
        Assert.Equal((LivePlayMode.MusicVideo, MusicCategory.mv, "easy"), (Video.LivePlayMode, Video.MusicCategory, Video.MusicData!.Difficulty!.musicDifficulty));
    }

    [Fact]
    public void The_songs_own_cast_dances_when_it_is_asked_to()
    {
        using PlayedGame game = OpenCheck();
        game.Tap("Original cast");
        Watch(game);
        // The check screen stands at song 1, so its first cast is the one expected, not the deck.
        // The choice is also kept in the local settings.
        MasterMusicDanceMembers cast = MasterDataManager.Instance.GetMasterMusicAll(1)!.musicDanceMembers![0];
        Assert.Equal(DeckUtility.GetOriginalMvCharacterIds(cast), Dancers);
        Assert.True(ApplicationLocalSettings.LoadFromStorage().IsOriginalMember);
    }

    [Fact]
    public void Whoever_was_told_of_a_half_full_deck_starts_with_the_next_click()
    {
        using PlayedGame game = OpenCheck();
        DeckView.DeckData half = ShowDeck(game, 1);
        // The deck at index 1 loses one member and brings the first message. Turning to deck 0
        // does not avoid the second one, and after both the screen is still there; only the next
        // click starts the video.
        half.RemoveCard(half.MemberDatas[3]);
        game.Tap("Watch");
        game.UntilSeen("Someone is missing");
        game.Tap("OK");
        ShowDeck(game, 0);
        game.Tap("Watch");
        game.UntilSeen("A deck needs five cards");
        game.Tap("OK");
        game.Wait(1);
        Assert.True(Screens.IsActiveScreen(MenuScreenType.MusicVideoConfirm));
        Watch(game);
    }

    /// <summary>
    /// The first owned card whose character nobody in the deck has. First throws if there is none.
    /// </summary>
    private static UserCard CardBeside(DeckView.DeckData deck) => UserDataManager.Instance.CardMap!.Values.First(
        card => !Array.Exists(deck.MemberDatas, member => member.MasterCharacter!.id == MasterDataManager.Instance.GetMasterCard(card.cardId)!.characterId));

    /// <summary>
    /// Turns the decks forward until index is shown, so index must be one that can be reached; the
    /// loop has no other end. The returned data is what the screen itself works with, so changes to
    /// it take part in the video.
    /// </summary>
    private static DeckView.DeckData ShowDeck(PlayedGame game, int index)
    {
        DeckListView decks = game.FindAll<DeckListView>().Single();
        while (decks.CurrentDeckIndex != index) decks.OnClickDeckNext();
        return game.FindAll<DeckView>().Single().CurrentData!;
    }

    private static void Watch(PlayedGame game)
    {
        game.Tap("Watch");
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.LiveLoading));
        game.TakeErrors(); // Nobody has made a show for the songs here.
    }

    private PlayedGame OpenTop()
    {
        PlayedGame game = Open("LiveTop");
        game.ForgivesErrors = true; // Nobody has made a show for the songs of the small content.
        // Every song gets a video, so that the way to the video is open whichever song is chosen.
        foreach (MasterMusicAll song in MasterDataManager.Instance.Data.musicAlls!.Values) song.haveMV = true;
        game.UntilSeen("Any song, at your own pace");
        TakeLog();
        return game;
    }

    private PlayedGame OpenCheck()
    {
        PlayedGame game = Open("MusicVideoConfirm");
        game.UntilSeen("Ready?");
        game.Wait(1);
        // Drops the calls made while opening, so that a test sees only those of its own steps.
        TakeLog();
        return game;
    }
}
