/*
 * Fills three option pages from the stored settings and writes them back together. Setup loads
 * both stores and wires the tabs, and OnSelectedTab shows the page whose number matches the tab.
 * Save runs on OK, and also through OnTransitionTitle when the system page leaves for the title.
 */
namespace Velmo;

/// <summary>All that a player can set. Nothing is kept until OK, but volumes are heard at once.</summary>
public sealed class OptionDialog : Common1ButtonDialog
{
    [Part] private readonly CustomIndexToggleGroup tabGroup = null!;
    [Part] private readonly OptionLiveSetting liveSetting = null!;
    [Part] private readonly OptionVolumeSetting volumeSetting = null!;
    [Part] private readonly OptionSystemSetting systemSetting = null!;

    /// <summary>
    /// The values are the tab indexes in tabGroup, so their order must match the toggles.
    /// </summary>
    public enum Page
    {
        Live = 0,
        Volume = 1,
        System = 2,
    }

    public void Setup(Page page)
    {
        // Toggles that were never shown forget what was chosen for them.
        volumeSetting.SceneObject.SetActive(true);
        systemSetting.SceneObject.SetActive(true);
        liveSetting.Setup(LiveSettingData.LoadFromStorage());
        ApplicationLocalSettings settings = ApplicationLocalSettings.LoadFromStorage();
        volumeSetting.Setup(settings);
        systemSetting.Setup(settings);
        systemSetting.OnTransitionTitle = Save;
        // Added before the first index is set, so that a change raised by InitializeSelectIndex is
        // heard.
        tabGroup.OnSelectedIndexChanged += OnSelectedTab;
        tabGroup.InitializeSelectIndex((int)page);
    }

    public override void OnClickOK()
    {
        Save();
        OutGameController.ApplyMenu();
        base.OnClickOK();
    }

    private void Save()
    {
        LiveSettingData.Change(liveSetting.UpdateLocalData);
        // Neither page writes IsAdditionalVoice, so saving leaves the flag that a download has
        // set.
        ApplicationLocalSettings.Change(settings =>
        {
            volumeSetting.UpdateLocalData(settings);
            systemSetting.UpdateLocalData(settings);
        });
    }

    private void OnSelectedTab(int index)
    {
        liveSetting.SceneObject.SetActive(index == (int)Page.Live);
        volumeSetting.SceneObject.SetActive(index == (int)Page.Volume);
        systemSetting.SceneObject.SetActive(index == (int)Page.System);
    }
}
