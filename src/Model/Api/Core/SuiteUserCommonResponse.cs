namespace Velmo;

/// <summary>The reply of every call that only changes the player's data.</summary>
[MessagePackObject(true)]
public sealed class SuiteUserCommonResponse
{
    public UserDataAll? updatedResources;
}
