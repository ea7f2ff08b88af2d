namespace Velmo;

/// <summary>It is worn.</summary>
public sealed class CostumeShopWearResultDialog : Common1ButtonDialog
{
    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;

    /// <param name="unitType">As whose member a guest wears it.</param>
    public void Setup(CostumeShopColorCell.ViewData viewData, UnitType unitType) =>
        characterIcon.Setup(viewData.Character.id, UIPartsCharacterIcon.Size.L, viewData.Character.SupportUnitType, unitType);
}
