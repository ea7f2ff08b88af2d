namespace Velmo;

/// <summary>Shows a dialog as a player sees it: over a menu.</summary>
public abstract class DialogPage : MenuPage
{
    protected abstract void Open(ScreenManager manager);

    protected sealed override void OnMenuReady(ScreenLayerHeader header) => Open(ScreenManager.Instance);
}
