/*
 * Looks up a card and then its character in the master data, and fills in logo, title and name
 * from them.
 */
namespace Velmo.UI;

/// <summary>Whose card it is: unit, title, name.</summary>
public sealed class UIPartsLogoCell : Component
{
    [Part] private readonly UnitLogoLoader logoLoader = null!;
    [Part] private readonly CustomText situationName = null!;
    [Part] private readonly CustomText name = null!;

    public void Setup(int cardId)
    {
        MasterCard? card = MasterDataManager.Instance.GetMasterCard(cardId);
        // Without a card, 0 is looked up. A missing row is logged and its texts stay empty; with
        // no character, UnitType.none also hides the logo.
        MasterGameCharacter? character = MasterDataManager.Instance.GetMasterGameCharacter(card?.characterId ?? 0);
        if (card is null || character is null) LogUtility.LogError("The master data have no card {0}, or not its character", cardId);
        logoLoader.Show(character?.UnitType ?? UnitType.none);
        situationName.Content = card?.prefix ?? "";
        name.Content = character?.FullName ?? "";
    }
}
