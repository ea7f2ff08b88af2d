using Microsoft.Data.Sqlite;

namespace Velmo.Server.Tests;

public sealed class PlayerMemoryTests : ServerTest
{
    /// <summary>Each clears lives at the same time as the others, and several at once.</summary>
    [Fact]
    public async Task Nothing_is_lost_or_counted_twice_when_many_call_at_once()
    {
        TestPlayer[] players = [await Join(), await Join(), await Join()];
        string[] lives = await Task.WhenAll(Enumerable.Range(0, 30).Select(async i => (await players[i % 3].Call(
            Endpoints.PostUserLiveAPI, new UserLiveRequest { musicId = 1, musicDifficultyId = 5, musicVocalId = 3, deckId = 1 }, players[i % 3].Id))!.userLiveId!));
        UserLiveClearResponse?[] replies = await Task.WhenAll(lives.Select((live, i) => players[i % 3].Call(
            Endpoints.PutUserLiveClearTrialAPI, new UserLiveClearTrialRequest { score = 1 + i, perfectCount = 1, maxCombo = 1, life = 1 }, players[i % 3].Id, live)));
        Assert.DoesNotContain(null, replies);
        foreach (TestPlayer player in players) Assert.Equal(20_000 + 10 * 200, (await player.Data()).user!.userGamedata!.coin);
    }

    /// <summary>The answer says so, the player is as before, and whoever was stored in the same go loses nothing.</summary>
    [Fact]
    public async Task What_cannot_be_stored_has_not_happened()
    {
        TestPlayer unlucky = await Join(), other = await Join();
        await unlucky.Data();
        await using (var file = new SqliteConnection($"Data Source={Path.Join(DataFolder, "players.db")};Pooling=False"))
        {
            file.Open();
            await using SqliteCommand command = file.CreateCommand();
            command.CommandText = $"CREATE TRIGGER broken BEFORE INSERT ON kinds WHEN new.player = {unlucky.Id} BEGIN SELECT RAISE(ABORT, 'broken'); END";
            command.ExecuteNonQuery();
        }

        for (int round = 0; round < 10; round++)
        {
            string name = $"Round {round}";
            await Task.WhenAll(Rename(unlucky, name), Rename(other, name));
            Assert.Equal((500, 200), (unlucky.LastStatus, other.LastStatus));
            Assert.Equal(("", name), (await NameOf(unlucky), await NameOf(other)));
        }

        static Task Rename(TestPlayer player, string name) => player.Call(Endpoints.PatchUserNameAPI, new UserNameAPIRequest(name), player.Id);
        static async Task<string?> NameOf(TestPlayer player) => (await player.Data()).user!.userGamedata!.name;
    }

    [Fact]
    public async Task Whoever_has_stopped_playing_leaves_the_memory()
    {
        TestPlayer stays = await Join();
        await stays.Data();
        await (await Join()).Data();
        Assert.Equal(2, Server.Players);
        for (int minute = 0; minute < 25; minute += 5)
        {
            Clock.Now += TimeSpan.FromMinutes(5);
            await stays.Data();
        }

        Assert.Equal(1, Server.Players);
        Clock.Now += TimeSpan.FromMinutes(25);
        Assert.Equal((0, 0), (Server.Players, Clock.Waiting));
    }
}
