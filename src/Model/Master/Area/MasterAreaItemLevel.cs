namespace Velmo;

/// <summary>What an area item adds to cards at a level.</summary>
[MessagePackObject(true)]
public sealed class MasterAreaItemLevel : IAfterRead
{
    public const string TARGET_UNIT_VOKARI = UnitNames.Vokari;
    public const string TARGET_UNIT_LAMPWRIGHT = UnitNames.Lampwright;
    public const string TARGET_UNIT_FERNHOUSE = UnitNames.Fernhouse;
    public const string TARGET_UNIT_CABLESEVEN = UnitNames.Cableseven;
    public const string TARGET_UNIT_MASTNINE = UnitNames.Mastnine;
    public const string TARGET_UNIT_TOCKTHREAD = UnitNames.Tockthread;
    public const string TARGET_UNIT_ANY = UnitNames.Any;

    public const string TARGET_CARDATTR_UNIT01 = "cute";
    public const string TARGET_CARDATTR_UNIT02 = "cool";
    public const string TARGET_CARDATTR_UNIT03 = "pure";
    public const string TARGET_CARDATTR_UNIT04 = "happy";
    public const string TARGET_CARDATTR_UNIT05 = "mysterious";
    public const string TARGET_CARDATTR_ANY = "any";

    public int areaItemId;
    public int level;
    public string? targetUnit;
    public string? targetCardAttr;

    /// <summary>When given, the bonus goes to this character alone.</summary>
    public int targetGameCharacterId;

    /// <summary>Percent, as are all six rates.</summary>
    public float power1BonusRate;

    public float power2BonusRate;
    public float power3BonusRate;

    /// <summary>Takes the place of the plain rate when the whole deck matches.</summary>
    public float? power1AllMatchBonusRate;

    public float? power2AllMatchBonusRate;
    public float? power3AllMatchBonusRate;
    public string? sentence;

    [IgnoreMember]
    public UnitType Type { get; set; }

    [IgnoreMember]
    public CardAttributeType AttributeType { get; set; }

    public void OnAfterDeserialize()
    {
        Type = targetUnit.TryGetEnum<UnitType>();
        AttributeType = targetCardAttr.TryGetEnum<CardAttributeType>();
    }
}
