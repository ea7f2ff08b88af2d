/*
 * Fills the two names and the two unit logos of a card's header in one call, from the master
 * records of card and character.
 */
namespace Velmo;

/// <summary>Whose card it is, and what it is called.</summary>
public sealed class PracticeHeader : Component
{
    [Part] private readonly CustomText situationNameText = null!;
    [Part] private readonly CustomText characterNameText = null!;
    [Part] private readonly UnitLogoLoader logoLoader = null!;
    [Part] private readonly UnitLogoLoader subUnitLogoLoader = null!;

    public void Setup(MasterCard card, MasterGameCharacter character)
    {
        situationNameText.Content = card.prefix ?? "";
        characterNameText.Content = character.FullName;
        logoLoader.Show(character.UnitType);
        // Without a unit of its own the character shows no support unit either, whatever the card
        // names.
        subUnitLogoLoader.Show(character.UnitType == UnitType.none ? UnitType.none : card.SupportUnitType);
    }
}
