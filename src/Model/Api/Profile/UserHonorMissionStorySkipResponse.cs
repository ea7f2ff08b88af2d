/*
 * Pairs the player's changed data with the rewards; either may be null.
 */
namespace Velmo;

/// <summary>What watching has earned.</summary>
[MessagePackObject(true)]
public sealed class UserHonorMissionStorySkipResponse
{
    public UserDataAll? updatedResources;
    public List<UserResource>? obtainedResources;
}
