using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>What the room has to know.</summary>
public sealed partial class ScreenLayerVirtualLiveLobby
{
    /// <summary>Reports a performance that has ended while one was not there, so that its reward is not lost.</summary>
    public void OnFinishTransitionEvent()
    {
        if (VirtualLiveMultiplayBase.Instance.OrNone() is not VirtualLiveMatchingController { MasterVirtualLive: { } live, MasterVirtualLiveSchedule: { } schedule } controller) return;
        bool hasStarted = UserDataManager.Instance.GetVirtualLiveStatus(live.id)?.LiveStatus == LiveStatus.start;
        if (hasStarted && TimeUtility.IsPassedCurrentTime(schedule.endAt)) controller.FinishLive(static () => { });
    }

    protected override void OnBoot()
    {
        (VirtualLiveMultiplayBase.Instance.OrNone() as VirtualLiveMatchingController)?.ChangeLobbyStatus(LobbyStatus.Lobby);
        ScreenBootDone();
    }
}
