using System.Text.RegularExpressions;

namespace Velmo.Client.Tests;

/// <summary>The whole road of a new player: from the logos through a song to its result, and home again.</summary>
public class WalkTests : ServedTest
{
    /// <summary>"./test walk" sets it: the built content, with which every step then leaves a picture.</summary>
    private static readonly string? Content = Environment.GetEnvironmentVariable("VELMO_WALK");

    private static readonly (string Seen, string Tapped)[] ToThePost =
        [("Good evening,", "Presents"), ("How it works", "Next"), ("How it works", "Close"), ("4 waiting", "Open all")];

    private static readonly (string Seen, string Tapped)[] ToTheLive =
    [
        ("Good evening,", "Free Live"), ("Choose a song", "Choose"), ("Ready?", "Start"), ("Live settings", "OK"), ("How it works", "Next"),
        ("How it works", "Close"),
    ];

    private static readonly (string Seen, string Tapped)[] ToTheChallenge =
    [
        ("Good evening,", "Challenge"), ("Choose a singer", "Ada"), ("Your first challenger?", "OK"), ("On stage with you", "Choose"), ("Ready?", "Start"),
        ("Live settings", "OK"), ("How it works", "Next"), ("How it works", "Close"),
    ];

    private static readonly (string Seen, string Tapped)[] Result =
        [("Live clear!", "Tap to go on"), ("High score", "Next"), ("Rewards", "Next"), ("Well practised", "OK")];

    private static readonly (string Seen, string Tapped)[] News =
        [("Player rank up!", "OK"), ("Achievements", "Close"), ("Achieved!", "OK"), ("Rank up!", "Tap to go on"), ("Unit rank up!", "Tap to go on")];

    private static int Crystals => UserDataManager.Instance.information!.userGamedata!.chargedCurrency!.Total;

    [Fact]
    public void A_new_player_plays_a_song_to_a_full_combo_and_goes_home()
    {
        StartServerWith(Content ?? SmallContent.Folder);
        if (Content is not null) Resources.Add(BuiltContent.ShippedFolder(Content));
        using PlayedGame game = Play();
        using WalkPictures? pictures = Content is null ? null : new WalkPictures(game);
        game.EnterAsNewPlayer(pictures);
        game.WalkTo("Unwrapped!", ToThePost, pictures);
        game.WalkTo("0 waiting", [("Unwrapped!", "OK")], pictures);
        game.TapButton("backUIScreenButton");
        game.UntilSeen("Good evening,");
        TakeReward(game, pictures);
        TakeLog();
        game.WalkTo("The stage is being set", ToTheLive, pictures);
        pictures?.Take("Loading");
        PlaySong(game, pictures);
        HashSet<string> pages = game.WalkTo("Good evening,", [.. Result, .. News], pictures);
        Assert.Empty(Result.Select(static it => it.Seen).Except(pages));

        Assert.Equal(["POST user/{me}/live", "GET system", "PUT user/{me}/live/{live}/trial"], TakeCalls());
        Assert.True(MusicUtility.CheckAnyUserMusicFullCombo(1, nameof(MusicDifficulty.easy)));

        game.Wait(1);
        WearTitle(game, pictures);
        PlayChallenges(game, pictures);
        ReadNews(game, pictures);
        game.TapButton("backUIScreenButton");
        game.UntilSeen("Tap to start");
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
            game.WalkTo("Good evening,", [("", "Next"), ("", "Tap to go on"), ("", "OK"), ("", "Close")]);
            game.Wait(8);
            alive[i] = game.FindAll<Component>(includeInactive: true).Count();
        }

        Assert.Equal(alive[1], alive[2]);
    }

    /// <summary>The first mission is achieved by whoever gets here.</summary>
    private static void TakeReward(PlayedGame game, WalkPictures? pictures)
    {
        int crystals = Crystals;
        game.WalkTo("Rewards", [("Good evening,", "Missions"), ("First steps", "Every day"), ("Finish your first evening.", "Take")], pictures);
        Assert.Equal(100, Crystals - crystals);
        game.Wait(1);
        game.Tap("OK");
        game.Wait(1);
        game.TapButton("backUIScreenButton");
        game.UntilSeen("Good evening,");
    }

    private static void WearTitle(PlayedGame game, WalkPictures? pictures)
    {
        game.TapButton("menuButton");
        game.WalkTo("A card for your friends", [("Your things", "Profile and titles")], pictures);
        game.Wait(1);
        game.TapAt(Canvas.PlaceOf(game.FindAll<HonorPlace>().ElementAt(1).Button.RectTransform));
        game.UntilSeen("Choose one to wear");
        game.Wait(1);
        game.Tap("Milestones");
        game.Tap("Finished the first evening.");
        pictures?.Take("Titles");
        game.Tap("Wear it");
        game.UntilSeen("A card for your friends");
        Assert.Equal((null, 1), (UserDataManager.Instance.Profile!.honorId1, UserDataManager.Instance.Profile.honorId2));
        game.Wait(1);
        game.TapButton("backUIScreenButton");
        game.UntilSeen("Good evening,");
    }

    /// <summary>The first opens its singer and keeps who sings; for the second of the day nothing is left to say but that it begins.</summary>
    private void PlayChallenges(PlayedGame game, WalkPictures? pictures)
    {
        string[] first = ["PUT user/{me}/challenge-live-solo-deck/21", "POST user/{me}/challenge-live-character/21"];
        string[] each = ["POST user/{me}/challenge-live/solo", "GET system", "PUT user/{me}/challenge-live/solo/{live}"];
        foreach (string[] calls in (string[][])[[.. first, .. each], each])
        {
            game.Wait(1);
            TakeLog();
            game.WalkTo("The stage is being set", ToTheChallenge, pictures);
            PlaySong(game, null);
            HashSet<string> met = game.WalkTo("Good evening,", [("", "Next"), ("", "OK"), ("", "Close"), ("", "Tap to go on"), ("Next stage!", "Tap to go on")], pictures);
            Assert.Contains("Next stage!", met);
            Assert.Equal(calls, TakeCalls());
        }
    }

    /// <summary>From the menu to a page, and back by way of the list and the menu.</summary>
    private static void ReadNews(PlayedGame game, WalkPictures? pictures)
    {
        game.TapButton("menuButton");
        foreach ((string seen, string tapped) in ((string, string)[])[("Your things", "News"), ("The ferry is open", "The ferry is open"), ("Lamps are lit", "")])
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

    private static void PlaySong(PlayedGame game, WalkPictures? pictures)
    {
        SoloLiveController? live = null;
        game.Until(() => (live = game.FindAll<SoloLiveController>().FirstOrDefault()) is not null);
        using var player = new AutoPlayer(MusicScoreFactory.Create(live!.BootData), () => live.ChartTime);
        game.Until(() => live.ChartTime > 7);
        pictures?.Take("Live");
        game.Until(() => game.Scene == "OutGame");
    }

    /// <summary>All but the bundles, and the help that was read.</summary>
    private string[] TakeCalls() =>
        [.. TakeLog().Where(static call => !call.StartsWith("GET /") && !call.Contains("/topic/")).Select(static call => Regex.Replace(call, "(live|solo)/[0-9a-f-]{8,}", "$1/{live}"))];
}
