namespace Velmo.Server.Tests.Rooms;

/// <summary>Games at one server, each with a player of its own.</summary>
public abstract class RoomTest : ServerTest
{
    private protected async Task<TestGame> Play(string name, string version = "1")
    {
        TestPlayer player = await Join();
        return await Play(player, name, version);
    }

    private protected Task<TestGame> Play(TestPlayer player, string name, string version = "1") =>
        new TestGame(Server.Address, player.Token!, version).Connect(name);

    private protected void Pass(double seconds) => Clock.Now += TimeSpan.FromSeconds(seconds);
}
