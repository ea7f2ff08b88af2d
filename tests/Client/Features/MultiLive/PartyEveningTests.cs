using System.Diagnostics;

namespace Velmo.Client.Tests;

/// <summary>An evening with people whom nobody has called.</summary>
public class PartyEveningTests : ServedTest
{
    /// <summary>For a machine that has a lot else to do.</summary>
    private const double Patience = 400;

    [Fact]
    public void Somebody_alone_finds_a_party_and_sees_with_it_what_all_have_done()
    {
        StartServerWithContent(null);
        using PlayedGame game = Play();
        game.EnterAsNewPlayer();
        game.ReadHelp();
        game.Tap("Multi-Live");
        game.UntilSeen("Open Deck");
        game.ReadHelp();
        game.Tap("Open Deck");
        HashSet<string> met = [];
        FollowUntil(game, () =>
        {
            foreach (string place in (string[])["Sail with", "Everybody brings a song", "Whose song is it?", "Ready?", "Everybody tunes their string"])
                if (game.Sees(place)) met.Add(place);
            return game.Scene == "Core";
        });
        Assert.Equal(5, met.Count);
        FollowUntil(game, () => game.Scene == "OutGame" && game.Sees("Tap to go on"));
        Assert.Contains(TakeLog(), static call => call.StartsWith("PUT user/{me}/multi-live/", StringComparison.Ordinal));
    }

    /// <summary>Other people's time does not wait: the game runs as fast as theirs. Whoever chooses nothing gets any song, and is ready in the end.</summary>
    private static void FollowUntil(PlayedGame game, Func<bool> condition)
    {
        var watch = Stopwatch.StartNew();
        for (double before = 0; !condition();)
        {
            if (watch.Elapsed.TotalSeconds > Patience) Assert.Fail($"It never happened. {game.Scene} shows: {string.Join(" | ", game.Texts)} {string.Join('\n', game.TakeErrors())}");
            Thread.Sleep(5);
            double now = watch.Elapsed.TotalSeconds;
            game.Step(1, now - before);
            before = now;
        }
    }
}
