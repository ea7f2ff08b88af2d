namespace Velmo.Client.Tests;

/// <summary>Concerts in front of the real server. The small content knows what is said between songs, and of the songs the names alone.</summary>
public sealed class HallTests : ServedTest
{
    private VirtualLiveController? hall;

    [Fact]
    public void Whatever_is_missing_a_concert_opens_goes_on_and_closes()
    {
        using PlayedGame game = OpenScene(nameof(Hall), new() { ["at"] = "-11.5" });
        AwaitHall(game);
        game.UntilSeen("00:11");
        hall!.LeapTo(3);
        game.UntilSeen("Good evening, harbour!");

        // In the middle of a line, as if one had been away for a while.
        hall.LeapTo(21);
        game.UntilSeen("I opened the logbook for tonight.");
        hall.LeapTo(hall.Length - 1);
        game.Until(() => game.Scene == "OutGame");
        Assert.DoesNotContain(TakeLog(), static call => call.Contains("virtual-live"));
        Assert.DoesNotContain(game.TakeErrors(), static line => line.Contains("NullReference"));
    }

    private void AwaitHall(PlayedGame game)
    {
        game.ForgivesErrors = true;
        game.Until(() => (hall = game.FindAll<VirtualLiveController>().SingleOrDefault()) is { IsOn: true });
    }
}
