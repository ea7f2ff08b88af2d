/*
 * Shows the state of one performance with a countdown, and passes the button's click to
 * OnGotoLive. Setup stores the schedule and draws once; after that OnUpdate asks for the status
 * each frame, redraws the parts when it differs from beforeStatus, and rewrites the time when the
 * whole second changes. UpdateContent resets shownSeconds, which makes the next countdown write
 * itself even if the second is the same. ShowTime lets WriteTime fill the shared letters buffer,
 * which is reused for both texts.
 */
using System.Globalization;

namespace Velmo;

/// <summary>How far the performance is, and the button that leads to it.</summary>
public sealed class VirtualLiveLobbyLiveStatusView : Component
{
    private const string Gap = "{0}";

    [Part] private readonly CustomButton liveButton = null!;
    [Part] private readonly SceneObject liveContentEnter = null!, liveContentClose = null!, liveContentOpen = null!, liveContentNow = null!, liveContentEnd = null!;
    [Part] private readonly CustomText timerText = null!, openText = null!, endText = null!;
    [Part] private readonly ParticleSystem openFx = null!;
    private readonly char[] letters = new char[64];
    private MasterVirtualLiveSchedule? masterSchedule;
    private LiveScheduleStatus beforeStatus;
    private long shownSeconds;

    public Action? OnGotoLive { get; set; }

    public LiveScheduleStatus CurrentStatus { get; private set; }

    /// <summary>Hours, minutes and seconds in the gap of a sentence. Each second has its own, and none leaves garbage.</summary>
    /// <returns>How many letters it takes.</returns>
    public static int WriteTime(Span<char> letters, string sentence, long seconds)
    {
        // The sentence must contain the gap: without it the index is -1 and the slice up to the
        // gap throws. The span must have room for the whole sentence with the time in it.
        int gap = sentence.IndexOf(Gap, StringComparison.Ordinal), length = gap;
        ReadOnlySpan<char> after = sentence.AsSpan(gap + Gap.Length);
        sentence.AsSpan(0, gap).CopyTo(letters);
        // A moment that has already passed is written as 00:00:00.
        seconds = Math.Max(0, seconds);
        // 3725 seconds give 1, 2 and 5, written as 01:02:05. D2 pads to two digits but cuts
        // nothing, so 100 hours take three.
        foreach (long number in (ReadOnlySpan<long>)[seconds / 3600, seconds % 3600 / 60, seconds % 60])
        {
            // Length equals gap only until the first digits are in, so the hours get no colon
            // before them.
            if (length > gap) letters[length++] = ':';
            number.TryFormat(letters[length..], out int digits, "D2", CultureInfo.InvariantCulture);
            length += digits;
        }

        after.CopyTo(letters[length..]);
        return length + after.Length;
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
        if (CurrentStatus == LiveScheduleStatus.end && FindNext() is { } next) endText.SetWordingText("MSG_NEXT_PERFORMANCE", Dates.Time(next.startAt));
        // Play is called only when the effect is not running, so going from open to live does not
        // start it over.
        if (canEnter && !openFx.IsPlaying) openFx.Play();
        else if (!canEnter) openFx.Stop();
        // No countdown of zero or more equals -1, so the next one is written whatever was shown
        // before.
        shownSeconds = -1;
    }

    public void OnClickLive() => OnGotoLive?.Invoke();

    protected override void OnUpdate()
    {
        CurrentStatus = GetStatus();
        if (CurrentStatus != beforeStatus) UpdateContent();
        beforeStatus = CurrentStatus;
        if (masterSchedule is null || CurrentStatus is not (LiveScheduleStatus.ready or LiveScheduleStatus.open)) return;
        // While the status is ready the time runs to the opening, which lies OpeningTimeMs before
        // the start; once open, it runs to the start itself.
        long left = VirtualLiveUtility.GetUntilLiveTimestamp(masterSchedule) - (CurrentStatus == LiveScheduleStatus.ready ? VirtualLiveConfig.OpeningTimeMs : 0);
        // Whole seconds are compared: 61999 and 61000 milliseconds both give 61, so the text is
        // set once for them.
        if (left / 1000 == shownSeconds) return;
        shownSeconds = left / 1000;
        // Here the sentence is nothing but the gap, so the bare time is shown.
        if (CurrentStatus == LiveScheduleStatus.ready) ShowTime(timerText, Gap);
        else ShowTime(openText, WordingManager.Get("MSG_UNTIL_PERFORMANCE"));
    }

    /// <summary>A room may have seen the end while the performance still has time left: that one has begun.</summary>
    private MasterVirtualLiveSchedule? FindNext() =>
        MasterDataManager.Instance.GetMasterVirtualLiveMap()?.GetValueOrDefault(masterSchedule?.virtualLiveId ?? 0)?.virtualLiveSchedules?
            .Where(static it => it.StartTime > TimeUtility.GetCurrentTime()).MinBy(static it => it.startAt);

    private void ShowTime(CustomText text, string sentence) => text.SetContent(letters.AsSpan(0, WriteTime(letters, sentence, shownSeconds)));
}
