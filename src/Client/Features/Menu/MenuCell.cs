namespace Velmo;

/// <summary>A sign of the menu. It is greyed out as long as there is nothing behind it.</summary>
public sealed class MenuCell : Component
{
    public MenuTransitionType Type { get; set; }

    public void Setup(Action<MenuTransitionType> onChosen)
    {
        CustomButton button = this.GetComponent<CustomButton>()!;
        button.Enabled = MenuTransition.Exists(Type);
        button.OnClick.Add(() => onChosen(Type));
    }
}
