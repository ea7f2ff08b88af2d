/*
 * Tests ordinary lives through the server's endpoints, from the start to the rewards. Start asks
 * for a live and gets its id, Clear reports a Result for that id, and the tests compare the reply
 * with the player's data before and after. Beyond rewards and records they cover repeated and lost
 * requests, charts that open, refusals, and going on for jewels. Many expectations rest on the
 * default values of Start and Result, so changing a default touches several tests.
 */
namespace Velmo.Server.Tests;

public sealed class LivesTests : ServerTest
{
    /// <summary>
    /// The defaults make a full perfect on a chart of 100 notes. maxCombo follows perfect, so
    /// Result(perfect: 60, miss: 40) has a combo of 60.
    /// </summary>
    private static UserLiveClearTrialRequest Result(int score = 4000, int perfect = 100, int miss = 0, int life = 1000) =>
        new() { score = score, perfectCount = perfect, missCount = miss, maxCombo = perfect, life = life };

    /// <summary>
    /// The defaults name a song, chart, vocal and deck that a new player may use. A refusal comes
    /// back as null, with the reason in LastStatus.
    /// </summary>
    private static Task<UserLive?> Start(TestPlayer player, int music = 1, int chart = 5, int vocal = 3, int deck = 1)
    {
        var request = new UserLiveRequest { musicId = music, musicDifficultyId = chart, musicVocalId = vocal, deckId = deck };
        return player.Call(Endpoints.PostUserLiveAPI, request, player.Id);
    }

    private static Task<UserLiveClearResponse?> Clear(TestPlayer player, string live, UserLiveClearTrialRequest result) =>
        player.Call(Endpoints.PutUserLiveClearTrialAPI, result, player.Id, live);

    [Fact]
    public async Task A_cleared_live_rewards_and_is_remembered()
    {
        TestPlayer player = await Join();
        UserDataAll before = await player.Data();
        UserLive live = (await Start(player))!;
        // Sorting the ids keeps the check independent of the order in which the skills come.
        Assert.Equal([1, 2, 3, 4, 5], live.skills!.Select(skill => skill.cardId).Order());
        Assert.Empty(live.comboCutins!);

        UserLiveClearResponse reply = (await Clear(player, live.userLiveId!, Result()))!;
        Assert.Equal((true, true, true), (reply.highScoreFlg, reply.fullComboFlg, reply.fullPerfectFlg));
        Assert.Equal((1, 2), (reply.userExpResult!.beforeLevel, reply.userExpResult.afterLevel));
        Assert.Equal((2, 150), (reply.deckCardExpResults![4].expResult!.afterLevel, reply.deckCardExpResults[4].expResult!.afterTotalExp));
        Assert.Equal("material", reply.playerRankRewards!.Single().resourceType);

        UserDataAll after = await player.Data();
        UserMusic music = after.userMusics![0];
        UserMusicResult best = music.userMusicDifficultyStatuses![0].userMusicResults!.Single();
        Assert.Equal((4000, "full_perfect"), (best.highScore, best.playResult));
        Assert.Equal([1, 2], music.userMusicAchievements!.Select(own => own.musicAchievementId));
        // Differences are compared here and below, so the amounts that a new player starts with do
        // not matter.
        Assert.Equal(3, after.userMaterials!.Sum(own => own.quantity) - before.userMaterials!.Sum(own => own.quantity));
        UserGamedata was = before.user!.userGamedata!, now = after.user!.userGamedata!;
        Assert.Equal((1000, 100), (now.coin - was.coin, now.chargedCurrency!.free - was.chargedCurrency!.free));

        // A worse live takes nothing back and achieves nothing again.
        live = (await Start(player))!;
        // 60 hits and 40 misses still add up to the chart's 100 notes, so the result is accepted
        // and merely worse.
        reply = (await Clear(player, live.userLiveId!, Result(score: 900, perfect: 60, miss: 40, life: 0)))!;
        Assert.Equal((false, false), (reply.highScoreFlg, reply.fullComboFlg));
        music = (await player.Data()).userMusics![0];
        best = music.userMusicDifficultyStatuses![0].userMusicResults!.Single();
        Assert.Equal((4000, "full_perfect", 2), (best.highScore, best.playResult, music.userMusicAchievements!.Length));
    }

    [Fact]
    public async Task A_weaker_live_leaves_the_full_combo()
    {
        TestPlayer player = await Join();
        // One great among 99 perfects spoils the full perfect but not the combo, which still
        // reaches 100.
        var whole = new UserLiveClearTrialRequest { score = 4000, perfectCount = 99, greatCount = 1, maxCombo = 100, life = 1000 };
        // The first round sets the record and the second, with its 40 misses, must leave it alone,
        // so the same assertion holds for both.
        foreach (UserLiveClearTrialRequest result in (UserLiveClearTrialRequest[])[whole, Result(perfect: 60, miss: 40)])
        {
            Assert.NotNull(await Clear(player, (await Start(player))!.userLiveId!, result));
            UserMusicResult best = (await player.Data()).userMusics![0].userMusicDifficultyStatuses![0].userMusicResults!.Single();
            Assert.Equal((true, false, "full_combo"), (best.fullComboFlg, best.fullPerfectFlg, best.playResult));
        }
    }

    [Fact]
    public async Task A_result_that_comes_twice_counts_once_also_after_a_restart()
    {
        TestPlayer player = await Join();
        string live = (await Start(player))!.userLiveId!;
        UserLiveClearResponse first = (await Clear(player, live, Result()))!;
        UserDataAll after = await player.Data();

        // The restart takes away what the server held in memory, so the second reply has to come
        // from what was stored. Calls after it go through the player that Return gives.
        await Restart();
        player = Return(player);
        // The score differs on purpose: if this result were counted or answered anew, the
        // comparisons below could tell.
        UserLiveClearResponse second = (await Clear(player, live, Result(score: 9999)))!;
        Assert.Equal(Kt.BinarySerializer.Serialize(first), Kt.BinarySerializer.Serialize(second));
        Assert.Equal(Kt.BinarySerializer.Serialize(after), Kt.BinarySerializer.Serialize(await player.Data()));
    }

    [Fact]
    public async Task Clearing_expert_opens_master_and_tells_once()
    {
        TestPlayer player = await Join();
        Assert.Null(await Start(player, chart: 9));
        // Finishing with life 0 does not open chart 9. The first clear with life left does and
        // brings the news, and the next one has nothing new to tell.
        foreach ((int life, int news) in ((int, int)[])[(0, 0), (1, 1), (1, 0)])
        {
            string live = (await Start(player, chart: 8))!.userLiveId!;
            UserDataAll changed = (await Clear(player, live, Result(life: life)))!.updatedResources!;
            Assert.Equal(news, changed.newReleaseConditions?.Length ?? 0);
            // Without news the topics must be missing altogether: an empty array would not equal
            // the expected null.
            Assert.Equal(news == 0 ? null : [4], changed.unreadUserTopics?.Select(topic => topic.topicId));
        }

        Assert.NotNull(await Start(player, chart: 9));
        // The news belongs to the reply of the clear and is gone when the player's data is read
        // later.
        Assert.Null((await player.Data()).newReleaseConditions);
    }

    [Fact]
    public async Task Lives_that_cannot_be_are_refused()
    {
        TestPlayer player = await Join();
        // Each row changes one value of the start that works (1, 5, 3, 1): the song, the chart,
        // the vocal, then the deck.
        foreach ((int music, int chart, int vocal, int deck) in ((int, int, int, int)[])[(2, 5, 3, 1), (1, 6, 3, 1), (1, 5, 4, 1), (1, 5, 3, 9)])
        {
            Assert.Null(await Start(player, music, chart, vocal, deck));
            Assert.Equal(404, player.LastStatus);
        }

        string live = (await Start(player))!.userLiveId!;
        UserLiveClearTrialRequest longCombo = Result(perfect: 50);
        longCombo.maxCombo = 51;
        // 101 perfects, or 100 and a miss, exceed the 100 notes. Twice int.MaxValue would wrap to
        // -2 in int arithmetic and pass a plain upper limit. Without any hit, the default 4000
        // points have no source, and longCombo claims a combo of 51 from 50 hits.
        UserLiveClearTrialRequest[] impossible =
        [
            Result(perfect: 101), Result(miss: 1), Result(perfect: 50, miss: -1), Result(perfect: int.MaxValue, miss: int.MaxValue),
            Result(perfect: 0), Result(perfect: 0, miss: 100), Result(score: -1), Result(score: 400_000), longCombo,
        ];
        foreach (UserLiveClearTrialRequest result in impossible)
        {
            Assert.Null(await Clear(player, live, result));
            Assert.Equal(400, player.LastStatus);
        }

        // A live belongs to the player who started it, so another player gets 404 for its id, not
        // 400.
        TestPlayer other = await Join();
        Assert.Null(await Clear(other, live, Result()));
        Assert.Equal(404, other.LastStatus);
        // The refused results have neither used up the live nor left a high score behind.
        Assert.True((await Clear(player, live, Result()))!.highScoreFlg);
    }

    [Fact]
    public async Task Going_on_costs_jewels_while_there_are_some()
    {
        TestPlayer player = await Join();
        string live = (await Start(player))!.userLiveId!;
        int jewels = (await player.Data()).user!.userGamedata!.chargedCurrency!.Total;
        // Going on costs 100 jewels. With 250, say, the loop would expect 150 and then 50 and stop
        // there, since the next step would fall below zero; the call after the loop must then be
        // refused.
        for (int left = jewels - 100; left >= 0; left -= 100)
        {
            SuiteUserCommonResponse reply = (await player.Call(Endpoints.PostUserLiveContinueAPI, null, player.Id, live))!;
            Assert.Equal(left, reply.updatedResources!.user!.userGamedata!.chargedCurrency!.Total);
        }

        Assert.Null(await player.Call(Endpoints.PostUserLiveContinueAPI, null, player.Id, live));
        Assert.Equal(400, player.LastStatus);
    }

    [Fact]
    public async Task A_reply_that_gets_lost_is_not_paid_for_again()
    {
        TestPlayer player = await Join();
        string live = (await Start(player))!.userLiveId!;
        int jewels = await Jewels();
        await Continue();
        // The reply is cut once before its first byte and once after 16 bytes, so the player
        // learns of the payment in neither case.
        foreach (int bytes in (int[])[0, 16])
        {
            Server.Faults.Set("POST user/*/live/*/continue", new Fault { CutsAfter = bytes, Times = 1 });
            await Assert.ThrowsAsync<HttpRequestException>(Continue);
        }

        await Restart();
        player = Return(player);
        SuiteUserCommonResponse reply = (await Continue())!;
        // The first continue cost 100. The two lost ones and this one count as a single continue,
        // which makes 200 in all.
        Assert.Equal(jewels - 200, reply.updatedResources!.user!.userGamedata!.chargedCurrency!.Total);
        Assert.Equal(jewels - 200, await Jewels());
        await Continue();
        // The previous reply has arrived, so this is a new continue and costs another 100.
        Assert.Equal(jewels - 300, await Jewels());

        // Both local functions read the variable player when they run, so after the restart they
        // use the player that Return gave.
        Task<SuiteUserCommonResponse?> Continue() => player.Call(Endpoints.PostUserLiveContinueAPI, null, player.Id, live);
        async Task<int> Jewels() => (await player.Data()).user!.userGamedata!.chargedCurrency!.Total;
    }
}
