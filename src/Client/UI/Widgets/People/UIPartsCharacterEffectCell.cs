/*
 * Fills a cell with a character's icon in size M and the signed percentage that EffectText.Of
 * makes of the effect.
 */
namespace Velmo.UI;

/// <summary>By how many percent something helps a character.</summary>
public sealed class UIPartsCharacterEffectCell : Component
{
    [Part] private readonly UIPartsCharacterIcon icon = null!;
    [Part] private readonly CustomText effectText = null!;

    public void Setup(int characterId, float effect)
    {
        icon.Setup(characterId, UIPartsCharacterIcon.Size.M);
        effectText.Content = EffectText.Of(effect);
    }
}
