/*
 * Answers with a page of past and running performances, newest first, each with its board of
 * cheers. The performances are worked out from the Timetable, and the points come from Cheers.
 */
using System.Globalization;

namespace Velmo.Server;

/// <summary>Who has cheered most at the last performances.</summary>
internal static class CheerBoards
{
    /// <summary>Reports of the last song may come late. Until then the board is being counted.</summary>
    private const long CountingTime = 2 * 60 * 1000;

    /// <summary>
    /// Limits offset and limit each, and with them the boards that one call can ask for.
    /// </summary>
    private const int Most = 20;

    public static void AddTo(ApiRoutes routes) => routes.On(Endpoints.GetUserVirtualLiveRankingAPI, Read);

    private static UserVirtualLiveRankingResponse Read(ApiCall call)
    {
        // The newest may all belong to one concert, so each concert has to offer enough for the
        // whole page: with offset 5 and limit 10 that is 15 from each, before sorting and
        // skipping.
        IEnumerable<MasterVirtualLiveSchedule> performances = call.Content.Lookup.virtualLives!.Values
            .SelectMany(live => Timetable.Begun(live, call.Now).Take(Number("offset") + Number("limit")))
            .OrderByDescending(static it => it.startAt)
            .Skip(Number("offset")).Take(Number("limit"));
        return new UserVirtualLiveRankingResponse { updatedResources = new UserDataAll(), virtualLiveRankingResults = [.. performances.Select(it => BoardOf(call, it))] };

        // NumberStyles.None takes digits only, so a minus sign is refused. A missing number is
        // refused as well, with its name as the message.
        int Number(string name) =>
            int.TryParse(call.Query(name), NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number <= Most ? number : throw Refusal.BadRequest(name);
    }

    private static UserVirtualLiveRankingResult BoardOf(ApiCall call, MasterVirtualLiveSchedule performance)
    {
        var board = new UserVirtualLiveRankingResult
        {
            virtualLiveId = performance.virtualLiveId, virtualLiveScheduleId = performance.id, virtualLiveRankingStatus = nameof(RankingStatus.aggregate),
        };
        // Up to two minutes after the end the board goes back without rankings, still marked as
        // aggregate.
        if (call.Now < performance.endAt + CountingTime) return board;
        var cheers = new Cheers(call.Ledger, performance.id);
        // Before the two readings below, or the town's people would be missing from the places.
        // Repeating it with each call adds nothing twice.
        cheers.AddTown();
        board.virtualLiveRankingStatus = nameof(RankingStatus.@public);
        board.topRankings = [.. cheers.Best(call.Player.Id, call.Content.Lookup)];
        board.ownRanking = cheers.Own(call.Player.Id);
        return board;
    }
}
