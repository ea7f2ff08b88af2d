namespace Velmo.UI;

/// <summary>The attribute of a card. One that has no sign leaves the former.</summary>
public sealed class UIPartsAttributeIcon : Component
{
    [Part] private readonly CustomImage attribute = null!;

    public void Setup(CardAttributeType type)
    {
        if (type is >= CardAttributeType.cute and <= CardAttributeType.mysterious) attribute.SpriteName = $"icon_attribute_{type}";
    }
}
