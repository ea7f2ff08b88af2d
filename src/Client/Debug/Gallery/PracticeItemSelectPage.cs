namespace Velmo;

/// <summary>A card that has still far to go.</summary>
public sealed class PracticeItemSelectPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => Open(MenuScreenType.PracticeItemSelect, 2);
}
