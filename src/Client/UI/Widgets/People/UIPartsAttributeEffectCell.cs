namespace Velmo.UI;

/// <summary>By how many percent something helps cards of an attribute.</summary>
public sealed class UIPartsAttributeEffectCell : Component
{
    [Part] private readonly UIPartsAttributeIcon icon = null!;
    [Part] private readonly CustomText effectText = null!;

    public void Setup(CardAttributeType type, float effect)
    {
        icon.Setup(type);
        effectText.Content = EffectText.Of(effect);
    }
}
