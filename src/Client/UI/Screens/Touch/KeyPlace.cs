namespace Velmo;

/// <summary>Something to choose that takes no taps itself: the screen on which it lies finds out what was tapped.</summary>
public sealed class KeyPlace : Component
{
    public Component Ground => this.GetComponentInParent<ScreenLayer>()!;
}
