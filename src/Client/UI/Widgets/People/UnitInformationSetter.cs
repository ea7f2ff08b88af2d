namespace Velmo.UI;

/// <summary>A unit's logo, its rank, and how far the next one is. What a place doesn't show is left out of its template.</summary>
public class UnitInformationSetter : Component
{
    private const int HighestRank = 20;

    [Part] private readonly UnitLogoLoader logoLoader = null!;
    [Part] private readonly UIPartsGaugeExp? rankGauge = null;
    [Part] private readonly CustomText? rankText = null;

    /// <summary>How much larger the rank is than the rest of its text.</summary>
    public float FontScale { get; set; } = 1.40625f;

    public virtual void SetupCurrentStatus(UnitType unitType, UnitLogoLoader.Size logoSize)
    {
        if (ShowLogo(unitType, logoSize) is not { } own) return;
        ShowGauge(own.rank, own.totalExp);
        ShowRank($"<size={(int)((rankText?.FontSize ?? 0) * FontScale)}>{own.rank}</size>/{HighestRank}");
    }

    /// <returns>What the player has reached with the unit.</returns>
    protected UserUnit? ShowLogo(UnitType unitType, UnitLogoLoader.Size size)
    {
        logoLoader.Load(unitType, size, UnitLogoLoader.Shape.Outline);
        return unitType == UnitType.none ? null : UserDataManager.Instance.GetUnit(unitType.ToString());
    }

    protected void ShowGauge(int rank, int totalExp)
    {
        const string type = MasterLevel.LEVEL_TYPE_UNIT;
        int highest = LevelUtility.GetLvMax(type), next = Math.Clamp(rank + 1, 1, Math.Max(highest, 1));
        rankGauge?.Setup(rank, highest, totalExp, LevelUtility.GetNeedsLvUpExp(type, rank), LevelUtility.GetNeedsLvUpExp(type, next));
    }

    protected void ShowRank(string text) => rankText?.Content = text;
}
