/*
 * Shows one step of a season as a row with a free and a premium track. ViewData gathers the
 * missions of the step through Add; Setup then works out a state for each track and leaves the
 * drawing to LiveMissionTrack. OnCreated ties the touches on the tracks to the callbacks of the
 * row, which pass the cell itself, so that a listener can read viewData from it.
 */
namespace Velmo;

/// <summary>A step of a season: what everybody gets there, and what those with the pass get.</summary>
public sealed class LiveMissionCell : ListViewItem
{
    /// <summary>How far the rewards for everybody move up where there are no others.</summary>
    private const float Lift = 130;

    [Part] private readonly RectTransform content = null!;
    [Part] private readonly LiveMissionTrack normalTrack = null!;
    [Part] private readonly LiveMissionTrack premiumTrack = null!;
    [Part] private readonly CustomText liveCountText = null!;

    public enum CellType
    {
        Free = 0,
        Premium = 1,
    }

    public enum CellState
    {
        Neutral = 0,
        NoItem = 1,
        Achieved = 2,
        Received = 3,
        Lock = 4,
    }

    /// <summary>
    /// Null until Setup has run; OpenDetail counts on it being set.
    /// </summary>
    public ViewData? viewData { get; private set; }

    public Action<LiveMissionCell>? OnClickPremium { get; set; }

    public Action<LiveMissionCell>? OnClickFree { get; set; }

    public void Setup(ViewData data)
    {
        viewData = data;
        liveCountText.Content = $"{data.Requirement:N0}";
        normalTrack.Show(data.Free, StateOf(data.Free, isLocked: false));
        premiumTrack.SceneObject.SetActive(data.Premium is not null);
        // Written on each Setup, so a row that showed the other kind before is put right: 130
        // without a premium mission, 0 with one.
        content.AnchoredPosition = new Vector2(0, data.Premium is null ? Lift : 0);
        // Also runs without a premium mission. The state is then Neutral, and the track turns it
        // into NoItem as it has no rewards to draw.
        premiumTrack.Show(data.Premium, StateOf(data.Premium, data.IsPremiumLocked));
    }

    /// <summary>
    /// Takes the state as given: rewards are not drawn again, and an empty track is not turned into
    /// NoItem here.
    /// </summary>
    public void ChangeCellState(CellType type, CellState state) => (type == CellType.Free ? normalTrack : premiumTrack).ChangeState(state);

    protected override void OnCreated()
    {
        // The callbacks are looked up at the touch, so they may be set or changed after the row is
        // created.
        normalTrack.OnReceive = () => OnClickFree?.Invoke(this);
        premiumTrack.OnReceive = () => OnClickPremium?.Invoke(this);
        normalTrack.OnLongPress = () => OpenDetail(isFree: true);
        premiumTrack.OnLongPress = () => OpenDetail(isFree: false);
    }

    /// <summary>
    /// The lock is asked first, so an achieved premium mission without the pass shows Lock and not
    /// Achieved.
    /// </summary>
    private static CellState StateOf(LiveMissionViewData? mission, bool isLocked) => mission switch
    {
        _ when isLocked => CellState.Lock,
        { IsAchieved: true } => CellState.Achieved,
        { IsReceived: true } => CellState.Received,
        _ => CellState.Neutral,
    };

    private void OpenDetail(bool isFree)
    {
        if ((isFree ? viewData!.Free : viewData!.Premium) is not null)
            ScreenManager.Instance.Show2ButtonDialog<LiveMissionDetailDialog>()?.Setup(viewData, isFree);
    }

    public sealed class ViewData(int requirement, UserLiveMission? user)
    {
        public int Requirement => requirement;

        public LiveMissionViewData? Free { get; private set; }

        public LiveMissionViewData? Premium { get; private set; }

        /// <summary>The player has no pass for this season.</summary>
        public bool IsPremiumLocked => Premium is not null && user?.liveMissionStatus != UserLiveMission.LIVE_MISSION_STATUS_PREMIUM;

        /// <summary>Nothing is left to take here.</summary>
        public bool IsDone => Premium is null or { IsReceived: true } && Free is null or { IsReceived: true };

        /// <summary>Of several missions of one track the last one counts.</summary>
        public void Add(MasterLiveMission mission, UserMissionStatus? status)
        {
            var data = new LiveMissionViewData(mission, user, status);
            // A mission of neither type is left out.
            if (mission.liveMissionType == MasterLiveMission.LIVE_MISSION_TYPE_FREE) Free = data;
            else if (mission.liveMissionType == MasterLiveMission.LIVE_MISSION_TYPE_PREMIUM) Premium = data;
        }
    }
}
