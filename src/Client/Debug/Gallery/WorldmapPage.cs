namespace Velmo;

/// <summary>The map as one opens it from home, where a chosen place is seen.</summary>
public sealed class WorldmapPage : TownPage
{
    protected override MenuScreenType Screen => MenuScreenType.Worldmap;

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager.Instance.PushScreenStack(MenuScreenType.Home);
        base.OnMenuReady(header);
    }
}
