using System.Net;
using System.Net.Sockets;

namespace Velmo.Client.Tests;

/// <summary>Stands between a game and its server, as a network does: it can fall silent, and it can break.</summary>
internal sealed class Relay : IDisposable
{
    private readonly TcpListener door = new(IPAddress.Loopback, 0);
    private readonly List<(TcpClient Game, TcpClient Server)> lines = [];
    private readonly int target;

    public Relay(string server)
    {
        target = new Uri(server).Port;
        door.Start();
        _ = Task.Run(Serve); // The game's own thread may be waiting.
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)door.LocalEndpoint).Port}/";

    /// <summary>While it is not set, nothing passes, and nobody learns of it.</summary>
    public ManualResetEventSlim Passes { get; } = new(true);

    /// <summary>Whoever calls is turned away at once.</summary>
    public bool IsDown { get; set; }

    /// <summary>The game's end is gone. The server still believes in it.</summary>
    /// <param name="tellsServer">It learns at once that the game has gone.</param>
    public void Cut(bool tellsServer = false)
    {
        lock (lines)
        {
            foreach ((TcpClient game, TcpClient server) in lines)
            {
                game.Dispose();
                if (tellsServer) server.Dispose();
            }
        }
    }

    public void Dispose()
    {
        door.Dispose();
        Passes.Set();
        Cut();
        foreach ((_, TcpClient server) in lines) server.Dispose();
    }

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                TcpClient game = await door.AcceptTcpClientAsync(), server = new();
                if (IsDown)
                {
                    game.Dispose();
                    continue;
                }

                await server.ConnectAsync(IPAddress.Loopback, target);
                lock (lines) lines.Add((game, server));
                _ = Carry(game, server);
                _ = Carry(server, game);
            }
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // The door is closed.
        }
    }

    private async Task Carry(TcpClient from, TcpClient to)
    {
        try
        {
            var buffer = new byte[65536];
            while (await from.GetStream().ReadAsync(buffer) is > 0 and int length)
            {
                await Task.Run(Passes.Wait);
                await to.GetStream().WriteAsync(buffer.AsMemory(0, length));
            }

            to.Close();
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException or InvalidOperationException)
        {
            // Cut.
        }
    }
}
