using Velmo.Content.Music;

namespace Velmo.Content;

/// <summary>What the town's shops sell, and what its things do.</summary>
internal static class ShopTables
{
    private const int ItemLevels = 10;

    public static void Write(TableBook book)
    {
        AreaItemTarget[] targets = book.Read<AreaItemTarget>("areaItemTargets");
        book.Data.areaItemLevels = [.. targets.SelectMany(target => Enumerable.Range(1, ItemLevels).Select(target.ToLevel))];
        book.Data.shopItems = [.. Items(book, targets).Select((item, i) => { item.id = i + 1; Number(item); return item; })];
    }

    private static IEnumerable<MasterShopItem> Items(TableBook book, AreaItemTarget[] targets)
    {
        int place = 0;
        foreach (AreaItemTarget target in targets)
        {
            for (int level = 1; level <= ItemLevels; level++)
                yield return Item(ShopOf(MasterShop.TYPE_NORMAL),
                    new Amount("area_item", target.areaItemId, 1, level), new Amount("coin", 0, 500 * level * level));
        }

        foreach (SongPage page in SongReader.ReadAll())
        {
            for (int i = 1; i < page.Vocals.Count; i++)
                yield return Item(ShopOf(MasterShop.TYPE_MUSIC_VOCAL),
                    new Amount(UserResource.RESOURCE_TYPE_MUSIC_VOCAL, MusicTables.VocalId(page, i)), new Amount("coin", 0, 3000));
        }

        foreach (MasterStamp stamp in book.Data.stamps!)
            yield return Item(ShopOf(MasterShop.TYPE_STAMP), new Amount("stamp", stamp.id), new Amount("coin", 0, 300));

        int ShopOf(string type) =>
            book.Need(book.Data.shops!.FirstOrDefault(shop => shop.shopType == type), "Tables/shops.txt", $"shop \"{type}\"").id;

        MasterShopItem Item(int shop, Amount goods, Amount price) => new()
        {
            shopId = shop,
            seq = ++place,
            releaseConditionId = Conditions.None,
            resourceBoxId = book.Boxes.Add(MasterResourceBox.PURPOSE_SHOP_ITEM, goods),
            startAt = MusicTables.Published,
            costs = [new MasterShopItemCost { seq = 1, cost = price.ToResource() }],
        };
    }

    private static void Number(MasterShopItem item)
    {
        foreach (MasterShopItemCost cost in item.costs!) cost.shopItemId = item.id;
    }
}
