/*
 * Fills the levels of area things and the list of all that the shops sell. Write reads the targets
 * of the things once and uses them for both tables. Items then yields things, songs with their
 * extra vocals, and stamps, all built by its local function Item, which puts the goods into
 * book.Boxes. Areas' things, shops and stamps must be in book.Data before the call.
 */
using Velmo.Content.Music;

namespace Velmo.Content;

/// <summary>What the town's shops sell, and what its things do.</summary>
internal static class ShopTables
{
    /// <summary>
    /// Used for the level rows and for the goods, so that each level on sale has its row. Item
    /// numbers leave two digits for it.
    /// </summary>
    private const int ItemLevels = 10;

    /// <summary>The materials that the record shop takes, and the last levels of things.</summary>
    private const int SongCard = 13, GlowShard = 2;

    /// <summary>The players' ranks that open further levels of things, as releaseConditions.txt numbers them.</summary>
    private const int Rank5 = 3, Rank10 = 4, Rank15 = 5;

    public static void Write(TableBook book)
    {
        AreaItemTarget[] targets = book.Read<AreaItemTarget>("areaItemTargets");
        book.Data.areaItemLevels = [.. targets.SelectMany(target => Enumerable.Range(1, ItemLevels).Select(target.ToLevel))];
        book.Data.shopItems = [.. Items(book, targets)];
    }

    private static IEnumerable<MasterShopItem> Items(TableBook book, AreaItemTarget[] targets)
    {
        // Shared with Item below, so places count on across all shops.
        int place = 0;
        foreach (AreaItemTarget target in targets)
        {
            // The target knows just the thing's number; the thing's own row tells the area, and
            // that the shop.
            int shop = ShopOf(book.Need(
                book.Data.areaItems!.FirstOrDefault(item => item.id == target.areaItemId), "Tables/areaItemTargets.txt", $"thing {target.areaItemId}"), book);
            for (int level = 1; level <= ItemLevels; level++)
            {
                // Level 3 of thing 7 has number 703.
                MasterShopItem item = Item(shop, (target.areaItemId * 100) + level, new Amount("area_item", target.areaItemId, 1, level), [.. PriceOf(target, level)]);
                // Replaces the open condition set by Item. Levels 1 to 3 follow the target, 4 and
                // 5 need Rank5, 6 to 8 Rank10, 9 and 10 Rank15.
                item.releaseConditionId = level switch { < 4 => target.releaseConditionId, < 6 => Rank5, < 9 => Rank10, _ => Rank15 };
                yield return item;
            }
        }

        (int records, int voices, int stamps) = (ShopOf(MasterShop.TYPE_MUSIC, book), ShopOf(MasterShop.TYPE_MUSIC_VOCAL, book), ShopOf(MasterShop.TYPE_STAMP, book));
        foreach (SongPage page in SongReader.ReadAll())
        {
            // A song with price 0 is left out, just as MusicTables leaves it unlocked.
            if (page.Price > 0) yield return Item(records, page.Id, new Amount("music", page.Id), new Amount("material", SongCard, page.Price));
            // Starts after the free vocals: with one free of three, the second and third are sold.
            for (int i = page.FreeVocals; i < page.Vocals.Count; i++)
                yield return Item(voices, MusicTables.VocalId(page, i),
                    new Amount(UserResource.RESOURCE_TYPE_MUSIC_VOCAL, MusicTables.VocalId(page, i)), new Amount("coin", 0, 3000), new Amount("material", SongCard));
        }

        // The shop finds stamps by who is on them.
        foreach (MasterStamp stamp in book.Data.stamps!.Where(stamp => stamp.characterId1 != 0))
            yield return Item(stamps, stamp.id, new Amount("stamp", stamp.id), new Amount("coin", 0, 300));

        // Players keep what they have bought by its number, which must not change when more is sold.
        MasterShopItem Item(int shop, int number, Amount goods, params Amount[] price)
        {
            // Number 703 in shop 2 becomes 20703. Numbers must stay below 10,000, or they run into
            // those of the next shop.
            int id = (shop * 10_000) + number;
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

    private static IEnumerable<Amount> PriceOf(AreaItemTarget target, int level)
    {
        // Level 7 costs 24,500 coins, 7 of the target's material and 1 shard; level 10 costs
        // 50,000 coins, 10 and 4.
        yield return new Amount("coin", 0, 500 * level * level);
        if (level >= 4) yield return new Amount("material", target.material, level);
        if (level >= 7) yield return new Amount("material", GlowShard, level - 6);
    }

    /// <summary>A thing is sold in the area where it will stand.</summary>
    private static int ShopOf(MasterAreaItem thing, TableBook book) => book.Need(
        book.Data.shops!.FirstOrDefault(shop => shop.shopType == MasterShop.TYPE_NORMAL && shop.areaId == thing.areaId),
        "Tables/shops.txt", $"shop for the things of area {thing.areaId}").id;

    /// <summary>
    /// Takes the first shop of the type, so it suits types with one shop. Normal shops are told
    /// apart by area in the overload above.
    /// </summary>
    public static int ShopOf(string type, TableBook book) =>
        book.Need(book.Data.shops!.FirstOrDefault(shop => shop.shopType == type), "Tables/shops.txt", $"shop \"{type}\"").id;
}
