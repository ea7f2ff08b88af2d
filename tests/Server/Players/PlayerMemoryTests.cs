/*
 * Tests how the server keeps players in memory and on disk: under calls at the same time, when
 * storing fails, after restarts and when players go quiet. The tests act through TestPlayer calls.
 * Where the calls cannot show or cause something, Ask goes straight to the database file while the
 * server is running.
 */
using Microsoft.Data.Sqlite;

namespace Velmo.Server.Tests;

public sealed class PlayerMemoryTests : ServerTest
{
    /// <summary>Each clears lives at the same time as the others, and several at once.</summary>
    [Fact]
    public async Task Nothing_is_lost_or_counted_twice_when_many_call_at_once()
    {
        TestPlayer[] players = [await Join(), await Join(), await Join()];
        // Thirty lives, ten for each player. WhenAll keeps the order, so live i belongs to player
        // i % 3 again when it is cleared.
        string[] lives = await Task.WhenAll(Enumerable.Range(0, 30).Select(async i => (await players[i % 3].Call(
            Endpoints.PostUserLiveAPI, new UserLiveRequest { musicId = 1, musicDifficultyId = 5, musicVocalId = 3, deckId = 1 }, players[i % 3].Id))!.userLiveId!));
        UserLiveClearResponse?[] replies = await Task.WhenAll(lives.Select((live, i) => players[i % 3].Call(
            Endpoints.PutUserLiveClearTrialAPI, new UserLiveClearTrialRequest { score = 1 + i, perfectCount = 1, maxCombo = 1, life = 1 }, players[i % 3].Id, live)));
        Assert.DoesNotContain(null, replies);
        // Ten lives at 200 coins make 22,000. Less would be a lost change, more one that was
        // counted twice.
        foreach (TestPlayer player in players) Assert.Equal(20_000 + 10 * 200, (await player.Data()).user!.userGamedata!.coin);
    }

    /// <summary>The answer says so, the player is as before, and whoever was stored in the same go loses nothing.</summary>
    [Fact]
    public async Task What_cannot_be_stored_has_not_happened()
    {
        TestPlayer unlucky = await Join(), other = await Join();
        await unlucky.Data();
        // Makes the database refuse each change of this one player, while those of others still go
        // through.
        Ask($"CREATE TRIGGER broken BEFORE INSERT ON changes WHEN new.player = {unlucky.Id} BEGIN SELECT RAISE(ABORT, 'broken'); END");
        for (int round = 0; round < 10; round++)
        {
            string name = $"Round {round}";
            // Sent together, and ten times over, so that both are likely to be stored in one go.
            await Task.WhenAll(Rename(unlucky, name), Rename(other, name));
            Assert.Equal((500, 200), (unlucky.LastStatus, other.LastStatus));
            // The unlucky one still has the empty name from before: the refused name must not
            // linger in memory either.
            Assert.Equal(("", name), (await NameOf(unlucky), await NameOf(other)));
        }
    }

    /// <summary>Each call has left a row, which would make each return take longer than the last.</summary>
    [Fact]
    public async Task Whoever_comes_back_after_many_calls_finds_everything_in_its_place()
    {
        TestPlayer player = await Join(), other = await Join();
        for (int i = 0; i < 100; i++) await Rename(player, $"Pebble {i}");
        await Rename(other, "Quiet");
        for (int evening = 0; evening < 2; evening++)
        {
            await Restart();
            (player, other) = (Return(player), Return(other));
            Assert.Equal(("Pebble 99", "Quiet"), (await NameOf(player), await NameOf(other)));
            // Asked after the player is back, when the hundred rows must have shrunk to one at
            // most. The second evening shows that they do not pile up again.
            Assert.InRange((long)Ask($"SELECT count(*) FROM changes WHERE player = {player.Id}")!, 0, 1);
        }
    }

    [Fact]
    public async Task Whoever_has_stopped_playing_leaves_the_memory()
    {
        TestPlayer stays = await Join();
        await stays.Data();
        await (await Join()).Data();
        Assert.Equal(2, Server.Players);
        for (int i = 0; i < 100 && Server.Players > 1; i++) // The other's call may still be on its way out.
        {
            // Time moves in small steps and the one who stays calls after each, so only the other
            // one grows idle.
            Clock.Now += TimeSpan.FromMinutes(5);
            await stays.Data();
        }

        Assert.Equal(1, Server.Players);
        Assert.True(SpinWait.SpinUntil(HasForgottenAll, TimeSpan.FromMinutes(1)));

        bool HasForgottenAll()
        {
            // Now nobody calls any more, so the last player has to go too, and nothing may be left
            // waiting on the clock.
            Clock.Now += TimeSpan.FromMinutes(25); // An answer arrives a moment before its call is over.
            return (Server.Players, Clock.Waiting) == (0, 0);
        }
    }

    [Fact]
    public void Records_from_before_they_were_packed_can_be_read()
    {
        // Twenty decks that differ only in their number, so that packing has much to gain.
        byte[] record = Kt.BinarySerializer.Serialize(new UserDataAll { userDecks = [.. Enumerable.Range(1, 20).Select(static id => new UserDeck { deckId = id, name = "Pebbles" })] });
        byte[] packed = PackedRecord.Pack(record);
        Assert.InRange(packed.Length, 1, record.Length / 3);
        // Unpack has to tell the two forms apart and give back an unpacked record unchanged.
        Assert.All([packed, record], stored => Assert.Equal(record, PackedRecord.Unpack(stored)));
    }

    private static Task Rename(TestPlayer player, string name) => player.Call(Endpoints.PatchUserNameAPI, new UserNameAPIRequest(name), player.Id);

    private static async Task<string?> NameOf(TestPlayer player) => (await player.Data()).user!.userGamedata!.name;

    /// <summary>
    /// Without pooling the connection is really closed at the end and does not hold the file. Gives
    /// null when the statement returns no row.
    /// </summary>
    private object? Ask(string sql)
    {
        using var file = new SqliteConnection($"Data Source={Path.Join(DataFolder, "players.db")};Pooling=False");
        file.Open();
        using SqliteCommand command = file.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }
}
