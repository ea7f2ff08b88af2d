namespace Velmo;

/// <summary>The reply to choosing a penlight.</summary>
[MessagePackObject(true)]
public sealed class UserPenlightResponse
{
    public UserDataAll? updatedResources;
}
