namespace Velmo;

/// <summary>What an exchange in the virtual shop has brought.</summary>
[MessagePackObject(true)]
public sealed class UserVirtualShopResponse
{
    public UserDataAll? updatedResources;
    public UserResource[]? userResources;
}
