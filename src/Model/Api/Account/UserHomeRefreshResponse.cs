namespace Velmo;

/// <summary>What has fallen due: converted items and login bonuses.</summary>
[MessagePackObject(true)]
public sealed class UserHomeRefreshResponse
{
    public UserDataAll? updatedResources;
    public UserConvertedGachaCeilItem[]? userConvertedGachaCeilItems;
    public UserLoginBonus[]? userLoginBonuses;
}
