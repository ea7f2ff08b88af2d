/*
 * Tests what the server hands out over plain HTTP paths: bundles, their encrypted catalogue and a
 * few pages. Paths that a normal client would rewrite go through Ask, which writes the request to
 * a socket and returns headers and body as one string. The catalogue and fault tests use
 * HttpClient, because they need whole bodies or the kind of error a client sees.
 */
using System.Net.Sockets;
using System.Text;
using Kt;

namespace Velmo.Server.Tests;

public sealed class AssetRoutesTests : ServerTest
{
    /// <summary>
    /// The leading slash is needed in the raw request line; the HttpClient calls drop it with [1..]
    /// and resolve the rest against their base address.
    /// </summary>
    private const string Bundles = "/assets-1/hash-1/android/";

    /// <summary>
    /// A query is ignored, but an encoded slash, a doubled one or a detour through dots is refused
    /// even where it would lead to news/banner.
    /// </summary>
    [Theory]
    [InlineData("news/banner?t=20260405", 200)]
    [InlineData("news/banners", 404)]
    [InlineData("news%2Fbanner", 404)]
    [InlineData("news%2fbanner", 404)]
    [InlineData("news//banner", 404)]
    [InlineData("x/../news/banner", 404)]
    [InlineData("x/%2E%2E/news/banner", 404)]
    [InlineData("%2e%2e/android/news/banner", 404)]
    [InlineData("../../../index", 404)]
    [InlineData("..%2F..%2Findex", 404)]
    [InlineData("news-banner", 404)]
    [InlineData("", 404)]
    public async Task Only_names_of_the_catalogue_are_served(string name, int status)
    {
        // Splitting at line ends makes each header an element of its own, so Contains compares the
        // whole Content-Length line and not a part of it.
        string[] reply = (await Ask(Bundles + name)).Split("\r\n");
        Assert.StartsWith($"HTTP/1.1 {status}", reply[0]);
        Assert.Contains($"Content-Length: {(status == 200 ? 3000 : 0)}", reply);
    }

    /// <summary>
    /// The first four paths each differ in one part from an address that is served.
    /// </summary>
    [Theory]
    [InlineData("/assets-0/hash-1/android/news/banner")]
    [InlineData("/assets-1/hash-0/android/news/banner")]
    [InlineData("/api/version/assets-0/os/android")]
    [InlineData("/api/version/assets-1/os/ios")]
    [InlineData("/faults.txt")]
    public async Task Other_versions_and_files_are_not_there(string path) => Assert.StartsWith("HTTP/1.1 404", await Ask(path));

    [Fact]
    public async Task The_catalogue_comes_with_and_without_a_last_slash_and_names_whole_files()
    {
        using var http = new HttpClient { BaseAddress = new Uri(Server.Address) };
        foreach (string path in (string[])["api/version/assets-1/os/android?t=1", "api/version/assets-1/os/android/"])
        {
            byte[] body = await http.GetByteArrayAsync(path, TestContext.Current.CancellationToken);
            var catalogue = BinarySerializer.Deserialize<AssetBundleInfo>(Messages.CreateCrypt().DecryptBytes(body))!;
            foreach (AssetBundleElement bundle in catalogue.bundles!.Values)
            {
                byte[] file = await http.GetByteArrayAsync(Bundles[1..] + bundle.bundleName, TestContext.Current.CancellationToken);
                Assert.Equal(bundle.fileSize, file.Length);
                // The last byte tells the length modulo 256: a bundle of 3000 bytes ends in 2999 %
                // 256 = 183.
                Assert.Equal((byte)(file.Length - 1), file[^1]);
            }
        }
    }

    [Fact]
    public async Task Bundles_fail_as_their_switches_say()
    {
        using var http = new HttpClient { BaseAddress = new Uri(Server.Address) };
        // Times = 1 uses the switch up with one request, so each Get meets just the fault set
        // before it and the last one gets all 3000 bytes.
        Server.Faults.Set("GET */news/banner", new Fault { Status = 503, Times = 1 });
        Assert.Equal(503, (int?)(await Assert.ThrowsAsync<HttpRequestException>(Get)).StatusCode);
        Server.Faults.Set("GET */news/banner", new Fault { CutsAfter = 1000, Times = 1 });
        Assert.Equal(HttpRequestError.ResponseEnded, (await Assert.ThrowsAsync<HttpRequestException>(Get)).HttpRequestError);
        Assert.Equal(3000, (await Get()).Length);

        Task<byte[]> Get() => http.GetByteArrayAsync(Bundles[1..] + "news/banner", TestContext.Current.CancellationToken);
    }

    [Theory]
    [InlineData("maintenance")]
    [InlineData("rule")]
    [InlineData("license")]
    public async Task The_pages_are_there(string page) => Assert.Contains("<h1>", await Ask($"/{page}/index.html"));

    /// <summary>Sends the path letter by letter: other clients tidy it up first.</summary>
    private async Task<string> Ask(string path)
    {
        var address = new Uri(Server.Address);
        using var line = new TcpClient(address.Host, address.Port);
        await using NetworkStream stream = line.GetStream();
        // Connection: close makes the server hang up after its reply; without it ReadToEndAsync
        // would wait on a connection that is kept alive.
        byte[] call = Encoding.ASCII.GetBytes($"GET {path} HTTP/1.1\r\nHost: {address.Authority}\r\nConnection: close\r\n\r\n");
        await stream.WriteAsync(call, TestContext.Current.CancellationToken);
        // Latin1 turns each byte into one character, so binary bundles can be read as text.
        using var reader = new StreamReader(stream, Encoding.Latin1);
        return await reader.ReadToEndAsync(TestContext.Current.CancellationToken);
    }
}
