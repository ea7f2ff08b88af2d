/*
 * Sends HttpRequest to a tiny server in the same process and checks both what went over the line
 * and what the request reports. OneReply listens from its constructor on, notes the first bytes it
 * gets, answers with a fixed text and closes the connection. Each test builds the reply by hand,
 * which allows broken or unusual ones, then calls Finish to wait for IsDone and only after that
 * looks at the results. Counter stands in for a download handler and records how the data arrived.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Velmo.Engine.Tests.Net;

public class HttpRequestTests : GameTest
{
    [Fact]
    public void Headers_travel_in_order_with_a_content_type_also_without_a_body()
    {
        // The server answers a single connection, so a request that followed the redirect would
        // find no second reply. The 302 must come through as the result itself.
        using var server = new OneReply("HTTP/1.1 302 Found\r\nlocation: /elsewhere\r\nX-Served-By: Pier\r\ncontent-length: 2\r\n\r\nok");
        using var request = new HttpRequest(server.Address);
        request.SetHeader("Content-Type", "application/octet-stream");
        request.SetHeader("X-Second", "2");
        request.SetHeader("X-Third", "3");
        // The same name in another case counts as the same header. The value set last goes out
        // behind X-Third, spelled as it was given last.
        request.SetHeader("x-second", "two");
        Finish(request.Send());

        Assert.Equal(302, request.StatusCode);
        Assert.Equal("ok"u8, request.Data);
        Assert.Equal("Pier", request.ReplyHeaders["x-served-by"]);
        // A redirect is neither kind of error.
        Assert.False(request.IsHttpError || request.IsNetworkError);
        string sent = server.Received.Take(TestContext.Current.CancellationToken);
        Assert.Contains("Content-Type: application/octet-stream", sent);
        // The ordinal search respects case, so it finds the later spelling and not the first one.
        Assert.True(sent.IndexOf("X-Third: 3", StringComparison.Ordinal) < sent.IndexOf("x-second: two", StringComparison.Ordinal));
    }

    [Fact]
    public void A_body_goes_out_in_one_piece()
    {
        using var server = new OneReply("HTTP/1.1 500 Broken string\r\ncontent-length: 0\r\n\r\n");
        using var request = new HttpRequest(server.Address, "PATCH") { Body = [1, 2, 3] };
        Finish(request.Send());
        Assert.True(request.IsHttpError);
        // The error text is the status code followed by the reason phrase of the reply's first
        // line.
        Assert.Equal("500 Broken string", request.Error);
        string sent = server.Received.Take(TestContext.Current.CancellationToken);
        Assert.StartsWith("PATCH / HTTP/1.1", sent);
        // The length is stated up front, so the body is not cut into chunks with sizes of their
        // own.
        Assert.Contains("Content-Length: 3", sent);
        Assert.DoesNotContain("chunked", sent);
    }

    [Fact]
    public void A_handler_gets_every_piece_on_the_main_thread_and_can_break_off()
    {
        string body = new('x', 1_000_000);
        // The reply is sent as Latin-1, one byte for each character, so the string's length is
        // also the right content-length.
        using var server = new OneReply($"HTTP/1.1 200 OK\r\ncontent-length: {body.Length}\r\n\r\n{body}");
        var handler = new Counter();
        using var request = new HttpRequest(server.Address) { Handler = handler };
        Finish(request.Send());
        // Without a limit Receive keeps returning true, and the pieces must add up to the length
        // announced in Begin.
        Assert.Equal((1_000_000, 1_000_000L, true), (handler.Total, handler.Length, handler.OnMainThread));

        using var other = new OneReply($"HTTP/1.1 200 OK\r\ncontent-length: {body.Length}\r\n\r\n{body}");
        // The assignment inside the initialiser points handler at the new counter, so the checks
        // below look at the refused download.
        using var refused = new HttpRequest(other.Address) { Handler = handler = new Counter { Limit = 200_000 } };
        Finish(refused.Send());
        Assert.True(refused.IsNetworkError);
        // Receive returns false with the piece that reaches 200000 bytes. The upper bound leaves
        // room for that piece to overshoot but not for the rest of the million.
        Assert.InRange(handler.Total, 200_000, 400_000);
    }

    [Fact]
    public void Progress_moves_without_a_length_and_a_cut_line_is_an_error()
    {
        // Nine bytes are promised and three come before the connection closes: that is a network
        // error, not a short success.
        using var server = new OneReply("HTTP/1.1 200 OK\r\ncontent-length: 9\r\n\r\ncut");
        using var request = new HttpRequest(server.Address);
        Assert.Equal(0, request.Progress);
        Finish(request.Send());
        Assert.True(request.IsNetworkError);

        // HTTP/1.0 without a length: here the closing of the connection is the regular end of the
        // body, and Progress ends at 1.
        using var endless = new OneReply("HTTP/1.0 200 OK\r\n\r\nuntil closed");
        using var open = new HttpRequest(endless.Address);
        Finish(open.Send());
        Assert.Equal("until closed"u8, open.Data);
        Assert.Equal(1, open.Progress);
    }

    [Fact]
    public void Files_are_read_by_address_and_a_missing_one_is_an_error()
    {
        string file = Path.GetTempFileName();
        FileStore.Write(file, "shipped"u8);
        using var request = new HttpRequest(new Uri(file).AbsoluteUri);
        Finish(request.Send());
        Assert.Equal("shipped"u8, request.Data);
        // A file has no HTTP status, so success reads as 0 with an empty error text.
        Assert.Equal((0, ""), (request.StatusCode, request.Error));
        File.Delete(file);

        // The same address again, now that the file is deleted.
        using var missing = new HttpRequest(new Uri(file).AbsoluteUri);
        Finish(missing.Send());
        Assert.True(missing.IsNetworkError);
    }

    [Fact]
    public void This_machine_is_called_past_its_proxy()
    {
        IWebProxy proxy = HttpClient.DefaultProxy;
        // A request that went by way of this proxy would not reach the server below. The setting
        // belongs to the whole process, so the finally block has to put the old one back even when
        // an assertion fails.
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:1");
        try
        {
            using var server = new OneReply("HTTP/1.1 200 OK\r\ncontent-length: 2\r\n\r\nok");
            using var request = new HttpRequest(server.Address);
            Finish(request.Send());
            Assert.Equal("ok"u8, request.Data);
        }
        finally
        {
            HttpClient.DefaultProxy = proxy;
        }
    }

    /// <summary>
    /// Done does not mean successful: the callers check status and errors themselves.
    /// </summary>
    private void Finish(HttpRequest request) => Until(() => request.IsDone);

    private sealed class Counter : IDownloadHandler
    {
        /// <summary>
        /// Taken when the counter is made, which happens on the test's own thread.
        /// </summary>
        private readonly int mainThread = Environment.CurrentManagedThreadId;

        public int Limit { get; init; } = int.MaxValue;

        public int Total { get; private set; }

        public long Length { get; private set; }

        public bool OnMainThread { get; private set; } = true;

        public void Begin(long length) => Length = length;

        public bool Receive(ReadOnlySpan<byte> data)
        {
            // Once a piece has come on another thread, the flag stays false.
            OnMainThread &= mainThread == Environment.CurrentManagedThreadId;
            Total += data.Length;
            // The answer decides whether the download goes on: reaching Limit exactly already ends
            // it.
            return Total < Limit;
        }
    }

    /// <summary>A server that takes one request, sends the given bytes and hangs up.</summary>
    private sealed class OneReply : IDisposable
    {
        /// <summary>
        /// Port 0 lets the system choose a free one, so servers can exist side by side.
        /// </summary>
        private readonly TcpListener listener = new(IPAddress.Loopback, 0);

        public OneReply(string reply)
        {
            // Has to run before the task: it settles the port that Address reports, and
            // connections can queue from here on even if the task has not begun to accept.
            listener.Start();
            Task.Run(async () =>
            {
                using TcpClient client = await listener.AcceptTcpClientAsync();
                NetworkStream stream = client.GetStream();
                var buffer = new byte[4096];
                int read = await stream.ReadAsync(buffer);
                // Holds what a single read of at most 4096 bytes brought. It is added before the
                // reply goes out, so it is there once a request has seen its answer.
                Received.Add(Encoding.Latin1.GetString(buffer, 0, read));
                await stream.WriteAsync(Encoding.Latin1.GetBytes(reply));
            });
        }

        public string Address => $"http://{listener.LocalEndpoint}/";

        public BlockingCollection<string> Received { get; } = [];

        public void Dispose() => listener.Stop();
    }
}
