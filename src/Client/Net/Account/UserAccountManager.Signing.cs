namespace Velmo;

public sealed partial class UserAccountManager
{
    private string signInId = "";
    private List<Action<bool>> waitingForSignIn = [];

    /// <summary>Makes a new account for this device.</summary>
    /// <param name="onFinished">Told whether there is one now, after the player has closed the dialog of a failure.</param>
    public void RegisterUser(Action<bool> onFinished)
    {
        APIExecutor.Instance.Execute(
            new PostUserAPI(), OnFinish, () => onFinished(false), AfterErrorDetectionType.Ok);

        void OnFinish(APICore<UserAPIRequest, UserAPIResponse> call)
        {
            if (call.CurrentState != APIState.SuccessComplete) return;
            if (Create(call.Response!.userRegistration!.userId, call.Response.credential!)) Tell([onFinished], true);
            else ShowError("MSG_CREATE_ACCOUNT_ERROR", () => onFinished(false));
        }
    }

    /// <summary>Opens a session. Whoever asks while a sign-in is under way waits for that one.</summary>
    /// <param name="onFinished">Told whether there is a session now, after the player has closed the dialogs of a failure.</param>
    public void Authentication(Action<bool> onFinished, bool receiveUserData)
    {
        if (APIManager.Instance.IsExecutingAPI(signInId))
        {
            waitingForSignIn.Add(onFinished);
            return;
        }

        List<Action<bool>> waiting = waitingForSignIn = [onFinished];
        signInId = APIExecutor.Instance.Execute(
            new PutUserAuthAPI(Data.Credential, receiveUserData), OnFinish, () => ShowError("MSG_AUTH_ACCOUNT_ERROR", () => Tell(waiting, false)),
            AfterErrorDetectionType.Ok, AfterInterruptionType.Stay, showLoadingIndicator: true, enableExecutingTap: false,
            ErrorHandledAuthentication).ApiID;

        void OnFinish(APICore<UserAuthRequest, UserAuthResponse> call)
        {
            signInId = ""; // over, for whoever asks from here on
            if (call.CurrentState == APIState.SuccessComplete) Tell(waiting, true);
        }
    }

    /// <summary>Whoever fails to go on is told that it did not work.</summary>
    private static void Tell(List<Action<bool>> waiting, bool isSuccess)
    {
        foreach (Action<bool> callback in waiting)
        {
            if (!Safely.Run(() => callback(isSuccess)) && isSuccess) Safely.Run(() => callback(false));
        }
    }

    private static void ShowError(string messageKey, Action onClickOK) => ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
        "WORD_ERROR", messageKey, "WORD_OK", onClickOK, DialogSize.Small);

    /// <summary>Two refusals have dialogs of their own: the server does not know the account, and the game is too old.</summary>
    private APIErrorHandleActionAssign? ErrorHandledAuthentication(WebRequestClient httpInfo, ClientErrorInfomation clientErrorInfo)
    {
        switch (httpInfo.ResultInfo?.StatusCode)
        {
            case 403:
                ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
                    "WORD_ERROR", "MSG_CREDENTIAL_ERROR", "WORD_BEGIN_ANEW", "WORD_OK",
                    SetAside + NetContext.RequestTitle, NetContext.RequestTitle, DialogSize.Medium, DisplayLayerType.Layer_Overlay);
                break;
            case 426:
                ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
                    "WORD_UPDATE", "MSG_API_UPDATE_APPLICATION", "WORD_UPDATE",
                    OpenStore + NetContext.RequestTitle, DialogSize.Small, DisplayLayerType.Layer_Overlay);
                break;
            default:
                return null;
        }

        return new APIErrorHandleActionAssign(null, AfterErrorDetectionType.Through, AfterInterruptionType.Stay);
    }
}
