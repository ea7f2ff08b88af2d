namespace Velmo;

/// <summary>The reply to opening a character for challenge lives.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveCharacterResponse
{
    public UserDataAll? updatedResources;
}
