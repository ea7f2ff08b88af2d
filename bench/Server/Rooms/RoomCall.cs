using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

namespace Velmo.Server.Bench;

/// <summary>A call through a room of five, and back to whoever made it.</summary>
/// <remarks>One at a time and with a pause, for who calls without end loses the line.</remarks>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 50, iterationCount: 200)]
[MedianColumn]
public class RoomCall
{
    private const int Players = 5, Pause = 20;

    private readonly ServerFolder folder = new();
    private readonly List<BenchGame> games = [];
    private GameServer server = null!;

    [GlobalSetup]
    public async Task Start()
    {
        server = await folder.Start();
        for (int i = 0; i < Players; i++) games.Add(await BenchGame.Enter(server.Address, ServerFolder.Messages, "R", Players, opens: i == 0));
    }

    [GlobalCleanup]
    public async Task End()
    {
        foreach (BenchGame game in games) await game.DisposeAsync();
        await server.DisposeAsync();
        folder.Dispose();
    }

    [IterationSetup]
    public void Wait() => Thread.Sleep(Pause);

    [Benchmark]
    public void ThereAndBack() => games[0].CallAndHear().Wait();
}
