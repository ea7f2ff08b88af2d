namespace Velmo;

/// <summary>What a master lesson has brought.</summary>
[MessagePackObject(true)]
public sealed class UserCardMasterLessonResponse
{
    public UserResource[]? obtainedRewards;
    public UserDataAll? updatedResources;
}
