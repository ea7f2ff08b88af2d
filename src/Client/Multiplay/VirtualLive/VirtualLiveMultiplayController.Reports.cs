/*
 * Tells the server which items the player used during a concert. SendItem fills used, NewReport
 * moves its content into a report with an id of its own, and Send keeps that report in unanswered
 * until a success arrives. Each later round repeats the unanswered ones first. UpdateReports
 * starts a round at intervals; nothing is reported before StartVirtualLive has succeeded.
 */
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Multiplay;

/// <summary>What the server hears: who has come, what they use, and who stays until the end.</summary>
public sealed partial class VirtualLiveMultiplayController
{
    /// <summary>
    /// Counted from the last answer, because OnAnswer sets the timer back: sent at 0 and answered
    /// at 3, the next round starts at 13.
    /// </summary>
    private const double ITEM_COMMIT_INTERVAL = 10;

    private readonly List<int> used = [];
    private readonly List<UserVirtualLiveUpdateRequest> unanswered = [];
    private double itemCommitTimer;
    private int underWay;

    private bool IsKnownToServer => CheckPlayerFlag(Manager.MyPlayer, FLAG_START_API);

    /// <summary>Once for each performance. Whoever gives it up watches all the same, and nothing is counted.</summary>
    public void StartVirtualLive()
    {
        if (IsKnownToServer || MasterVirtualLiveSchedule is not { } schedule) return;
        var request = new PostUserVirtualLiveScheduleRequest { photonRoomName = chachedRoomName };
        APIExecutor.Instance.Execute(new PostUserVirtualLiveScheduleAPI(request, schedule.virtualLiveId, schedule.id), call =>
        {
            if (call.CurrentState == APIState.SuccessComplete) UpdatePlayerFlag(FLAG_START_API);
        });
    }

    public void FinishVirtualLive()
    {
        // Set before the check, so that the periodic reports stop and ReturnVirtualLiveLobby sends
        // none, even for a player unknown to the server.
        CurrentStep = MatchingStep.VirtualLiveFinish;
        if (!IsKnownToServer) return;
        SendOldReports();
        Send(NewReport(), PutUserVirtualLiveScheduleAPI.Type.end, _ =>
        {
            if (Manager.InRoom && !CheckRoomFlag(VirtualLiveRoomProperty.FLAG_FINISH_LIVE)) UpdateRoomFlag(VirtualLiveRoomProperty.FLAG_FINISH_LIVE);
        });
    }

    /// <summary>Sends what was used since the last time, behind all that the server has not answered yet.</summary>
    public void ExecuteCheerPointAPI()
    {
        // Reset even when nothing may be sent; otherwise UpdateReports would come back here on
        // each update. The items wait in used meanwhile.
        itemCommitTimer = 0;
        if (!IsKnownToServer) return;
        SendOldReports();
        Send(NewReport(), PutUserVirtualLiveScheduleAPI.Type.add_cheer_point, response => OnUpdateCheerPoint?.Invoke(response));
    }

    private void UpdateReports()
    {
        // The timer rests while a call is under way, so a slow answer does not make the next round
        // repeat its report.
        if (CurrentStep != MatchingStep.VirtualLive || underWay > 0 || !Manager.InRoom) return;
        itemCommitTimer += Time.DeltaTime;
        if (itemCommitTimer >= ITEM_COMMIT_INTERVAL) ExecuteCheerPointAPI();
    }

    private UserVirtualLiveUpdateRequest NewReport()
    {
        var report = new UserVirtualLiveUpdateRequest { requestId = $"{Guid.NewGuid()}", useVirtualItemIds = [.. used] };
        used.Clear();
        return report;
    }

    /// <summary>With the id that they had: the server may have counted them, and only its answer was lost.</summary>
    private void SendOldReports()
    {
        // Loops over a copy, since OnAnswer removes from unanswered and a change during the loop
        // would throw.
        foreach (UserVirtualLiveUpdateRequest report in unanswered.ToArray()) Send(report, PutUserVirtualLiveScheduleAPI.Type.add_cheer_point, null);
    }

    private void Send(UserVirtualLiveUpdateRequest report, PutUserVirtualLiveScheduleAPI.Type type, Action<UserVirtualLiveUpdateResponse>? onSuccess)
    {
        // Leaves before underWay rises, as no answer would lower it again.
        if (MasterVirtualLiveSchedule is not { } schedule) return;
        underWay++;
        bool isEnd = type == PutUserVirtualLiveScheduleAPI.Type.end;
        // A repeated report is already listed. Empty ones are sent too, for their response, but
        // need no repeating.
        if (!isEnd && report.useVirtualItemIds!.Length > 0 && !unanswered.Contains(report)) unanswered.Add(report);
        APIExecutor.Instance.Execute(
            new PutUserVirtualLiveScheduleAPI(report, type, schedule.virtualLiveId, schedule.id), OnAnswer, null, isEnd ? AfterErrorDetectionType.RetryCancel : AfterErrorDetectionType.Through,
            isEnd ? AfterInterruptionType.Restart : AfterInterruptionType.Stay, showLoadingIndicator: isEnd, enableExecutingTap: !isEnd);

        void OnAnswer(APICore<UserVirtualLiveUpdateRequest, UserVirtualLiveUpdateResponse> call)
        {
            (underWay, itemCommitTimer) = (underWay - 1, 0);
            // After a failure the report stays in unanswered for the next round.
            if (call.CurrentState != APIState.SuccessComplete) return;
            unanswered.Remove(report);
            if (call.Response is { } response) onSuccess?.Invoke(response);
        }
    }
}
