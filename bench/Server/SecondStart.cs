using BenchmarkDotNet.Attributes;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>The server's share of a game's start: its own beginning, and the calls before the first menu.</summary>
[MemoryDiagnoser]
public class SecondStart
{
    private readonly ServerFolder folder = new();
    private readonly ServerFolder other = new();
    private GameServer server = null!;
    private TestPlayer player = null!;

    [GlobalSetup]
    public async Task Start()
    {
        server = await folder.Start();
        player = new TestPlayer(server.Address, ServerFolder.Messages);
        await player.Register();
        await player.SignIn();
    }

    [GlobalCleanup]
    public async Task End()
    {
        player.Dispose();
        await server.DisposeAsync();
        folder.Dispose();
        other.Dispose();
    }

    [Benchmark]
    public async Task StartAndEnd()
    {
        await using GameServer begun = await other.Start();
    }

    [Benchmark]
    public Task SignIn() => player.SignIn();

    [Benchmark]
    public Task Clock() => player.Call(Endpoints.GetSystemAPI, null);

    [Benchmark]
    public Task UserData() => player.Data();
}
