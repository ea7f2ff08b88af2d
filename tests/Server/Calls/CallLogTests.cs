/*
 * Checks that the server has logged a call by the time its answer arrives, and what a log line
 * looks like. A real server runs with a slow log callback, and a plain HTTP client calls it.
 */
using System.Collections.Concurrent;

namespace Velmo.Server.Tests;

public sealed class CallLogTests : ServerTest
{
    [Fact]
    public async Task Whoever_has_an_answer_finds_its_line_however_slow_the_log_is()
    {
        var lines = new ConcurrentQueue<string>();
        await using GameServer server = await GameServer.StartAsync(new ServerOptions
        {
            DataFolder = Path.Join(DataFolder, "slow"), ContentFolder = ContentFolder, Messages = Messages, Log = line =>
            {
                // The delay exposes a server that answers first: its line would be missing when
                // the client looks.
                Thread.Sleep(100);
                lines.Enqueue(line);
            },
        });
        using var game = new HttpClient { BaseAddress = new Uri(server.Address) };
        foreach ((string path, int status) in new[] { ("api/system", 200), ("nowhere", 404), ("/assets-1/hash-1/android/news/banner", 200) })
        {
            Assert.Equal(status, (int)(await game.GetAsync(path, TestContext.Current.CancellationToken)).StatusCode);
            // The log leaves out "api/" from the path.
            Assert.Contains($"{path.Replace("api/", "")} {status} ", lines.Last());
        }

        Assert.Equal(3, lines.Count);

        // Nobody writes to the terminal of whoever runs the server.
        await game.GetAsync("%1B%5B2J%0AFriends%20come%20in%20with", TestContext.Current.CancellationToken);
        // Escape and line feed each become a question mark, so a path cannot start a new line in
        // the log.
        Assert.StartsWith("GET /?[2J?Friends come in with 404 ", lines.Last());
    }
}
