namespace Velmo;

/// <summary>A costume on sale, in one colour.</summary>
[MessagePackObject(true)]
public sealed class MasterCostume3DShopItem
{
    public int id;
    public string? name;

    /// <summary>The colours of one costume share it.</summary>
    public int groupId;

    public int seq;
    public int headCostume3dId;
    public int bodyCostume3dId;
    public int releaseConditionId;
    public long startAt;

    /// <summary>None: sold without end.</summary>
    public long? endAt;

    public MasterCostume3dShopItemCost[]? costs;
}
