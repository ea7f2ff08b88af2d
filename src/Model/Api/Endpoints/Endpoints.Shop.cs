/*
 * Declares the calls that draw, buy, exchange and dress. Many send no record, because the path
 * already names the item. Where two entries share a path, as in the shop and the fixed costume,
 * the verb decides which one is meant.
 */
using static Velmo.Method;
using static Velmo.PlayerId;

namespace Velmo;

public static partial class Endpoints
{
    /// <summary>
    /// The first gachaBehaviorId is fixed text and only the second is a place: PathFor(7, 3, 12)
    /// gives "user/7/gacha/3/gachaBehaviorId/12".
    /// </summary>
    public static readonly Endpoint<EmptyRequest, UserGachaResponse> PutUserGachaAPI =
        new(PUT, "user/{userId}/gacha/{gachaId}/gachaBehaviorId/{gachaBehaviorId}", Account);

    /// <summary>
    /// Leaves the choice of exchange to the record, as the path holds only the player.
    /// </summary>
    public static readonly Endpoint<UserGachaCeilExchangeRequest, UserGachaCeilExchangeResponse> PutUserGachaCeilExchangeAPI =
        new(PUT, "user/{userId}/exchange/gacha-ceil-item", Registration);

    /// <summary>Buys.</summary>
    public static readonly Endpoint<EmptyRequest, UserShopResponse> PostUserShopAPI =
        new(POST, "user/{userId}/shop/{shopId}/item/{shopItemId}", Registration);

    /// <summary>Upgrades what the player owns already.</summary>
    public static readonly Endpoint<EmptyRequest, UserShopResponse> PutUserShopAPI =
        new(PUT, "user/{userId}/shop/{shopId}/item/{shopItemId}", Registration);

    /// <summary>
    /// Takes two values, not three like the shop calls above, since its path has no shop id.
    /// </summary>
    public static readonly Endpoint<EmptyRequest, UserCostume3DShopResponse> PostUserCostume3DShopAPI =
        new(POST, "user/{userId}/costume-3d-shop/{shopItemId}", Registration);

    /// <summary>Names the unit in capitals.</summary>
    public static readonly Endpoint<UserCharacterCostume3DRequest, SuiteUserCommonResponse> PutUserCharacterCostume3DAPI =
        new(PUT, "user/{userId}/character-costume-3d/character/{characterId}/unit/{unit}", Account);

    public static readonly Endpoint<UserFixCostumeRequest, SuiteUserCommonResponse> PutUserFixCostumeAPI =
        new(PUT, "user/{userId}/fix-costume/{characterId}", Registration);

    /// <summary>
    /// Sends no record, unlike the PUT on this path, which needs one for the costume.
    /// </summary>
    public static readonly Endpoint<EmptyRequest, SuiteUserCommonResponse> DeleteUserFixCostumeAPI =
        new(DELETE, "user/{userId}/fix-costume/{characterId}", Registration);

    public static readonly Endpoint<EmptyRequest, SuiteUserCommonResponse> PostUserJewelBehaviorAPI =
        new(POST, "user/{userId}/jewel-behavior/{behaviorId}", Account);

    public static readonly Endpoint<UserBoostItemRequest, SuiteUserCommonResponse> PostUserBoostItemAPI =
        new(POST, "user/{userId}/boost-item", Account);
}
