/*
 * Plays a whole multi live with one real game and four people of the town, then a smaller party in
 * which one of them misbehaves on purpose. Ann is the master: she writes flags and steps into the
 * room properties, and the others answer through their STATUS property. A test therefore
 * alternates between writing the next stage and passing time until the answers are there. The
 * order of stages matters, since the town reacts to what the room says at that moment.
 */
using Kt;
using Velmo.Multiplay;
using static Velmo.Multiplay.MultiLivePlayerProperty;
using static Velmo.Multiplay.MultiLiveRoomProperty;

namespace Velmo.Server.Tests.Rooms;

public sealed class MultiLiveTownspersonTests : RoomTest
{
    [Fact]
    public async Task Fellow_players_sing_along_from_the_deck_to_the_result()
    {
        await using TestGame ann = await Play("Ann");
        await ann.Create("R", new RoomOptions { Properties = { [ROOM_FLAG] = 0, [ROOM_STEP] = 1, [MATCH_RECRUIT_TOTAL_POWER] = 5000 } }, "PUBLIC_OPEN");
        await Gather(ann, 5);
        await All(Status.Matching);
        Assert.All(Others(), player => Assert.True(player.Properties[CARD_ID] is > 0 && player.Properties[TOTAL_POWER_INCLUDE_BUFF] is > 0));

        await Write((ROOM_FLAG, FLAG_FIXED_PARTY), (ROOM_STEP, 2));
        await All(Status.FixedMusic);
        Assert.All(Others(), player => Assert.True(player.Properties[SELECT_MUSIC_ID] is 0 or 1));
        await Write((MUSIC_ID, 1), (ROOM_STEP, 4));
        await All(Status.FixedDifficulty);
        Assert.All(Others(), player => Assert.Contains((string)player.Properties[SELECT_DIFFICULTY]!, new[] { "EASY", "NORMAL", "HARD", "EXPERT" }));
        // Room properties are replaced by key, so the flags are gathered in this variable and
        // written as a whole. A write with just the new flag would take the earlier ones back.
        int flag = FLAG_FIXED_PARTY | FLAG_FIXED_MUSIC_ALL | FLAG_FIXED_DIFFICULTY_ALL;
        await Write((ROOM_FLAG, flag), (ROOM_STEP, 5));
        await All(Status.LoadComplete);
        await Write((ROOM_FLAG, flag |= FLAG_LOAD_COMPLETE_ALL | FLAG_MASTER_START_API_FINISHED));
        await All(Status.PrepareAPIFinished);
        await Write((ROOM_FLAG, flag |= FLAG_PREPARE_SETTING_COMPLETE), (ROOM_STEP, 6));
        await All(Status.InGameLiveReady);

        const int muchPower = 500_000;
        // Raised just before the live, far above the 5000 the room asked for, so that the score
        // range below can show that the others follow Ann's power.
        ann.Me.SetCustomProperties(new() { [TOTAL_POWER_INCLUDE_BUFF] = muchPower });
        // The start is the server's own present number, asked for before the table is sent, so the
        // live begins at once on the clock that the town goes by.
        await Write((ROOM_FLAG, flag |= FLAG_LIVE_READY_ALL | FLAG_LIVE_START), (START_TIMESTAMP, await ann.AskNumber(RoomHubCalls.Now)));
        await ann.Call(RemoteCallNames.MultiLivePraiseInfo, CallTarget.Others, ann.Me.UserId, new MultiLivePraiseInfo(4 * muchPower, 1, 10));
        await All(Status.WaitResult);
        Assert.Contains(ann.Heard, line => line.EndsWith(RemoteCallNames.MultiLivePlayerLiveInfo));
        Assert.All(Others(), player =>
        {
            var result = BinarySerializer.Deserialize<UserMultiLiveClearScoreRequest>((byte[])player.Properties[RESULT]!)!;
            // The result is stored as bytes under the player's own id, and a combo may not be
            // longer than the perfect and great notes together.
            Assert.Equal((long.Parse(player.UserId), result.perfectCount + result.greatCount >= result.maxCombo), (result.userId, true));
            // With a power of 500,000 the score has to lie between 3,500,000 and 6,500,000.
            Assert.InRange(result.score, 7 * muchPower, 13 * muchPower); // As strong as their guest, and praised.
        });
        await Write((ROOM_FLAG, flag | FLAG_LIVE_RESULT), (ROOM_STEP, 7), (ACCESS_TYPE, Access.Private));
        await All(Status.Result);

        // Once more with the same party, however long somebody reads the result.
        Pass(60);
        await ann.Settle();
        // Counted before the next wait, because All would also hold for a room in which nobody
        // else is left.
        Assert.Equal(4, Others().Count());
        await Write((ROOM_FLAG, 0), (ROOM_STEP, 1));
        await All(Status.Matching);
        // A result left over from the first round could be taken for one of the second, so it has
        // to be gone once they are matching again.
        Assert.All(Others(), player => Assert.False(player.Properties.ContainsKey(RESULT)));

        IEnumerable<RoomPlayer> Others() => ann.Room.Players.Where(player => !player.IsLocal);

        // Others() is evaluated anew at every step, so it follows who is in the room. Somebody
        // without a STATUS yet counts as not there.
        Task All(Status status) => PassUntil(ann, () => Others().All(player => player.Properties.GetValueOrDefault(STATUS) is int said && said == (int)status));

        // Puts the pairs into one table, so that flag and step go out together, and settles, so
        // that the server has handled them before the test goes on.
        async Task Write(params (string Key, object Value)[] changes)
        {
            var table = new PropertyTable();
            foreach ((string key, object value) in changes) table[key] = value;
            ann.Room.SetCustomProperties(table);
            await ann.Settle();
        }
    }

    /// <summary>So that other tests can see what a game makes of it.</summary>
    [Theory]
    [InlineData(TownTrouble.Kind.Leaves, "Ann is alone")]
    [InlineData(TownTrouble.Kind.FallsSilent, "on deck")]
    [InlineData(TownTrouble.Kind.TalksNonsense, "fixed, with song -7")]
    public async Task One_of_them_makes_trouble_when_a_test_asks_for_it(TownTrouble.Kind trouble, string state)
    {
        // A server of its own, because the trouble is given at the start. It has its own data
        // folder but shares the test's clock, so Pass moves it too.
        await using GameServer server = await GameServer.StartAsync(new ServerOptions
        {
            DataFolder = Path.Join(DataFolder, "trouble"), ContentFolder = ContentFolder, Messages = Messages, Clock = Clock, Log = _ => { },
            Trouble = new TownTrouble(Status.FixedParty, trouble),
        });
        Clock.IsAwaited = () => server.IsTownBusy;
        // Play would connect to the shared server, so player and game are put together by hand
        // with this address.
        using var player = new TestPlayer(server.Address, Messages);
        await player.Register();
        await player.SignIn();
        await using TestGame ann = await new TestGame(server.Address, player.Token!).Connect("Ann");
        await ann.Create("R", new RoomOptions { MaxPlayers = 2, Properties = { [ROOM_FLAG] = 0 } }, "PUBLIC_OPEN");
        await Gather(ann, 2);
        await PassUntil(ann, () => StatusOf() == (int)Status.Matching);
        ann.Room.IsOpen = false;
        ann.Room.SetCustomProperties(new() { [ROOM_FLAG] = FLAG_FIXED_PARTY });
        await PassUntil(ann, () => Describe() == state);
        // "on deck" is already true when the wait above begins, so that wait ends without a step.
        // Another second has to pass to show that the silent one really stays there.
        if (trouble == TownTrouble.Kind.FallsSilent)
        {
            Pass(1);
            await ann.Settle();
        }

        Assert.Equal(state, Describe());

        int? StatusOf() => ann.Room.Players.FirstOrDefault(player => !player.IsLocal)?.Properties.GetValueOrDefault(STATUS) as int?;

        // Null means that nobody else is there or that no STATUS was given. The song is read just
        // in the last case, when a second player exists at index 1, behind Ann who made the room.
        string Describe() => StatusOf() switch
        {
            null => "Ann is alone",
            (int)Status.Matching => "on deck",
            _ => $"fixed, with song {ann.Room.Players[1].Properties[SELECT_MUSIC_ID]}",
        };
    }
}
