namespace Velmo;

/// <summary>A started free live, with the skills and cut-ins drawn for it.</summary>
[MessagePackObject(true)]
public sealed class UserLive
{
    public UpdatedResources? updatedResources;
    public string? userLiveId;
    public IngameLotterySkill[]? skills;
    public IngameComboCutin[]? comboCutins;
}
