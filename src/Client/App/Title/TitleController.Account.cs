/*
 * Shows the version and user ID on the title, and offers copying the ID and, in debug builds,
 * deleting the account. ShowAccount loads the account, subscribes ShowUser to its changes and
 * fills in the text; OnDestroyed ends the subscription, which would otherwise keep calling into a
 * destroyed scene.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Tells whose game this is: whoever asks for help needs to know.</summary>
public sealed partial class TitleController
{
    /// <summary>Nobody taps that often by chance.</summary>
    private const int DeliberateTaps = 3;

    [Part] private readonly CustomText versionText = null!;
    [Part] private readonly CustomButton versionButton = null!;
    [Part] private readonly CustomButton resetButton = null!;
    private int deleteCount;

    private static string UserId => UserAccountManager.Instance.Data.UserId.ToString(CultureInfo.InvariantCulture);

    /// <summary>Lets developers begin as a new player.</summary>
    public void OnClickResetUser()
    {
        // The first two taps only count; the third deletes, and the count begins again from zero.
        if (++deleteCount < DeliberateTaps) return;
        deleteCount = 0;
        UserAccountManager.Instance.Delete();
        // Opened without wording keys, because the message is put in below as plain text. The
        // account is already gone by then, even if no dialog could be shown; its button starts the
        // title afresh.
        var dialog = ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
            "", "", "", static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title), DialogSize.Small);
        if (dialog?.MessageBodyText is not { } text) return;
        text.UseWordingKey = false;
        text.Content = "ユーザーを削除しました。";
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The manager may already be gone when the run ends.
        if (UserAccountManager.ExistsInstance) UserAccountManager.Instance.OnChanged -= ShowUser;
    }

    private void ShowAccount()
    {
        UserAccountManager account = UserAccountManager.Instance;
        account.Load();
        account.OnChanged += ShowUser;
        // Shows the account just loaded; the subscription covers only later changes.
        ShowUser();
        CopyWhenTapped(versionButton, static () => UserAccountManager.Instance.Exists ? UserId : "");
        resetButton.SceneObject.SetActive(EnvironmentConfig.IsDebugBuild);
    }

    /// <summary>Another player may come over from another device.</summary>
    private void ShowUser()
    {
        VelmoSmartBeat.Instance.Setup(UserId);
        versionText.Content = $"{EnvironmentConfig.ClientVersionForTitle} (UserID:{(UserAccountManager.Instance.Exists ? UserId : "-")})";
    }

    internal static void CopyWhenTapped(CustomButton button, Func<string> text)
    {
        // The closure holds the count, so each button counts for itself.
        int taps = 0;
        button.OnClick.Add(() =>
        {
            // The text is fetched at every tap, so a changed ID is copied correctly. Taps while it
            // is empty do not count, and from the third counted tap on, each one copies.
            if (text() is { Length: > 0 } copied && ++taps >= DeliberateTaps) Device.Clipboard = copied;
        });
    }
}
