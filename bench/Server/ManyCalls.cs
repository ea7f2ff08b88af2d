using System.Diagnostics;
using System.Globalization;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>
/// How long players wait who have come some way: one alone, fifteen at once, and two hundred who come back from a live together. Needs built content.
/// </summary>
internal static class ManyCalls
{
    private const int Players = 200, Friends = 15, Rounds = 40;

    public static async Task Run()
    {
        string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName, content = Path.GetFullPath("data/content");
        try
        {
            await using GameServer server = await GameServer.StartAsync(new ServerOptions
            {
                DataFolder = folder, ContentFolder = content, Messages = ServerFolder.Messages, Log = static _ => { },
            });
            MaserDataAll tables = ClearedLive.ReadTables(content);
            Player[] players = [.. Enumerable.Range(0, Players).Select(_ => new Player(server))];
            foreach (Player player in players) await player.Enter(tables);
            foreach ((string what, Func<Player, Task> call) in new (string, Func<Player, Task>)[]
            {
                ("the clock", static player => player.Ask()), ("a new name", static player => player.Rename()), ("a live begins", static player => player.Begin()), ("a live ends", static player => player.Clear()),
            })
            {
                double[] alone = new double[Rounds], together = new double[Rounds];
                for (int round = 0; round < Rounds; round++)
                {
                    if (what == "a live ends") foreach (Player player in players[..Friends]) await player.Begin();
                    alone[round] = await Time(players[..1], call);
                    if (what == "a live ends") await players[0].Begin();
                    together[round] = await Time(players[..Friends], call);
                }

                Write($"{what}: {Middle(alone):0.0} ms alone, {Middle(together):0.0} ms for {Friends} at once");
            }

            await Time(players, static player => player.Begin());
            Write($"{Players} come back from a live: {await Time(players, static player => player.Clear()):0} ms");
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Until the last one has an answer.</summary>
    private static async Task<double> Time(Player[] players, Func<Player, Task> call)
    {
        long start = Stopwatch.GetTimestamp();
        await Task.WhenAll(players.Select(player => Task.Run(() => call(player))));
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static double Middle(double[] times) => times.Order().ElementAt(times.Length / 2);

    private static void Write(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));

    private sealed class Player
    {
        private readonly TestPlayer line;
        private UserLiveRequest start = null!;
        private string live = "";
        private int names;

        public Player(GameServer server)
        {
            line = new TestPlayer(server.Address, ServerFolder.Messages);
            (line.Id, line.Credential) = server.AddGuest("far");
        }

        public async Task Enter(MaserDataAll tables)
        {
            await line.SignIn();
            UserDataAll data = await line.Data();
            UserMusic song = data.userMusics![0];
            start = new UserLiveRequest
            {
                musicId = song.musicId, musicVocalId = song.userMusicVocals![0].vocalId, deckId = 1,
                musicDifficultyId = tables.musicDifficulties!.First(chart => chart.musicId == song.musicId).id,
            };
        }

        /// <summary>Costs what all calls cost, and nothing more.</summary>
        public async Task Ask() => Check(await line.Call(Endpoints.GetSystemAPI, null));

        public async Task Rename() => Check(await line.Call(
            Endpoints.PatchUserNameAPI, new UserNameAPIRequest($"Pebble {names++ % 10}"), line.Id));

        public async Task Begin() => live = Check(await line.Call(Endpoints.PostUserLiveAPI, start, line.Id)).userLiveId!;

        public async Task Clear() => Check(await line.Call(
            Endpoints.PutUserLiveClearTrialAPI, new UserLiveClearTrialRequest { score = 4000, perfectCount = 100, maxCombo = 100, life = 1 }, line.Id, live));

        private T Check<T>(T? reply)
            where T : class => reply ?? throw new InvalidOperationException($"{line.LastStatus} {line.LastError}");
    }
}
