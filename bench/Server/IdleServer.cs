using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>The server shares its process with a running live: a second in which nobody asks must cost next to nothing.</summary>
[MemoryDiagnoser]
[SimpleJob(RunStrategy.Monitoring, warmupCount: 2, iterationCount: 10)]
public class IdleServer
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-idle-").FullName;
    private GameServer server = null!;
    private HttpClient game = null!;

    [GlobalSetup]
    public async Task Start()
    {
        string content = Path.Join(folder, "content");
        TestContent.Write(content);
        server = await GameServer.StartAsync(new ServerOptions
        {
            DataFolder = Path.Join(folder, "data"),
            ContentFolder = content,
            Messages = new MessageSettings("0123456789abcdef", "fedcba9876543210", ""),
        });

        // A game stays connected while its live runs.
        game = new HttpClient();
        await game.GetByteArrayAsync($"{server.Address}api/system");
    }

    [GlobalCleanup]
    public async Task End()
    {
        game.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Benchmark]
    public void OneSecond() => Thread.Sleep(1000);
}
