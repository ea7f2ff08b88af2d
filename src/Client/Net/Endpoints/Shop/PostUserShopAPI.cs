namespace Velmo;

/// <summary>Buys something in a shop.</summary>
public sealed class PostUserShopAPI(UserShopRequest request)
    : APICaller<EmptyRequest, UserShopResponse>(Endpoints.PostUserShopAPI, null, request.shopId, request.shopItemId);
