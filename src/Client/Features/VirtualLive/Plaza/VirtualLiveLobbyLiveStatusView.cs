namespace Velmo;

/// <summary>How far the performance is, and the button that leads to it.</summary>
public sealed class VirtualLiveLobbyLiveStatusView : Component
{
    [Part] private readonly CustomButton liveButton = null!;
    [Part] private readonly SceneObject liveContentEnter = null!, liveContentClose = null!, liveContentOpen = null!, liveContentNow = null!, liveContentEnd = null!;
    [Part] private readonly CustomText timerText = null!, openText = null!;
    [Part] private readonly ParticleSystem openFx = null!;
    private MasterVirtualLiveSchedule? masterSchedule;
    private LiveScheduleStatus beforeStatus;
    private long shownSeconds;

    public Action? OnGotoLive { get; set; }

    public LiveScheduleStatus CurrentStatus { get; private set; }

    /// <summary>Hours, minutes and seconds.</summary>
    public static string TimeLeft(long milliseconds)
    {
        long seconds = Math.Max(0, milliseconds / 1000);
        return FormattableString.Invariant($"{seconds / 3600:D2}:{seconds % 3600 / 60:D2}:{seconds % 60:D2}");
    }

    public void Setup(MasterVirtualLiveSchedule? schedule)
    {
        masterSchedule = schedule;
        liveButton.OnClick.Replace(OnClickLive);
        beforeStatus = CurrentStatus = GetStatus();
        UpdateContent();
    }

    public LiveScheduleStatus GetStatus() => VirtualLiveLobbyFieldController.GetStatus(masterSchedule);

    public void UpdateContent()
    {
        bool canEnter = CurrentStatus is LiveScheduleStatus.live or LiveScheduleStatus.open;
        liveContentClose.SetActive(CurrentStatus == LiveScheduleStatus.ready);
        liveContentOpen.SetActive(CurrentStatus == LiveScheduleStatus.open);
        liveContentNow.SetActive(CurrentStatus == LiveScheduleStatus.live);
        liveContentEnter.SetActive(canEnter);
        liveContentEnd.SetActive(CurrentStatus == LiveScheduleStatus.end);
        if (canEnter && !openFx.IsPlaying) openFx.Play();
        else if (!canEnter) openFx.Stop();
        shownSeconds = -1;
    }

    public void OnClickLive() => OnGotoLive?.Invoke();

    protected override void OnUpdate()
    {
        CurrentStatus = GetStatus();
        if (CurrentStatus != beforeStatus) UpdateContent();
        beforeStatus = CurrentStatus;
        if (masterSchedule is null || CurrentStatus is not (LiveScheduleStatus.ready or LiveScheduleStatus.open)) return;
        long left = VirtualLiveUtility.GetUntilLiveTimestamp(masterSchedule) - (CurrentStatus == LiveScheduleStatus.ready ? VirtualLiveConfig.OpeningTimeMs : 0);
        if (left / 1000 == shownSeconds) return;
        shownSeconds = left / 1000;
        if (CurrentStatus == LiveScheduleStatus.ready) timerText.Content = TimeLeft(left);
        else openText.SetWordingText("MSG_UNTIL_PERFORMANCE", TimeLeft(left));
    }
}
