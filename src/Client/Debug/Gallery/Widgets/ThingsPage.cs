namespace Velmo;

/// <summary>Thumbnails of every kind of thing, in every size and state, and the cells that are made of them.</summary>
public sealed class ThingsPage : GalleryPage
{
    [Part] private readonly RectTransform kinds = null!;
    [Part] private readonly UIPartsItemThumbnail[] sized = null!;
    [Part] private readonly UIPartsItemThumbnail[] states = null!;
    [Part] private readonly UIPartsIcon icon = null!;
    [Part] private readonly UIPartsExchangeCell exchange = null!;
    [Part] private readonly UIPartsThumbnailRewardListCell reward = null!;
    [Part] private readonly UIPartsRewardConfirmDialogCellItem confirm = null!;
    [Part] private readonly UIPartsSelectNumberItemCell select = null!;
    [Part] private readonly UIPartsBlurMusicJacket jacket = null!;

    protected override void OnFirstFrame()
    {
        GalleryThings.Enter();
        foreach (UserResource resource in GalleryThings.All)
            GameObjectUtility.Instantiate<UIPartsItemThumbnail>(Templates.Library.Get(nameof(UIPartsItemThumbnail)), kinds)!.SetUp(resource);

        for (int i = 0; i < sized.Length; i++)
        {
            sized[i].SetUp(GalleryThings.All[2]);
            sized[i].SetSize((UIPartsThumbnail.Size)i);
        }

        sized[^1].IsUsable = false;
        // Empty, on its way, not there.
        foreach (UIPartsItemThumbnail thumbnail in states) thumbnail.VisibleInnerText = false;
        states[1].ThumbnailImage.GetComponent<UITextureLoader>()!.LoadingObject!.SetActive(true);
        states[2].SetUp(new UserResource(0, UserResource.RESOURCE_TYPE_MUSIC_DIFFICULTY, 0, 0));
        icon.Setup(GalleryThings.All[4], "Star thread", UIPartsIcon.IconSetting.ItemDetail);
        exchange.SetUp(1, 24);
        reward.Setup(GalleryThings.All[13]);
        confirm.Setup(new MasterResourceBox { name = "Harbour box", assetbundleName = "box_harbour" });
        select.OnGetItemSelectNumMax = static it => it.ItemNum;
        select.Setup(new UIPartsSelectNumberItemCell.ViewData(1, 5, "Practice ticket", 100, 3, showUnderLine: true) { UserResource = GalleryThings.All[6] });
        jacket.Change(GalleryThings.Ferry);
    }
}
