namespace Velmo;

/// <summary>The reply to buying in a shop.</summary>
[MessagePackObject(true)]
public sealed class UserShopResponse
{
    public UserDataAll? updatedResources;
}
