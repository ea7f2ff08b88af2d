namespace Velmo;

/// <summary>What a costume has cost and brought.</summary>
[MessagePackObject(true)]
public sealed class UserCostume3DShopResponse
{
    public UserResource[]? consumedCosts;
    public UserResource[]? obtainedResources;
    public UserDataAll? updatedResources;
}
