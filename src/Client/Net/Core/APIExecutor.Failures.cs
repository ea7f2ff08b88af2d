namespace Velmo;

public sealed partial class APIExecutor
{
    private static void TellFailure(APICoreParam core)
    {
        APIState state = core.Result!.State;
        var handling = new APIErrorHandleActionAssign(WordingManager.Get(MessageKeyOf(state, core.HttpInfo.ResultInfo?.StatusCode, core.Result.ClientErrorInfo.Response?.ErrorCode)), core.AfterErrorDetaction, core.AfterInterruption);
        if (core.ErrorHandlingMessageChange?.Invoke(core.HttpInfo, core.Result.ClientErrorInfo) is { } other)
            handling = string.IsNullOrEmpty(other.Message) ? other with { Message = handling.Message } : other;
        if (handling.ErrorDetectionType == AfterErrorDetectionType.Through) return;

        switch (state)
        {
            case APIState.ServerMaintenance when NetContext.IsInTitle():
                ShowWayToTitle("WORD_MAINTENANCE", "MSG_SERVER_MAINTENANCE", "WORD_OK", DialogType.TitleMaintenanceDialog, DialogSize.Manual);
                break;
            case APIState.ServerMaintenance:
                ShowWayToTitle("WORD_MAINTENANCE", "MSG_SERVER_MAINTENANCE", "WORD_OK");
                break;
            case APIState.UpdateRequired:
                ShowWayToTitle("WORD_UPDATE", "MSG_API_UPDATE_APPLICATION", "WORD_UPDATE");
                break;
            case APIState.UpdateDataRequired:
                ShowWayToTitle("WORD_UPDATE", "MSG_API_UPDATE_DATA_VERSION", "WORD_OK");
                break;
            case APIState.Cheat or APIState.BannedUser or APIState.CSInspecting:
                ShowWayToTitle("WORD_ERROR", "WORD_ERROR", "WORD_OK");
                break;
            default:
                ShowChoice(core, handling);
                break;
        }
    }

    private static string MessageKeyOf(APIState state, int? status, string? error) => state switch
    {
        _ when error == ClientErrorInfomation.ERROR_CODE_WRONG_WORD => "MSG_API_WRONG_WORD",
        _ when error == ClientErrorInfomation.ERROR_CODE_TOO_MANY_TRIES => "MSG_API_TOO_MANY_TRIES",
        APIState.ConnectionFailed or APIState.UnknownFailed when TrustedServer.HasMetStranger => "MSG_API_STRANGE_SERVER",
        APIState.HttpServerError when status == 507 => "MSG_DISK_FULL",
        APIState.ConnectionFailed => "MSG_API_CONNECT_ERROR",
        APIState.UnknownFailed when status == 0 => "MSG_API_CONNECT_ERROR",
        APIState.Timeout => "MSG_API_TIMEOUT_ERROR",
        APIState.HttpServerError => "MSG_API_SERVER_ERROR",
        APIState.HttpClientError => "MSG_API_REFUSED",
        _ => "MSG_API_CLIENT_ERROR",
    };

    private static void ShowChoice(APICoreParam core, APIErrorHandleActionAssign handling)
    {
        const string title = "WORD_API_ERROR";
        CustomText? text = handling.ErrorDetectionType == AfterErrorDetectionType.RetryCancel
            ? ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
                title, "", "WORD_RETRY", "WORD_CANCEL", () => Retry(core), GiveUp, DialogSize.Small,
                DisplayLayerType.Layer_Overlay)?.MessageBodyText
            : ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
                title, "", "WORD_OK", GiveUp, DialogSize.Small, DisplayLayerType.Layer_Overlay)?.MessageBodyText;
        if (text == null) return;
        text.UseWordingKey = false;
        text.Content = handling.Message!;

        void GiveUp()
        {
            if (core.OpensSession) APIManager.Instance.GiveUpWaiting();
            SystemUtility.SafeCallback(core.OnInterruption);
            if (handling.InterruptionType == AfterInterruptionType.Restart) ShowWayToTitle("WORD_API_ERROR", "MSG_TO_TITLE", "WORD_OK");
        }
    }

    private static void Retry(APICoreParam core)
    {
        Hold(core);
        APIManager.Instance.CallRetry(core);
    }

    private static void ShowWayToTitle(
        string titleKey, string messageKey, string buttonKey, DialogType type = DialogType.Common1ButtonDialog, DialogSize size = DialogSize.Small)
    {
        ScreenManager.Instance.Show1ButtonDialog<DialogBase>(type, titleKey, messageKey, buttonKey, GoToTitle, size, DisplayLayerType.Layer_Overlay);
    }

    /// <summary>What still waits belongs to screens that are about to go.</summary>
    private static void GoToTitle()
    {
        APIManager.Instance.GiveUpWaiting();
        NetContext.RequestTitle();
    }
}
