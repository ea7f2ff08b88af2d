namespace Velmo;

/// <summary>The reply to saving a character's deck.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveSoloDeckResponse
{
    public UserDataAll? updatedResources;
}
