namespace Velmo;

/// <summary>The loading screen of a long download: the units introduce themselves.</summary>
public sealed class CharacterIntroductionPage : DownloadPage
{
    protected override void OnFirstFrame()
    {
        Pretend(progress: 0.4567f, files: 240);
        ScreenLayerLoading loading = ScreenManager.Instance.ShowLoadingScreen(this)!;
        loading.SetupCategoryDownload(["StartApp"], [], null, null);
        loading.StartDownload();
    }
}
