/*
 * Switches the map screen between the town and the ring of Velmo worlds, and passes gestures on
 * the flick area to the ring. ChangeWorld shuts off taps, runs ShowVelmo or ShowTown and stores
 * the mode they return; callbacks given to the background allow taps again. At each opening
 * ResetModes and CreatePlayListBG must run before EnterCurrentWorld, which relies on the normal
 * mode and on an existing background.
 */
namespace Velmo;

/// <content>The town or the Velmo worlds.</content>
public sealed partial class ScreenLayerWorldmap
{
    [Part] private readonly SceneObject uiContentNormal = null!;
    [Part] private readonly SceneObject uiContentPlayList = null!;
    [Part] private readonly PlayListWorldsController playListWorldsController = null!;
    [Part] private readonly WorldMapSwitchButton switchButton = null!;
    [Part] private readonly EventSystemGestureHandler flickArea = null!;
    [Part] private readonly RectTransform dmyRotation = null!;
    /// <summary>
    /// Null until the first CreatePlayListBG, then kept for later openings; ChangeWorld does
    /// nothing while it is null.
    /// </summary>
    private WorldMapPlayListBG? playListBG;
    private ControllMode controllMode;

    /// <summary>Whether a world that has come to the front is entered. Not when it only comes there because the player is in it.</summary>
    private bool isApproveTransition = true;

    public enum ControllMode
    {
        Normal = 0,
        PlayList = 1,
    }

    public void OnClickChangeWorld() => ChangeWorld(false);

    public void ChangeWorld(bool skipAnimation)
    {
        if (playListBG is null || playListBG.IsDuringTransition) return;
        ScreenManager.Instance.DisableTapScreen(this);
        // Taps normally come back through the background's callback, which may never arrive after
        // a failure, so they are allowed here. The mode is assigned only when the switch returns,
        // so a failed one keeps the old mode and the next line sets the camera to match it.
        if (!Safely.Run(() => controllMode = controllMode == ControllMode.Normal ? ShowVelmo(skipAnimation) : ShowTown(skipAnimation))) EnableTaps();
        UpdateModeSettings(controllMode);
    }

    public void OnDragWorldStart(PointerEvent pointerEvent) => playListWorldsController.DragStart(pointerEvent);

    public void OnDragWorld(PointerGestureData gestureData) => playListWorldsController.Drag(gestureData);

    public void OnDragWorldEnd(PointerGestureData gestureData) => playListWorldsController.DragEnd();

    protected override void OnCreated()
    {
        base.OnCreated();
        // flickArea must carry the listener as well as the handler: the start of a drag and the
        // click come from the handler, the rest of the drag from the listener.
        EventSystemGestureListener gestures = flickArea.GetComponent<EventSystemGestureListener>()!;
        gestures.AddGestureHandler(flickArea);
        flickArea.OnBeginDragEvent.Add(OnDragWorldStart);
        gestures.OnSingleDrag.Add(OnDragWorld);
        gestures.OnDragEndEvent.Add(OnDragWorldEnd);
        flickArea.OnClickDetailEvent.Add(playListWorldsController.ClickWorld);
    }

    private void CreatePlayListBG()
    {
        if (playListBG is null)
        {
            playListBG = Templates.Create<WorldMapPlayListBG>(worldRoot);
            playListBG.SceneObject.SetLayer(RenderLayers.Find("Worldmap"));
        }
    }

    /// <summary>
    /// Undoes what leaving did: after a move to a Velmo world the interface is at alpha 0 and the
    /// ring stands at SwallowPosition, four times its size.
    /// </summary>
    private void ResetModes()
    {
        controllMode = ControllMode.Normal;
        uiRoot.Alpha = 1;
        uiContentNormal.SetActive(true);
        uiContentPlayList.SetActive(false);
        var ring = (RectTransform)playListWorldsController.Transform;
        (ring.AnchoredPosition, ring.LocalScale) = (Vector2.Zero, Vector3.One);
    }

    /// <summary>Whoever is in a Velmo world sees the ring at once.</summary>
    private void EnterCurrentWorld()
    {
        // Comes before ChangeWorld, which may show the background at once.
        playListBG!.Initialize(worldMapCamera, switchButton.Transform, UIScreenCamera);
        // Without an area layer the comparison yields true, so the map opens on the town. In a
        // Velmo world it yields false and stays so until a world is tapped, so the ring can settle
        // on the current world without entering it.
        isApproveTransition = layerArea?.IsSpiritArea(CurrentAreaId) != true;
        // ChangeWorld toggles, so this leads to the ring only because ResetModes has just set the
        // normal mode.
        if (!isApproveTransition) ChangeWorld(true);
        UpdateModeSettings(controllMode);
        switchButton.Setup(controllMode);
    }

    private ControllMode ShowVelmo(bool skipAnimation)
    {
        // Without a playlist for the current area the music is left as it is.
        if (MasterDataManager.Instance.GetMasterAreaPlaylistByAreaId(CurrentAreaId) is { } playlist) OutGameController.PlayAreaBGM(playlist);
        SoundManager.Instance.PlaySE("SE_OPEN_PLAYLIST");
        // The town's content goes at once, but the ring appears only when the background calls the
        // second callback. HideWorlds runs first so that ShowWorlds starts from hidden worlds.
        playListBG!.Show(EnableTaps, () =>
        {
            uiContentPlayList.SetActive(true);
            playListWorldsController.HideWorlds();
            playListWorldsController.ShowWorlds();
        }, skipAnimation);
        uiContentNormal.SetActive(false);
        switchButton.Transition(ControllMode.PlayList, skipAnimation);
        return ControllMode.PlayList;
    }

    private ControllMode ShowTown(bool skipAnimation)
    {
        SoundManager.Instance.PlaySE("SE_AREA_TRANSITION_REAL");
        OutGameController.PlayAreaBGM(null);
        // The reverse of ShowVelmo: the ring goes at once, and the town's content and the taps
        // return together in the callback.
        playListBG!.Hidden(() =>
        {
            uiContentNormal.SetActive(true);
            EnableTaps();
        });
        uiContentPlayList.SetActive(false);
        switchButton.Transition(ControllMode.Normal, skipAnimation);
        return ControllMode.Normal;
    }

    /// <summary>
    /// The map camera takes input only in the town, so that a drag on the ring does not also scroll
    /// the map beneath it.
    /// </summary>
    private void UpdateModeSettings(ControllMode mode) => worldMapCamera.EnabledScroll = worldMapCamera.EnabledInputEvent = mode == ControllMode.Normal;

    private void EnableTaps() => ScreenManager.Instance.EnableTapScreen(this);
}
