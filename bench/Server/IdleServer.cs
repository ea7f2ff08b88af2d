using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>The server shares its process with a running live: a second in which nobody asks must cost next to nothing.</summary>
/// <remarks>What it does, it does every few seconds, so a sample takes half a minute.</remarks>
[MemoryDiagnoser]
[SimpleJob(RunStrategy.Monitoring, warmupCount: 0, iterationCount: 4)]
public class IdleServer
{
    private const int Seconds = 30;

    private readonly ServerFolder folder = new();
    private GameServer server = null!;
    private TestPlayer player = null!;

    [GlobalSetup]
    public async Task Start()
    {
        server = await folder.Start();

        // A game stays connected while its live runs.
        player = new TestPlayer(server.Address, ServerFolder.Messages);
        await player.Register();
    }

    [GlobalCleanup]
    public async Task End()
    {
        player.Dispose();
        await server.DisposeAsync();
        folder.Dispose();
    }

    [Benchmark(OperationsPerInvoke = Seconds)]
    public void OneSecond() => Thread.Sleep(TimeSpan.FromSeconds(Seconds));
}
