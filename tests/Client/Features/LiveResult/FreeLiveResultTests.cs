namespace Velmo.Client.Tests;

/// <summary>A full combo that has just ended, on a chart that was only cleared before.</summary>
public class FreeLiveResultTests : ServedTest
{
    private const string HighScoreBefore = "71,250", Score = "84,136";

    [Fact]
    public void Each_page_waits_for_a_tap_and_the_last_leads_back_to_the_menu()
    {
        using PlayedGame game = Open("FreeLiveResult");
        game.UntilSeen("Tap to go on");
        game.TakeErrors();
        game.Tap();
        game.UntilSeen(HighScoreBefore);
        game.UntilSeen("New record");
        game.UntilSeen("Full combo");
        foreach (string seen in (string[])["Rewards", "Well practised", "Any song, at your own pace"]) GoOn(game, seen);
        game.TakeErrors();
    }

    [Fact]
    public void Whoever_taps_loses_only_the_waiting()
    {
        using PlayedGame game = Open("FreeLiveResult");
        game.UntilSeen("Live clear!");
        game.TakeErrors();
        game.Tap();
        Assert.Superset(new HashSet<string> { "Tap to go on", Score }, game.Texts.ToHashSet());
        game.Tap();
        game.Tap();
        Assert.Superset(new HashSet<string> { Score, "New record", "Full combo" }, game.Texts.ToHashSet());
        game.TakeErrors();
    }

    /// <summary>Closes what is told meanwhile, too.</summary>
    private static void GoOn(PlayedGame game, string text) => game.Until(() =>
    {
        if (Array.Find(["OK", "Next"], game.Texts.Contains) is { } answer) game.Tap(answer);
        return game.Texts.Contains(text);
    });
}
