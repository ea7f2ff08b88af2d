/*
 * Plays an HTTP server on the loopback interface. The constructor opens the port and starts Serve
 * in the background, which accepts a connection, has Take read the request, records it in Calls
 * and answers through Send or, if that is null, through Answer. Tests build their answers with
 * Raw, Reply, ReplyWith or Refuse; the last three encrypt the body with the same crypt that Open
 * uses on requests. Disposing the listener ends the loop.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Velmo.Client.Tests;

/// <summary>Takes calls one by one, writes them down, and answers what the test says, byte by byte if it likes.</summary>
internal sealed class PretendServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free one. Which one is known only after Start, so Address asks
    /// the listener.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly AESCrypt crypt = Settings.Current.Messages.CreateCrypt();

    public PretendServer()
    {
        listener.Start();
        Task.Run(Serve);
    }

    public string Address => $"http://{listener.LocalEndpoint}/";

    /// <summary>None never answers.</summary>
    public Func<Call, byte[]?> Answer { get; set; } = static _ => Raw(200);

    /// <summary>Sends an answer in its own time.</summary>
    public Func<Call, NetworkStream, Task>? Send { get; set; }

    public List<Call> Calls { get; } = [];

    /// <summary>
    /// Extra headers stand right before the blank line, so each has to bring its own line break at
    /// the end.
    /// </summary>
    public static byte[] Raw(int status, byte[]? body = null, string headers = "") =>
        [.. Encoding.Latin1.GetBytes($"HTTP/1.1 {status} Said so\r\nContent-Length: {body?.Length ?? 0}\r\nConnection: close\r\n{headers}\r\n"), .. body ?? []];

    public byte[] Reply<T>(int status, T record) => Raw(status, crypt.Encrypt(BinarySerializer.Serialize(record)));

    public byte[] ReplyWith(byte[] record) => Raw(200, crypt.Encrypt(record));

    public byte[] Refuse(int status, string code) => Reply(status, new ClientErrorResponse { ErrorCode = code });

    /// <summary>What lies in the cipher.</summary>
    public byte[] Open(Call call) => crypt.DecryptBytes(call.Body)!;

    public void Dispose() => listener.Dispose();

    private async Task Serve()
    {
        List<TcpClient> silent = [];
        try
        {
            while (true)
            {
                TcpClient client = await listener.AcceptTcpClientAsync();
                Call call = await Take(client.GetStream());
                // Recorded before the answer goes out, so the call is in the list by the time the
                // client has its answer.
                lock (Calls) Calls.Add(call);
                byte[]? answer = Send == null ? Answer(call) : null;
                if (Send != null) await Send(call, client.GetStream());
                else if (answer != null) await client.GetStream().WriteAsync(answer);
                // Send counts as an answer even if it wrote nothing. A connection without an
                // answer is kept open in the list until the loop ends, so the client waits instead
                // of seeing it closed.
                if (Send != null || answer != null) client.Dispose();
                else silent.Add(client);
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException or IOException)
        {
            foreach (TcpClient client in silent) client.Dispose();
        }
    }

    private static async Task<Call> Take(NetworkStream stream)
    {
        var received = new List<byte>();
        var buffer = new byte[65536];
        int head;
        // Latin-1 makes one character of each byte, so the index found in the text is also valid
        // in the bytes.
        while ((head = Encoding.Latin1.GetString([.. received]).IndexOf("\r\n\r\n", StringComparison.Ordinal)) < 0)
            received.AddRange(buffer.AsSpan(0, await stream.ReadAsync(buffer)));

        string[] lines = Encoding.Latin1.GetString([.. received[..head]]).Split("\r\n");
        var headers = lines[1..].Select(static line => line.Split(": ", 2)).ToDictionary(static it => it[0], static it => it[1], StringComparer.OrdinalIgnoreCase);
        // Without this header the body counts as empty. With a head of 100 bytes and a length of
        // 20, reading goes on up to 124 bytes, as the blank line takes four.
        int length = int.Parse(headers.GetValueOrDefault("Content-Length", "0"), System.Globalization.CultureInfo.InvariantCulture);
        while (received.Count < head + 4 + length) received.AddRange(buffer.AsSpan(0, await stream.ReadAsync(buffer)));
        string[] request = lines[0].Split(' ');
        return new Call(request[0], request[1], headers, [.. received[(head + 4)..]]);
    }

    /// <param name="Path">With its query, behind the address of the API.</param>
    internal sealed record Call(string Verb, string Path, Dictionary<string, string> Headers, byte[] Body)
    {
        public override string ToString() => $"{Verb} {Path.Replace("/api/", "")}";
    }
}
