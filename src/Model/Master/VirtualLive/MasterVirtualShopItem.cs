using Kt;

namespace Velmo;

/// <summary>Something that a concert shop sells.</summary>
[MessagePackObject(true)]
public sealed class MasterVirtualShopItem : IAfterRead
{
    public int id;
    public int virtualShopId;
    public string? virtualShopItemType;
    public int seq;
    public int resourceBoxId;
    public int? costVirtualCoin;

    /// <summary>When given, the only price offered.</summary>
    public int? costPaidJewel;

    public int? costJewel;
    public long startAt;

    /// <summary>None: sold without end.</summary>
    public long? endAt;

    [IgnoreMember]
    public VirualShopItemType VirualShopItemType { get; set; }

    public void OnAfterDeserialize()
        => VirualShopItemType = TextUtility.StringToEnum<VirualShopItemType>(virtualShopItemType);
}
