/*
 * Fills the home screen whenever it is entered and keeps the sign with the area name in step with
 * the town. OnCreated listens to the area controller of the town layer, and OnDestroyed stops
 * that. A change of area fades the sign out at its start and brings it back with the new name once
 * the area is there. The flag isStarted is set after the start animation and cleared on boot and
 * on exit; the mission note and the way into a shop depend on it.
 */
namespace Velmo;

/// <summary>Where the player comes back to between two songs: the town, what is new there, and the ways to everything else.</summary>
public sealed partial class ScreenLayerHome : ScreenLayer, ITownGuide
{
    [Part] private readonly HomeAreaInfo areaInfo = null!;
    [Part] private readonly HomeBannerList homeBannerList = null!;
    [Part] private readonly WaitingNotes waitingNotes = null!;
    [Part] private readonly LastSong lastSong = null!;
    [Part] private readonly UIPartsBalloon virtualLiveIntroduction = null!;
    private ScreenLayerArea? layerArea;

    /// <summary>It stands, and can be left again.</summary>
    private bool isStarted;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>
    /// It is 0 without a town layer. ShowAreaName then looks up area 0 and hides the sign if that
    /// has no name.
    /// </summary>
    private int CurrentAreaId => layerArea?.AreaController.CurrentAreaId ?? 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        layerArea = Manager.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area);
        if (layerArea?.AreaController is not { } town) return;
        town.OnChangeAreaStart += OnChangeAreaStart;
        town.OnInstantiateArea += OnInstantiateArea;
    }

    protected override void OnDestroyed()
    {
        // The town is a layer with a life of its own. If it has gone first, its controller must
        // not be touched; if it lives on, it would keep calling a home that is gone unless the
        // handlers are taken off.
        if (!layerArea.IsAlive()) return;
        layerArea.AreaController.OnChangeAreaStart -= OnChangeAreaStart;
        layerArea.AreaController.OnInstantiateArea -= OnInstantiateArea;
    }

    protected override void OnBoot()
    {
        Manager.ShowTown();
        isStarted = false;
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        Manager.ClearScreenStack(); // From here all ways lead on.
        homeBannerList.Setup();
        // Stands still until OnFinishStartAnimation resumes it.
        homeBannerList.Pause();
        ShowAreaName();
        Manager.ResumeArea();
        layerArea?.AreaController.CurrentAreaDataContoller?.UpdateIconShops();
        waitingNotes.Show();
        lastSong.Show();
        SetupMissionNoti();
        TellOfConcerts();
        ScreenLayerInsertNoti.Tell();
        if (Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header) is { } header)
        {
            header.EnableMenu = true;
            header.SetHeaderType(ScreenLayerHeader.HeaderType.PlayerInfo, true);
        }

        // Only a beginner at the summary status is led on from here; with another status home
        // opens without the tour.
        if (TutorialManager.IsTutorial && TutorialManager.CurrentStatus == TutorialStatus.summary) OnFinishedTutorialSlide();
        // The dialog of a new day leads to the title scene, so the check for a refresh is made
        // only on the same day.
        if (TimeUtility.IsDateChange()) TellOfNewDay();
        else CheckExistHomeRefresh();
    }

    protected override void OnFinishStartAnimation()
    {
        homeBannerList.Resume();
        areaInfo.SetMarquee();
        if (TutorialManager.IsTutorial) missionNoti.SetFinalPosition();
        else ShowMissionNoti();
        isStarted = true;
    }

    /// <summary>
    /// Cleared when the exit begins, not when it is over: a Travel whose area change ends in
    /// between then opens no shop, and FadeInAreaInfo leaves the mission note out.
    /// </summary>
    protected override void OnExitStart() => isStarted = false;

    private static void TellOfNewDay() => Manager.Show1ButtonDialog<Common1ButtonDialog>(
        "WORD_CHANGE_DAY", "MSG_CHANGE_DAY", "WORD_OK", static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title), DialogSize.Small,
        DisplayLayerType.Layer_Overlay);

    private void TellOfConcerts()
    {
        virtualLiveIntroduction.SceneObject.SetActive(!TutorialManager.IsTutorial);
        VirtualLiveUtility.Announce(virtualLiveIntroduction, "MSG_VIRTUAL_LIVE_IN_SESSION", "MSG_VIRTUAL_LIVE_TO_BE_HELD_SOON", OnClickLive);
    }

    private void ShowAreaName()
    {
        string? name = MasterDataManager.Instance.GetMasterArea(CurrentAreaId)?.name;
        areaInfo.SceneObject.SetActive(name is not null);
        areaInfo.SetAreaName(name ?? "");
    }

    private void OnChangeAreaStart()
    {
        // Both signs are brought back by FadeInAreaInfo, the mission note only while isStarted is
        // set.
        areaInfo.FadeOut();
        missionNoti.FadeOut();
    }

    private void OnInstantiateArea() => FadeInAreaInfo().Forget();

    /// <summary>The town may change while another screen is seen.</summary>
    private async Task FadeInAreaInfo()
    {
        // The name is read after the wait, not before. If the town changes twice while home is
        // hidden, both waiting tasks show the area that is current when home is seen again.
        await Frames.Until(() => !this.IsAlive() || SceneObject.ActiveInHierarchy);
        if (!this.IsAlive()) return;
        ShowAreaName();
        areaInfo.FadeIn();
        if (isStarted) ShowMissionNoti(); // Else it comes when home stands.
    }
}
