namespace Velmo;

/// <summary>The sign of a busy network, with a download under way.</summary>
public sealed class NetworkIndicatorPage : GalleryPage
{
    protected override void OnFirstFrame() => ScreenManager.Instance.ShowNetworkIndicatorScreen(this);

    protected override void OnUpdate()
    {
        var indicator = ScreenManager.Instance.GetLayerComponent<ScreenLayerNetworkIndicator>(MenuScreenType.NetworkIndicator);
        if (indicator is { ScreenLayerState: ScreenLayer.State.Playing }) indicator.UpdateDownloadProgress(0.52f);
    }
}
