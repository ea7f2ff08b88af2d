/*
 * Fills one row of an effect list: a rounded number in text, and beside it the unit, attribute or
 * character it belongs to. ShowEffect is called once for the number and then one of the other Show
 * methods for the picture.
 */
namespace Velmo;

/// <summary>Whom things in the town help, and by how much.</summary>
public sealed class AreaItemEffectCell : Component
{
    [Part] private readonly UnitLogoLoader logo = null!;
    [Part] private readonly CustomImage attribute = null!;
    [Part] private readonly UIPartsCharacterIcon character = null!;
    [Part] private readonly CustomText effectText = null!;

    public void ShowEffect(float effect)
    {
        effectText.Content = EffectText.Of(effect);
        // Gray marks an effect of 0 or less. A positive one leaves the colour as it is, so a cell
        // is made for a single effect.
        if (effect <= 0) effectText.Color = ColorUtility.FONT_COLOR_GRAY;
    }

    public void ShowUnit(UnitType unit) => logo.Show(unit);

    public void ShowAttribute(CardAttributeType type)
    {
        attribute.SceneObject.SetActive(true);
        attribute.SpriteName = $"icon_attribute_{type}";
    }

    public void ShowCharacter(int id)
    {
        character.SceneObject.SetActive(true);
        character.CharacterId = id;
    }
}
