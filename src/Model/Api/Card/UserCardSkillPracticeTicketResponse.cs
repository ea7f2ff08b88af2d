namespace Velmo;

/// <summary>What a skill has gained by tickets.</summary>
[MessagePackObject(true)]
public sealed class UserCardSkillPracticeTicketResponse
{
    public UpdateExpResult? updateExpResult;
    public UserDataAll? updatedResources;
}
