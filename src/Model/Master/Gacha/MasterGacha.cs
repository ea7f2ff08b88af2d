namespace Velmo;

/// <summary>A draw: its cards, chances and ways to pay.</summary>
[MessagePackObject(true)]
public sealed class MasterGacha : IAfterRead
{
    public int id;
    public string? gachaType;
    public string? name;
    public int seq;
    public string? assetbundleName;
    public string? movieAssetbundleName;

    /// <summary>Percent, as are the other three.</summary>
    public float rarity1Rate;

    public float rarity2Rate;
    public float rarity3Rate;
    public float rarity4Rate;
    public long startAt;
    public long endAt;
    public MasterGachaBehavior[]? gachaBehaviors;
    public MasterGachaPickup[]? gachaPickups;
    public MasterGachaInformation? gachaInformation;
    public List<MasterGachaDetail>? gachaDetails;

    [IgnoreMember]
    public GachaTypeEnum Type { get; set; }

    public void OnAfterDeserialize() => Type = gachaType.TryGetEnum<GachaTypeEnum>();

    /// <summary>The weight of all cards of a rarity, once <see cref="MasterGachaDetail.Rarity"/> has been filled in.</summary>
    public int GetGachaRarityWeightSum(int gachaId, int rarity)
    {
        int sum = 0;
        foreach (MasterGachaDetail detail in gachaDetails ?? [])
        {
            if (detail.gachaId == gachaId && detail.Rarity == rarity) sum += detail.weight;
        }

        return sum;
    }

    /// <summary>The chance of a rarity in percent.</summary>
    public float GetRarityRate(int rarity) => rarity.TryGetEnum<CardRarityType>() switch
    {
        CardRarityType.Rare2 => rarity2Rate,
        CardRarityType.Rare3 => rarity3Rate,
        CardRarityType.Rare4 => rarity4Rate,
        _ => rarity1Rate,
    };
}
