/*
 * Holds one card's row, which MessagePack fills by field name, with parameters, costs and
 * resources as nested arrays. OnAfterDeserialize then turns rarity and attr into enum values, and
 * until it has run RarityType and AttributeType hold their defaults. SupportUnitType needs no such
 * step, as it is parsed from supportUnit at each read.
 */
using Kt;

namespace Velmo;

/// <summary>A card.</summary>
[MessagePackObject(true)]
public sealed class MasterCard : IAfterRead
{
    /// <summary>
    /// The same five words stand in MasterAreaItemLevel for targetCardAttr, and both go through
    /// TryGetEnum to CardAttributeType, so the two sets must stay alike.
    /// </summary>
    public const string CARD_ATTR_1 = "cute";
    public const string CARD_ATTR_2 = "cool";
    public const string CARD_ATTR_3 = "pure";
    public const string CARD_ATTR_4 = "happy";
    public const string CARD_ATTR_5 = "mysterious";

    public int id;
    public int seq;
    public int characterId;
    public int rarity;
    public int maxPower;
    public int specialTrainingPower1BonusFixed;
    public int specialTrainingPower2BonusFixed;
    public int specialTrainingPower3BonusFixed;
    public string? attr;
    public string? supportUnit;
    public int skillId;
    public string? cardSkillName;
    public string? prefix;
    public string? assetbundleName;
    public string? gachaPhrase;
    public string? flavorText;
    public long releaseAt;
    public MasterCardParameter[]? cardParameters;
    public MasterSpecialTrainingCost[]? specialTrainingCosts;
    public MasterMasterLessonAchieveResource[]? masterLessonAchieveResources;
    public MasterCardExchangeResource[]? masterCardExchangeResources;

    /// <summary>
    /// Stored once after reading: a later change to rarity does not reach it unless
    /// OnAfterDeserialize runs again.
    /// </summary>
    [IgnoreMember]
    public CardRarityType RarityType { get; set; }

    [IgnoreMember]
    public CardAttributeType AttributeType { get; set; }

    /// <summary>The unit in whose version a guest appears on this card, or none.</summary>
    [IgnoreMember]
    public UnitType SupportUnitType => TextUtility.StringToEnum<UnitType>(supportUnit);

    public void OnAfterDeserialize()
    {
        RarityType = rarity.TryGetEnum<CardRarityType>();
        AttributeType = attr.TryGetEnum<CardAttributeType>();
    }
}
