using System.Globalization;

namespace Velmo;

/// <summary>Opens the page for letters in the player's browser, with all that whoever helps needs to know of the game.</summary>
public sealed class SupportDialog : Common1ButtonDialog
{
    /// <summary>What a letter can be about, and the page's word for it. The first only asks.</summary>
    private static readonly (string Wording, string ContactType)[] Categories =
    [
        ("WORD_CATEGORY", ""),
        ("WORD_ABOUT_GAME", "action"),
        ("WORD_ABOUT_PAID_ITEM", "purchase"),
        ("WORD_ABOUT_MIGRATE_AND_REPAIR", "dataTransfer"),
        ("WORD_ABOUT_OPINION_AND_REQUEST", "request"),
    ];

    [Part] private readonly CustomDropDown categoryDropDown = null!;
    [Part] private readonly CustomButton supportButton = null!;

    public void Setup()
    {
        supportButton.Enabled = false;
        categoryDropDown.Options = [.. Categories.Select(static it => WordingManager.Get(it.Wording))];
        categoryDropDown.OnValueChanged.Add(index => supportButton.Enabled = index != 0);
    }

    public void OnClickSpport()
    {
        (string Name, string Value)[] facts =
        [
            ("contact_type", Categories[categoryDropDown.Value].ContactType),
            ("player_id", UserAccountManager.Instance.Data.UserId.ToString(CultureInfo.InvariantCulture)),
            ("app_version", EnvironmentConfig.ClientVersion),
            ("os_version", Device.SystemFamily),
            ("device_name", Device.Model),
        ];
        ScreenManager.OpenPage($"{EnvironmentConfig.VelmoWebDomain}contact/index.html?{string.Join('&', facts.Select(static it => $"{it.Name}={Uri.EscapeDataString(it.Value)}"))}");
    }

    public void OnClickBug() => ScreenManager.Instance.Show1ButtonDialog<NewsDialog>()?.Setup(NewsDialog.WindowType.Bug);
}
