/*
 * Rebuilds a player's costume and offer lists from the master data, the old lists and the release
 * conditions met. Sort settles the offers first, because a costume counts as on sale only through
 * an offer that is for sale and within its dates. PartsOf lists an offer's costumes and IsOn
 * checks its dates.
 */
namespace Velmo;

/// <summary>Says of each costume, and of each offer of the tailor's, whether a player has it, can buy it, or neither.</summary>
public static class Clothes
{
    /// <param name="now">The server's time in milliseconds since 1970.</param>
    public static void Sort(UserDataAll data, IEnumerable<MasterCostume3D> costumes, IEnumerable<MasterCostume3DShopItem> offers, long now)
    {
        // Read before the lists are replaced below. A null list counts as empty; a repeated id
        // makes ToDictionary throw.
        Dictionary<int, UserCostume3DStatus> known = (data.userCostume3dStatuses ?? []).ToDictionary(static own => own.costume3dId);
        Dictionary<int, string?> bought = (data.userCostume3dShopItems ?? []).ToDictionary(static own => own.costume3dShopItemId, static own => own.status);
        HashSet<int> met = [.. (data.userReleaseConditions ?? []).Select(static own => own.releaseConditionId)], onSale = [];

        MasterCostume3DShopItem[] all = [.. offers];
        // Sold out comes first: once recorded it stays, and owning every part also brings it.
        // Dates play no role in this status.
        data.userCostume3dShopItems =
        [
            .. all.Select(offer => new UserCostume3DShopItem
            {
                costume3dShopItemId = offer.id,
                status = (bought.GetValueOrDefault(offer.id) == nameof(SaleStatus.sold_out) || PartsOf(offer).All(Has) ? SaleStatus.sold_out
                    : offer.releaseConditionId == 0 || met.Contains(offer.releaseConditionId) ? SaleStatus.sale
                    : SaleStatus.forbidden).ToString(),
            }),
        ];
        foreach ((MasterCostume3DShopItem offer, UserCostume3DShopItem own) in all.Zip(data.userCostume3dShopItems))
            if (own.Status == SaleStatus.sale && IsOn(offer, now)) onSale.UnionWith(PartsOf(offer));

        // An owned costume keeps its record, and so its obtainedAt; the others get a new one.
        // Costumes missing from the master data drop out.
        data.userCostume3dStatuses =
        [
            .. costumes.Select(costume => Has(costume.id) ? known[costume.id] : costume.costume3dType == MasterCostume3D.COSTUME3D_TYPE_DEFAULT
                ? new() { costume3dId = costume.id, obtainedAt = now, status = nameof(CostumeStatus.available) }
                : new() { costume3dId = costume.id, status = (onSale.Contains(costume.id) ? CostumeStatus.sale : CostumeStatus.forbidden).ToString() }),
        ];

        bool Has(int costume) => known.GetValueOrDefault(costume)?.Status == CostumeStatus.available;
    }

    /// <summary>
    /// Leaves out 0, an absent part: head 0 and body 7 give only 7.
    /// </summary>
    public static IEnumerable<int> PartsOf(MasterCostume3DShopItem offer) => ((int[])[offer.headCostume3dId, offer.bodyCostume3dId]).Where(static part => part != 0);

    /// <summary>Whether the tailor sells something these days.</summary>
    public static bool IsOn(MasterCostume3DShopItem offer, long now) => offer.startAt <= now && (offer.endAt is null || now < offer.endAt);
}
