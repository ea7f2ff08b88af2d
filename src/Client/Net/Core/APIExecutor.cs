namespace Velmo;

/// <summary>
/// The front door of all calls: shows that the network is busy, holds taps back, and tells the player of failures. It lies on the
/// present canvas.
/// </summary>
public sealed partial class APIExecutor : Component
{
    private static APIExecutor? instance;

    public static APIExecutor Instance => instance.IsAlive()
        ? instance!
        : instance = ScreenManager.Instance.GetComponent<APIExecutor>() ?? ScreenManager.Instance.SceneObject.AddComponent<APIExecutor>();

    public static void SetupInstance(APIExecutor apiexec) => instance = apiexec;

    /// <summary>Makes a call when those before it have ended.</summary>
    /// <param name="onCallBackResponse">Told of every end, after the player's data are up to date and after the dialog of a failure.</param>
    /// <param name="onInterruption">Runs when the player gives a failed call up.</param>
    /// <param name="enableExecutingTap">Whether the player can go on tapping meanwhile.</param>
    /// <param name="errorHandling">May tell some failures in its own way.</param>
    /// <returns>The call, whatever has become of it.</returns>
    public APICore<TRequest, TResponse> Execute<TRequest, TResponse>(
        IAPICaller<TRequest, TResponse> caller, APICore<TRequest, TResponse>.OnAPIEventHandler? onCallBackResponse = null,
        Action? onInterruption = null, AfterErrorDetectionType errorDialogType = AfterErrorDetectionType.RetryCancel,
        AfterInterruptionType afterInterruptionType = AfterInterruptionType.Stay, bool showLoadingIndicator = true, bool enableExecutingTap = false,
        ApiErrorHandlingMessageChangeHandler? errorHandling = null)
        where TRequest : class where TResponse : class
    {
        caller.ClearCallBack();
        caller.AddCallback(OnApiFinished);
        return caller.Execute(onCallBackResponse, core =>
        {
            (core.AfterErrorDetaction, core.AfterInterruption) = (errorDialogType, afterInterruptionType);
            (core.OnInterruption, core.ErrorHandlingMessageChange) = (onInterruption, errorHandling);
            (core.ShowIndicator, core.EnableExecutingTap) = (showLoadingIndicator, enableExecutingTap);
            Hold(core);
        });
    }

    /// <summary>Renews the lost session ahead of the calls that wait for it.</summary>
    internal void Recertification()
    {
        var caller = new PutUserAuthAPI(UserAccountManager.Instance.Data.Credential, receiveUserData: true);
        caller.AddCallback(OnApiFinished);
        caller.ExecuteFirst(null, core =>
        {
            (core.AfterErrorDetaction, core.AfterInterruption) = (AfterErrorDetectionType.RetryCancel, AfterInterruptionType.Restart);
            core.ShowIndicator = true;
            Hold(core);
        });
    }

    /// <summary>Each call holds for itself, so that the first one to end frees nothing for the others.</summary>
    private static void Hold(APICoreParam core)
    {
        if (core.ShowIndicator) ScreenManager.Instance.ShowNetworkIndicatorScreen(core);
        if (!core.EnableExecutingTap) ScreenManager.Instance.DisableTapScreen(core);
    }

    private static void Release(APICoreParam core)
    {
        if (!ScreenManager.ExistsInstance) return;
        if (core.ShowIndicator) ScreenManager.Instance.ReleaseNetworkIndicatorScreen(core);
        if (!core.EnableExecutingTap) ScreenManager.Instance.ReleaseTapScreen(core);
    }

    private void OnApiFinished<TRequest, TResponse>(APICore<TRequest, TResponse> apiCore) where TRequest : class where TResponse : class
    {
        Release(apiCore);
        if (apiCore.CurrentState != APIState.SuccessComplete) TellFailure(apiCore);
    }
}
