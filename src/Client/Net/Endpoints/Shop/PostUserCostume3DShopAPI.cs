namespace Velmo;

/// <summary>Buys a costume.</summary>
public sealed class PostUserCostume3DShopAPI(int shopItemId)
    : APICaller<EmptyRequest, UserCostume3DShopResponse>(Endpoints.PostUserCostume3DShopAPI, null, shopItemId);
