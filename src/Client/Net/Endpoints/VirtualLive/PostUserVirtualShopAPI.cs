namespace Velmo;

/// <summary>Buys something in the shop of the shows.</summary>
public sealed class PostUserVirtualShopAPI(int virtualShopId, int virtualShopItemId, string costResourceType)
    : APICaller<EmptyRequest, UserVirtualShopResponse>(
        Endpoints.PostUserVirtualShopAPI, null, virtualShopId, virtualShopItemId, costResourceType.ToUpperInvariant());
