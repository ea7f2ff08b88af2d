/*
 * Asks for background and header in the first frame, then looks at each update whether the header
 * plays. Once it does, the page dresses the header and calls OnMenuReady, where subclasses add
 * their content, often through Open.
 */
namespace Velmo;

/// <summary>A page with the background and the header of the menus.</summary>
public abstract class MenuPage : SignedInPage
{
    protected override void OnFirstFrame()
    {
        ScreenManager manager = ScreenManager.Instance;
        manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        manager.AddScreen(MenuScreenType.Header);
    }

    protected override void OnUpdate()
    {
        if (ScreenManager.Instance.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header) is not { ScreenLayerState: ScreenLayer.State.Playing } header) return;
        // Ends the polling, so that OnMenuReady does not run again in the next frame.
        Enabled = false;
        header.ShowPlayerInfo(false);
        header.ShowBackUIScreen(true);
        header.ShowScreenName(true);
        header.SetScreenName("WORD_FREE_LIVE");
        header.SetScreenSubName("WORD_CHOOSE_SONG");
        OnMenuReady(header);
    }

    /// <param name="bootData">What the screen's caller would have handed over.</param>
    protected static void Open(MenuScreenType screen, object? bootData = null)
    {
        // Set before the change so that the new screen finds it; null clears an earlier argument.
        ScreenManager.Instance.BootArgObject = bootData;
        ScreenManager.Instance.ChangeUIScreen(screen);
    }

    protected virtual void OnMenuReady(ScreenLayerHeader header)
    {
    }
}
