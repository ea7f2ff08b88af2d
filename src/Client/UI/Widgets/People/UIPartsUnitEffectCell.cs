/*
 * Pairs a unit's logo with the text that EffectText makes of a number.
 */
namespace Velmo.UI;

/// <summary>By how many percent something helps a unit.</summary>
public sealed class UIPartsUnitEffectCell : Component
{
    [Part] private readonly UIPartsLogoThumbnail logo = null!;
    [Part] private readonly CustomText effectText = null!;

    public void Setup(int type, float effect)
    {
        // The cast checks nothing; a number outside the units with a logo makes the thumbnail show
        // its word instead.
        logo.Setup((UnitType)type, UIPartsLogoThumbnail.LogoThumbnailSize.SmailOutline);
        effectText.Content = EffectText.Of(effect);
    }
}
