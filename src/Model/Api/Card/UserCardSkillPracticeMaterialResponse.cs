namespace Velmo;

/// <summary>What a skill has gained by materials.</summary>
[MessagePackObject(true)]
public sealed class UserCardSkillPracticeMaterialResponse
{
    public UpdateExpResult? updateExpResult;
    public UserDataAll? updatedResources;
}
