using System.Globalization;

namespace Velmo.Content;

/// <summary>A row of areaItemTargets.txt: whose cards a thing in the town strengthens.</summary>
internal sealed class AreaItemTarget
{
    public int areaItemId;
    public string targetUnit = "";
    public string targetCardAttr = "";

    /// <summary>0 for more than one.</summary>
    public int targetGameCharacterId;

    /// <summary>Percent at level 1; each further level adds half of it.</summary>
    public float rate;

    /// <summary>What later levels are paid with, beside coins.</summary>
    public int material;

    /// <summary>What opens the first levels; later ones ask for a rank of their own.</summary>
    public int releaseConditionId = Conditions.None;

    public string sentence = "";

    public MasterAreaItemLevel ToLevel(int level)
    {
        float percent = MathF.Round(rate * (level + 1) / 2, 1); // Screens show one decimal.
        bool isForAll = targetUnit == UnitNames.Any && targetCardAttr == MasterAreaItemLevel.TARGET_CARDATTR_ANY;
        float? allMatch = isForAll ? null : 2 * percent;
        return new MasterAreaItemLevel
        {
            areaItemId = areaItemId, level = level, targetUnit = targetUnit, targetCardAttr = targetCardAttr,
            targetGameCharacterId = targetGameCharacterId,
            power1BonusRate = percent, power2BonusRate = percent, power3BonusRate = percent,
            power1AllMatchBonusRate = allMatch, power2AllMatchBonusRate = allMatch, power3AllMatchBonusRate = allMatch,
            sentence = string.Format(CultureInfo.InvariantCulture, sentence, percent),
        };
    }
}
