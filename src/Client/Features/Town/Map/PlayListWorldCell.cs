/*
 * Shows one world on the ring of the world map: its picture, name plate, lock, shop icons and talk
 * balloon. The ring's controller calls Setup with the cell's data, moves and scales the whole
 * cell, and switches the balloons from time to time. The cell itself only lets its picture bob up
 * and down and passes clicks on through OnClickCell. Pictures come from one shared bundle, which
 * ReadPictures can read ahead.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>A Velmo world under glass.</summary>
public sealed class PlayListWorldCell : Component
{
    /// <summary>
    /// The gap takes the area id with at least two digits: id 3 gives img_worldMap_areaS03.
    /// </summary>
    private const string WORLD_IMAGE_NAME = "img_worldMap_areaS{0}", WORLD_IMAGE_NAME_DESABLE = "img_worldMap_areaS{0}_dsb", WORLD_IMAGE_NAME_EFFECT = "img_worldMap_areaS{0}_eff";
    private const float PlateMargin = 50, BobHeight = 15;

    private static readonly string PictureBundle = AssetBundleNames.GetWorldMapContentName("normal");

    private readonly List<MasterShop> masterShopList = [];

    [Part] private readonly RectTransform balloonRoot = null!;
    [Part] private readonly SceneObject hereIcon = null!;
    [Part] private readonly CustomText worldName = null!;
    [Part] private readonly Box worldNameBase = null!;
    [Part] private readonly CustomRawImage effectImage = null!;
    [Part] private readonly SceneObject lockIconObj = null!;
    [Part] private readonly CustomRawImage image = null!;
    [Part] private readonly SceneObject shopIconRoot = null!;
    private CanvasGroup canvasGroup = null!;
    /// <summary>
    /// Created by the first SetupBalloon and kept; before that, switching does nothing and there is
    /// no new talk.
    /// </summary>
    private WorldMapTalks? talks;
    /// <summary>
    /// Both in degrees: a random start for this cell, and the steps counted since Setup.
    /// </summary>
    private float defaultAnimateValue;
    private float animateValue;

    public Action<PlayListWorldCell>? OnClickCell { get; set; }

    public bool IsLocked { get; private set; }

    /// <summary>None: there is no world for it.</summary>
    public Data? CellData { get; set; }

    /// <summary>For a routine: reads the pictures of all worlds.</summary>
    public static IEnumerator ReadPictures() => AssetBundleUtility.ReadAhead<Texture>(PictureBundle,
    [
        .. from area in MasterDataManager.Instance.GetMasterAreaMap()?.Values ?? Enumerable.Empty<MasterArea>()
        where area.areaType == MasterArea.AREA_TYPE_SPIRIT
        from name in (string[])[WORLD_IMAGE_NAME, WORLD_IMAGE_NAME_DESABLE, WORLD_IMAGE_NAME_EFFECT]
        select NameOf(name, area),
    ]);

    /// <summary>Its loader keeps the pictures for as long as the map is there.</summary>
    public void Setup(Data cellData)
    {
        // Has to come first, since Find and SetUpShopIcons read the area from it.
        CellData = cellData;
        // A world without user data or status counts as locked too.
        IsLocked = cellData.UserArea?.userAreaStatus?.status != UserAreaStatus.AREA_STATUS_RELEASED;
        image.Texture = Find(IsLocked ? WORLD_IMAGE_NAME_DESABLE : WORLD_IMAGE_NAME);
        // A locked world has its own picture and no effect, so the effect texture is looked up
        // only for an open one.
        effectImage.SceneObject.SetActive(!IsLocked);
        if (!IsLocked) effectImage.Texture = Find(WORLD_IMAGE_NAME_EFFECT);
        lockIconObj.SetActive(IsLocked);

        worldName.Content = cellData.MasterArea.name ?? "";
        // The width can be measured only once the text is set. The plate gets the same width plus
        // its margin: a name of 120 gives a plate of 170.
        worldName.RectTransform.Size = worldName.RectTransform.Size with { X = worldName.PreferredWidth };
        worldNameBase.RectTransform.Size = worldNameBase.RectTransform.Size with { X = worldName.PreferredWidth + PlateMargin };
        SetupBalloon(cellData.UserArea);
        SetUpShopIcons();
        // A start of its own for each cell keeps the worlds from bobbing in step.
        defaultAnimateValue = RandomNumbers.General.Range(0f, 360f);
        animateValue = 0;
    }

    public void SetupBalloon(UserArea? userArea) => (talks ??= new WorldMapTalks(balloonRoot)).Setup(userArea);

    public void SwitchBalloon() => talks?.Switch();

    public bool IsExistNewTalk() => talks?.IsExistNewTalk == true;

    /// <summary>One icon for each kind of shop.</summary>
    public void SetUpShopIcons()
    {
        // Emptied first, so that a repeated call does not pile up shops. Of several shops with the
        // same type, the first stands for them.
        masterShopList.Clear();
        masterShopList.AddRange((MasterDataManager.Instance.GetMasterShopMap()?.Values ?? Enumerable.Empty<MasterShop>()).Where(it => it.areaId == CellData?.MasterArea.id));
        WorldMapShopIcon.Show(masterShopList.DistinctBy(static it => it.shopType), shopIconRoot);
    }

    public void Show(float duration, float delay) => Fade(0, 1, duration, delay);

    public void Hide() => canvasGroup.Alpha = 0;

    /// <summary>
    /// Starts from full opacity, so a cell that is already hidden would become visible again first.
    /// </summary>
    public void Hide(float duration, float delay) => Fade(1, 0, duration, delay);

    public void ChangeActiveHereIcon(bool active) => hereIcon.SetActive(active);

    public void OnClick() => OnClickCell?.Invoke(this);

    protected override void OnCreated() => canvasGroup = this.GetComponent<CanvasGroup>()!;

    protected override void OnUpdate()
    {
        // Counts sixtieth steps instead of frames. At one degree each, 360 steps make a full bob,
        // about six seconds.
        if (!Time.HasSixtiethStep) return;
        animateValue++;
        // Runs between 15 and -15: a start of 60 after 30 steps is 90 degrees and gives a height
        // of 0.
        float height = MathF.Cos(float.DegreesToRadians(defaultAnimateValue + animateValue)) * BobHeight;
        // Moves only the picture inside the cell, because the controller sets the position of the
        // cell itself.
        image.Transform.LocalPosition = image.Transform.LocalPosition with { Y = height };
    }

    private void Fade(float from, float to, float duration, float delay)
    {
        // Set before the delay begins, so the cell waits at its starting opacity.
        canvasGroup.Alpha = from;
        canvasGroup.FadeTo(to, duration).After(delay);
    }

    private static string NameOf(string format, MasterArea area) =>
        string.Format(CultureInfo.InvariantCulture, format, area.id.ToString("00", CultureInfo.InvariantCulture));

    /// <summary>
    /// Needs CellData; Setup assigns it before the first call.
    /// </summary>
    private Texture? Find(string name) => AssetManager.Instance.LoadAssetBundle<Texture>(PictureBundle, NameOf(name, CellData!.MasterArea));

    /// <param name="Index">On the ring.</param>
    /// <param name="MasterPlayList">Its music; none is that of all areas.</param>
    public sealed record Data(int Index, MasterAreaPlaylist? MasterPlayList, MasterArea MasterArea, UserArea? UserArea, MasterReleaseCondition? MasterReleaseConditionData);
}
