using Velmo.Multiplay;
using Velmo.Server.Tests;

namespace Velmo.Client.Tests;

/// <summary>
/// An evening with people whom nobody has called. Server and people live by the game's own time, which passes as fast as this machine can. Whoever
/// chooses nothing gets any song, and is ready in the end.
/// </summary>
public sealed class PartyEveningTests : ServedTest
{
    private readonly ManualClock clock = new() { Now = DateTimeOffset.UtcNow };

    public PartyEveningTests() => Clock = MultiplayManager.LineTime = clock;

    public override void Dispose()
    {
        base.Dispose();
        MultiplayManager.LineTime = TimeProvider.System;
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void Somebody_alone_finds_a_party_and_sees_with_it_what_all_have_done()
    {
        StartServerWithContent(null);
        using PlayedGame game = Play();
        game.Passed += Pass;
        game.EnterAsNewPlayer();
        game.ReadHelp();
        game.Tap("Multi-Live");
        game.UntilSeen("Open Deck");
        game.ReadHelp();
        game.Tap("Open Deck");
        HashSet<string> met = [];
        game.Until(() =>
        {
            foreach (string place in (string[])["Sail with", "Everybody brings a song", "Whose song is it?", "Ready?", "Everybody tunes their string"])
                if (game.Sees(place)) met.Add(place);
            return game.Scene == "Core";
        });
        Assert.Equal(5, met.Count);
        game.Until(() => game.Scene == "OutGame" && game.Sees("Tap to go on"));
        Assert.Contains(TakeLog(), static call => call.StartsWith("PUT user/{me}/multi-live/", StringComparison.Ordinal));
    }

    /// <summary>Each song has pictures and parts of its own, and the last voices stay with whoever played them.</summary>
    [Fact]
    public void Rounds_with_the_same_party_leave_nothing_behind()
    {
        const int rounds = 4, parts = 100, pictures = 12, voices = 5, timers = 5;
        using PlayedGame game = Open("MultiRoomSelect");
        game.Passed += Pass;
        game.UntilSeen("Open Deck");
        game.Wait(1);
        game.Tap("Room for friends");
        game.UntilSeen("The number of your room");
        game.Tap("Open it");
        game.UntilSeen("Open the doors");
        game.Wait(1);
        game.Tap("Open the doors");
        game.UntilSeen("Let anybody join this room?");
        game.Tap("Open the doors");
        var alive = new (AliveThings Game, int Timers)[rounds];
        for (int round = 0; ; round++)
        {
            game.UntilSeen("Everybody brings a song");
            game.Wait(2);
            alive[round] = (AliveThings.In(game), clock.Kept);
            if (round == rounds - 1) break;
            game.Until(() => game.Scene == "Core");
            game.Until(() => game.Scene == "OutGame");
            game.WalkTo("Once more?", [("", "Tap to go on"), ("", "Next"), ("", "OK"), ("", "Close")]);
            game.Tap("Play again");
        }

        ((AliveThings before, int timersBefore), (AliveThings after, int timersAfter)) = (alive[1], alive[^1]);
        Assert.True(
            after.Components <= before.Components + parts && after.Handlers <= before.Handlers + parts && after.Textures <= before.Textures + pictures
                && after.Bundles <= before.Bundles + pictures && after.Sounds <= before.Sounds + voices && timersAfter <= timersBefore + timers,
            $"More is left each time: {string.Join(' ', alive)}");
    }

    private void Pass(double seconds) => clock.Now += TimeSpan.FromSeconds(seconds);
}
