namespace Velmo;

/// <summary>The reply to a new name.</summary>
[MessagePackObject(true)]
public sealed class UserNameAPIResponse
{
    public UserDataAll? updatedResources;
}
