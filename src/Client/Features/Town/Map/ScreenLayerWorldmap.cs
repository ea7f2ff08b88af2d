/*
 * Runs the map screen from opening to closing. OnBoot takes touch input from the area layer and
 * starts ReadMap, which reports the boot done once the pictures are read; OnInitComponent then
 * loads the map, sets up its places and prepares the ring. The area layer is stopped after the
 * start animation and runs again on exit. Contents and places are created once and refreshed at
 * later openings, with the places kept in a dictionary by area id. While the screen plays, a timer
 * switches the balloons.
 */
using System.Collections;

namespace Velmo;

/// <summary>The map of the town, and the ring of Velmo worlds. A tap on a place leads there.</summary>
public sealed partial class ScreenLayerWorldmap : ScreenLayer
{
    private const string Kind = "normal", Contents = "AreaContents", Picture = "worldmap";
    private const float FadeTime = 0.2f, BalloonTime = 2;

    private static readonly Vector2 MapSize = new(2538, 1640);

    /// <summary>
    /// Holds just the areas that have a container on the map. While it is empty, each opening tries
    /// to create them again.
    /// </summary>
    private readonly Dictionary<int, WorldMapArea> areas = [];

    [Part] private readonly ColorFader worldmapFader = null!;
    [Part] private readonly AreaSpriteRenderer backgroundSprite = null!;
    [Part] private readonly WorldMapCamera worldMapCamera = null!;
    [Part] private readonly SceneObject areaContentRoot = null!;
    [Part] private readonly SceneObject worldRoot = null!;
    [Part] private readonly SceneObject areaRoot = null!;
    [Part] private readonly CanvasGroup uiRoot = null!;
    [Part] private readonly SceneObject hereObject = null!;
    [Part] private readonly SceneObject hereEffect = null!;
    [Part] private readonly SceneObject moveEffect = null!;
    private ScreenLayerArea? layerArea;
    private WorldMapAreaDataContoller? dataController;
    private float iconTimer;

    private static Camera UIScreenCamera => ScreenManager.Instance.RenderCamera!;

    /// <summary>
    /// Is 0 without an area layer.
    /// </summary>
    private int CurrentAreaId => layerArea?.AreaController.CurrentAreaId ?? 0;

    protected override void OnBoot()
    {
        iconTimer = 0;
        // Starts transparent; OnScreenStart fades the map in.
        worldmapFader.Set(ColorUtility.WHITE_ALPHA_0);
        layerArea = ScreenManager.Instance.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area);
        if (layerArea is not null)
        {
            // Keeps gestures on the map from moving the town's camera as well; OnExitStart gives
            // the input back.
            layerArea.AreaController.AreaCamera.EnabledInputEvent = false;
            layerArea.AreaController.StopBalloon();
        }

        StartRoutine(ReadMap());
    }

    protected override void OnInitComponent()
    {
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.WORLD_MAP);
        // The order matters: LoadMap supplies the containers that SetupAreas needs, and the ring
        // must be set up before EnterCurrentWorld may show it.
        ResetModes();
        LoadMap();
        SetupAreas();
        playListWorldsController.Setup(CurrentAreaId, OnClickWorldCell, OnSelectedWorldCell, dmyRotation);
        EnterCurrentWorld();
        ScreenManager.Instance.HideBackground(isPlayArea: false);
    }

    protected override void OnScreenStart() => worldmapFader.Play(ColorUtility.WHITE_ALPHA_1, 0, FadeTime, null);

    protected override void OnFinishStartAnimation() => layerArea?.Stop();

    protected override void OnExitStart()
    {
        // Runs before the fade, so the town is moving again by the time it shows through.
        layerArea?.Play();
        worldmapFader.Play(ColorUtility.WHITE_ALPHA_0, 0, FadeTime, null);
        if (layerArea is not null) layerArea.AreaController.AreaCamera.EnabledInputEvent = true;
    }

    protected override void OnUpdate()
    {
        if (state != State.Playing) return;
        iconTimer += Time.DeltaTime;
        if (iconTimer < BalloonTime) return;
        // Set to zero rather than reduced by BalloonTime: the excess of a long frame is dropped,
        // and even a frame of 5 s switches the balloons once.
        iconTimer = 0;
        foreach (WorldMapArea area in areas.Values) area.SwitchBalloon();
    }

    /// <summary>Its pictures are large. The town still moves meanwhile.</summary>
    private IEnumerator ReadMap()
    {
        yield return AssetBundleUtility.ReadAhead<Template>(AssetBundleNames.GetWorldMapContentName(Kind), Contents);
        yield return AssetBundleUtility.ReadAhead<Sprite>(AssetBundleNames.GetWorldMapBackgroundName(Kind), Picture, WorldMapPlayListBG.Picture);
        yield return PlayListWorldCell.ReadPictures();
        // Reported only after the three reads, which cover the same bundles and names that LoadMap
        // asks for.
        ScreenBootDone();
    }

    private UserArea? GetUserArea(int areaId) => layerArea?.AreaController.GetUserArea(areaId);

    /// <summary>What could not be loaded is tried again at the next opening.</summary>
    private void LoadMap()
    {
        backgroundSprite.Sprite.Sprite ??= AssetManager.Instance.LoadAssetBundle<Sprite>(AssetBundleNames.GetWorldMapBackgroundName(Kind), Picture);
        backgroundSprite.PixcelSize = MapSize; // Its scale depends on the picture.
        CreatePlayListBG();
        // If the template cannot be loaded, dataController stays null, CreateAreas makes no places
        // and the camera gets an empty list.
        if (dataController is not null || AssetManager.Instance.LoadAssetBundle<Template>(AssetBundleNames.GetWorldMapContentName(Kind), Contents) is not { } template) return;
        SceneObject contents = template.Create(areaContentRoot);
        contents.SetLayer(RenderLayers.Find("Worldmap"));
        contents.GetComponent<AreaDataController>()!.Setup(worldMapCamera, layerArea?.AreaController.AreaClock);
        dataController = contents.GetComponent<WorldMapAreaDataContoller>();
    }

    private void SetupAreas()
    {
        if (areas.Count == 0) CreateAreas();
        else
        {
            // Locks, talks and the player's place may have changed since the last opening. The
            // stay mark is cleared everywhere because SetCurrentStay sets it on one place only.
            foreach (WorldMapArea area in areas.Values)
            {
                area.UpdateStatus(GetUserArea(area.MasterArea.id));
                area.IsStay = false;
            }
        }

        // The view starts in the middle, at (1269, 820), unless the current area has a place.
        Vector2 start = MapSize / 2;
        if (areas.TryGetValue(CurrentAreaId, out WorldMapArea? here))
        {
            SetCurrentStay(here);
            // Places lie below the origin with a negative y, while the camera's range runs from
            // zero up to MapSize: a place at (300, -200) gives a start of (300, 200).
            start = here.Container.Transform.LocalPosition.AsVector2() * new Vector2(1, -1);
        }
        else
        {
            SetActivateMapHereIcon(false);
        }

        worldMapCamera.Setup(start, Vector2.Zero, MapSize);
        worldMapCamera.AddWorldMapContentGestures(dataController?.Containers ?? []);
        moveEffect.SetActive(false);
    }

    /// <summary>Those without a place on the map have none.</summary>
    private void CreateAreas()
    {
        foreach (int id in MasterDataManager.Instance.GetMasterAreaMap()?.Keys ?? Enumerable.Empty<int>())
        {
            if (dataController?.GetAreaContainer(id) is not { } container) continue;
            WorldMapArea area = Templates.Create<WorldMapArea>(areaRoot);
            area.SceneObject.Name = FormattableString.Invariant($"area{id}");
            area.Setup(container, UIScreenCamera, worldMapCamera, GetUserArea(id));
            area.OnClickArea = OnClickArea;
            // Setup does not touch the stay state; this assignment hides the plate and gives the
            // name its colour.
            area.IsStay = false;
            areas.Add(id, area);
        }
    }

    /// <summary>Marks where the player is. Velmo worlds are not on the map.</summary>
    private void SetCurrentStay(WorldMapArea area)
    {
        bool isReal = area.MasterArea.areaType != MasterArea.AREA_TYPE_SPIRIT;
        SetActivateMapHereIcon(isReal);
        if (!isReal) return;
        area.IsStay = true;
        MoveHere(area);
    }

    private void SetActivateMapHereIcon(bool active)
    {
        hereEffect.SetActive(active);
        hereObject.SetActive(active);
    }

    /// <summary>
    /// The two marks hang in different trees: hereObject under the interface's name plate,
    /// hereEffect under the place on the map itself.
    /// </summary>
    private void MoveHere(WorldMapArea area)
    {
        Put(hereObject, area.HereRoot);
        Put(hereEffect, area.Container.CurrentIconRoot);
    }

    private static void Put(SceneObject mark, SceneObject root)
    {
        // The mark takes over the root's space, and the zero position then puts it exactly on the
        // root, wherever it hung before.
        mark.SetParent(root, keepWorld: false);
        mark.Transform.LocalPosition = Vector3.Zero;
    }
}
