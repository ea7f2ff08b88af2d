namespace Velmo;

/// <summary>One of the materials that a master lesson accepts.</summary>
[MessagePackObject(true)]
public sealed class MasterLessonCost
{
    public int id;
    public int cardRarity;
    public int masterRank;
    public int seq;
    public string? resourceType;
    public int resourceId;
    public int quantity;
}
