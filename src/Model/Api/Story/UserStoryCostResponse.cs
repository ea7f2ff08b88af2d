namespace Velmo;

/// <summary>What opening an episode has cost.</summary>
[MessagePackObject(true)]
public sealed class UserStoryCostResponse
{
    public UserDataAll? updatedResources;
    public UserResource[]? consumedResources;
}
