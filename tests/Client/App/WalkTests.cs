/*
 * Plays the client through its texts and buttons against a test server and checks what the player
 * owns and which calls reached the server. WalkTo goes to a wanted text by tables of pairs, a text
 * seen and what to tap then, and returns the texts it met; the helper methods each play one leg on
 * the same running game and leave it where the next can start. The log of calls is shared as well:
 * TakeCalls empties it, so an expected list covers the time since it was last taken. PlaySong
 * takes over from the loading screen to the menus.
 */
using System.Text.RegularExpressions;

namespace Velmo.Client.Tests;

/// <summary>The whole road of a new player: from the logos through a song to its result, and home again.</summary>
[Trait(SharedTests.Lasts, "long")]
public class WalkTests : ServedTest
{
    private static readonly (string Seen, string Tapped)[] ToThePost = [(Home, "Presents"), .. PlayedGame.Help, ("4 waiting", "Open all")];

    /// <summary>
    /// Begins at the live top, so a walk that sets out from home has to put the pair of Home and
    /// "Live" before it.
    /// </summary>
    private static readonly (string Seen, string Tapped)[] ToTheLive =
    [
        (LiveTop, "Free Live"), ("Choose a song", "Choose"), ("Ready?", "Start"), ("How fast do notes fall?", "OK"), .. PlayedGame.Help,
    ];

    private static readonly (string Seen, string Tapped)[] ToTheChallenge =
    [
        (LiveTop, "Challenge"), ("Choose a singer", "Ada"), ("Your first challenger?", "OK"), ("On stage with you", "Choose"), ("Ready?", "Start"),
        ("How fast do notes fall?", "OK"), .. PlayedGame.Help,
    ];

    private static readonly (string Seen, string Tapped)[] Result =
        [("Song cleared!", "Tap to go on"), ("High score", "Next"), ("Rewards", "Next"), ("Well practised", "OK")];

    /// <summary>
    /// These may come up between the result and the live top and are tapped away. The first test
    /// demands each page of Result, but none of these.
    /// </summary>
    private static readonly (string Seen, string Tapped)[] News =
        [("Player rank up!", "OK"), ("Achievements", "Close"), ("Achieved!", "OK"), ("Rank up!", "Tap to go on"), ("Unit rank up!", "Tap to go on")];

    /// <summary>What can be read at home, and on the live top.</summary>
    private const string Home = "What shall we play?", LiveTop = "Any song, at your own pace";

    /// <summary>
    /// Read from the client's own user data, so a changed sum shows that the client has taken over
    /// what the server granted. The tests compare differences, so the starting sum does not matter.
    /// </summary>
    private static int Crystals => UserDataManager.Instance.information!.userGamedata!.chargedCurrency!.Total;

    /// <summary>
    /// One long run, because the legs share one player: DrawCards pays 3000 crystals, and GrowCards
    /// expects that no card has been trained before. A leg that is moved or added also shifts which
    /// calls the next TakeCalls finds.
    /// </summary>
    [Fact]
    public void A_new_player_plays_a_song_to_a_full_combo_and_goes_home()
    {
        // Content is null unless the variable for the walk is set; then pictures is null too, and
        // the legs run without leaving any.
        StartServerWithContent(WalkPictures.Content);
        using PlayedGame game = Play();
        using WalkPictures? pictures = WalkPictures.Of(game, "songs");
        game.EnterAsNewPlayer(pictures);
        ComeHome(game, pictures);
        game.WalkTo("Unwrapped!", ToThePost, pictures);
        game.WalkTo("0 waiting", [("Unwrapped!", "OK")], pictures);
        game.TapButton("backUIScreenButton");
        game.UntilSeen(Home);
        TakeReward(game, pictures);
        DrawCards(game, pictures);
        GrowCards(game, pictures);
        ReadStory(game, pictures);
        game.WalkTo("The stage is being set", [(Home, "Live"), .. ToTheLive], pictures);
        pictures?.Take("Loading");
        PlaySong(game, pictures);
        HashSet<string> pages = game.WalkTo(LiveTop, [.. Result, .. News], pictures);
        Assert.Empty(Result.Select(static it => it.Seen).Except(pages));

        // ReadStory took the log last, so these are the calls of the walk, the song and the result
        // together. TakeCalls puts {live} in place of an id of eight or more hexadecimal digits
        // and dashes.
        Assert.Equal(["POST user/{me}/live", "GET system", "PUT user/{me}/live/{live}/trial"], TakeCalls());
        Assert.True(MusicUtility.CheckAnyUserMusicFullCombo(1, nameof(MusicDifficulty.easy)));

        game.Wait(1);
        WearTitle(game, pictures);
        game.WalkTo(LiveTop, [(Home, "Live"), ("Skill practice is open!", "Close"), ("Challenges are open!", "Close")], pictures);
        PlayChallenges(game, pictures);
        if (pictures is not null) WatchVideo(game, pictures); // Nobody has made a show for the songs of the small content.
        ReadNews(game, pictures);
        game.TapButton("backUIScreenButton");
        game.UntilSeen(Home); // Only from the first menu after the title one goes back there.
    }

    /// <summary>
    /// The counterpart to the full combo: with every third note left out and the rest played off
    /// the beat, the song still has to be cleared, but no full combo may be recorded.
    /// </summary>
    [Fact]
    public void Clumsy_hands_reach_the_end_of_the_first_song()
    {
        StartServerWithContent(WalkPictures.Content);
        using PlayedGame game = Play();
        game.EnterAsNewPlayer();
        game.WalkTo("The stage is being set", ToTheLive);
        PlaySong(game, null, isClumsy: true);
        Assert.Contains("Song cleared!", game.WalkTo(LiveTop, [.. Result, .. News]));
        Assert.False(MusicUtility.CheckAnyUserMusicFullCombo(1, nameof(MusicDifficulty.easy)));
    }

    [Fact]
    public void Song_after_song_leaves_nothing_behind()
    {
        using PlayedGame game = Open("LiveTop");
        int[] alive = new int[3];
        for (int i = 0; i < alive.Length; i++)
        {
            game.WalkTo("The stage is being set", ToTheLive);
            PlaySong(game, null);
            // An empty first value names no page, so these buttons are tapped wherever they turn
            // up, and the table fits rounds that end with different pages.
            game.WalkTo(LiveTop, [("", "Next"), ("", "Tap to go on"), ("", "OK"), ("", "Close")]);
            game.Wait(8);
            // The town has moved on meanwhile, and other people are about.
            alive[i] = game.FindAll<Component>(includeInactive: true).Count(static it => it.GetComponentInParent<AreaController>(includeInactive: true) is null);
        }

        // The first round is not compared, because what is made once and then kept would set it
        // apart from the later ones. Something left behind by each song still shows, as the third
        // count would then exceed the second.
        Assert.Equal(alive[1], alive[2]);
    }

    /// <summary>The gifts of the day wait there. Once they are taken, nothing is asked of the server any more.</summary>
    private void ComeHome(PlayedGame game, WalkPictures? pictures)
    {
        TakeLog();
        // One list of expected calls per visit: the first refreshes home, the second must ask
        // nothing. The walk back to the live top comes after the check, so its calls fall into the
        // next round.
        foreach (string[] calls in (string[][])[["PUT user/{me}/home/refresh"], []])
        {
            game.WalkTo(Home, [(LiveTop, "Into town"), .. PlayedGame.Help], pictures);
            game.TakeGifts(pictures);
            Assert.Equal(calls, TakeCalls());
            game.WalkTo(LiveTop, [(Home, "Live")]);
        }

        game.TapButton("backUIScreenButton");
        game.UntilSeen(Home);
    }

    /// <summary>The first mission is achieved by whoever gets here.</summary>
    private static void TakeReward(PlayedGame game, WalkPictures? pictures)
    {
        int crystals = Crystals;
        game.WalkTo("Rewards", [(Home, "Missions"), ("First steps", "Any time"), ("Come on board.", "Collect")], pictures);
        Assert.Equal(100, Crystals - crystals);
        game.Wait(1);
        game.Tap("OK");
        game.Wait(1);
        game.TapButton("backUIScreenButton");
        game.UntilSeen(Home);
    }

    /// <summary>Ten at once. Whoever skips their show still meets those that nobody should miss.</summary>
    private void DrawCards(PlayedGame game, WalkPictures? pictures)
    {
        (int crystals, int cards) = (Crystals, UserDataManager.Instance.CardMap!.Count);
        string music = SoundManager.Instance.GetCurrentBGMName();
        TakeLog();
        game.WalkTo("Tap to pluck the strings", [(Home, "Draw"), ("who comes tonight?", "Draw 10"), ("Draw from", "Draw")], pictures);
        UntilHeard(game, SoundDefine.BGM_GACHA1);
        pictures?.Take("Sealed notes");
        game.TapAt(Canvas.PlaceOf(game.FindAll<ScreenLayerGachaAnimation>().Single().GetComponentsInChildren<CustomButton>().Last().RectTransform));
        // Each pass taps only while "Done" is out of sight and looks again after the tap, so the
        // button itself is left for the walk below.
        game.Until(() =>
        {
            if (!game.Sees("Done")) game.Tap();
            return game.Sees("Done");
        });
        game.WalkTo("who comes tonight?", [("Done", "Done"), ("New costume!", "OK")], pictures);
        UntilHeard(game, SoundDefine.BGM_GACHA);
        Assert.Equal(["PUT user/{me}/gacha/1/gachaBehaviorId/3"], TakeCalls());
        Assert.Equal(crystals - 3000, Crystals);
        Assert.True(UserDataManager.Instance.CardMap!.Count > cards);
        GoBack(game, Home);
        UntilHeard(game, music);
    }

    private static void UntilHeard(PlayedGame game, string music) => game.Until(() => SoundManager.Instance.GetCurrentBGMName() == music);

    /// <summary>One card learns, and the game builds a deck.</summary>
    private void GrowCards(PlayedGame game, WalkPictures? pictures)
    {
        game.WalkTo("All that you have", [(Home, "Singers"), ("Profiles", "Cards")], pictures);
        game.UntilSeen("Lv.1");
        game.Wait(0.5);
        game.TapAt(ReadableTexts.PlaceOf(ReadableTexts.All.First(static it => it.Content == "Lv.1"))); // The last ones may lie half below the edge.
        game.WalkTo("A higher level", [("Seen up close", "Practice")], pictures);
        game.Wait(1);
        game.Tap("Best fit");
        game.Tap("Practise");
        game.UntilSeen("Practise with these?");
        game.Wait(0.5);
        game.Tap("OK");
        game.Until(static () => ScreenManager.Instance.IsActiveScreen(MenuScreenType.PracticeResult));
        game.Wait(2);
        pictures?.Take("Practised");
        game.Until(() =>
        {
            game.Tap();
            return !ScreenManager.Instance.IsActiveScreen(MenuScreenType.PracticeResult);
        });
        GoBack(game, "Seen up close", "All that you have", "Profiles");

        game.WalkTo("Who shall play?", [("Profiles", "Deck 01"), ("Tap a card to change it", "Pick for me")], pictures);
        game.Wait(0.5);
        game.Tap("OK");
        game.Until(static () => !ScreenManager.Instance.HasDialog());
        pictures?.Take("Built deck");
        GoBack(game, "Profiles", Home);
        // Single holds the rule that one card and no other has left level 1; it fails for none as
        // well as for two. In the expected call, {{me}} yields a literal {me}.
        UserCard grown = UserDataManager.Instance.CardMap!.Values.Single(static card => card.level > 1);
        // No TakeLog opens this method: DrawCards emptied the log at its own check, so the list
        // covers all that was asked since.
        Assert.Equal([$"POST user/{{me}}/card/{grown.cardId}/practice-ticket", "PUT user/{me}/deck/1"], TakeCalls());
    }

    /// <summary>The first episode of a chapter, line by line to its end.</summary>
    private void ReadStory(PlayedGame game, WalkPictures? pictures)
    {
        int crystals = Crystals;
        TakeLog();
        game.WalkTo(
            "Log",
            [(Home, "Stories"), ("one night told six times", "The Nine O'Clock Boat"), ("pick up where you left off", "Cast Off"), ("Read this story?", "Without voices")],
            pictures);
        game.Wait(4);
        pictures?.Take("Story");
        game.Until(() =>
        {
            if (!game.Sees("Thank you for reading!")) game.Tap();
            return game.Sees("Thank you for reading!");
        });
        // The sum has already risen while the closing page is still open; the walk below then taps
        // it away.
        Assert.Equal(crystals + 50, Crystals);
        game.WalkTo("A new story of Mast Nine", [("Thank you for reading!", "OK")], pictures);
        game.Wait(1);
        game.Tap("OK");
        game.Until(static () => !ScreenManager.Instance.HasDialog());
        GoBack(game, "one night told six times", Home);
        Assert.Equal(["POST user/{me}/story/unit_story/episode/50000", "PATCH user/{me}/story/unit_story/episode/50000"], TakeCalls());
    }

    /// <param name="places">What can be read on each screen on the way.</param>
    private static void GoBack(PlayedGame game, params string[] places)
    {
        // One press of Escape per place, and the next only once that place can be read. With
        // "Profiles" and Home it presses twice; without places it just waits half a second.
        foreach (string place in places)
        {
            game.Wait(0.5);
            game.Press(Key.Escape);
            game.UntilSeen(place);
        }

        game.Wait(0.5);
    }

    private static void WearTitle(PlayedGame game, WalkPictures? pictures)
    {
        game.TapButton("menuButton");
        game.WalkTo("How others see you", [("Your things", "Profile and titles")], pictures);
        game.Wait(1);
        // ElementAt counts from zero, so this is the second place for a title. That is why
        // honorId2 is expected to be 1 below while honorId1 is still null.
        game.TapAt(Canvas.PlaceOf(game.FindAll<HonorPlace>().ElementAt(1).Button.RectTransform));
        game.UntilSeen("Choose one to wear");
        game.Wait(1);
        game.Tap("Milestones");
        game.Tap("Came on board one evening.");
        pictures?.Take("Titles");
        game.Tap("Wear it");
        game.UntilSeen("How others see you");
        Assert.Equal((null, 1), (UserDataManager.Instance.Profile!.honorId1, UserDataManager.Instance.Profile.honorId2));
        game.Wait(1);
        game.TapButton("backUIScreenButton");
        game.UntilSeen(Home);
    }

    /// <summary>The first opens its singer and keeps who sings; for the second of the day nothing is left to say but that it begins.</summary>
    private void PlayChallenges(PlayedGame game, WalkPictures? pictures)
    {
        // The first round expects these two and then the three of each, five calls in this order;
        // the second round expects the three alone.
        string[] first = ["PUT user/{me}/challenge-live-solo-deck/21", "POST user/{me}/challenge-live-character/21"];
        string[] each = ["POST user/{me}/challenge-live/solo", "GET system", "PUT user/{me}/challenge-live/solo/{live}"];
        foreach (string[] calls in (string[][])[[.. first, .. each], each])
        {
            game.Wait(1);
            TakeLog();
            game.WalkTo("The stage is being set", ToTheChallenge, pictures);
            PlaySong(game, null);
            // "Next stage!" has an entry of its own, beside the empty one with the same tap, so
            // that it can be found among the pages met.
            HashSet<string> met = game.WalkTo(LiveTop, [("", "Next"), ("", "OK"), ("", "Close"), ("", "Tap to go on"), ("Next stage!", "Tap to go on")], pictures);
            Assert.Contains("Next stage!", met);
            Assert.Equal(calls, TakeCalls());
        }
    }

    /// <summary>
    /// Starts on the live top but ends at home, by way of the pause dialog. ReadNews can follow
    /// from either, since it opens the menu by its button.
    /// </summary>
    private void WatchVideo(PlayedGame game, WalkPictures? pictures)
    {
        game.Wait(1);
        TakeLog();
        game.WalkTo("The stage is being set", [(LiveTop, "Music Video"), ("Choose a song", "Choose"), ("Ready?", "Watch")], pictures);
        game.Until(() => game.FindAll<MusicVideoController>().Any(static video => video.currentAudioLatencyMusicTimeMs > 8));
        game.Tap();
        game.Wait(0.5);
        game.Tap();
        game.WalkTo(Home, [("The video is paused.", "Into town")], pictures);
        Assert.Equal(["GET system"], TakeCalls());
    }

    /// <summary>From the menu to a page, and back by way of the list and the menu.</summary>
    private static void ReadNews(PlayedGame game, WalkPictures? pictures)
    {
        game.Until(() =>
        {
            game.TapButton("menuButton"); // After a video a cover still lies over it for a moment.
            return game.Sees("Your things");
        });
        // An empty second value marks the innermost page, where the way in ends: it is left with
        // Escape instead of a tap.
        foreach ((string seen, string tapped) in ((string, string)[])[("Your things", "News"), ("How it works", "How it works"), ("With others", "")])
        {
            game.UntilSeen(seen);
            game.Wait(1);
            pictures?.Take(seen);
            if (tapped.Length > 0) game.Tap(tapped);
            else game.Press(Key.Escape);
        }

        foreach (string way in (string[])["Known faults", "Your things"])
        {
            game.UntilSeen(way);
            game.Wait(0.3);
            game.Tap("Close");
        }

        game.Until(static () => !ScreenManager.Instance.HasDialog());
    }

    /// <param name="isClumsy">Two notes of three, now early and now late.</param>
    private static void PlaySong(PlayedGame game, WalkPictures? pictures, bool isClumsy = false)
    {
        SoloLiveController? live = null;
        game.Until(() => (live = game.FindAll<SoloLiveController>().FirstOrDefault()) is not null);
        MusicScore chart = MusicScoreFactory.Create(live!.BootData);
        // Drops the notes at index 0, 3, 6 and so on and keeps 1, 2, 4, 5; tempo and events stay
        // the same.
        if (isClumsy) chart = new MusicScore(chart.Tempo, [.. chart.NoteArray.Where(static (_, i) => i % 3 > 0)], chart.EventArray);
        // The clumsy clock sways by up to 0.1 around the chart's time. At 1.57 the sine is about 1
        // and the player is told 1.67, so it runs ahead; at 4.71 it is told 4.61 and lags. The
        // player lives until the method ends, after the song.
        using var player = new AutoPlayer(chart, () => live.ChartTime + (isClumsy ? 0.1f * MathF.Sin(live.ChartTime) : 0));
        game.Until(() => live.ChartTime > 7);
        pictures?.Take("Live");
        game.Until(() => game.Scene == "OutGame");
    }

    /// <summary>All but the bundles, and the help that was read.</summary>
    private string[] TakeCalls() =>
        [.. TakeLog().Where(static call => !call.StartsWith("GET /") && !call.Contains("/topic/")).Select(static call => Regex.Replace(call, "(live|solo)/[0-9a-f-]{8,}", "$1/{live}"))];
}
