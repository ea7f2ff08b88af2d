/*
 * Goes through the result pages of a live and checks their order, what a tap cuts short and that
 * the server comes first. Tests that need a special state change the user data or set a fault
 * before the pages get that far. UntilSeen waits for what has to come by itself, while a direct
 * look at the texts after a tap checks what the tap has to bring at once.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>A full combo that has just ended.</summary>
public class FreeLiveResultTests : ServedTest
{
    private const string HighScoreBefore = "71,250", Score = "79,352";

    [Fact]
    public void Each_page_waits_for_a_tap_and_the_last_leads_back_to_the_menu()
    {
        using PlayedGame game = Open("FreeLiveResult");
        game.UntilSeen("Tap to go on");
        // The marks are sorted by place because the test is about their distances, which are 165.9
        // each, and not about the order in which they are found.
        LiveResultRankMark[] marks = [.. game.FindAll<LiveResultRankMark>().OrderBy(static it => it.RectTransform.AnchoredPosition.X)];
        Assert.Equal([497.7, 663.6, 829.5, 995.4], marks.Select(static it => Math.Round(it.RectTransform.AnchoredPosition.X, 1)));

        game.Tap();
        game.UntilSeen(HighScoreBefore);
        game.UntilSeen("New record");
        game.UntilSeen("Full combo");
        game.GoOnTo("Rewards");
        game.GoOnTo("Well practised");
        game.Wait(0.5);
        // Something of the interface has to be hit even near the corner, so that a tap there does
        // not fall through to what stands below.
        Assert.True(GameLoop.Current.Interface.TryHit(new Vector2(3, 3), out _)); // The town may stand below by now.
        game.GoOnTo("Choose your stage");
    }

    [Fact]
    public void What_is_achieved_for_the_first_time_is_celebrated_after_the_numbers()
    {
        using PlayedGame game = Open("FreeLiveResult", player: "new");
        game.UntilSeen("Tap to go on");
        Assert.Equal("icon_notClear", StatusOnExpert(game));
        game.Tap();
        game.UntilSeen("Full combo");
        // "Full combo" belongs to the numbers and "FULL COMBO" to the celebration after them. The
        // icon may change only with the latter.
        Assert.Equal("icon_notClear", StatusOnExpert(game));
        game.UntilSeen("FULL COMBO");
        Assert.Equal("icon_fullCombo", StatusOnExpert(game));
        game.UntilSeen("Achieved!");
        game.GoOnTo("Rank up!");
        game.GoOnTo("Choose your stage");
    }

    [Fact]
    public void New_challenges_are_told_also_when_the_song_has_nothing_new()
    {
        using PlayedGame game = Open("FreeLiveResult");
        game.UntilSeen("Tap to go on");
        UserDataManager data = UserDataManager.Instance;
        // Without achievements there is nothing to celebrate for the song, so the news of the
        // challenge has to come without that step.
        foreach (UserMusic song in data.MusicList!.userMusics!) song.userMusicAchievements = [];
        // The condition is taken from an existing challenge character, so that the message has
        // someone to name.
        data.newReleaseConditions = [new() { releaseConditionId = MasterDataManager.Instance.GetMasterChallengeLiveCharacterMap()!.Values.Last().releaseConditionId }];
        game.Tap();
        game.Until(() => game.Texts.Any(static text => text.EndsWith("is ready for a challenge!", StringComparison.Ordinal)));
    }

    [Fact]
    public void Whoever_taps_loses_only_the_waiting()
    {
        using PlayedGame game = Open("FreeLiveResult");
        game.UntilSeen("Song cleared!");
        game.Tap();
        // There is no wait after the tap, so the tap itself has to bring the numbers to their end.
        Assert.Superset(new HashSet<string> { "Tap to go on", Score }, game.Texts.ToHashSet());
        // The first of these two taps leads to the next page, and the second one finishes what
        // moves there.
        game.Tap();
        game.Tap();
        Assert.Superset(new HashSet<string> { Score, "New record", "Full combo" }, game.Texts.ToHashSet());
    }

    [Fact]
    public void Nothing_is_shown_before_the_server_has_counted_the_live()
    {
        using PlayedGame game = Open("FreeLiveResult");
        // Two failures match the two rounds of the loop, and the third attempt gets through.
        Faults.Set("PUT user/*/live/*/trial", new Fault { Status = 500, Times = 2 });
        for (int i = 0; i < 2; i++)
        {
            game.UntilSeen("Try again");
            game.Wait(0.5);
            // While the question is open no result page may exist, not even below it.
            Assert.Empty(game.FindAll<ScreenLiveResultBase>());
            game.Tap("Try again");
        }

        game.UntilSeen(Score);
        game.TakeErrors();
    }

    private static string StatusOnExpert(PlayedGame game) =>
        game.FindAll<CustomImage>().Single(static it => it.SceneObject.Name == "clearStatusExpertImage").SpriteName;
}
