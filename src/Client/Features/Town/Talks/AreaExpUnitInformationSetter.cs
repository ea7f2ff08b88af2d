namespace Velmo;

/// <summary>Shows any rank of a unit, not only the one that it has.</summary>
public sealed class AreaExpUnitInformationSetter : UnitInformationSetter
{
    public override void SetupCurrentStatus(UnitType unitType, UnitLogoLoader.Size logoSize)
    {
        UserUnit? own = UserDataManager.Instance.GetUnit(unitType.ToString());
        SetupStatus(unitType, own?.rank ?? 0, own?.totalExp ?? 0);
    }

    public void SetupStatus(UnitType unitType, int rank, int totalExp)
    {
        if (ShowLogo(unitType, UnitLogoLoader.Size.S) is null) return;
        ShowGauge(rank, totalExp);
        ShowRank($"{WordingManager.Get("WORD_RANK")}{rank}");
    }
}
