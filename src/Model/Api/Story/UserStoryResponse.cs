namespace Velmo;

/// <summary>What reading an episode has earned.</summary>
[MessagePackObject(true)]
public sealed class UserStoryResponse
{
    public UserDataAll? updatedResources;
    public UserResource[]? obtainedResources;
}
