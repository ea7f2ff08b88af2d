/*
 * Shows the install id when created and answers each button with another dialog or a web page; the
 * cache is emptied only by the callback handed to a confirming dialog.
 */
namespace Velmo;

/// <summary>What the title offers beside the game itself.</summary>
public sealed class TitleMenuDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText installIdText = null!;
    [Part] private readonly CustomButton installIdButton = null!;

    public void OnClickMigrate() => ScreenManager.Instance.Show1ButtonDialog<InheritTopDialog>()?.Setup(InheritMode.Execute);

    public void OnClickPrivacy() => ScreenManager.OpenPage($"{EnvironmentConfig.VelmoWebDomain}privacy/index.html");

    public void OnClickSupport() => ScreenManager.Instance.Show1ButtonDialog<SupportDialog>()?.Setup();

    public void OnClickNotation() => ScreenManager.Instance.Show1ButtonDialog<NotationDialog>();

    public void OnClickClearCache() => ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
        "WORD_CLEAR_CACHE", "MSG_CLEAR_CACHE_CONFIRM", "WORD_CLEAR", "WORD_CANCEL", ClearCache);

    protected override void OnCreated()
    {
        base.OnCreated();
        installIdText.SetWordingText("MSG_INSTALL_ID", UserAccountManager.Instance.InstallId);
        // The id is read anew at the tap, while the text above keeps what it was given at
        // creation.
        TitleController.CopyWhenTapped(installIdButton, static () => UserAccountManager.Instance.InstallId);
    }

    /// <summary>What the player has set and reached stays.</summary>
    private void ClearCache()
    {
        // Besides deleting files, this sets the bundle manager's catalogue and cache records to
        // null, so Initialize has to run again after it.
        AssetBundleManager.Instance.ClearCache();
        MasterDataManager.Instance.DeleteMasterCache();
        // Hands over this menu's own Close, so that the menu can go with the notice.
        ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>("WORD_CLEAR_CACHE", "MSG_CLEAR_CACHE", "WORD_OK", Close);
    }
}
