namespace Velmo;

/// <summary>Resources granted when a card reaches a master rank.</summary>
[MessagePackObject(true)]
public sealed class MasterMasterLessonAchieveResource
{
    public int releaseConditionId;
    public int cardId;
    public int masterRank;
    public UserResource[]? resources;
}
