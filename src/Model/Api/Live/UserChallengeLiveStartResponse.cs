namespace Velmo;

/// <summary>The started challenge live, with the skills and cut-ins drawn for it.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveStartResponse
{
    public UserDataAll? updatedResources;
    public string? userChallengeLiveId;
    public IngameLotterySkill[]? skills;
    public IngameComboCutin[]? comboCutins;
}
