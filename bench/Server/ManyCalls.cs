using System.Diagnostics;
using System.Globalization;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>
/// How long players wait who have come some way: one alone, fifteen at once, and two hundred who come back from a live together. Needs built content.
/// </summary>
internal static class ManyCalls
{
    private const int Players = 200, Friends = 15, Rounds = 300;

    /// <summary>What is measured meanwhile counts for nothing: the runtime still compiles what is called so often.</summary>
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(5);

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
            foreach ((string what, Func<Player, byte[]> call) in new (string, Func<Player, byte[]>)[]
            {
                ("the clock", static player => player.Ask()), ("a new name", static player => player.Rename()),
                ("a live begins", static player => player.Begin()), ("a live ends", static player => player.Clear()),
            })
            {
                for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < WarmUp;) Measure();
                (double Alone, double Together)[] rounds = [.. Enumerable.Range(0, Rounds).Select(_ => Measure())];
                Write($"{what}: {Middle(rounds.Select(static one => one.Alone)):0.00} ms alone, {Middle(rounds.Select(static one => one.Together)):0.00} ms for {Friends} at once");

                (double, double) Measure() => (TimeReady(players[..1]), TimeReady(players[..Friends]));

                double TimeReady(Player[] players)
                {
                    if (what == "a live ends") Time(players, static player => player.Begin());
                    return Time(players, call);
                }
            }

            Time(players, static player => player.Begin());
            Write($"{Players} come back from a live: {Time(players, static player => player.Clear()):0} ms");
            foreach (Player player in players) player.Dispose();
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>From the first call, written in advance, until the last one has its whole answer.</summary>
    private static double Time(Player[] players, Func<Player, byte[]> call)
    {
        byte[][] calls = [.. players.Select(call)];
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < players.Length; i++) players[i].Line.Send(calls[i]);
        foreach (Player player in players) player.Line.Receive();
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        foreach (Player player in players) player.Read();
        return time;
    }

    private static double Middle(IEnumerable<double> times) => times.Order().ElementAt(Rounds / 2);

    private static void Write(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));

    private sealed class Player : IDisposable
    {
        private readonly TestPlayer player;
        private UserLiveRequest start = null!;
        private string live = "";
        private bool hasBegun;
        private int names;

        public Player(GameServer server)
        {
            player = new TestPlayer(server.Address, ServerFolder.Messages);
            (player.Id, player.Credential) = server.AddGuest("far");
            Line = new ReadyLine(server.Address, player);
        }

        public ReadyLine Line { get; }

        public async Task Enter(MaserDataAll tables)
        {
            await player.SignIn();
            UserDataAll data = await player.Data();
            UserMusic song = data.userMusics![0];
            start = new UserLiveRequest
            {
                musicId = song.musicId, musicVocalId = song.userMusicVocals![0].vocalId, deckId = 1,
                musicDifficultyId = tables.musicDifficulties!.First(chart => chart.musicId == song.musicId).id,
            };
        }

        /// <summary>Costs what all calls cost, and nothing more.</summary>
        public byte[] Ask() => Line.Write(Endpoints.GetSystemAPI, null);

        public byte[] Rename() => Line.Write(Endpoints.PatchUserNameAPI, new UserNameAPIRequest($"Pebble {names++ % 10}"), player.Id);

        public byte[] Begin()
        {
            hasBegun = true;
            return Line.Write(Endpoints.PostUserLiveAPI, start, player.Id);
        }

        public byte[] Clear() => Line.Write(
            Endpoints.PutUserLiveClearTrialAPI, new UserLiveClearTrialRequest { score = 4000, perfectCount = 100, maxCombo = 100, life = 1 }, player.Id, live);

        /// <summary>Remembers which live has begun.</summary>
        public void Read()
        {
            if (hasBegun) live = Line.Read<UserLive>().userLiveId!;
            hasBegun = false;
        }

        public void Dispose()
        {
            Line.Dispose();
            player.Dispose();
        }
    }
}
