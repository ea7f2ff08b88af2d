/*
 * Looks up shows, their shops, avatar parts and penlights in the tables of Data, and can draw a
 * penlight colour at random. Single rows come through Find, which gives none for an unknown id.
 * Tables are handed out in two ways: as the map itself, which callers must only read, or as a list
 * or array that is built anew at each call.
 */
namespace Velmo;

/// <summary>Shows, with their shops, avatars and penlights.</summary>
public sealed partial class MasterDataManager
{
    public MasterVirtualLive? GetMasterVirtualLive(int id) => Find(Data.virtualLives, id);

    public Dictionary<int, MasterVirtualLive>? GetMasterVirtualLiveMap() => Data.virtualLives;

    public MasterVirtualShop? GetMasterVirtualShop(int virtualShopId) => Find(Data.virtualShops, virtualShopId);

    /// <summary>
    /// The list is new, but its rows are the ones of the table, so changing a row changes it for
    /// everybody.
    /// </summary>
    public List<MasterVirtualShop>? GetMasterVirtualShopList() => Data.virtualShops?.Values.ToList();

    public MasterVirtualShopItem? GetMasterVirtualShopItem(int virtualShopItemId) => Find(Data.virtualShopItems, virtualShopItemId);

    public MasterVirtualItem? GetMasterVirtualItem(int virtualItemId) => Find(Data.virtualItems, virtualItemId);

    public List<MasterVirtualItem>? GetMasterVirtualItemList() => Data.virtualItems?.Values.ToList();

    public MasterAvatarCostume? GetMasterAvatarCostume(int avatarCostumeId) => Find(Data.avatarCostumes, avatarCostumeId);

    /// <summary>
    /// Copies the values at each call; whoever needs them often should keep the array.
    /// </summary>
    public MasterAvatarCostume[]? GetMasterAvatarCostumeAll() => Data.avatarCostumes?.Values.ToArray();

    public MasterAvatarAccessory? GetMasterAvatarAccessory(int avatarAccessoryId) => Find(Data.avatarAccessories, avatarAccessoryId);

    public MasterAvatarAccessory[]? GetMasterAvatarAccessoryAll() => Data.avatarAccessories?.Values.ToArray();

    public MasterAvatarSkinColor? GetMasterAvatarSkinColor(int avatarSkinColorId) => Find(Data.avatarSkinColors, avatarSkinColorId);

    public MasterAvatarSkinColor[]? GetMasterAvatarSkinColorAll() => Data.avatarSkinColors?.Values.ToArray();

    public MasterAvatarCoordinate? GetMasterAvatarCoordinate(int avatarCoordinateId) => Find(Data.avatarCoordinates, avatarCoordinateId);

    public MasterAvatarCoordinate[]? GetMasterAvatarCoordinateAll() => Data.avatarCoordinates?.Values.ToArray();

    public MasterAvatarMotion? GetMasterAvatarMotion(int avatarMotionId) => Find(Data.avatarMotions, avatarMotionId);

    public List<MasterAvatarMotion>? GetMasterAvatarMotionList() => Data.avatarMotions?.Values.ToList();

    public MasterPenlight? GetMasterPenlight(int id) => Find(Data.penlights, id);

    public Dictionary<int, MasterPenlight>? GetMasterPenlightMap() => Data.penlights;

    public MasterPenlightColor? GetMasterPenlightColor(int id) => Find(Data.penlightColors, id);

    public Dictionary<int, MasterPenlightColor>? GetMasterPenlightColorMap() => Data.penlightColors;

    /// <summary>One of a unit's colours, or of all for <see cref="UnitType.any"/>.</summary>
    public MasterPenlightColor? GetRandomMasterPenlightColor(UnitType unitType) => GetRandomMasterPenlightColor(unitType, RandomNumbers.General);

    /// <inheritdoc cref="GetRandomMasterPenlightColor(UnitType)"/>
    internal MasterPenlightColor? GetRandomMasterPenlightColor(UnitType unitType, RandomNumbers random)
    {
        // A table that is not loaded counts as empty here. The matches are put into an array
        // because the draw needs both their number and access by index.
        MasterPenlightColor[] colors = [.. (Data.penlightColors?.Values ?? Enumerable.Empty<MasterPenlightColor>())
            .Where(it => unitType == UnitType.any || it.UnitType == unitType)];
        // The empty case must be settled first, as there is no index to draw. Range has to leave
        // out its upper end: with three colours it is called with 0 and 3, and only 0, 1 and 2 are
        // valid indexes.
        return colors.Length == 0 ? null : colors[random.Range(0, colors.Length)];
    }
}
