using System.Diagnostics;
using System.Globalization;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>
/// What many players cost a server that runs by itself: "rooms plaza 300" lets them walk about in rooms of fifteen, "rooms live 300" lets them play
/// together in fives, "rooms town 6" lets each wait alone in a room, where four of the town come and walk round, and "rooms square 2" alone on a square with
/// nine of them. "rooms alone 2" tells what those two cost without the town.
/// </summary>
internal static class CrowdedRooms
{
    private const int Port = 24790;
    private const int WarmUp = 4000, UntilAllHaveCome = 16_000, Measured = 10_000;

    public static async Task Run(string kind, int players)
    {
        string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName, address = $"http://127.0.0.1:{Port}/";
        TestContent.Write(Path.Join(folder, "content"));
        using Process server = Process.Start(new ProcessStartInfo("dotnet")
        {
            ArgumentList = { Path.Join(AppContext.BaseDirectory, "Velmo.Server.dll"), "--data", folder, "--content", Path.Join(folder, "content"), "--port", $"{Port}" },
            RedirectStandardOutput = true,
        })!;
        server.OutputDataReceived += static (_, _) => { };
        server.BeginOutputReadLine();
        try
        {
            await Measure(address, server, kind, players);
        }
        finally
        {
            server.Kill();
            await server.WaitForExitAsync();
            Directory.Delete(folder, recursive: true);
        }
    }

    private static async Task Measure(string address, Process server, string kind, int players)
    {
        using var http = new HttpClient();
        while (!await Answers(http, address)) await Task.Delay(100);
        int size = kind is "plaza" or "square" ? 15 : 5, inEach = kind is "town" or "square" or "alone" ? 1 : size;
        string lobby = kind switch
        {
            "town" => "VELMO_TEST_LOBBY",
            "square" => "VLIVE_Public_0",
            _ => "L",
        };
        var games = new List<BenchGame>();
        for (int i = 0; i < players; i++) games.Add(await BenchGame.Enter(address, Settings.Current.Messages, $"R{i / inEach}", size, opens: i % inEach == 0, lobby));

        using var end = new CancellationTokenSource();
        Task[] work = [.. games.Select(game => Task.Run(() => game.Play(kind == "plaza", end.Token)))];
        await Task.Delay(inEach == 1 ? UntilAllHaveCome : WarmUp);
        foreach (BenchGame game in games) (game.Calls.Capacity, game.Moves.Capacity) = (100, 20_000);
        TimeSpan before = server.TotalProcessorTime;
        await Task.Delay(Measured);
        server.Refresh();
        double cores = (server.TotalProcessorTime - before).TotalMilliseconds / Measured;
        await end.CancelAsync();
        await Task.WhenAll(work.Select(task => task.ContinueWith(static _ => { }, TaskScheduler.Default)));
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{players} players, {kind}: {cores:0.000} cores, {server.WorkingSet64 / 1048576} MB; a call and back {Middle(games.SelectMany(game => game.Calls)):0.0} ms, a place {Middle(games.SelectMany(game => game.Moves)):0} ms"));
        foreach (BenchGame game in games) await game.DisposeAsync();
    }

    private static async Task<bool> Answers(HttpClient http, string address)
    {
        try
        {
            return (await http.GetAsync($"{address}api/system")).IsSuccessStatusCode;
        }
        catch (HttpRequestException)
        {
            return false;
        }
    }

    private static double Middle(IEnumerable<double> times) => times.Order().ToArray() is { Length: > 0 } sorted ? sorted[sorted.Length / 2] : 0;
}
