/*
 * Tests lives that a party plays together, where the room and the server's requests have to agree.
 * Two games enter a room, its master opens the live with Party, and the players then report
 * results made with Score. For the reporting player the own score counts; for the other the server
 * goes by what was shown in the room or reported by that player. The room must be filled before
 * the live is opened, because the request is checked against who is there.
 */
using Kt;
using Velmo.Multiplay;
using Velmo.Server.Tests.Rooms;

namespace Velmo.Server.Tests;

public sealed class MultiLivesTests : RoomTest
{
    private const int Song = 1, Easy = 5;

    [Fact]
    public async Task A_party_opens_joins_and_finishes_a_live()
    {
        // The table gets two boosts, one for 0 and one for 1, with all rates at 1 so that they
        // multiply nothing. A party asking for 9 therefore finds no boost and is refused, and one
        // asking for 1 lowers Ann's stock by 1.
        await Restart(tables => tables.boosts = [.. ((int[])[0, 1]).Select(cost => new MasterBoost { id = cost + 1, costBoost = cost, expRate = 1, rewardRate = 1, livePointRate = 1 })]);
        TestPlayer ann = await Join(), bo = await Join(), stranger = await Join();
        await using TestGame annsGame = await Play(ann, "Ann"), bosGame = await Play(bo, "Bo");
        await annsGame.Create("R");
        await bosGame.Join("R");
        await annsGame.Hear("Bo enters");

        // Only the master opens it, and only for who is there.
        Assert.Null(await bo.Call(Endpoints.PostMultiLiveAPI, Party(ann, bo)));
        Assert.Null(await ann.Call(Endpoints.PostMultiLiveAPI, Party(ann, stranger)));
        Assert.Null(await ann.Call(Endpoints.PostMultiLiveAPI, Party(ann, bo, boosts: 9)));
        string live = (await ann.Call(Endpoints.PostMultiLiveAPI, Party(ann, bo, boosts: 1)))!.liveId!;
        UserMultiLiveRequest start = new() { photonRoomName = "R", musicId = Song, musicDifficultyId = Easy, musicVocalId = 3, deckId = 1 };
        Assert.Null(await stranger.Call(Endpoints.PostUserMultiLiveAPI, start, stranger.Id, live));
        // Bo has not started his part yet, so his result is refused. The same call is accepted at
        // the end of the test, after the start below.
        Assert.Null(await bo.Call(Endpoints.PutUserMultiLiveClearAPI, new UserMultiLiveClearRequest { score2 = Score(bo, 10) }, bo.Id, live));
        Assert.NotNull(await bo.Call(Endpoints.PostUserMultiLiveAPI, start, bo.Id, live));

        // Bo has shown 3000 points to everybody. What Ann claims about Bo counts for nothing.
        bosGame.Me.SetCustomProperties(new() { [MultiLivePlayerProperty.RESULT] = BinarySerializer.Serialize(Score(bo, 3000)) });
        // The result shown in the room has to arrive before Ann reports, or her total could lack
        // it.
        await bosGame.Settle();
        int boosts = (await ann.Data()).user!.userGamedata!.boost!.current;
        // Ann claims 1 point for Bo and a super fever. The reply has 5000 + 3000 = 8000 points and
        // no fever rewards, so neither claim is taken over.
        var told = new UserMultiLiveClearRequest { score1 = Score(ann, 5000, life: 0), score2 = Score(bo, 1), superFeverFlg = true };
        UserMultiLiveClearResponse reply = (await ann.Call(Endpoints.PutUserMultiLiveClearAPI, told, ann.Id, live))!;
        Assert.Equal((8000, 3000, true, false), (reply.totalScore, reply.user2!.score, reply.user1!.mvpFlg, reply.user2.mvpFlg));
        Assert.Equal((1, null, 0), (reply.boost!.costBoost, reply.user3, reply.superFeverRewards!.Length));

        UserDataAll after = await ann.Data();
        UserMusicResult record = after.userMusics!.Single(music => music.musicId == Song).userMusicDifficultyStatuses!.SelectMany(chart => chart.userMusicResults!).Single();
        // The record holds Ann's own 5000, not the party's 8000. Her life of 0 does not keep the
        // live from counting as cleared.
        Assert.Equal((UserMusicResult.MUSIC_PLAY_TYPE_MULTI, 5000, 1, UserMusicResult.MUSIC_PLAY_RESULT_CLEAR), (record.playType, record.highScore, record.mvpCount, record.playResult));
        Assert.Equal(boosts - 1, after.user!.userGamedata!.boost!.current);

        // Its reply was lost: it comes again and gives nothing twice.
        Assert.Equal(8000, (await ann.Call(Endpoints.PutUserMultiLiveClearAPI, told, ann.Id, live))!.totalScore);
        Assert.Equal(after.user.userGamedata.totalExp, (await ann.Data()).user!.userGamedata!.totalExp);

        // Bo comes later, when the room is gone: what Ann has reported counts.
        await annsGame.DisposeAsync();
        await bosGame.DisposeAsync();
        // Bo sends his own 3000 and nothing about Ann. The other 5000 come from her earlier
        // report.
        reply = (await bo.Call(Endpoints.PutUserMultiLiveClearAPI, new UserMultiLiveClearRequest { score2 = Score(bo, 3000) }, bo.Id, live))!;
        Assert.Equal((8000, false), (reply.totalScore, reply.user2!.mvpFlg));
    }

    /// <summary>Bo has been heard until the line went, and the room is gone as well. What Ann says of Bo gives no more than the name of the chart.</summary>
    [Theory]
    [InlineData(2500, 7500)]
    [InlineData(-1, 5000)]
    [InlineData(2_000_000_000, 5000)]
    public async Task Whoever_tells_no_result_counts_with_what_the_others_have_seen(int lastSeen, int total)
    {
        TestPlayer ann = await Join(), bo = await Join();
        await using TestGame annsGame = await Play(ann, "Ann"), bosGame = await Play(bo, "Bo");
        await annsGame.Create("R");
        await bosGame.Join("R");
        string live = (await ann.Call(Endpoints.PostMultiLiveAPI, Party(ann, bo)))!.liveId!;
        // Both messages carry the same score but combos of 12 and then 3, so that the longest and
        // the last can be told apart.
        await bosGame.Call(RemoteCallNames.MultiLivePlayerLiveInfo, CallTarget.Others, new PlayerLiveInfo(12, 100, 900, lastSeen, 1000, 0, 0));
        await bosGame.Call(RemoteCallNames.MultiLivePlayerLiveInfo, CallTarget.Others, new PlayerLiveInfo(3, 100, 900, lastSeen, 1000, 0, 0));
        await bosGame.Settle();
        // Bo leaves first and Ann after him, so nobody is left in the room when she reports.
        await bosGame.DisposeAsync();
        await annsGame.DisposeAsync();

        var told = new UserMultiLiveClearRequest { score1 = Score(ann, 5000), score2 = Score(bo, 9000) };
        UserMultiLiveClearResponse reply = (await ann.Call(Endpoints.PutUserMultiLiveClearAPI, told, ann.Id, live))!;
        // A last seen score of 2500 gives 5000 + 2500 = 7500. Neither -1 nor two billion is
        // counted, which leaves Ann's 5000. The 9000 that she claims for Bo enter no total.
        Assert.Equal((total, Easy, true), (reply.totalScore, reply.user2!.musicDifficultyId, reply.user1!.mvpFlg));
        if (lastSeen is > 0 and < 9000) Assert.Equal(12, reply.user2.maxCombo); // The longest, not the last.
    }

    private static MultiLiveRequest Party(TestPlayer master, TestPlayer other, int boosts = 0) => new()
    {
        photonRoomName = "R", musicId = Song, musicDifficultyId = Easy, musicVocalId = 3, deckId = 1, boostCount = boosts, userId1 = master.Id, userId2 = other.Id,
    };

    /// <summary>
    /// Half of the notes are missed, so these results are neither a full combo nor a full perfect.
    /// </summary>
    private static UserMultiLiveClearScoreRequest Score(TestPlayer player, int score, int life = 500) =>
        new() { userId = player.Id, musicDifficultyId = Easy, score = score, perfectCount = 50, missCount = 50, maxCombo = 50, life = life };
}
