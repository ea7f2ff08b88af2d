/*
 * Tests the player database from outside and inside. The crash test runs the real server as a
 * process, kills it at a random moment and lets visitors compare what they were told with what the
 * next start finds. The other tests open PlayerDatabase directly, on a file that is none, on files
 * copied while in use, and under many writers at once. Each test has a temporary folder of its
 * own, which Dispose deletes.
 */
using Microsoft.Data.Sqlite;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Security.Cryptography;

namespace Velmo.Server.Tests;

public sealed class PlayerDatabaseTests : IDisposable
{
    private const int Players = 4;
    private const int CoinsOfALive = 200;

    /// <summary>VELMO_KILLS=100 asks for a long evening.</summary>
    private static readonly int Kills = int.Parse(Environment.GetEnvironmentVariable("VELMO_KILLS") ?? "3", CultureInfo.InvariantCulture);

    /// <summary>
    /// The server reads the same key and vector from its settings file, so the visitors can talk to
    /// it.
    /// </summary>
    private static readonly MessageSettings Messages = new("0123456789abcdef", "fedcba9876543210", "");

    private readonly string folder = Directory.CreateTempSubdirectory("velmo-crash-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Kills a server again and again while four players clear lives, one after the other.</summary>
    [Fact]
    public async Task What_was_answered_is_there_and_nothing_is_there_by_half()
    {
        TestContent.Write(Path.Join(folder, "content"));
        string settings = $$"""{ "messages": { "key": "{{Messages.Key}}", "vector": "{{Messages.Vector}}" } }""";
        Kt.FileUtility.CreateDirectory(Path.Join(folder, "data"));
        Kt.FileUtility.WriteTextFile(Path.Join(folder, "data", "settings.json"), settings);

        var visitors = new ConcurrentBag<Visitor>();
        // One start more than there are kills: in the last round the visitors only return and
        // check, and nobody plays.
        for (int kill = 0; kill <= Kills; kill++)
        {
            (Process server, string address) = Start();
            try
            {
                foreach (Visitor visitor in visitors) await visitor.Return(address);
                while (visitors.Count < Players) visitors.Add(await Visitor.Join(address));
                // From 1 to 59 answers, counted over all four players together, so the kill falls
                // now after a start and now after an end.
                int left = RandomNumberGenerator.GetInt32(1, 60);
                if (kill < Kills) await Task.WhenAll(visitors.Select(visitor => visitor.Play(onAnswer: KillAfterTheLast)));

                void KillAfterTheLast()
                {
                    // Answers come in on several threads. Just the one that brings the count to 0
                    // kills; later ones take it below and do nothing.
                    if (Interlocked.Decrement(ref left) == 0) server.Kill();
                }
            }
            finally
            {
                server.Kill();
                // The next start uses the same folder, so this process must have let go of it.
                await server.WaitForExitAsync(TestContext.Current.CancellationToken);
                server.Dispose();
            }
        }

        Assert.All(visitors, visitor => Assert.True(visitor.Cleared > 0));
    }

    [Fact]
    public void A_file_that_cannot_be_read_is_named_and_left_alone()
    {
        string file = Path.Join(folder, "players.db");
        Kt.FileUtility.WriteTextFile(file, "This was a letter once, long enough to be taken for a database by its first look.");
        byte[] before = File.ReadAllBytes(file);
        var error = Assert.Throws<InvalidDataException>(() => new PlayerDatabase(folder));
        Assert.Contains(file, error.Message);
        Assert.Equal(before, File.ReadAllBytes(file));
    }

    /// <summary>
    /// The first start adds one player and the second start another. The files are copied while the
    /// second is still running, which leaves them as a kill would. Undamaged, the copy must give
    /// both players; damaged, only the one who was there when the second start began.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_kill_all_players_are_there_or_those_of_the_last_start(bool isDamaged)
    {
        string data = Path.Join(folder, "data"), left = Path.Join(folder, "left");
        using (var database = new PlayerDatabase(data)) database.Transact(PlayerAccounts.Add);
        using (var database = new PlayerDatabase(data))
        {
            database.Transact(PlayerAccounts.Add);
            foreach (string path in Directory.GetFiles(data))
                Kt.FileUtility.WriteAllBytes(Path.Join(Directory.CreateDirectory(left).FullName, Path.GetFileName(path)), ReadShared(path));
        }

        // Overwrites the first eight bytes, so that the file no longer begins as a database does,
        // and keeps the rest.
        if (isDamaged) Kt.FileUtility.WriteAllBytes(Path.Join(left, "players.db"), [.. "not a db"u8, .. File.ReadAllBytes(Path.Join(left, "players.db")).Skip(8)]);
        // The loss is told at the first start only. The second must find the same players and have
        // nothing to report.
        for (int start = 0; start < 2; start++)
        {
            using var database = new PlayerDatabase(left);
            Assert.Equal(isDamaged ? 1 : 2, database.Look(row => row.GetInt64(0), "SELECT id FROM players").Count);
            Assert.Equal(isDamaged && start == 0 ? "MSG_LOST_PLAYERS" : null, Losses.Take());
        }

        static byte[] ReadShared(string path)
        {
            // The database still has the file open for writing, and without this sharing Windows
            // would refuse to open it.
            using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            var bytes = new byte[file.Length];
            file.ReadExactly(bytes);
            return bytes;
        }
    }

    [Fact]
    public async Task However_many_write_at_once_all_of_it_is_stored_but_what_cannot_be()
    {
        const int writers = 16, changes = 200;
        using var database = new PlayerDatabase(folder);
        // The time limit turns a deadlock among the writers into a failure.
        await Task.WhenAll(Enumerable.Range(0, writers).Select(writer => Task.Run(() => Write(writer)))).WaitAsync(TimeSpan.FromMinutes(1), TestContext.Current.CancellationToken);
        // 16 * 200 = 3,200 rows. The 160 refused ones, ten per writer, must neither count nor take
        // along others that were stored with them.
        Assert.Equal([writers * changes], database.Look(static row => row.GetInt32(0), "SELECT count(*) FROM town"));

        async Task Write(int writer)
        {
            for (int i = 0; i < changes; i++)
            {
                // Gives each change a number of its own: writer 2 at change 5 adds player 405.
                await Add(writer * changes + i);
                // The same player a second time breaks the table's rule, and the error must reach
                // the very caller who sent it.
                if (i % 20 == 0) await Assert.ThrowsAsync<SqliteException>(() => Add(writer * changes + i));
            }
        }

        async Task Add(int player)
        {
            using var ledger = new Ledger(database);
            ledger.Run("INSERT INTO town VALUES ($player, 1, '')", ("$player", player));
            await ledger.Commit();
        }
    }

    private (Process Server, string Address) Start()
    {
        string program = Path.Join(AppContext.BaseDirectory, "Velmo.Server");
        string[] arguments = ["--data", Path.Join(folder, "data"), "--content", Path.Join(folder, "content")];
        Process server = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        // Waits for the first line the server prints, whose last word is its address.
        string address = server.StandardOutput.ReadLine()!.Split(' ')[^1];

        // Nobody reads its log, but it must not wait for a reader.
        _ = server.StandardOutput.ReadToEndAsync();
        return (server, address);
    }

    private sealed class Visitor
    {
        private TestPlayer player = null!;
        /// <summary>
        /// The live whose start was answered and whose end was not; null when there is none. It
        /// survives the server, so Return knows what is still open.
        /// </summary>
        private string? openLive;

        /// <summary>Lives whose end the server has answered.</summary>
        public int Cleared { get; private set; }

        public static async Task<Visitor> Join(string address)
        {
            var visitor = new Visitor { player = new TestPlayer(address, Messages) };
            await visitor.player.Register();
            await visitor.player.SignIn();
            return visitor;
        }

        /// <summary>Looks at what the dead server has left, and sends again what it did not answer.</summary>
        public async Task Return(string address)
        {
            TestPlayer before = player;
            before.Dispose();
            player = new TestPlayer(address, Messages) { Id = before.Id, Credential = before.Credential, Token = before.Token };
            // With 5 cleared and a live open, the server may have stored its end and died before
            // answering: 5 and 6 are both right. With none open it must be 5.
            Assert.InRange(await Count(), Cleared, openLive is null ? Cleared : Cleared + 1);
            // Sends the same end once more, with the same score. If it had been stored already, it
            // must not pay again, which the count below would show.
            if (openLive is not null) await Clear();
            Assert.Equal(Cleared, await Count());
        }

        public async Task Play(Action onAnswer)
        {
            try
            {
                while (true)
                {
                    var start = new UserLiveRequest { musicId = 1, musicDifficultyId = 5, musicVocalId = 3, deckId = 1 };
                    // If the server dies before it answers, nothing is assigned and openLive stays
                    // null from the last Clear.
                    openLive = (await player.Call(Endpoints.PostUserLiveAPI, start, player.Id))!.userLiveId;
                    onAnswer();
                    await Clear();
                    onAnswer();
                }
            }
            catch (HttpRequestException)
            {
                // The server is dead.
            }
        }

        /// <summary>The score tells how many lives there have been.</summary>
        private async Task Clear()
        {
            // The score rises by one with each live, so the high score the server keeps equals the
            // number of lives cleared.
            var result = new UserLiveClearTrialRequest { score = Cleared + 1, perfectCount = 1, missCount = 1, maxCombo = 1, life = 1 };
            Assert.NotNull(await player.Call(Endpoints.PutUserLiveClearTrialAPI, result, player.Id, openLive!));
            // Reached only after an answer. If the call throws, openLive and Cleared stay as they
            // were and Return takes over.
            openLive = null;
            Cleared++;
        }

        /// <summary>One live changes score and coins, which are stored apart: they must agree.</summary>
        private async Task<int> Count()
        {
            UserDataAll data = await player.Data();
            // Before the first clear there is no result, which counts as 0.
            int score = data.userMusics![0].userMusicDifficultyStatuses![0].userMusicResults!.SingleOrDefault()?.highScore ?? 0;
            // After three lives the score is 3 and the coins are 20,000 + 3 * 200 = 20,600.
            Assert.Equal(20_000 + score * CoinsOfALive, data.user!.userGamedata!.coin);
            return score;
        }
    }
}
