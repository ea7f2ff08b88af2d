using System.Collections;

namespace Velmo;

/// <summary>
/// One try to come from the title into the game: account, session, master data, clock, player. A step ends once, with success or when
/// the player has given it up; then the title is loaded anew.
/// </summary>
/// <param name="title">With it the try ends, whatever has become of its calls.</param>
internal sealed class TitleLogin(TitleController title, Action onSuccess)
{
    /// <summary>What takes more seconds is slow.</summary>
    private const float Patience = 1.5f;

    private StartAppWaitingDialog? waitingDialog;
    private bool isOver;

    private bool IsRunning => !isOver && title.IsAlive();

    public void Start()
    {
        if (IsRunning) title.StartRoutine(Begin());
    }

    private IEnumerator Begin()
    {
        if (ContentMaking.Current is { } making) yield return making.Wait();
        SystemUtility.DelayInboke(Patience, ShowWaitingDialog);
        UserAccountManager account = UserAccountManager.Instance;
        account.Load();
        if (account.IsUnreadable)
        {
            // The title asks before anything takes its place.
            GoBack();
            yield break;
        }

        if (account.Exists) SignIn();
        else Register();
        ScreenManager.Instance.ShowNetworkIndicatorScreen(ScreenManager.Instance);
    }

    private void Register()
    {
        Tell("MSG_STARTAPP_REGISTER");
        UserAccountManager.Instance.RegisterUser(Next(SignIn));
    }

    private void SignIn()
    {
        Tell("MSG_STARTAPP_LOGIN");
        UserAccountManager.Instance.Authentication(Next(LoadMaster), receiveUserData: false);
    }

    private void LoadMaster()
    {
        Tell("MSG_STARTAPP_MASTER");
        MasterDataManager.Instance.LoadMaster(
            EnvironmentConfig.VersionData.DataVersion, EnvironmentConfig.ConfigData?.Snapshot, Next(() =>
            {
                WordingManager.AddMasterWording();
                Call(new GetSystemAPI(), LoadUser);
            }));
    }

    private void LoadUser(SystemResponse system)
    {
        MasterDataManager.Instance.SaveLoginDate(system);
        Tell("MSG_STARTAPP_USER");
        Call(new GetSuiteUserAPI(), _ => Finish());
    }

    private void Finish()
    {
        Close();
        TutorialManager.Initialize(UserDataManager.Instance.Tutorial?.TutorialStatus ?? TutorialStatus.start);
        UserAccountManager.Instance.LoginCompleted();
        onSuccess();
    }

    /// <summary>A call that fails asks the player itself: to try again, or to go back to the title.</summary>
    private void Call<TRequest, TResponse>(IAPICaller<TRequest, TResponse> caller, Action<TResponse> next)
        where TRequest : class where TResponse : class =>
        APIExecutor.Instance.Execute(
            caller,
            call =>
            {
                if (IsRunning && call.CurrentState == APIState.SuccessComplete) next(call.Response!);
            },
            Close, AfterErrorDetectionType.RetryCancel, AfterInterruptionType.Restart);

    private Action<bool> Next(Action next) => isSuccess =>
    {
        if (!IsRunning) return;
        if (isSuccess) next();
        else GoBack();
    };

    private void GoBack()
    {
        Close();
        ScreenManager.Instance.ReleaseNetworkIndicatorScreen(ScreenManager.Instance);
        SceneManager.Instance.RequestScene(SceneManager.Scene.Title);
    }

    /// <summary>The dialog is there from the first step on, but not seen until the login proves slow.</summary>
    private void Tell(string messageKey)
    {
        if (!waitingDialog.IsAlive())
            waitingDialog = ScreenManager.Instance.Show1ButtonDialog<StartAppWaitingDialog>();
        waitingDialog?.SetText(messageKey);
    }

    /// <summary>For a login that takes its time. An error dialog has the word until the player has answered.</summary>
    private void ShowWaitingDialog()
    {
        if (!IsRunning || !waitingDialog.IsAlive()) return;
        if (ScreenManager.Instance.HasDialog(except: waitingDialog)) SystemUtility.DelayInboke(1, ShowWaitingDialog);
        else waitingDialog.Show();
    }

    private void Close()
    {
        isOver = true;
        waitingDialog.OrNone()?.Close();
    }
}
