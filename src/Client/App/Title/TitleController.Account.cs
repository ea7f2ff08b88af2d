using System.Globalization;

namespace Velmo;

/// <summary>Tells whose game this is: whoever asks for help needs to know.</summary>
public sealed partial class TitleController
{
    /// <summary>Nobody taps that often by chance.</summary>
    private const int DeliberateTaps = 3;

    [Part] private readonly CustomText versionText = null!;
    [Part] private readonly CustomButton versionButton = null!;
    [Part] private readonly CustomText installIdText = null!;
    [Part] private readonly CustomButton installIdButton = null!;
    [Part] private readonly CustomButton resetButton = null!;
    private int deleteCount;

    /// <summary>Lets developers begin as a new player.</summary>
    public void OnClickResetUser()
    {
        if (++deleteCount < DeliberateTaps) return;
        deleteCount = 0;
        UserAccountManager.Instance.Delete();
        var dialog = ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
            "", "", "", static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title), DialogSize.Small);
        if (dialog?.MessageBodyText is not { } text) return;
        text.UseWordingKey = false;
        text.Content = "ユーザーを削除しました。";
    }

    private void ShowAccount()
    {
        UserAccountManager account = UserAccountManager.Instance;
        account.Load();
        string userId = account.Data.UserId.ToString(CultureInfo.InvariantCulture);
        VelmoSmartBeat.Instance.Setup(userId);

        versionText.Content = $"{EnvironmentConfig.ClientVersionForTitle} (UserID:{(account.Exists ? userId : "-")})";
        if (account.Exists) CopyWhenTapped(versionButton, userId);
        installIdText.Content = account.InstallId;
        CopyWhenTapped(installIdButton, account.InstallId);
        resetButton.SceneObject.SetActive(EnvironmentConfig.IsDebugBuild);
    }

    private static void CopyWhenTapped(CustomButton button, string text)
    {
        int taps = 0;
        button.OnClick.Add(() =>
        {
            if (++taps >= DeliberateTaps) Device.Clipboard = text;
        });
    }
}
