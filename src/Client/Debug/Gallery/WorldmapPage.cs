namespace Velmo;

/// <summary>The map as one opens it in town.</summary>
public sealed class WorldmapPage : SignedInPage
{
    protected override void OnFirstFrame()
    {
        ScreenManager manager = ScreenManager.Instance;
        manager.GetLayerObject(DisplayLayerType.Layer_BG)?.FindByPath("GalleryGround")?.Destroy(); // The town draws behind it.
        manager.AddScreen(MenuScreenType.Area);
        manager.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!.OnAreaStart += () =>
        {
            manager.AddScreen(MenuScreenType.Header);
            manager.PushScreenStack(manager.HomeScreen); // Where a chosen place is seen.
            manager.ChangeUIScreen(MenuScreenType.Worldmap);
        };
    }
}
