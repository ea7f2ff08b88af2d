namespace Velmo;

/// <summary>Makes the calls of the server, one at a time, and knows the session.</summary>
public sealed partial class APIManager : SingletonComponent<APIManager>
{
    private readonly Dictionary<string, APICoreParam> executingAPI = [];
    private readonly List<APICoreParam> serialAPIExecuteQueue = [];
    private int running;

    /// <summary>The cipher of all bodies, and of the asset catalogue.</summary>
    public AESCrypt Crypt { get; private set; } = null!;

    /// <summary>None or empty without a session.</summary>
    public string? SessionToken { get; set; }

    /// <summary>Calls that are running or wait.</summary>
    public int ExecuteAPICount => executingAPI.Count;

    /// <summary>Calls that wait.</summary>
    public int ExecuteSerialAPICount => serialAPIExecuteQueue.Count;

    public static AESCrypt CreateCrypt() => Settings.Current.Messages.CreateCrypt();

    /// <summary>Makes a call when those before it have ended. With none before it, the request is on its way when this returns.</summary>
    /// <returns>The id by which one can ask whether the call has ended.</returns>
    public string CallAPI(APICoreParam core) => Enqueue(core, serialAPIExecuteQueue.Count);

    /// <summary>Makes a call ahead of those that wait.</summary>
    public string CallAPIFirst(APICoreParam core) => Enqueue(core, 0);

    /// <summary>Answers a call from a file that came with the game, beside the calls of the server.</summary>
    public string CallStubAPI(APICoreParam core)
    {
        executingAPI[core.ApiID] = core;
        Start(core);
        return core.ApiID;
    }

    /// <summary>Tries a failed call again, ahead of those that wait.</summary>
    public void CallRetry(APICoreParam core)
    {
        core.ResetStatus();
        CallAPIFirst(core);
    }

    public bool IsExecutingAPI(string apiId) => executingAPI.ContainsKey(apiId);

    /// <summary>Whether any call is running or waits.</summary>
    public bool IsExecutingSerialAPI() => executingAPI.Count > 0;

    /// <summary>Whether another call than this one is on its way.</summary>
    public bool IsExecutingSerialAPI(string ignoreApiId) =>
        executingAPI.Values.Any(call => call.ApiID != ignoreApiId && call.CurrentState is APIState.Sent or APIState.WaitResponse);

    protected override void OnInitialize() => Crypt = CreateCrypt();

    private string Enqueue(APICoreParam core, int place)
    {
        executingAPI[core.ApiID] = core;
        serialAPIExecuteQueue.Insert(place, core);
        StartNext();
        return core.ApiID;
    }

    private void StartNext()
    {
        if (running > 0 || serialAPIExecuteQueue.Count == 0 || MustWaitForSession(serialAPIExecuteQueue[0])) return;
        APICoreParam next = serialAPIExecuteQueue[0];
        serialAPIExecuteQueue.RemoveAt(0);
        Start(next);
    }

    private void Start(APICoreParam core)
    {
        running++;
        StartRoutine(core.SendRequest(OnAPICompleted));
    }

    private void OnAPICompleted(APICoreParam core)
    {
        running--;
        EndSignIn(core);
        StartNext();

        // A listener may have sent it again already.
        if (core.IsFinished) executingAPI.Remove(core.ApiID);
    }
}
