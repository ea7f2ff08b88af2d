namespace Velmo;

/// <summary>The reply to joining a multi live.</summary>
[MessagePackObject(true)]
public sealed class UserMultiLiveResponse
{
    public UserDataAll? updatedResources;
}
