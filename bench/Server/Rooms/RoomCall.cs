using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

namespace Velmo.Server.Bench;

/// <summary>A call through a room of five, and back to whoever made it: among friends, and with two who flood the room.</summary>
/// <remarks>One at a time and with a pause, for who calls without end loses the line.</remarks>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 50, iterationCount: 200)]
[MedianColumn]
public class RoomCall
{
    private const int Players = 5, Pause = 20;

    private readonly ServerFolder folder = new();
    private readonly List<BenchGame> games = [];
    private readonly CancellationTokenSource end = new();
    private GameServer server = null!;

    [Params(0, 2)]
    public int Rude { get; set; }

    [GlobalSetup]
    public async Task Start()
    {
        server = await folder.Start();
        for (int i = 0; i < Players - Rude; i++) games.Add(await BenchGame.Enter(server.Address, ServerFolder.Messages, "R", Players, opens: i == 0));
        for (int i = 0; i < Rude; i++)
        {
            RudeGame rude = await RudeGame.Invite(server.Address, ServerFolder.Messages, "R");
            _ = Task.Run(() => rude.Play(end.Token));
        }
    }

    [GlobalCleanup]
    public async Task End()
    {
        await end.CancelAsync();
        foreach (BenchGame game in games) await game.DisposeAsync();
        await server.DisposeAsync();
        folder.Dispose();
    }

    [IterationSetup]
    public void Wait() => Thread.Sleep(Pause);

    [Benchmark]
    public void ThereAndBack() => games[0].CallAndHear().Wait();
}
