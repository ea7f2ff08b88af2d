namespace Velmo;

/// <summary>Improves something that the player has bought before.</summary>
public sealed class PutUserShopAPI(UserShopRequest request)
    : APICaller<EmptyRequest, UserShopResponse>(Endpoints.PutUserShopAPI, null, request.shopId, request.shopItemId);
