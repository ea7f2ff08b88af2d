/*
 * Builds the view data of shop cells, and the pictures that go with them, from the master tables.
 * Songs, vocals and stamps come through LastOf, which takes the last item of a shop type and the
 * id of its goods; area items come through ThingAt, which searches all shops; outfits come from
 * TailorOffers. Nothing is kept, so each read of a property looks its offer up again, and the
 * master tables must be loaded before.
 */
namespace Velmo;

/// <summary>What the shops of the town have, for pages that show it.</summary>
internal static class ShopOffers
{
    private static MasterDataManager Master => MasterDataManager.Instance;

    public static MusicShopCellViewData Song
    {
        get
        {
            (MasterShopItem item, int goods) = LastOf(MasterShop.TYPE_MUSIC);
            return new MusicShopCellViewData(Master.GetMasterMusicAll(goods)!, item.shopId, item, null);
        }
    }

    /// <summary>
    /// For this shop type the goods are a vocal, not a song, so the song is found through the
    /// vocal's musicId.
    /// </summary>
    public static AnotherVocalShopCellViewData Voice
    {
        get
        {
            (MasterShopItem item, int goods) = LastOf(MasterShop.TYPE_MUSIC_VOCAL);
            MasterMusicVocal vocal = Master.GetMasterMusicVocal(goods)!;
            return new AnotherVocalShopCellViewData(Master.GetMasterMusicAll(vocal.musicId)!, vocal, item.shopId, item, null);
        }
    }

    /// <summary>Of the tailor's, for Wren.</summary>
    public static CostumeShopColorCell.ViewData Outfit => TailorOffers.For(Master.GetMasterGameCharacter(4)!).SelectMany(static design => design.Colors).MaxBy(static color => color.CostumeShopItem.costs!.Length)!;

    /// <summary>
    /// True sorts above false, so this is the first forbidden colour; where none is forbidden,
    /// MaxBy gives the first colour of all.
    /// </summary>
    public static CostumeShopColorCell.ViewData LockedOutfit => TailorOffers.For(Master.GetMasterGameCharacter(4)!).SelectMany(static design => design.Colors).MaxBy(static color => color.Status == SaleStatus.forbidden)!;

    public static StampShopCellViewData Stamp
    {
        get
        {
            (MasterShopItem item, int goods) = LastOf(MasterShop.TYPE_STAMP);
            return new StampShopCellViewData(Master.GetMasterStamp(goods)!, item.shopId, item, null);
        }
    }

    /// <summary>The level of a lamp that costs most kinds of things.</summary>
    public static AreaShopCellViewData Thing => ThingAt(5, 8);

    public static AreaShopCellViewData NewThing => ThingAt(14, 1);

    public static Texture? StampPicture => Picture(AssetBundleNames.GetStampBundleName(Stamp.MasterStamp.assetbundleName), Stamp.MasterStamp.assetbundleName!);

    public static Texture? Jacket(MasterMusicAll song) => Picture(AssetBundleNames.GetMusicJacketThumbnailName(), song.music!.assetbundleName!);

    public static int FindShop(string type) => Master.GetMasterShopMap()!.Values.First(it => it.shopType == type).id;

    public static Texture? PictureOf(AreaShopCellViewData thing) => Picture("thumbnail/areaitem", thing.MasterAreaItem.assetbundleName!);

    private static AreaShopCellViewData ThingAt(int id, int level)
    {
        // A shop without items counts as empty here. First throws if no shop sells this very level
        // of the area item.
        MasterShopItem item = Master.GetMasterShopMap()!.Keys.SelectMany(static shop => Master.GetMasterShopItems(shop) ?? [])
            .First(item => ShopCellViewData.FindGoods(item) is { resourceType: UserResource.RESOURCE_TYPE_AREAITEM } goods && goods.resourceId == id && goods.resourceLevel == level);
        // Levels count from 1 and the list from 0: level 8 is read at index 7.
        return new AreaShopCellViewData(Master.GetMasterAreaItem(id)!, Master.GetMasterAreaItemLevel(id)![level - 1], item.shopId, item, null);
    }

    private static Texture? Picture(string bundle, string file) => AssetManager.Instance.LoadAssetBundle<Texture>(bundle, file);

    private static (MasterShopItem Item, int Goods) LastOf(string type)
    {
        // The shop must have an item, since [^1] fails on an empty list.
        MasterShopItem item = Master.GetMasterShopItems(FindShop(type))![^1];
        return (item, ShopCellViewData.FindGoods(item)!.resourceId);
    }
}
