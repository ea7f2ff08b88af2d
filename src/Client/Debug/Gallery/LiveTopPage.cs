namespace Velmo;

/// <summary>The first menu.</summary>
public sealed class LiveTopPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => Open(MenuScreenType.LiveTop);
}
