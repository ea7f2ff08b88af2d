using Velmo.Multiplay;
using Velmo.Server.Rooms;

namespace Velmo.Server.Tests.Rooms;

public sealed class TownspeopleTests : RoomTest
{
    private const string Lobby = "VELMO_TEST_LOBBY";

    [Fact]
    public async Task People_come_by_and_make_room_for_players()
    {
        await using TestGame ann = await Play("Ann"), bo = await Play("Bo");
        await ann.Create("R", lobby: Lobby);
        await ann.Hear("joined");
        Pass(2.9);
        Assert.Equal(1, ann.Room.PlayerCount);
        await Gather(ann, 5);

        // Searches see players alone, the friend lands here, and the last who came has left.
        RoomPlayer last = ann.Room.Players[^1];
        await bo.Ask(RoomHubCalls.List, Lobby, "");
        await bo.Until(() => bo.List.Length > 0);
        Assert.Equal(1, bo.List[0].PlayerCount);
        Assert.Equal(RoomCode.Ok, await bo.JoinRandom(lobby: Lobby));
        await ann.Hear("Bo enters");
        Assert.True(!ann.Room.Players.Contains(last) && ann.Room.PlayerCount == 5 && ann.Room.Players[^1].NickName == "Bo");

        // They greet the newcomer, walk, and are accounts like any other that nobody can sign in as.
        await PassUntil(bo, () => bo.Heard.Exists(line => line.Contains(RemoteCallNames.Stamp)) && bo.Heard.Exists(line => line.Contains("001 at")));
        RoomPlayer neighbour = ann.Room.Players[1];
        TestPlayer player = await Join();
        GetUserProfileResponse profile = (await player.Call(Endpoints.GetUserProfileAPI, null, long.Parse(neighbour.UserId)))!;
        Assert.Equal((neighbour.NickName, false), (profile.user!.userGamedata!.name, profile.userProfile!.word is null or ""));

        // Nobody of them becomes master, and without players they go.
        await ann.Send(RoomHubCalls.Leave, false);
        await bo.Hear("Bo is master");
        await bo.Send(RoomHubCalls.Leave, false);
        await bo.Hear("left");
        Pass(1);
        Assert.Equal(RoomCode.Missing, await bo.Join("R"));
    }

    [Fact]
    public async Task Nobody_who_comes_by_has_a_players_name()
    {
        foreach (TownPerson person in TownPerson.ReadAll())
        {
            await using TestGame player = await Play(person.Name);
            await player.Create(person.Name, lobby: Lobby);
            await Gather(player, 5);
            Assert.Single(player.Room.Players, it => it.NickName == person.Name);
        }
    }

    /// <summary>Somebody says hello now and then, and is answered.</summary>
    [Fact]
    public async Task An_evening_in_an_open_room_leaves_nothing_behind()
    {
        await using TestGame ann = await Play("Ann");
        await ann.Create("R", lobby: Lobby);
        await Gather(ann, 5);
        for (int hello = 0; hello < 500; hello++)
        {
            await ann.Call(RemoteCallNames.Stamp, CallTarget.Others, 1);
            await ann.Settle();
            for (int second = 0; second < 3; second++) Pass(1);
            ann.TakeHeard();
        }

        await ann.Settle();
        Assert.InRange(Clock.Waiting, 1, 9); // One beat for the four who walk, and each may be about to answer.
    }

    [Fact]
    public void Everybody_in_town_is_somebody()
    {
        TownPerson[] people = TownPerson.ReadAll();
        string[] names = [.. people.Select(person => person.Name)];
        Assert.Equal((24, 24), (people.Length, names.Distinct().Count()));
        Assert.All(people, person =>
        {
            Assert.InRange(person.Name.Length, 1, 10);
            Assert.True(person.Friend != person.Name && names.Contains(person.Friend), $"{person.Name} has no friend");
            Assert.Equal(5, person["singers"].Split(',').Distinct().Count());
            Assert.NotEmpty(person["word"]);
            Assert.InRange(person["home"].Length, 4, 58 - person["word"].Length); // Together no longer than a player's own word.
        });
    }
}
