/*
 * Gives one server run a temporary folder of its own: the constructor writes the test content,
 * Start launches a server that reads it and keeps its data beside it, and Dispose deletes
 * everything, including whatever the server has written.
 */
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>A place for one server with small tables, gone afterwards.</summary>
internal sealed class ServerFolder : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;

    public ServerFolder() => TestContent.Write(Path.Join(folder, "content"));

    public static MessageSettings Messages { get; } = new("0123456789abcdef", "fedcba9876543210", "");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    public Task<GameServer> Start() => GameServer.StartAsync(new ServerOptions
    {
        DataFolder = Path.Join(folder, "data"),
        ContentFolder = Path.Join(folder, "content"),
        Messages = Messages,
        Log = _ => { },
    });
}
