/*
 * Finds the offers that are on at the moment and gathers those for one character into designs, one
 * per groupId with its colours inside. The shop screen uses the grouped list, while the character
 * selection walks OnSale directly.
 */
namespace Velmo;

/// <summary>What the tailor offers today.</summary>
internal static class TailorOffers
{
    private static MasterDataManager Master => MasterDataManager.Instance;

    public static IEnumerable<MasterCostume3DShopItem> OnSale
    {
        get
        {
            // The time is read once per access, so all offers in one walk are judged by the same
            // moment.
            long now = TimeUtility.GetCurrentTimestamp();
            return (Master.GetMasterCostume3DShopItemMap()?.Values ?? Enumerable.Empty<MasterCostume3DShopItem>()).Where(item => Clothes.IsOn(item, now));
        }
    }

    /// <summary>Design by design. An offer of clothes that do not exist is none.</summary>
    public static List<CostumeShopCell.ViewData> For(MasterGameCharacter character)
    {
        var groups = new Dictionary<int, CostumeShopCell.ViewData>();
        // Sorting by seq within a group decides which colour becomes Colors[0], and the cell takes
        // its name, picture and price from that one.
        foreach (MasterCostume3DShopItem item in OnSale.OrderBy(static it => it.groupId).ThenBy(static it => it.seq))
        {
            MasterCostume3D? clothes = CostumeUtility.GetCostumeShopMainItem(item);
            if (clothes is null) LogUtility.LogError("The tailor offers clothes that do not exist: {0}", item.id);
            // This also drops missing clothes, since null never equals the character's id.
            if (clothes?.characterId != character.id) continue;
            if (!groups.TryGetValue(item.groupId, out CostumeShopCell.ViewData? group)) groups[item.groupId] = group = new CostumeShopCell.ViewData();
            group.Colors.Add(new CostumeShopColorCell.ViewData(
                item, Master.GetMasterCostume3D(item.bodyCostume3dId), Master.GetMasterCostume3D(item.headCostume3dId),
                UserDataManager.Instance.GetCostume3DShopItem(item.id), character));
        }

        return [.. groups.Values];
    }
}
