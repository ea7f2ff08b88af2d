using System.Net;
using System.Net.Sockets;
using Velmo.Server;
using Velmo.Server.Tests;

namespace Velmo.Client.Tests;

/// <summary>Plays the whole game in front of the real server.</summary>
public abstract class ServedTest : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("velmo-start-");
    private readonly List<string> log = [];
    private readonly int port = FindFreePort();
    private GameServer? server;

    private protected FaultSwitches Faults => server!.Faults;

    /// <summary>A second call starts it anew, perhaps with new tables.</summary>
    protected void StartServer(string dataVersion = "tables-1")
    {
        StopServer();
        string content = Path.Join(folder.FullName, "content");
        TestContent.Write(content, dataVersion);
        CommonLibrary.Start(PlayerFolder, Path.Join(PlayerFolder, "temporary"));
        server = Task.Run(() => GameServer.StartAsync(new ServerOptions
        {
            DataFolder = Path.Join(folder.FullName, "server"),
            ContentFolder = content,
            Port = port,
            Messages = Settings.Current.Messages,
            Log = line =>
            {
                lock (log) log.Add(line);
            },
        })).Result;
    }

    private string PlayerFolder => Path.Join(folder.FullName, "player");

    public void Dispose()
    {
        StopServer();
        folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the game, always on the same device.</summary>
    private protected PlayedGame Play(string scene = "Splash") => new(PlayerFolder, $"http://127.0.0.1:{port}/", scene);

    /// <summary>The calls since the last time, without numbers that differ from run to run.</summary>
    protected string[] TakeLog()
    {
        lock (log)
        {
            string[] taken = [.. log.Select(static line => string.Join(' ', line.Split(' ')[..2]))];
            log.Clear();
            return [.. taken.Select(static call => call.Replace("user/1", "user/{me}").Split("?t=")[0])];
        }
    }

    private void StopServer()
    {
        if (server is not null) Task.Run(() => server.DisposeAsync().AsTask()).Wait();
    }

    private static int FindFreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
