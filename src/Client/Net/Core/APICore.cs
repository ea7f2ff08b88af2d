using System.Collections;

namespace Velmo;

/// <summary>
/// One call of the server with its records. It ends in a fixed order: headers of the reply, outcome, decoding, then the events
/// <see cref="OnAPIPrepareReponse"/>, <see cref="OnAPICallBackReponse"/> and <see cref="OnAPICompleted"/>.
/// </summary>
public sealed partial class APICore<TRequest, TResponse>(Func<string> server, string? path, Method method, TRequest? request = null)
    : APICoreParam(server, path, method)
    where TRequest : class
    where TResponse : class
{
    public delegate void OnAPIEventHandler(APICore<TRequest, TResponse> apiCore);

    /// <summary>The last event.</summary>
    public event OnAPIEventHandler? OnAPICompleted;

    /// <summary>The result is there.</summary>
    public event OnAPIEventHandler? OnAPICallBackReponse;

    /// <summary>A reply has been read, or there was none; the result is still to come.</summary>
    public event OnAPIEventHandler? OnAPIPrepareReponse;

    public TRequest? Request { get; } = request;

    /// <summary>None before a good reply, and for one without a body.</summary>
    public TResponse? Response { get; private set; }

    /// <summary>Whether a good reply holds what the game needs of it. One that does not counts as garbage.</summary>
    public Func<TResponse?, bool>? IsUsable { get; set; }

    public override bool OpensSession => Request is UserAuthRequest;

    internal override IEnumerator SendRequest(Action<APICoreParam> onEnd)
    {
        Task servers = EnvironmentConfig.FindServers();
        while (!servers.IsCompleted) yield return null;
        if (!TrySend())
        {
            Complete(APIState.SentFailed, null);
            onEnd(this);
            yield break;
        }

        CurrentState = APIState.WaitResponse;
        yield return HttpInfo.WaitForResponse();

        if (!IsStub) TakeHeaders();
        APIState outcome = Classify(HttpInfo.ResultInfo!);
        ClientErrorResponse? error = null;
        if (outcome == APIState.Reveived)
        {
            CurrentState = APIState.Reveived;
            Task<TResponse?> reading = ReadResponse();
            while (!reading.IsCompleted) yield return null;
            outcome = TakeResponse(reading);
        }
        else if (!IsStub)
        {
            Log(HttpInfo.ResultInfo!);
            if (outcome == APIState.HttpClientError) (outcome, error) = ReadError();
        }

        CurrentState = outcome;
        Raise(OnAPIPrepareReponse);
        Complete(outcome, error);
        onEnd(this);
    }

    internal override void GiveUp()
    {
        AfterErrorDetaction = AfterErrorDetectionType.Through;
        Complete(APIState.Interrupted, null);
    }

    private APIState TakeResponse(Task<TResponse?> reading)
    {
        if (reading.IsCompletedSuccessfully)
        {
            if (IsUsable == null || IsUsable(reading.Result))
            {
                Response = reading.Result;
                return APIState.Complete;
            }

            LogUtility.LogErrorNoPrefix("{0} was answered without what the game needs", LogName);
            return APIState.ResponseDeserializeFailed;
        }

        LogUtility.LogErrorNoPrefix("{0}", LogName);
        LogUtility.LogException(reading.Exception!.GetBaseException());
        return APIState.ResponseDeserializeFailed;
    }

    private void Complete(APIState outcome, ClientErrorResponse? error)
    {
        bool isSuccess = outcome == APIState.Complete;
        ErrorCause = outcome;
        Result = new APIResult(isSuccess ? APIState.SuccessComplete : outcome, error);
        CurrentState = isSuccess ? APIState.SuccessComplete : APIState.FailedComplete;
        Raise(OnAPICallBackReponse);
        Raise(OnAPICompleted);
    }

    /// <summary>Whoever listens is called, whatever happens to the others: the next call waits for the last event.</summary>
    private void Raise(OnAPIEventHandler? handlers) => Safely.Raise(handlers, handler => handler(this));
}
