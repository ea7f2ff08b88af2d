/*
 * Equips the avatar and keeps the state of the virtual shops. DressAvatar serves new and earlier
 * players alike: it adds what is missing, picks a look and a light if none is chosen, fills the
 * places for movements and then calls FillVirtualShops. That comes last because it judges by the
 * lists just filled what is sold out. FillVirtualShops can also be called alone, and needs user
 * and userGamedata to be present.
 */
namespace Velmo;

/// <content>What everybody's avatar has, and the shop beside the hall.</content>
public static partial class NewPlayer
{
    /// <summary>
    /// The first two count rows from the top of their tables. PlacesForMotions is also the number
    /// of places, which are numbered from 0 to 4.
    /// </summary>
    private const int FreeCostumes = 3, PlacesForMotions = 5, FirstStageCoins = 500;

    /// <summary>Puts out what that shop sells. What the player has is sold out. Whoever comes there for the first time gets some coins to begin with.</summary>
    public static void FillVirtualShops(UserDataAll data, MaserDataAll tables)
    {
        MasterVirtualShop[] shops = Rows(tables.virtualShops);
        // An empty list is the sign of a first visit, so this must stand before the next line
        // fills it. Without shops in the tables no coins are given, since the list would stay
        // empty and they would be given at every call.
        if (shops.Length > 0 && Rows(data.userVirtualShops).Length == 0) data.user!.userGamedata!.virtualCoin += FirstStageCoins;
        data.userVirtualShops = WithMissing(data.userVirtualShops, own => own.virtualShopId, shops, shop => shop.id, shop => new UserVirtualShop { virtualShopId = shop.id });
        // Box numbers need to be unique only within this purpose; a repeated one makes
        // ToDictionary throw.
        Dictionary<int, MasterResourceBox> boxes = Rows(tables.resourceBoxes)
            .Where(static box => box.resourceBoxPurpose == MasterResourceBox.PURPOSE_VIRTUAL_SHOP_ITEM).ToDictionary(static box => box.id);
        foreach (UserVirtualShop own in data.userVirtualShops)
        {
            MasterVirtualShopItem[] offers = Rows(shops.FirstOrDefault(shop => shop.id == own.virtualShopId)?.virtualShopItems);
            own.userVirtualShopItems = WithMissing(
                own.userVirtualShopItems, item => item.virtualShopItemId, offers, offer => offer.id,
                offer => new UserVirtualShopItem { virtualShopId = own.virtualShopId, virtualShopItemId = offer.id, status = UserVirtualShopItem.STATUS_SALE });
            foreach (MasterVirtualShopItem offer in offers)
            {
                // The pattern asks for at least one thing, because TrueForAll is true for an empty
                // box and would mark it as sold out. A box with a costume and a light stays on
                // sale while one of them is missing. The entry is surely found, as WithMissing has
                // just made one for each offer.
                if (boxes.GetValueOrDefault(offer.resourceBoxId)?.details is [_, ..] things && Array.TrueForAll(things, thing => HasForAvatar(data, thing)))
                    Array.Find(own.userVirtualShopItems, item => item.virtualShopItemId == offer.id)!.status = UserVirtualShopItem.STATUS_SOLD_OUT;
            }
        }
    }

    /// <summary>All skin colours, which no shop sells, some clothes, a light, and as many movements as there are places for them.</summary>
    private static void DressAvatar(UserDataAll data, MaserDataAll tables)
    {
        data.userAvatarSkinColors = WithMissing(
            data.userAvatarSkinColors, own => own.avatarSkinColorId, Rows(tables.avatarSkinColors), row => row.id, row => new UserAvatarSkinColor { avatarSkinColorId = row.id });
        // Take counts table rows, not missing ones: whoever has the first three gets no further
        // costume.
        data.userAvatarCostumes = WithMissing(
            data.userAvatarCostumes, own => own.avatarCostumeId, Rows(tables.avatarCostumes).Take(FreeCostumes), row => row.id, row => new UserAvatarCostume { avatarCostumeId = row.id });
        data.userAvatarMotions = WithMissing(
            data.userAvatarMotions, own => own.avatarMotionId, Rows(tables.avatarMotions).Take(PlacesForMotions), row => row.id, row => new UserAvatarMotion { avatarMotionId = row.id });
        data.userPenlights = WithMissing(data.userPenlights, own => own.penlightId, Rows(tables.penlights).Take(1), row => row.id, row => new UserPenlight { penlightId = row.id });
        // A favourite that the player has chosen stays; only where there is none does the first
        // light become it.
        if (data.userPenlights is [var first, ..] && !data.userPenlights.Any(static own => own.favoriteFlg)) first.favoriteFlg = true;
        // An avatar that exists keeps its look.
        data.userAvatar ??= new UserAvatar
        {
            avatarSkinColorId = data.userAvatarSkinColors.FirstOrDefault()?.avatarSkinColorId,
            avatarCostumeId = data.userAvatarCostumes.FirstOrDefault()?.avatarCostumeId,
        };
        FillPlacesForMotions(data);
        FillVirtualShops(data, tables);
    }

    /// <summary>
    /// Puts movements without a place into places without a movement and leaves the player's own
    /// choices alone. It needs userAvatarMotions to be filled.
    /// </summary>
    private static void FillPlacesForMotions(UserDataAll data)
    {
        List<UserAvatarMotionFavorite> places = [.. Rows(data.userAvatarMotionFavorites)];
        IEnumerable<int> free = Enumerable.Range(0, PlacesForMotions).Except(places.Select(static own => own.num));
        IEnumerable<int> others = data.userAvatarMotions!.Select(static own => own.avatarMotionId).Except(places.Select(static own => own.avatarMotionId));
        // Zip stops at the shorter side. With movements 6 and 7 in places 0 and 2, and 8 and 9
        // also owned, 8 goes to place 1, 9 to place 3, and place 4 stays empty.
        UserAvatarMotionFavorite[] added = [.. free.Zip(others, static (place, motion) => new UserAvatarMotionFavorite { avatarMotionId = motion, num = place })];
        data.userAvatarMotionFavorites = [.. places, .. added];
    }

    /// <summary>
    /// A kind of thing not named here counts as not owned, so an offer that contains one stays on
    /// sale.
    /// </summary>
    private static bool HasForAvatar(UserDataAll data, ResourceBoxDetail thing) => thing.resourceType switch
    {
        UserResource.RESOURCE_TYPE_AVATAR_COSTUME => Rows(data.userAvatarCostumes).Any(own => own.avatarCostumeId == thing.resourceId),
        UserResource.RESOURCE_TYPE_AVATAR_ACCESSORY => Rows(data.userAvatarAccessories).Any(own => own.avatarAccessoryId == thing.resourceId),
        UserResource.RESOURCE_TYPE_AVATAR_COORDINATE => Rows(data.userAvatarCoordinates).Any(own => own.avatarCoordinateId == thing.resourceId),
        UserResource.RESOURCE_TYPE_AVATAR_MOTION => Rows(data.userAvatarMotions).Any(own => own.avatarMotionId == thing.resourceId),
        UserResource.RESOURCE_TYPE_PENLIGHT => Rows(data.userPenlights).Any(own => own.penlightId == thing.resourceId),
        _ => false,
    };
}
