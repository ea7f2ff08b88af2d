namespace Velmo.ItemDetail.Dialog;

/// <summary>What a thing is good for.</summary>
public sealed class ItemDetailPanel : Component
{
    [Part] private readonly CustomText text = null!;

    public void Setup(string description) => text.Content = description;
}
