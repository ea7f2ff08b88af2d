using System.Buffers;
using System.Net.Http.Headers;

namespace Velmo.Engine;

/// <summary>
/// One transfer over HTTP, or of a "file:" address. It works on other threads; what it brings can be read here once <see cref="IsDone"/>.
/// It has no time limit of its own and follows no redirects.
/// </summary>
public sealed class HttpRequest : IRequest, IDisposable
{
    private const int BufferSize = 131_072;

    /// <summary>So many pieces travel to the main thread at once: one alone would mean 8 MB a second at 60 frames.</summary>
    private const int BuffersOnTheWay = 4;

    private static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false, UseCookies = false, Proxy = new OutsideProxy(), SslOptions = { RemoteCertificateValidationCallback = TrustedServer.Accept },
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    private readonly List<KeyValuePair<string, string>> headers = [];
    private readonly CancellationTokenSource cancel = new();
    private readonly Inbox inbox = GameLoop.Current.Inbox;
    private Task? transfer;
    private long received;
    private long length = -1;

    public HttpRequest(string address, string verb = "GET")
    {
        Address = address;
        Verb = verb;
    }

    public string Address { get; }

    public string Verb { get; }

    /// <summary>Sent as it is, in one piece. None sends no body.</summary>
    public byte[]? Body { get; set; }

    /// <summary>None gathers the reply in <see cref="Data"/>.</summary>
    public IDownloadHandler? Handler { get; set; }

    public bool IsDone { get; private set; }

    /// <summary>No connection, a broken one, or broken off.</summary>
    public bool IsNetworkError { get; private set; }

    /// <summary>The server answered with a status of 400 or more.</summary>
    public bool IsHttpError => StatusCode >= 400;

    /// <summary>0 without a reply, and for files.</summary>
    public int StatusCode { get; private set; }

    /// <summary>Empty when all went well.</summary>
    public string Error { get; private set; } = "";

    public byte[] Data { get; private set; } = [];

    public IReadOnlyDictionary<string, string> ReplyHeaders { get; private set; } = new Dictionary<string, string>();

    /// <summary>From 0 to 1. Moves with every piece, also when the size is not known.</summary>
    public float Progress
    {
        get
        {
            if (IsDone && !IsNetworkError) return 1;
            long soFar = Interlocked.Read(ref received);
            long whole = Interlocked.Read(ref length);
            return whole > 0 ? Math.Min(1, (float)soFar / whole) : 1 - 1 / (1 + soFar / (float)BufferSize);
        }
    }

    /// <summary>Headers travel in the order in which they were set; "Content-Type" also without a body.</summary>
    public void SetHeader(string name, string value)
    {
        headers.RemoveAll(header => header.Key.Equals(name, StringComparison.OrdinalIgnoreCase));
        headers.Add(new(name, value));
    }

    public HttpRequest Send()
    {
        if (transfer is not null) throw new InvalidOperationException($"{Address} is under way already");
        OtherThreads.Work counted = OtherThreads.Begin();
        transfer = Task.Run(() => Run(counted));
        return this;
    }

    /// <summary>Breaks off. Nothing more is handed over afterwards.</summary>
    public void Abort() => cancel.Cancel();

    public void Dispose() => Abort();

    private async Task Run(OtherThreads.Work counted)
    {
        try
        {
            if (Uri.TryCreate(Address, UriKind.Absolute, out Uri? uri) && uri.IsFile) await ReadFile(uri.LocalPath);
            else await Exchange();
        }
        catch (Exception error)
        {
            IsNetworkError = true;
            Error = cancel.IsCancellationRequested ? "The transfer was broken off" : error.GetBaseException().Message;
        }

        inbox.Post(() => IsDone = true);
        counted.End();
    }

    private async Task ReadFile(string path)
    {
        await using FileStream file = File.OpenRead(path);
        await Take(file, file.Length);
    }

    private async Task Exchange()
    {
        using var message = new HttpRequestMessage(new HttpMethod(Verb), Address);
        bool hasContentHeader = headers.Exists(static header => header.Key.StartsWith("Content-", StringComparison.OrdinalIgnoreCase));
        if (Body is not null || hasContentHeader) message.Content = new ByteArrayContent(Body ?? []);
        foreach ((string name, string value) in headers)
            if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);

        using HttpResponseMessage reply = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancel.Token);
        StatusCode = (int)reply.StatusCode;
        if (IsHttpError) Error = $"{StatusCode} {reply.ReasonPhrase}".TrimEnd();
        ReplyHeaders = Gather(reply.Headers, reply.Content.Headers);
        await using Stream stream = await reply.Content.ReadAsStreamAsync(cancel.Token);
        await Take(stream, reply.Content.Headers.ContentLength ?? -1);
    }

    private async Task Take(Stream stream, long size)
    {
        Interlocked.Exchange(ref length, size);
        if (Handler is null) await Gather(stream, size);
        else await HandOver(stream, size, Handler);
        if (size >= 0 && received != size) throw new EndOfStreamException("The reply ended too early");
    }

    private async Task Gather(Stream stream, long size)
    {
        // A size that the server only claims is not set aside beforehand.
        using var whole = new MemoryStream((int)Math.Clamp(size, 0, BufferSize));
        var buffer = new byte[BufferSize];
        for (int read; (read = await stream.ReadAsync(buffer, cancel.Token)) > 0;)
        {
            whole.Write(buffer, 0, read);
            Interlocked.Add(ref received, read);
        }

        Data = whole.ToArray();
    }

    private async Task HandOver(Stream stream, long size, IDownloadHandler handler)
    {
        // Not disposed: pieces that are on their way still free their buffers after the transfer was broken off.
        var free = new SemaphoreSlim(BuffersOnTheWay);
        var buffers = new byte[BuffersOnTheWay][];
        inbox.Post(() => Guard(() => handler.Begin(size)));
        for (int turn = 0; ; turn = (turn + 1) % BuffersOnTheWay)
        {
            await free.WaitAsync(cancel.Token);
            byte[] buffer = buffers[turn] ??= ArrayPool<byte>.Shared.Rent(BufferSize);
            int read = await stream.ReadAtLeastAsync(buffer.AsMemory(0, BufferSize), BufferSize, throwOnEndOfStream: false, cancel.Token);
            if (read == 0) break;
            inbox.Post(() =>
            {
                if (!cancel.IsCancellationRequested) Guard(() => { if (!handler.Receive(buffer.AsSpan(0, read))) Abort(); });
                Interlocked.Add(ref received, read);
                free.Release();
            });
        }

        for (int waiting = 1; waiting < BuffersOnTheWay; waiting++) await free.WaitAsync(cancel.Token);
        foreach (byte[]? buffer in buffers)
            if (buffer is not null) ArrayPool<byte>.Shared.Return(buffer);
        cancel.Token.ThrowIfCancellationRequested();
    }

    /// <summary>A handler that fails breaks off its transfer.</summary>
    private void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Exception(error, "A download handler");
            Abort();
        }
    }

    private static Dictionary<string, string> Gather(params ReadOnlySpan<HttpHeaders> all)
    {
        var gathered = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (HttpHeaders some in all)
            foreach ((string name, IEnumerable<string> values) in some) gathered[name] = string.Join(", ", values);
        return gathered;
    }
}
