/*
 * Runs the life of the screen that lists the open draws. OnBoot takes the id of the draw to begin
 * with, OnInitComponent builds the tab data and starts the download, and ShowTabs takes over when
 * that is done. OnExited destroys the pages and gives back the bundles of every tab.
 */
namespace Velmo;

/// <summary>All open draws. The banner of the chosen one is the screen.</summary>
public sealed partial class ScreenLayerGachaSelect : ScreenLayer
{
    [Part] private readonly SceneObject noDraw = null!;

    private int bootGachaId;

    private static ScreenManager Manager => ScreenManager.Instance;

    protected override void OnBoot()
    {
        bootGachaId = Manager.GetBootData<int>();
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        OutGameController.PlayBgm(OutGameBgmType.Gacha);
        CreateData();
        // Needs CreateData before it, since the header is told the selected id, or 0 when no draw
        // is open.
        GachaHeader.Show<GachaHeaderExtension>(HeaderExtensionNames.GACHA_PREFAB_NAME, it => it.Setup(selectTabCellData?.Id ?? 0));
        noDraw.SetActive(tabCellDataList.Count == 0);
        screenInformation.SceneObject.SetActive(false);
        screenChangeButton.SceneObject.SetActive(false);
        FileListDownload.Start(this, [.. GetAssetbundleNames()], ShowTabs);
    }

    protected override void OnExitStart()
    {
        GachaHeader.Leave();
        if (Manager.GetNextUIScreenType() != MenuScreenType.GachaAnimation) OutGameController.PlayBgm(OutGameBgmType.Area);
    }

    protected override void OnExited()
    {
        // Pages and movie go before the bundles from which they were made.
        ForgetPages();
        screenInformation.Unload();
        foreach (GachaSelectTabViewData tab in tabCellDataList)
        {
            AssetManager.Instance.Dispose(tab.ScreenBundleName, true);
            // The next screen may show the same signs.
            AssetManager.Instance.Dispose(tab.AssetBundleName, false);
        }
    }
}
