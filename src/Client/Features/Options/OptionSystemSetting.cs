/*
 * Carries the general settings between ApplicationLocalSettings and the controls of one page, and
 * starts the download of additional voices. Setup and UpdateLocalData mirror each other, except
 * for IsAdditionalVoice, which Download sets by itself. Download then lets the owner save through
 * OnTransitionTitle and requests the title scene.
 */
namespace Velmo;

/// <summary>What the game does beside lives.</summary>
public sealed class OptionSystemSetting : Component
{
    private const string AdditionalVoice = "AdditionalVoice";

    [Part] private readonly CustomIndexToggleGroup defaultMusic = null!;
    [Part] private readonly CustomToggle asksForNoteSpeed = null!;
    [Part] private readonly CustomToggle screenFixed = null!;
    [Part] private readonly CustomToggle batteryAlert = null!;
    [Part] private readonly CustomToggle notifyLiveBonusMax = null!;
    [Part] private readonly CustomToggle notifyAtMidnight = null!;
    [Part] private readonly CustomButton downloadButton = null!;
    [Part] private readonly CustomText downloadText = null!;

    /// <summary>Called before the game leaves for the title, with the options as they stand.</summary>
    public Action? OnTransitionTitle { get; set; }

    public void Setup(ApplicationLocalSettings settings)
    {
        defaultMusic.SelectedIndex = settings.DefaultMusicVer;
        // Copied without turning it round: despite its name, the setting is true when the dialog
        // is to be shown.
        asksForNoteSpeed.IsOn = settings.SkipNoteSpeedDialog;
        (screenFixed.IsOn, batteryAlert.IsOn) = (settings.ScreenFixed, settings.BatteryAlert);
        (notifyLiveBonusMax.IsOn, notifyAtMidnight.IsOn) = (settings.NotifyLiveBonusMax, settings.NotifyAtMidnight);
        // Once the voices are marked as downloaded, the button can't ask for them again.
        downloadButton.Enabled = !settings.IsAdditionalVoice;
        downloadText.SetWordingKey(settings.IsAdditionalVoice ? "WORD_DOWNLOADED" : "WORD_DOWNLOAD");
    }

    public void UpdateLocalData(ApplicationLocalSettings settings)
    {
        settings.DefaultMusicVer = defaultMusic.SelectedIndex;
        settings.SkipNoteSpeedDialog = asksForNoteSpeed.IsOn;
        (settings.ScreenFixed, settings.BatteryAlert) = (screenFixed.IsOn, batteryAlert.IsOn);
        (settings.NotifyLiveBonusMax, settings.NotifyAtMidnight) = (notifyLiveBonusMax.IsOn, notifyAtMidnight.IsOn);
    }

    /// <summary>The way into the menus loads them.</summary>
    public void OnClickDownload()
    {
        AssetBundleManager.Instance.InitCategoryDownloadInfo([AdditionalVoice]);
        // Download is only handed over here, and until it is called no setting changes.
        AdditionalDownloadConfirmDialog.Ask(Download);
    }

    protected override void OnCreated()
    {
        // These rows are for handheld devices and are hidden elsewhere.
        foreach (CustomToggle toggle in (CustomToggle[])[screenFixed, batteryAlert, notifyLiveBonusMax, notifyAtMidnight])
            toggle.Transform.Parent!.SceneObject.SetActive(Device.IsHandheld);
    }

    private void Download()
    {
        // Stored before the scene is requested, since the loading that follows depends on it.
        ApplicationLocalSettings.Change(static settings => settings.IsAdditionalVoice = true);
        // Must come before the scene request, or choices not yet saved on the other pages would go
        // with the dialog. Without a listener nothing more is saved.
        OnTransitionTitle?.Invoke();
        SceneManager.Instance.RequestScene(SceneManager.Scene.Title);
    }
}
