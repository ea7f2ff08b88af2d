using System.Collections;

namespace Velmo;

/// <summary>One call of the server, whatever its records: what it asks for, how far it is, and what a failure leads to.</summary>
public abstract class APICoreParam
{
    private static uint apiindex;

    private readonly Func<string> server;
    private readonly string? path;

    /// <param name="server">Asked for when the call starts, since the first call of a launch waits until the server is found.</param>
    /// <param name="path">None is refused: the call fails without being sent.</param>
    protected APICoreParam(Func<string> server, string? path, Method method)
    {
        (this.server, this.path) = (server, path);
        CallMethod = method;
        ApiID = $"{Name}-{apiindex++}";
    }

    /// <summary>The address.</summary>
    public string Name => server() + path;

    public Method CallMethod { get; }

    /// <summary>Stays the same when the call is tried again.</summary>
    public string ApiID { get; }

    public APIState CurrentState { get; protected set; }

    public AppState CurrentAppState { get; protected set; }

    /// <summary>None before the call has ended.</summary>
    public APIResult? Result { get; protected set; }

    /// <summary>The outcome before <see cref="CurrentState"/> became plain success or failure.</summary>
    public APIState ErrorCause { get; protected set; }

    public AfterErrorDetectionType AfterErrorDetaction { get; set; }

    public AfterInterruptionType AfterInterruption { get; set; }

    /// <summary>Runs when the player gives the failed call up.</summary>
    public Action? OnInterruption { get; set; }

    public bool ShowIndicator { get; set; }

    /// <summary>Whether the player can go on tapping meanwhile.</summary>
    public bool EnableExecutingTap { get; set; } = true;

    public ApiErrorHandlingMessageChangeHandler? ErrorHandlingMessageChange { get; set; }

    /// <summary>Answered by a file that came with the game.</summary>
    public bool IsStub { get; init; }

    /// <summary>Sent after the headers of every call.</summary>
    public IReadOnlyDictionary<string, string>? OptionalRequestHeader { get; init; }

    /// <summary>Written to the log in place of an address that holds a secret. Such a call leaves this machine only under TLS.</summary>
    public string? SecretName { get; init; }

    /// <summary>Signs the player in, and so waits for no session.</summary>
    public abstract bool OpensSession { get; }

    public WebRequestClient HttpInfo { get; } = new();

    public bool IsFinished => CurrentState is APIState.SuccessComplete or APIState.FailedComplete;

    protected bool HasPath => path != null;

    protected string LogName => SecretName ?? Name;

    /// <summary>Prepares another try of the same call.</summary>
    public void ResetStatus()
    {
        (CurrentState, CurrentAppState) = (APIState.Ready, AppState.OK);
        HttpInfo.Close();
    }

    /// <summary>A routine that makes the call and tells everyone how it ended, its starter last.</summary>
    internal abstract IEnumerator SendRequest(Action<APICoreParam> onEnd);

    /// <summary>Ends a call that has not begun, without a word to the player.</summary>
    internal abstract void GiveUp();
}
