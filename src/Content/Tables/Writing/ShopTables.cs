using Velmo.Content.Music;

namespace Velmo.Content;

/// <summary>What the town's shops sell, and what its things do.</summary>
internal static class ShopTables
{
    private const int ItemLevels = 10;

    /// <summary>The material that the record shop takes.</summary>
    private const int SongCard = 13;

    public static void Write(TableBook book)
    {
        AreaItemTarget[] targets = book.Read<AreaItemTarget>("areaItemTargets");
        book.Data.areaItemLevels = [.. targets.SelectMany(target => Enumerable.Range(1, ItemLevels).Select(target.ToLevel))];
        book.Data.shopItems = [.. Items(book, targets)];
    }

    private static IEnumerable<MasterShopItem> Items(TableBook book, AreaItemTarget[] targets)
    {
        int place = 0;
        foreach (AreaItemTarget target in targets)
        {
            for (int level = 1; level <= ItemLevels; level++)
                yield return Item(MasterShop.TYPE_NORMAL, (target.areaItemId * 100) + level,
                    new Amount("area_item", target.areaItemId, 1, level), new Amount("coin", 0, 500 * level * level));
        }

        foreach (SongPage page in SongReader.ReadAll())
        {
            if (page.Price > 0) yield return Item(MasterShop.TYPE_MUSIC, page.Id, new Amount("music", page.Id), new Amount("material", SongCard, page.Price));
            for (int i = page.FreeVocals; i < page.Vocals.Count; i++)
                yield return Item(MasterShop.TYPE_MUSIC_VOCAL, MusicTables.VocalId(page, i),
                    new Amount(UserResource.RESOURCE_TYPE_MUSIC_VOCAL, MusicTables.VocalId(page, i)), new Amount("coin", 0, 3000), new Amount("material", SongCard));
        }

        // The shop finds stamps by who is on them.
        foreach (MasterStamp stamp in book.Data.stamps!.Where(stamp => stamp.characterId1 != 0))
            yield return Item(MasterShop.TYPE_STAMP, stamp.id, new Amount("stamp", stamp.id), new Amount("coin", 0, 300));

        // Players keep what they have bought by its number, which must not change when more is sold.
        MasterShopItem Item(string shopType, int number, Amount goods, params Amount[] price)
        {
            int shop = ShopOf(shopType, book), id = (shop * 10_000) + number;
            return new MasterShopItem
            {
                id = id,
                shopId = shop,
                seq = ++place,
                releaseConditionId = Conditions.None,
                resourceBoxId = book.Boxes.Add(MasterResourceBox.PURPOSE_SHOP_ITEM, goods),
                startAt = MusicTables.Published,
                costs = [.. price.Select((amount, i) => new MasterShopItemCost { shopItemId = id, seq = i + 1, cost = amount.ToResource() })],
            };
        }
    }

    public static int ShopOf(string type, TableBook book) =>
        book.Need(book.Data.shops!.FirstOrDefault(shop => shop.shopType == type), "Tables/shops.txt", $"shop \"{type}\"").id;
}
