namespace Velmo;

/// <summary>What listening to a conversation has earned.</summary>
[MessagePackObject(true)]
public sealed class UserActionSetResponse
{
    public UserDataAll? updatedResources;
    public UnitUpdateExpResult[]? unitExpResults;
    public UserResource[]? playerRankRewards;
}
