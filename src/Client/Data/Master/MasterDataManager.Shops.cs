/*
 * Looks up shops, draws, stamps and materials in the tables of Data. Lookups by a table's own key
 * go through Find or, for stamps, straight into the table; searches by another property walk the
 * values and take the first match. The lists and arrays made from a table's values are new at each
 * call, while maps are the tables themselves and must not be changed.
 */
namespace Velmo;

/// <summary>Shops, draws and materials.</summary>
public sealed partial class MasterDataManager
{
    public MasterShop? GetMasterShop(int id) => Find(Data.shops, id);

    public Dictionary<int, MasterShop>? GetMasterShopMap() => Data.shops;

    /// <summary>The area in which songs are sold; 0 without one.</summary>
    public int GetMasterMusicShopId() => Data.shops?.Values.FirstOrDefault(static it => it.shopType == MasterShop.TYPE_MUSIC)?.areaId ?? 0;

    public MasterShopItem[]? GetMasterShopItems(int id) => Find(Data.shopItems, id);

    /// <summary>
    /// Looks only among the items of the given shop; an item that another shop sells is not found.
    /// </summary>
    public MasterShopItem? GetMasterShopItem(int shopId, int shopItemId) => GetMasterShopItems(shopId)?.FirstOrDefault(it => it.id == shopItemId);

    /// <summary>
    /// Without a shop to go by, this walks the items of one shop after another, so it costs more
    /// than the lookup with a shop id.
    /// </summary>
    public MasterShopItem? GetMasterShopItem(int shopItemId) =>
        Data.shopItems?.Values.SelectMany(static items => items).FirstOrDefault(it => it.id == shopItemId);

    public MasterCostume3DShopItem? GetMasterCostume3DShopItem(int id) => Find(Data.costume3dShopItems, id);

    public Dictionary<int, MasterCostume3DShopItem>? GetMasterCostume3DShopItemMap() => Data.costume3dShopItems;

    public MasterJewelBehavior? GetMasterJewelBehavior(int id) => Find(Data.jewelBehaviors, id);

    public MasterJewelBehavior? GetMasterJewelBehavior(string? type) => Data.jewelBehaviors?.Values.FirstOrDefault(it => it.jewelBehaviorType == type);

    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public MasterStamp? GetMasterStamp(int id) => Data.stamps?[id];

    public Dictionary<int, MasterStamp>? GetMasterStampMap() => Data.stamps;

    public MasterGacha? GetMasterGacha(int id) => Find(Data.gachas, id);

    public Dictionary<int, MasterGacha>? GetMasterGachaMap() => Data.gachas;

    public MasterGachaCeilItem? GetMasterGachaCeilItem(int gachaCeilItemId) => Find(Data.gachaCeilItems, gachaCeilItemId);

    /// <summary>
    /// Reads a second table, keyed by the draw and not by the item. The two kinds of id must not be
    /// mixed up.
    /// </summary>
    public MasterGachaCeilItem? GetMasterGachaCeilItemByGachaId(int gachaId) => Find(Data.gachaCeilItemByGachaIds, gachaId);

    public MasterGachaCeilExchangeSummary? GetMasterGachaCeilExchangeSummary(int id) => Find(Data.gachaCeilExchangeSummaries, id);

    public Dictionary<int, MasterGachaCeilExchangeSummary>? GetMasterGachaCeilExchangeSummaryMap() => Data.gachaCeilExchangeSummaries;

    public MasterGachaTicket? GetGachaTicket(int id) => Find(Data.gachaTickets, id);

    public MasterMaterial? GetMasterMaterial(int id) => Find(Data.materials, id);

    /// <summary>
    /// A type that no row has gives an empty array; none means that the table is not loaded.
    /// </summary>
    public MasterMaterial[]? GetMasterMaterialFromType(string? matType) => Data.materials?.Values.Where(it => it.materialType == matType).ToArray();

    public Dictionary<int, MasterMaterialExchange>? GetMasterMaterialExchangeMap() => Data.materialExchanges;

    public List<MasterMaterialExchange>? GetMasterMaterialExchangeList() => Data.materialExchanges?.Values.ToList();
}
