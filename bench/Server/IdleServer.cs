using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>The server shares its process with a running live: a second in which nobody asks must cost next to nothing.</summary>
[MemoryDiagnoser]
[SimpleJob(RunStrategy.Monitoring, warmupCount: 2, iterationCount: 10)]
public class IdleServer
{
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

    [Benchmark]
    public void OneSecond() => Thread.Sleep(1000);
}
