namespace Velmo;

/// <summary>A single thing granted at a character rank.</summary>
[MessagePackObject(true)]
public sealed class MasterCharacterRankReward
{
    public int resourceId;
    public string? resourceType;
    public int resourceLevel;
    public int quantity;
}
