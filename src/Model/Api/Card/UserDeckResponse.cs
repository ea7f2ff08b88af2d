namespace Velmo;

/// <summary>The reply to every change of a deck.</summary>
[MessagePackObject(true)]
public sealed class UserDeckResponse
{
    public UserDataAll? updatedResources;
}
