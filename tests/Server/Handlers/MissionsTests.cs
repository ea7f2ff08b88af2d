/*
 * Follows missions from being achieved to being paid out. Play runs a whole live and returns what
 * it changed, Receive asks for the rewards of some missions of one type, and Statuses turns the
 * result into short sorted lines that can be compared. A mission has to be achieved by playing
 * before its reward can be received, so the tests play first.
 */
namespace Velmo.Server.Tests;

public sealed class MissionsTests : ServerTest
{
    /// <summary>
    /// A row of type live_mission with id 1 becomes "live 1 achieved". Missing data gives an empty
    /// list, and the sorting makes the order of the rows in the reply irrelevant.
    /// </summary>
    private static string[] Statuses(UserDataAll? data) =>
        [.. (data?.userMissionStatuses ?? []).Select(own => $"{own.missionType!.Split('_')[0]} {own.missionId} {own.missionStatus}").Order()];

    /// <summary>
    /// The live has to be started first, because the result is sent to the id that the start
    /// returns.
    /// </summary>
    private static async Task<UserDataAll> Play(TestPlayer player)
    {
        var start = new UserLiveRequest { musicId = 1, musicDifficultyId = 5, musicVocalId = 3, deckId = 1 };
        string live = (await player.Call(Endpoints.PostUserLiveAPI, start, player.Id))!.userLiveId!;
        var result = new UserLiveClearTrialRequest { score = 4000, perfectCount = 100, maxCombo = 100, life = 1 };
        return (await player.Call(Endpoints.PutUserLiveClearTrialAPI, result, player.Id, live))!.updatedResources!;
    }

    /// <summary>
    /// Gives null when the server refuses the call, which the tests use together with the last
    /// status.
    /// </summary>
    private static async Task<UserDataAll?> Receive(TestPlayer player, string type, params int[] ids) =>
        (await player.Call(Endpoints.PutUserMissionReceiveAPI, new() { missionIds = ids }, player.Id, type))?.updatedResources;

    [Fact]
    public async Task A_live_achieves_what_the_tables_say_and_tells_it_once()
    {
        TestPlayer player = await Join();
        UserDataAll first = await Play(player);
        string[] characters = [.. Enumerable.Range(1, 15).Select(id => $"character {id} achieved")];
        string[] achieved = ["beginner 1 achieved", .. characters, "honor 1 achieved", "live 1 achieved"];
        // Both sides are sorted in the same way; otherwise "character 10" and "character 2" could
        // stand in different places.
        Assert.Equal(achieved.Order(), Statuses(first));
        Assert.Equal([1], first.userBeginnerMissions!.Single().achievedMissionIds!);
        // The ids of what was just achieved belong to the reply of the live alone: data fetched
        // afterwards has them empty.
        Assert.All((await player.Data()).userBeginnerMissions!, own => Assert.Empty(own.achievedMissionIds!));

        UserDataAll second = await Play(player);
        // The second live brings the beginner count to 2 and achieves mission 2, while the honor
        // mission has nothing new to tell.
        Assert.Equal((2, "2"), (second.userBeginnerMissions!.Single().progress, string.Join(',', second.userBeginnerMissions!.Single().achievedMissionIds!)));
        Assert.Empty(second.userHonorMissions!.Single().achievedMissionIds!);
    }

    [Fact]
    public async Task What_is_achieved_pays_once_also_when_the_reply_gets_lost()
    {
        TestPlayer player = await Join();
        await Play(player);
        int coins = (await player.Data()).user!.userGamedata!.coin;
        Server.Faults.Set("PUT user/*/mission/*", new Fault { CutsAfter = 0, Times = 1 });
        await Assert.ThrowsAsync<HttpRequestException>(() => Receive(player, "live_mission", 1));
        UserDataAll again = (await Receive(player, "live_mission", 1))!;
        Assert.Contains("live 1 received", Statuses(again));
        // Two calls reached the server, but the 70 coins were paid once.
        Assert.Equal(coins + 70, again.user!.userGamedata!.coin);
        Assert.Equal([1, 2], (await Receive(player, "honor_mission", 1))!.userHonors!.Select(own => own.honorId));

        // Neither a step that is still to come, nor the track of a pass that the player does not have; then nothing of the call counts.
        foreach ((string type, int[] ids) in ((string, int[])[])[("beginner_mission", [1, 2]), ("live_mission", [2]), ("normal_mission", [1]), ("lunch", [1])])
        {
            Assert.Null(await Receive(player, type, ids));
            Assert.Equal(400, player.LastStatus);
        }

        Assert.Contains("beginner 1 achieved", Statuses(await player.Data()));
    }

    [Fact]
    public async Task The_last_mission_for_newcomers_asks_for_the_rewards_of_all_others()
    {
        TestPlayer player = await Join();
        // Two lives are needed, since the second beginner mission is achieved at progress 2.
        await Play(player);
        await Play(player);
        // Receiving 1 is not enough; mission 3 turns to achieved in the reply that pays the last
        // of the others.
        Assert.DoesNotContain("beginner 3 achieved", Statuses(await Receive(player, "beginner_mission", 1)));
        Assert.Contains("beginner 3 achieved", Statuses(await Receive(player, "beginner_mission", 2)));
        Assert.NotNull(await Receive(player, "beginner_mission", 3));
    }

    [Fact]
    public async Task Missions_of_a_character_raise_the_rank_and_it_gives_its_reward()
    {
        TestPlayer player = await Join();
        await Play(player);
        UserDataAll changed = (await Receive(player, "character_mission", [.. Enumerable.Range(1, 14)]))!;
        // Each mission gives one point, so 14 of them leave the character just short of rank 2.
        Assert.Equal((1, 14), (changed.userCharacters![0].characterRank, changed.userCharacters[0].exp));
        // 15 is named twice and 1 was received before, yet one point is added: 14 + 1 = 15. That
        // is the price of rank 2, so exp begins again at 0 while totalExp keeps 15.
        changed = (await Receive(player, "character_mission", 15, 15, 1))!;
        Assert.Equal((2, 0, 15), (changed.userCharacters![0].characterRank, changed.userCharacters[0].exp, changed.userCharacters[0].totalExp));
        Assert.Equal([31], changed.newReleaseConditions!.Select(static it => it.releaseConditionId)); // Who begins with the first rank hears nothing of it.
    }
}
