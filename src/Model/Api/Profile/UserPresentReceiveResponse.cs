namespace Velmo;

/// <summary>The presents that the player really got.</summary>
[MessagePackObject(true)]
public sealed class UserPresentReceiveResponse
{
    public UserDataAll? updatedResources;
    public List<UserPresentData>? receivedUserPresents;
}
