namespace Velmo.Client.Tests;

/// <summary>
/// An evening with people whom nobody has called. Server and people live by the game's own time, which passes as fast as this machine can. Whoever
/// chooses nothing gets any song, and is ready in the end.
/// </summary>
public sealed class PartyEveningTests : ServedTest
{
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
}
