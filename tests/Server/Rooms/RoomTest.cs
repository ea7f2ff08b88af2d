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

    /// <summary>Until so many are in the game's room. The first of the town waits for everybody's accounts, however long those take.</summary>
    private protected async Task Gather(TestGame game, int people)
    {
        Pass(3);
        await game.Until(() => game.Room.PlayerCount > 1);
        await PassUntil(game, () => game.Room.PlayerCount >= people);
    }

    /// <summary>Lets the clock go on in steps until something has happened. It stands still while people of the town think, however long that takes.</summary>
    /// <param name="before">What the game does in each step.</param>
    private protected async Task PassUntil(TestGame game, Func<bool> condition, double step = 0.25, Func<Task>? before = null)
    {
        const int most = 5000;
        for (int steps = 0; !game.Is(condition); steps++)
        {
            if (steps == most) Assert.Fail($"It never happened. The game has heard {game.TakeHeard()}");
            if (before is not null) await before();
            Pass(step);
            await game.Settle();
        }
    }
}
