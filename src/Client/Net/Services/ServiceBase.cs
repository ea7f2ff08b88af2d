namespace Velmo.Service;

/// <summary>Calls of the server for those who await them.</summary>
public abstract class ServiceBase
{
    private const int StatusCode = 200;

    /// <summary>
    /// Brings the reply, once the player's data are up to date. A failure throws at once, while the player still reads its dialog; a call
    /// that is tried again from there resumes nobody.
    /// </summary>
    /// <exception cref="ServiceException">The call has failed.</exception>
    protected static Task<TResponse?> Call<TRequest, TResponse>(
        IAPICaller<TRequest, TResponse> caller, AfterErrorDetectionType errorDialogType, AfterInterruptionType afterInterruptionType)
        where TRequest : class where TResponse : class
    {
        var result = new TaskCompletionSource<TResponse?>(TaskCreationOptions.RunContinuationsAsynchronously);
        APIExecutor.Instance.Execute(
            caller, OnFinish, null, errorDialogType, afterInterruptionType);
        return result.Task;

        void OnFinish(APICore<TRequest, TResponse> call)
        {
            if (call.CurrentState == APIState.SuccessComplete) result.TrySetResult(call.Response);
            else result.TrySetException(new ServiceException(StatusCode, "API Error"));
        }
    }
}
