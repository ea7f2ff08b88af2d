namespace Velmo;

/// <summary>The reply to choosing the main deck.</summary>
[MessagePackObject(true)]
public sealed class UserMainDeckAPIResponse
{
    public UserDataAll? updatedResources;
}
