/*
 * Shows the name, lock, shop icons and talk balloon of one map place and keeps them over it while
 * the map camera moves. Setup has to come first: it binds the container, reads the master data,
 * creates the talks and subscribes to the camera. After that, each change of the camera's view
 * runs OnUpdateViewWorldMapCamera, and UpdateStatus renews lock and talks when the map is shown
 * again. Taps on the place or its balloon end in OnClickArea.
 */
namespace Velmo;

/// <summary>What the interface says about a place of the map: its name, its shops, who talks there.</summary>
public sealed class WorldMapArea : Component, IFollowsKeys
{
    private const float PlateMargin = 64, Dark = 0.5f, HeaderHeight = 130, BalloonHeight = 132;

    private readonly List<MasterShop> masterShopList = [];

    [Part] private readonly RectTransform balloonRoot = null!;
    [Part] private readonly Box namePlateSprite = null!;
    [Part] private readonly CustomButton plateButton = null!;
    [Part] private readonly SceneObject herePlate = null!;
    [Part] private readonly RectTransform areaNameRoot = null!;
    [Part] private readonly CustomText areaNameText = null!;
    [Part] private readonly SceneObject hereRoot = null!;
    [Part] private readonly SceneObject shopIconRoot = null!;
    [Part] private readonly SceneObject lockIcon = null!;
    private Camera uiCamera = null!;
    /// <summary>
    /// Null until Setup, so being enabled before then subscribes to nothing.
    /// </summary>
    private WorldMapCamera? worldMapCamera;
    private WorldMapTalks talks = null!;
    private bool isStay;

    public Action<WorldMapArea>? OnClickArea { get; set; }

    public MasterArea MasterArea { get; private set; } = null!;

    public MasterReleaseCondition? MasterReleaseCondition { get; private set; }

    public WorldMapAreaContainer Container { get; private set; } = null!;

    public SceneObject HereRoot => hereRoot;

    /// <summary>The player is there.</summary>
    public bool IsStay
    {
        get => isStay;
        set
        {
            // Stored first, because NameColor reads it below.
            isStay = value;
            herePlate.SetActive(value);
            plateButton.GetComponent<KeyStart>()!.Enabled = value;
            areaNameText.Color = NameColor;
        }
    }

    private Color NameColor => isStay ? ColorUtility.FONT_COLOR_WHITE : ColorUtility.FONT_COLOR_BLACK;

    public void Setup(WorldMapAreaContainer container, Camera uiCamera, WorldMapCamera worldMapCamera, UserArea? userArea)
    {
        (Container, this.uiCamera) = (container, uiCamera);
        MasterArea = MasterDataManager.Instance.GetMasterArea(container.AreaId)!;
        MasterReleaseCondition = MasterDataManager.Instance.GetMasterReleaseCondition(MasterArea.releaseConditionId);
        areaNameText.Content = MasterArea.name ?? "";
        // Needs the text set above: a name 200 wide gives a plate of 264, and the height stays.
        namePlateSprite.RectTransform.Size = namePlateSprite.RectTransform.Size with { X = areaNameText.PreferredWidth + PlateMargin };
        Follow(worldMapCamera);
        // Cleared first, so that a repeated Setup does not make one tap count twice.
        container.GestureHandler.OnClickEvent.RemoveAll();
        container.GestureHandler.OnClickEvent.Add(OnClick);
        // Must exist before UpdateStatus, which passes the user's area on to it.
        talks = new WorldMapTalks(balloonRoot, OnClickBalloon);
        UpdateStatus(userArea);
        SetUpShopIcons();
    }

    /// <summary>For a map that is shown again.</summary>
    public void UpdateStatus(UserArea? userArea)
    {
        // Only a released area is open; a missing user area or status compares as not released and
        // so counts as locked.
        Container.IsLock = userArea?.userAreaStatus?.Type != UserAreaStatusType.released;
        lockIcon.SetActive(Container.IsLock);
        SetupBalloon(userArea);
    }

    public void SetupBalloon(UserArea? userArea) => talks.Setup(userArea);

    public void SwitchBalloon() => talks.Switch();

    public bool IsExistNewTalk() => talks.IsExistNewTalk;

    /// <summary>One icon for each kind of shop that the player's rank has opened; records and voices are sold as one.</summary>
    public void SetUpShopIcons()
    {
        masterShopList.Clear();
        var shown = new List<MasterShop>();
        // The order by seq decides which shop stands for its kind, as the first open one is taken.
        foreach (MasterShop shop in (MasterDataManager.Instance.GetMasterShopMap()?.Values ?? Enumerable.Empty<MasterShop>()).Where(it => it.areaId == Container.AreaId).OrderBy(static it => it.seq))
        {
            if (!shown.Exists(it => it.shopType == shop.shopType))
            {
                // A closed shop does not rule out its kind: a later, open shop of the same type
                // can still bring the icon. Of the two music types, the one that comes first among
                // the open shops takes the shared icon and the other is skipped.
                if (!IsOpen(shop) || (IsMusic(shop) && shown.Exists(IsMusic))) continue;
                shown.Add(shop);
            }

            masterShopList.Add(shop);
        }

        WorldMapShopIcon.Show(shown, shopIconRoot);
    }

    public void Highlight()
    {
        Container.Highlight();
        plateButton.Enabled = true;
        Shade(1);
    }

    public void Lowlight()
    {
        Container.Lowlight();
        // Also silences the balloon, since OnClickBalloon asks for this state.
        plateButton.Enabled = false;
        Shade(Dark);
    }

    public void OnClick() => OnClickArea?.Invoke(this);

    /// <inheritdoc/>
    public void FollowKeys(Vector2 place, bool isHidden) => worldMapCamera?.FollowKeys(place, isHidden);

    private void OnClickBalloon()
    {
        // The balloon has a tap of its own, so a place that is shaded must be ruled out here.
        if (plateButton.Enabled) OnClick();
    }

    /// <summary>Closer to the town, names and balloons are larger.</summary>
    public void OnUpdateViewWorldMapCamera()
    {
        if (worldMapCamera is not { } map) return;
        Vector2 content = ScreenManager.Instance.ContentSize;
        // With a height of half the width, an OrthoSize of 1 gives 0.5 * 0 + 1 = 1 and one of 0.6
        // gives 0.5 * 0.4 + 1 = 1.2.
        float size = content.Y / content.X * (1 - map.OrthoSize) + 1;
        // Moved before the balloon, whose local offset is added to this position below.
        Transform.Position = map.ToInterface(Container.HUDIconRoot.Position, uiCamera);
        areaNameRoot.Position = map.ToInterface(Container.HUDNameRoot.Position, uiCamera);
        balloonRoot.Position = map.ToInterface(Container.HUDBalloonRoot.Position, uiCamera);
        areaNameRoot.LocalScale = balloonRoot.LocalScale = new Vector3(size, size, 1);
        // Below the header it sinks onto its place, as far as it is high.
        float beyond = Transform.LocalPosition.Y + balloonRoot.LocalPosition.Y + BalloonHeight * size - content.Y / 2 + HeaderHeight;
        // At size 1 and a content height of 640 the limit is 320 - 130 = 190. A balloon whose
        // upper edge is at 250 is 60 beyond and sinks by 60, at most by its own 132. The position
        // was set afresh above, so the shifts do not add up from one call to the next.
        balloonRoot.LocalPosition -= new Vector3(0, Math.Clamp(beyond, 0, BalloonHeight * size), 0);
    }

    protected override void OnEnabled() => Follow(worldMapCamera);

    protected override void OnDisabled()
    {
        // A disabled place stops following the camera; OnEnabled subscribes it again and does not
        // move it until the next change of view.
        if (worldMapCamera is not null) worldMapCamera.OnUpdateViewCamera -= OnUpdateViewWorldMapCamera;
    }

    private static bool IsMusic(MasterShop shop) => shop.shopType is MasterShop.TYPE_MUSIC or MasterShop.TYPE_MUSIC_VOCAL;

    /// <summary>
    /// A shop without a release condition is open. Otherwise the player's rank must reach the
    /// condition's level, so at level 15 rank 14 is too low; missing user data counts as rank 0.
    /// </summary>
    private static bool IsOpen(MasterShop shop) =>
        MasterDataManager.Instance.GetMasterReleaseCondition(shop.releaseConditionId) is not { } condition || (UserDataManager.Instance.information?.userGamedata?.rank ?? 0) >= condition.releaseConditionTypeLevel;

    private void Follow(WorldMapCamera? map)
    {
        if (map is null) return;
        worldMapCamera = map;
        // Both Setup and OnEnabled come here. Removing first, which does nothing when not
        // subscribed, keeps it to one subscription.
        map.OnUpdateViewCamera -= OnUpdateViewWorldMapCamera;
        map.OnUpdateViewCamera += OnUpdateViewWorldMapCamera;
    }

    private void Shade(float light)
    {
        ColorFader fader = this.GetComponent<ColorFader>() ?? SceneObject.AddComponent<ColorFader>();
        fader.IncludeChildren = true;
        // Searched again at each call, so that children added since the last one are found.
        fader.FindFadeTarget(isForce: false);
        fader.Set(new Color(light, light, light));
        // Set after the fader and computed from NameColor, so repeated shading does not darken the
        // name further: a channel of 0.8 becomes 0.4 at Dark and returns to 0.8 at full light.
        areaNameText.Color = NameColor * new Color(light, light, light);
    }
}
