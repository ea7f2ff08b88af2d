using System.Collections;

namespace Velmo;

/// <summary>Tells what of the player's could not be read, and what can be done.</summary>
public sealed partial class TitleController
{
    /// <summary>Also those of the server, which may still be reading its files. Without a server there is nothing to play.</summary>
    private static IEnumerator TellLosses()
    {
        while (true)
        {
            Task servers = EnvironmentConfig.FindServers();
            while (!servers.IsCompleted) yield return null;
            if (!servers.IsFaulted) break;
            Common1ButtonDialog? dialog = Tell("WORD_ERROR", "", "WORD_RETRY");
            dialog?.MessageBodyText?.SetWordingText("MSG_NO_SERVER", TextMarkup.Escape(servers.Exception.GetBaseException().Message));
            while (dialog.IsAlive()) yield return null;
        }

        while (Losses.Take() is { } wordingKey)
        {
            Common1ButtonDialog? dialog = Tell("WORD_CONFIRM", wordingKey, "WORD_OK");
            while (dialog.IsAlive()) yield return null;
        }

        static Common1ButtonDialog? Tell(string titleKey, string messageKey, string buttonKey) =>
            ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(titleKey, messageKey, buttonKey, null, DialogSize.Medium);
    }

    /// <summary>Whoever has an account that cannot be opened may want to bring its files back.</summary>
    private void WelcomeNewPlayer()
    {
        if (!UserAccountManager.Instance.IsUnreadable)
        {
            ScreenManager.Instance.Show2ButtonDialog<RuleAcceptDialog>(StartLoginProcess);
            return;
        }

        ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
            "WORD_ERROR", "MSG_ACCOUNT_UNREADABLE", "WORD_BEGIN_ANEW", "WORD_CANCEL", BeginAnew, null, DialogSize.Medium);

        void BeginAnew()
        {
            UserAccountManager.Instance.SetAside();
            WelcomeNewPlayer();
        }
    }
}
