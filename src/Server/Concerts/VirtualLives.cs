/*
 * Answers the calls of a player at a concert: one marks the start of a visit, one brings reports
 * during it and at its end, and one hands out a chat channel. Begin and Report first find the
 * performance by the ids in the call, and share one status for each player and concert. Report
 * takes used items before it handles the end, so their points are added before the reply is put
 * together.
 */
namespace Velmo.Server;

/// <summary>Counts who is at a concert, what they use there, and who stays until the end.</summary>
internal static class VirtualLives
{
    /// <summary>Clocks of games may be wrong by so much, in milliseconds.</summary>
    private const long Patience = 5_000;

    private const int RoomsOfAChannel = 50;

    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.PostUserVirtualLiveScheduleAPI, Begin);
        routes.On(Endpoints.PutUserVirtualLiveScheduleAPI, Report);
        routes.On(Endpoints.GetUserVirtualLiveChannelAPI, FindChannel);
    }

    private static SuiteUserCommonResponse Begin(ApiCall call, PostUserVirtualLiveScheduleRequest request)
    {
        MasterVirtualLiveSchedule performance = PerformanceOf(call);
        // Both ends of the performance are stretched by five seconds, so a start at endAt + 5000
        // still passes and one at endAt + 5001 is refused.
        if (call.Now < performance.startAt - Patience || call.Now > performance.endAt + Patience) throw Refusal.BadRequest("This performance is at another time");
        UserVirtualLiveStatus status = StatusOf(call, performance);
        (status.photonRoomName, status.liveStatus, status.startAt, status.endAt) = (request.photonRoomName, nameof(LiveStatus.start), performance.startAt, performance.endAt);
        return new SuiteUserCommonResponse();
    }

    private static UserVirtualLiveUpdateResponse Report(ApiCall call, UserVirtualLiveUpdateRequest request)
    {
        MasterVirtualLiveSchedule performance = PerformanceOf(call);
        bool isEnd = call.Query("type") == "end";
        // An end counts from LogoutTimeMs and five more seconds before endAt. There is no upper
        // limit, so a late report still ends the visit.
        if (isEnd && call.Now < performance.endAt - VirtualLiveConfig.LogoutTimeMs - Patience) throw Refusal.BadRequest("The performance is not over");
        var cheers = new Cheers(call.Ledger, performance.id);
        // The request's id is looked up before any coin is taken, so that a report sent twice is
        // not paid twice. Without items the id is not looked at.
        if (request.useVirtualItemIds is { Length: > 0 } used && cheers.IsNew(call.Player.Id, request.requestId)) cheers.Add(call.Player.Id, Use(call, used));
        return new UserVirtualLiveUpdateResponse
        {
            virtualLiveRewards = isEnd ? End(call, performance) : [], totalCheerPoint = cheers.Total, topRankings = cheers.Best(call.Player.Id, call.Content.Lookup),
        };
    }

    /// <summary>What cannot be paid is left out: a report that is refused would come again for ever.</summary>
    private static int Use(ApiCall call, int[] items)
    {
        int points = 0;
        foreach (int id in items)
        {
            // An unknown item, or one that costs more than is left, is skipped and the rest go on.
            // With 100 coins and costs of 60, 60 and 30, the first and third are paid and 10 coins
            // remain. An id that stands twice is paid twice.
            if (call.Content.Lookup.virtualItems!.GetValueOrDefault(id) is not { } item || call.Player.Gamedata.virtualCoin < item.costVirtualCoin) continue;
            call.Player.Gamedata.virtualCoin -= item.costVirtualCoin;
            points += item.cheerPoint;
        }

        return points;
    }

    /// <summary>A concert gives its present once, however often somebody comes.</summary>
    private static UserResource[] End(ApiCall call, MasterVirtualLiveSchedule performance)
    {
        UserVirtualLiveStatus status = StatusOf(call, performance);
        // The start time tells performances of one concert apart: the same end reported again
        // stops here, while another performance goes on to count for the missions.
        if (status.LiveStatus == LiveStatus.cleared && status.startAt == performance.startAt) return [];
        (status.liveStatus, status.startAt, status.endAt) = (nameof(LiveStatus.cleared), performance.startAt, performance.endAt);
        call.Progress.Count(MasterNormalMission.WATCH_VIRTUAL_LIVE);
        call.Progress.Count(MasterBeginnerMission.CLEAR_VIRTUAL_LIVE);
        call.Progress.Reach(ReleaseConditionType.virtual_live_participation, quantity: 1);

        UserDataAll data = call.Player.Data;
        // The present hangs on the concert, not on the performance, so this check comes after the
        // missions have been counted.
        if ((data.userVirtualLiveRewards ?? []).Any(own => own.virtualLiveId == performance.virtualLiveId)) return [];
        data.userVirtualLiveRewards = [.. data.userVirtualLiveRewards ?? [], new UserVirtualLiveReward { userId = call.Player.Id, virtualLiveId = performance.virtualLiveId }];
        UserResource[] reward = Boxes.Open(
            call.Content.Lookup, MasterResourceBox.PURPOSE_VIRTUAL_LIVE_REWARD, call.Content.Lookup.virtualLives![performance.virtualLiveId].virtualLiveReward?.resourceBoxId ?? 0);
        Presents.Send(call, reward, "You stayed to the end");
        return reward;
    }

    /// <summary>Every fifty rooms that ask share one.</summary>
    private static UserVirtualLiveChannelResponse FindChannel(ApiCall call)
    {
        int live = (int)call.Id("virtualLiveId"), room = Cheers.CountRoom(call.Ledger, live);
        // A count of 49 gives channel 1 and room 50; a count of 50 gives channel 2 and room 1.
        return new UserVirtualLiveChannelResponse { virtualLiveId = live, channelNo = room / RoomsOfAChannel + 1, roomCount = room % RoomsOfAChannel + 1 };
    }

    /// <summary>
    /// An unknown concert goes into the search as null, and a search without result becomes a
    /// refusal, so callers never see null.
    /// </summary>
    private static MasterVirtualLiveSchedule PerformanceOf(ApiCall call) =>
        Timetable.Find(call.Content.Lookup.virtualLives!.GetValueOrDefault((int)call.Id("virtualLiveId")), call.Id("virtualLiveScheduleId")) ?? throw Refusal.NotFound("virtualLiveScheduleId");

    private static UserVirtualLiveStatus StatusOf(ApiCall call, MasterVirtualLiveSchedule performance) => Belongings.Own(
        ref call.Player.Data.userVirtualLiveStatuses, own => own.virtualLiveId == performance.virtualLiveId,
        () => new UserVirtualLiveStatus { userId = call.Player.Id, virtualLiveId = performance.virtualLiveId });
}
