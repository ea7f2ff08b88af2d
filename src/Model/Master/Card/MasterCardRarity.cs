namespace Velmo;

/// <summary>The level caps of a rarity.</summary>
[MessagePackObject(true)]
public sealed class MasterCardRarity
{
    public int rarity;
    public int maxLevel;

    /// <summary>0 when cards of this rarity have no special training.</summary>
    public int trainingMaxLevel;

    public int maxSkillLevel;

    [IgnoreMember]
    public bool ValidSpecialTraining => trainingMaxLevel > 0;
}
