using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>What the room has to know.</summary>
public sealed partial class ScreenLayerVirtualLiveLobby
{
    /// <summary>So long a newcomer looks round before anything is explained, in seconds.</summary>
    private const float FirstLook = 2;

    /// <summary>Reports a performance that has ended while one was not there, so that its reward is not lost.</summary>
    public void OnFinishTransitionEvent()
    {
        SystemUtility.DelayCall(this, Explain, FirstLook);
        if (VirtualLiveMultiplayBase.Instance.OrNone() is not VirtualLiveMatchingController { MasterVirtualLive: { } live, MasterVirtualLiveSchedule: { } schedule } controller) return;
        bool hasStarted = UserDataManager.Instance.GetVirtualLiveStatus(live.id)?.LiveStatus == LiveStatus.start;
        if (hasStarted && TimeUtility.IsPassedCurrentTime(schedule.endAt)) controller.FinishLive(static () => { });
    }

    private void Explain()
    {
        if (!IsActiveAndEnabled) return;
        if (ScreenManager.Instance.HasDialog()) SystemUtility.DelayCall(this, Explain, FirstLook);
        else TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.WAITING_ROOM);
    }

    protected override void OnBoot()
    {
        (VirtualLiveMultiplayBase.Instance.OrNone() as VirtualLiveMatchingController)?.ChangeLobbyStatus(LobbyStatus.Lobby);
        ScreenBootDone();
    }
}
