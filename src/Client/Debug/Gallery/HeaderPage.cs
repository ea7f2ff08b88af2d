namespace Velmo;

/// <summary>The header with all of its parts, over the common background.</summary>
public sealed class HeaderPage : GalleryPage
{
    protected override void OnFirstFrame()
    {
        GalleryPlayer.Enter();
        ScreenManager manager = ScreenManager.Instance;
        manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        manager.AddScreen(MenuScreenType.Header);
    }

    protected override void OnUpdate()
    {
        if (ScreenManager.Instance.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header) is not { ScreenLayerState: ScreenLayer.State.Playing } header) return;
        header.ShowPlayerInfo(true);
        header.ShowBackUIScreen(true);
        header.ShowScreenName(true);
        header.SetScreenName("WORD_FREE_LIVE");
        header.SetScreenSubName("WORD_CHOOSE_SONG");
        Enabled = false;
    }
}
