namespace Velmo;

/// <summary>A loading screen in the middle of a download that nobody ends.</summary>
public abstract class DownloadPage : SignedInPage
{
    protected static void Pretend(float progress, int files) => AssetBundleManager.Instance.Source = (_, onProgress, _, _) =>
    {
        onProgress(new AssetBundleManager.DownloadInfo { AllProgress = progress });
        return files;
    };

    protected override void OnDestroyed()
    {
        if (AssetBundleManager.ExistsInstance) AssetBundleManager.Instance.Source = null;
        if (ScreenManager.ExistsInstance) ScreenManager.Instance.ReleaseLoadingScreenForce();
    }
}
