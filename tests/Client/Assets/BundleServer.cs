using System.Collections.Concurrent;
using System.Net;
using Velmo.Engine.Tests;

namespace Velmo.Client.Tests;

/// <summary>Hands out a catalogue and bundles over loopback, remembers what was asked for, and fails when told to.</summary>
internal sealed class BundleServer : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly ConcurrentDictionary<string, byte[]> files = new();
    private int open;

    public BundleServer()
    {
        listener.Prefixes.Add(Address);
        listener.Start();
        Task.Run(Serve);
    }

    public string Address { get; } = $"http://127.0.0.1:{FreePort.Find()}/";

    public AssetBundleInfo Catalogue { get; } = new() { version = "1" };

    /// <summary>Names in the order in which they were asked for.</summary>
    public ConcurrentQueue<string> Asked { get; } = new();

    /// <summary>So many requests of a bundle are answered with an error.</summary>
    public ConcurrentDictionary<string, int> Failures { get; } = new();

    /// <summary>What must have happened before a bundle is answered.</summary>
    public ConcurrentDictionary<string, Func<bool>> Waits { get; } = new();

    /// <summary>How many others travelled, or set out, while a bundle travelled.</summary>
    public ConcurrentDictionary<string, int> Company { get; } = new();

    /// <summary>Packs files as the delivery expects them: a header word, then an archive whose beginning is scrambled.</summary>
    public AssetBundleElement Add(string name, params (string File, byte[] Data)[] content)
    {
        byte[] packed = BundleWriter.Write(content);
        BundleHeader.Scramble(packed);
        return Add(name, [16, 0, 0, 0, .. packed]);
    }

    public AssetBundleElement Add(string name, byte[] file)
    {
        files[name] = file;
        return Catalogue.bundles![name] = new AssetBundleElement
        {
            bundleName = name, cacheFileName = name.Replace('/', '_'), hash = "1", category = "StartApp", fileSize = file.Length,
        };
    }

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            try
            {
                HttpListenerContext context = await listener.GetContextAsync();
                _ = Task.Run(() => Answer(context));
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    private void Answer(HttpListenerContext context)
    {
        string path = context.Request.Url!.AbsolutePath;
        string name = path[(path.IndexOf("/android/", StringComparison.Ordinal) + "/android/".Length)..];
        if (path.Contains("/version/", StringComparison.Ordinal))
        {
            Send(context, Settings.Current.Messages.CreateCrypt().Encrypt(BinarySerializer.Serialize(Catalogue))!);
            return;
        }

        Asked.Enqueue(name);
        int others = Interlocked.Increment(ref open) - 1, before = Asked.Count;
        bool fails = Failures.TryGetValue(name, out int left) && left > 0;
        if (fails) Failures[name] = left - 1;
        if (Waits.TryGetValue(name, out Func<bool>? hasHappened)) SpinWait.SpinUntil(hasHappened, GameTest.Patience);
        Company[name] = others + Asked.Count - before;
        context.Response.StatusCode = fails ? 500 : files.ContainsKey(name) ? 200 : 404;
        Send(context, context.Response.StatusCode == 200 ? files[name] : []);
        Interlocked.Decrement(ref open);
    }

    private static void Send(HttpListenerContext context, byte[] body)
    {
        try
        {
            context.Response.ContentLength64 = body.Length;
            context.Response.OutputStream.Write(body);
            context.Response.Close();
        }
        catch (Exception error) when (error is HttpListenerException or IOException)
        {
            // The client hung up.
        }
    }
}
