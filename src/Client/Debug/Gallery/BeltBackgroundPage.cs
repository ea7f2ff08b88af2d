namespace Velmo;

/// <summary>The belt behind some screens, and a screen that shows nothing over it.</summary>
public sealed class BeltBackgroundPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager.Instance.AddScreen(MenuScreenType.BeltBackground);
        Open(MenuScreenType.Blank);
    }
}
