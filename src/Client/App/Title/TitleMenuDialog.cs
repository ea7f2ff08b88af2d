namespace Velmo;

/// <summary>What the title offers beside the game itself.</summary>
public sealed class TitleMenuDialog : Common1ButtonDialog
{
    public void OnClickPrivacy() => Browser.Open($"{EnvironmentConfig.VelmoWebDomain}privacy/index.html");

    public void OnClickNotation() => ScreenManager.Instance.Show1ButtonDialog<NotationDialog>();

    /// <summary>The account stays; all else is fetched again or asked anew.</summary>
    public void OnClickClearCache()
    {
        AssetBundleManager.Instance.ClearCache();
        MasterDataManager.Instance.DeleteMasterCache();
        PersistentDataUtility.DeleteAllData();
        ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
            "", "MSG_CLEAR_CACHE", "", Close, DialogSize.Small);
    }
}
