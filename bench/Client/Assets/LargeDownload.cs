using System.Net;
using System.Net.Sockets;
using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Assets;

/// <summary>A bundle of 100 MB on its way from a server on this machine into the cache. "Allocated" must stay far below a megabyte.</summary>
[MemoryDiagnoser]
[InProcess]
[WarmupCount(1)]
[IterationCount(3)]
public class LargeDownload
{
    private const int Length = 100_000_000;

    private readonly byte[] piece = new byte[100_000];
    private readonly string path = Path.GetTempFileName();
    private TcpListener server = null!;
    private GameLoop game = null!;

    [GlobalSetup]
    public void Begin()
    {
        server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        new Thread(Serve) { IsBackground = true }.Start();
        var clock = System.Diagnostics.Stopwatch.StartNew();
        game = new GameLoop(() => clock.Elapsed.TotalSeconds);
    }

    [GlobalCleanup]
    public void End()
    {
        game.Dispose();
        server.Stop();
        File.Delete(path);
    }

    [Benchmark]
    public void Fetch()
    {
        using var handler = new AssetBundleDownloadHandler(path, Length);
        var client = new WebRequestClient();
        client.Get($"http://{server.LocalEndpoint}/bundle", handler);
        client.SendRequest();
        for (var wait = client.WaitForResponse(); wait.MoveNext();)
        {
            game.Step();
            Thread.Sleep(1);
        }

        client.Close();
        if (!handler.Complete()) throw new InvalidOperationException("The file did not arrive whole");
    }

    /// <summary>As plain as it can be: what it allocates would count as the client's.</summary>
    private void Serve()
    {
        byte[] head = System.Text.Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {Length}\r\nConnection: close\r\n\r\n");
        try
        {
            while (true)
            {
                using Socket client = server.AcceptSocket();
                client.Receive(new byte[4096]);
                client.Send(head);
                for (int sent = 0; sent < Length;) sent += client.Send(piece.AsSpan(0, Math.Min(piece.Length, Length - sent)));
            }
        }
        catch (SocketException)
        {
            // The listener has been closed.
        }
    }
}
