namespace Velmo.UI;

/// <summary>Opens the choice of an order, and shows the present one.</summary>
public sealed class UIPartsSortFilterButton : Component
{
    [Part] private readonly CustomText text = null!;

    public string TextKey { get => text.WordingKey; set => text.SetWordingText(value); }

    public string Text => text.Content;

    public void Setup(Action? onClick) => this.GetComponent<CustomButton>()!.OnClick.Replace(() => onClick?.Invoke());
}
