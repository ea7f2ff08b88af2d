using System.Net;
using System.Net.Sockets;

namespace Velmo.Client.Tests;

/// <summary>Stands between a game and its server, as a network does: it can be slow, and it can break.</summary>
internal sealed class Relay : IDisposable
{
    private readonly TcpListener door = new(IPAddress.Loopback, 0);
    private readonly List<TcpClient> lines = [];
    private readonly int target;

    public Relay(string server)
    {
        target = new Uri(server).Port;
        door.Start();
        _ = Serve();
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)door.LocalEndpoint).Port}/";

    /// <summary>Milliseconds for each piece on its way.</summary>
    public Func<int> Delay { get; set; } = () => 0;

    /// <summary>Without a goodbye to anybody.</summary>
    public void Cut()
    {
        lock (lines)
        {
            foreach (TcpClient line in lines) line.Dispose();
            lines.Clear();
        }
    }

    public void Dispose()
    {
        door.Dispose();
        Cut();
    }

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                TcpClient game = await door.AcceptTcpClientAsync(), server = new();
                await server.ConnectAsync(IPAddress.Loopback, target);
                lock (lines) lines.AddRange([game, server]);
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
                if (Delay() is > 0 and int time) await Task.Delay(time);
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
