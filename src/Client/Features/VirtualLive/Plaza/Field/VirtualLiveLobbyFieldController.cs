/*
 * Ties what can be seen and heard of the square to the status of one scheduled performance. Setup
 * takes the loaded square, hands it to the ring view, makes the icons and shows the present status
 * without a fade. From then on OnUpdate works out the status anew in each frame, and only when it
 * differs from the last one does UpdateContents pass it to canvas, ring, lamps and sounds. The
 * minutes until the start go to the lamps in every frame, whether the status changes or not.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The square with its ring, which follows the performance that the room is for.</summary>
public sealed class VirtualLiveLobbyFieldController : Component
{
    private static readonly (string Kind, VirtualLiveLobbyIcon.IconType Icon, float Height)[] Stalls =
        [("stand", VirtualLiveLobbyIcon.IconType.Shop, 1.9f), ("board", VirtualLiveLobbyIcon.IconType.RankingBoard, 1.9f)];

    [Part] private readonly VirtualLiveLobbyFieldView fieldView = null!;
    [Part] private readonly VirtualLiveLobbyOpeningCanvasView openingCanvas = null!;
    [Part] private readonly SquareLamps lamps = null!;
    [Part] private readonly SquareSounds sounds = null!;
    private MasterVirtualLiveSchedule? schedule;
    /// <summary>
    /// The status that the contents show already; OnUpdate compares with it and stores the new one
    /// last, as the door sound needs both.
    /// </summary>
    private LiveScheduleStatus beforeStatus;

    public IReadOnlyList<VirtualLiveLobbyIcon> Icons { get; private set; } = [];

    public LiveScheduleStatus CurrentStatus { get; private set; }

    public VirtualLiveLobbyEnterArea? EnterArea => fieldView.EnterArea;

    /// <summary>For developers: it lives without a room.</summary>
    public static bool NeedsNoRoom { get; set; }

    /// <summary>Somebody has reported the end.</summary>
    private static bool IsFinished => !NeedsNoRoom && MultiplayUtility.IsFlagValid(MultiplayUtility.GetRoomCustomProperties<int>(VirtualLiveRoomProperty.ROOM_FLAG), VirtualLiveRoomProperty.FLAG_FINISH_LIVE);

    /// <summary>
    /// The order of the checks matters: outside a room the answer is none even without a schedule,
    /// while inside one a missing schedule, the finish flag or a schedule that is over all give
    /// end, before the clock is asked.
    /// </summary>
    public static LiveScheduleStatus GetStatus(MasterVirtualLiveSchedule? schedule)
    {
        if (!NeedsNoRoom && !MultiplayManager.Instance.InRoom) return LiveScheduleStatus.none;
        if (schedule is null || IsFinished || VirtualLiveUtility.IsOver(schedule)) return LiveScheduleStatus.end;
        return VirtualLiveUtility.GetLiveScheduleStatus(schedule);
    }

    public void Setup(VirtualLiveLobbyCamera camera, SceneObject square, MasterVirtualLiveSchedule? schedule)
    {
        this.schedule = schedule;
        square.SetParent(SceneObject, keepWorld: false);
        square.SetLayer(SceneObject.Layer);
        fieldView.Setup(square, schedule is null ? "" : Dates.Time(schedule.startAt - VirtualLiveConfig.OpeningTimeMs));
        openingCanvas.Setup(camera.ViewCamera);
        // A thing of the plan whose kind is not in Stalls gets no icon. The plan is flat, so its Y
        // becomes the Z of the world.
        Icons = [.. SquarePlan.Instance.Things.SelectMany(static thing => Stalls.Where(it => it.Kind == thing.Kind)
            .Select(it => new VirtualLiveLobbyIcon(new(it.Icon, 0), new Vector3(thing.Place.X, it.Height, thing.Place.Y))))];
        // Both are set alike, so whoever arrives when the ring is open already does not hear the
        // doors.
        beforeStatus = CurrentStatus = GetStatus(schedule);
        Follow();
        UpdateContents(isAtOnce: true);
        lamps.Settle();
    }

    public void UpdateContents(bool isAtOnce = false)
    {
        openingCanvas.UpdateStatus(CurrentStatus);
        fieldView.UpdateStatus(CurrentStatus, isAtOnce);
        lamps.IsOpen = sounds.IsOpen = CurrentStatus is LiveScheduleStatus.open or LiveScheduleStatus.live;
    }

    protected override void OnUpdate()
    {
        // Until Setup has run there is no enter area, and UpdateContents would fail on it.
        if (fieldView.EnterArea is null) return;
        Follow();
        CurrentStatus = GetStatus(schedule);
        if (CurrentStatus == beforeStatus) return;
        UpdateContents();
        if (CurrentStatus == LiveScheduleStatus.open && beforeStatus == LiveScheduleStatus.ready) sounds.Open();
        beforeStatus = CurrentStatus;
    }

    private void Follow()
    {
        // Milliseconds become minutes with a fraction: 90,000 gives 1.5. Without a schedule the
        // lamps keep what they have.
        if (schedule is not null) lamps.Minutes = VirtualLiveUtility.GetUntilLiveTimestamp(schedule) / 60_000f;
    }
}
