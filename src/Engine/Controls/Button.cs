namespace Velmo.Engine;

/// <summary>Does something when it is clicked.</summary>
public class Button : Control
{
    public Listeners OnClick { get; } = new();

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (IsUsable) OnClick.Invoke();
    }
}
