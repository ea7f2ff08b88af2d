namespace Velmo;

/// <summary>Asks whether it shall be this unit.</summary>
public sealed class TutorialUnitConfirmDialog : Common2ButtonDialog
{
    [Part] private readonly UnitLogoLoader logoLoader = null!;

    public void Setup(UnitType unitType) => logoLoader.Load(unitType, UnitLogoLoader.Size.L, UnitLogoLoader.Shape.NotOutline);
}
