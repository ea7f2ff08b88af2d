/*
 * Tests how a running server turns the one concert in the tables into a fortnight of half-hourly
 * performances, counts cheers, hands out the present and fills the ranking board. Each test
 * restarts the server with AddConcert, joins one or two players and reads the timetable through
 * Performances. Time comes from the Clock of the base class. Some tests move it to the start of a
 * performance and then on towards or past its end, so the order of clock steps and calls decides
 * what the server answers.
 */
namespace Velmo.Server.Tests;

public class VirtualLivesTests : ServerTest
{
    /// <summary>
    /// Both are long because Unix time in milliseconds does not fit an int. First is where the
    /// concert begins and also the zero point of the half-hour grid that the first test checks.
    /// </summary>
    private const long Minute = 60_000, First = 1_767_225_600_000;

    [Fact]
    public async Task The_tables_name_fourteen_days_of_performances_and_a_new_week_has_new_tables()
    {
        await Restart(AddConcert);
        TestPlayer player = await Join();
        MasterVirtualLiveSchedule[] week = await Performances(player);
        string? version = player.DataVersion;
        long now = Clock.GetUtcNow().ToUnixTimeMilliseconds();

        // One performance each half hour makes 48 a day, so fourteen days hold 672.
        Assert.Equal(14 * 48, week.Length);
        Assert.True(week[0].startAt <= now && now < week[^1].startAt);
        Assert.All(week, it => Assert.Equal((0, 11 * Minute), ((it.startAt - First) % (30 * Minute), it.endAt - it.startAt)));

        // Whoever is in the middle of a song when the week begins keeps their tables.
        Clock.Now += TimeSpan.FromDays(7);
        // This read must come before SignIn: it shows that the old version is still answered after
        // the week has turned, and SignIn is what brings the new one.
        Assert.NotNull(await player.Data());
        await player.SignIn();
        Assert.NotEqual(version, player.DataVersion);
        MasterVirtualLiveSchedule[] next = await Performances(player);
        // The two fortnights overlap by a week, so entry 336 of the old timetable is entry 0 of
        // the new one. It must keep its id, or an id taken from the old tables would name another
        // performance.
        Assert.Equal(week[7 * 48].id, next[0].id);
        Assert.Equal(week[7 * 48].startAt, next[0].startAt);
    }

    [Fact]
    public async Task Whoever_stays_gets_the_present_once_and_a_report_that_comes_again_counts_once()
    {
        await Restart(AddConcert);
        TestPlayer player = await Join();
        MasterVirtualLiveSchedule performance = (await Performances(player)).First(it => it.startAt > Clock.GetUtcNow().ToUnixTimeMilliseconds());
        // Item 1 is used twice and 999 is in no table, so one report mixes a repeated item with an
        // unknown one.
        var item = new UserVirtualLiveUpdateRequest { requestId = "a", useVirtualItemIds = [1, 1, 999] };

        Assert.Null(await Begin());
        Clock.Now += DateTimeOffset.FromUnixTimeMilliseconds(performance.startAt) - Clock.GetUtcNow();
        Assert.NotNull(await Begin());
        int coins = (await player.Data()).user!.userGamedata!.virtualCoin;
        // Both reports carry requestId "a", so the second is taken as a repeat and leaves the
        // total as it was.
        UserVirtualLiveUpdateResponse first = (await Report(item, "add_cheer_point"))!, again = (await Report(item, "add_cheer_point"))!;
        Assert.Equal(first.totalCheerPoint, again.totalCheerPoint);
        Assert.Equal(first.totalCheerPoint, first.topRankings!.Sum(static each => each.score));
        Assert.True((await player.Data()).user!.userGamedata!.virtualCoin is >= 0 and var left && left <= coins);

        Assert.Null(await Report(new() { requestId = "b" }, "end"));
        // An end reported at the very start gets no reply, while one after 10.5 of the 11 minutes
        // is accepted.
        Clock.Now += TimeSpan.FromMinutes(10.5);
        int presents = (await player.Data()).userPresents!.Count;
        UserResource[] reward = (await Report(new() { requestId = "c" }, "end"))!.virtualLiveRewards!;
        Assert.NotEmpty(reward);
        // The new requestId makes this a report of its own and not a repeat of "c", so the empty
        // reward shows that the present itself is given once.
        Assert.Empty((await Report(new() { requestId = "d" }, "end"))!.virtualLiveRewards!);
        Assert.Single((await player.Data()).userVirtualLiveRewards!);
        Assert.Equal(presents + reward.Length, (await player.Data()).userPresents!.Count);

        Task<SuiteUserCommonResponse?> Begin() => player.Call(Endpoints.PostUserVirtualLiveScheduleAPI, new() { photonRoomName = "room" }, player.Id, 1, performance.id);

        Task<UserVirtualLiveUpdateResponse?> Report(UserVirtualLiveUpdateRequest request, string type) =>
            player.Call(Endpoints.PutUserVirtualLiveScheduleAPI, request, player.Id, 1, performance.id, type);
    }

    [Fact]
    public async Task Whoever_cheers_and_then_empties_their_deck_spoils_nobodys_concert()
    {
        await Restart(AddConcert);
        TestPlayer ann = await Join(), bob = await Join();
        int performance = (await Performances(ann))[0].id;
        await Cheer(ann);
        // The request names no members, which empties the deck after Ann's cheer is already on the
        // board.
        await ann.Call(Endpoints.PutUserDeckAPI, new() { deckId = 1, name = "Nobody" }, ann.Id, 1);
        Assert.Equal([ann.Id, bob.Id], (await Cheer(bob))!.topRankings!.Select(static each => each.userId));

        // Both players send requestId "a" and Bob still reaches the ranking, so a request id only
        // has to be unique for its player.
        Task<UserVirtualLiveUpdateResponse?> Cheer(TestPlayer player) => player.Call(
            Endpoints.PutUserVirtualLiveScheduleAPI, new() { requestId = "a", useVirtualItemIds = [1] }, player.Id, 1, performance, "add_cheer_point");
    }

    [Fact]
    public async Task The_board_counts_after_the_last_report_and_names_the_concerts_before_it()
    {
        await Restart(AddConcert);
        TestPlayer player = await Join();
        MasterVirtualLiveSchedule performance = (await Performances(player)).First(it => it.startAt > Clock.GetUtcNow().ToUnixTimeMilliseconds());
        Clock.Now += DateTimeOffset.FromUnixTimeMilliseconds(performance.startAt) - Clock.GetUtcNow();
        var cheer = new UserVirtualLiveUpdateRequest { requestId = "a", useVirtualItemIds = [1] };
        long points = (await player.Call(Endpoints.PutUserVirtualLiveScheduleAPI, cheer, player.Id, 1, performance.id, "add_cheer_point"))!.totalCheerPoint;

        Assert.Equal((performance.id, RankingStatus.aggregate, null), await Newest());
        // Fourteen minutes after the start is three minutes after the end of an 11-minute
        // performance. By then the board has gone from aggregate to public and shows the score.
        Clock.Now += TimeSpan.FromMinutes(14);
        Assert.Equal((performance.id, RankingStatus.@public, points), await Newest());
        // Offset 1 passes over the newest board. The player did not cheer at the five before it,
        // so those carry no ranking of their own.
        List<UserVirtualLiveRankingResult> past = await Boards(1, 5);
        Assert.Equal(5, past.Count);
        Assert.All(past, it => Assert.True(it.virtualLiveScheduleId < performance.id && it.ownRanking is null));

        async Task<(int, RankingStatus, long?)> Newest() =>
            (await Boards(0, 1)).Select(static it => (it.virtualLiveScheduleId, it.RankingStatus, it.ownRanking?.score)).Single();

        async Task<List<UserVirtualLiveRankingResult>> Boards(int offset, int limit) =>
            (await player.Call(Endpoints.GetUserVirtualLiveRankingAPI, null, player.Id, offset, limit))!.virtualLiveRankingResults!;
    }

    private static async Task<MasterVirtualLiveSchedule[]> Performances(TestPlayer player) =>
        (await player.Call(Endpoints.GetSuiteMasterAPI, null))!.virtualLives!.Single().virtualLiveSchedules!;

    private static void AddConcert(MaserDataAll tables)
    {
        // The same number goes into the box, its detail and the reward of the concert; if one of
        // them differs, the concert no longer points at its present.
        int box = tables.resourceBoxes!.Length + 1;
        tables.resourceBoxes =
        [
            .. tables.resourceBoxes,
            new()
            {
                resourceBoxPurpose = MasterResourceBox.PURPOSE_VIRTUAL_LIVE_REWARD, id = box,
                details = [new() { resourceBoxPurpose = MasterResourceBox.PURPOSE_VIRTUAL_LIVE_REWARD, resourceBoxId = box, seq = 1, resourceType = "jewel", resourceQuantity = 100 }],
            },
        ];
        tables.virtualItems = [new() { id = 1, cheerPoint = 10 }];
        tables.virtualLives =
        [
            new()
            {
                // Ten years of 365 days keep the concert running however far a test moves the
                // clock within its weeks. The two schedules, at 0 and 30 minutes, are the pattern
                // that the server's timetable continues.
                id = 1, startAt = First, endAt = First + 3650L * 24 * 60 * Minute, virtualLiveReward = new() { resourceBoxId = box },
                virtualLiveSchedules = [.. Enumerable.Range(0, 2).Select(static i => new MasterVirtualLiveSchedule { startAt = First + 30 * i * Minute, endAt = First + (30 * i + 11) * Minute })],
            },
        ];
    }
}
