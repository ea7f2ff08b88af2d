using System.Reflection;

namespace Velmo;

/// <summary>
/// The base of all calls. A call names its entry in <see cref="Endpoints"/>, the record that it sends and the values of its path behind
/// the player's id. After a success the player's data are up to date before anybody is told.
/// </summary>
/// <param name="request">None for calls that say everything in their path.</param>
public abstract class APICaller<TRequest, TResponse>(Endpoint<TRequest, TResponse> endpoint, TRequest? request = null, params object[] values)
    : IAPICaller<TRequest, TResponse>
    where TRequest : class
    where TResponse : class
{
    private static readonly FieldInfo? UpdatedResources = typeof(TResponse).GetField(nameof(SuiteUserCommonResponse.updatedResources));

    private readonly List<APICore<TRequest, TResponse>.OnAPIEventHandler> onFinishAPI = [];

    /// <summary>Holds a secret in its address or record.</summary>
    protected virtual bool IsSecret => false;

    /// <summary>What stands behind the path of the table.</summary>
    protected virtual string Query => "";

    public APICore<TRequest, TResponse> Execute(
        APICore<TRequest, TResponse>.OnAPIEventHandler? onCallBackResponse = null, Action<APICoreParam>? prepare = null)
    {
        APICore<TRequest, TResponse> core = Create(endpoint, values, onCallBackResponse, prepare);
        if (core.IsStub) APIManager.Instance.CallStubAPI(core);
        else APIManager.Instance.CallAPI(core);
        return core;
    }

    public virtual APICore<TRequest, TResponse> ExecuteFirst(
        APICore<TRequest, TResponse>.OnAPIEventHandler? onCallBackResponse = null, Action<APICoreParam>? prepare = null) =>
        Execute(onCallBackResponse, prepare);

    public void AddCallback(APICore<TRequest, TResponse>.OnAPIEventHandler handler) => onFinishAPI.Add(handler);

    public void ClearCallBack() => onFinishAPI.Clear();

    protected static T OrEmpty<T>(T? request) where T : new()
    {
        if (request is null) LogUtility.LogError("requestが見つからない");
        return request ?? new T();
    }

    /// <summary>Proves who asks, for calls whose entry names a header for it.</summary>
    protected virtual string CreateVerifyToken() => "";

    /// <summary>Whether a good reply holds what the next step needs.</summary>
    protected virtual bool IsUsable(TResponse? response) => true;

    /// <summary>Takes over what a good reply brings: by itself, the changes of the player's data.</summary>
    protected virtual void OnSuccess(TResponse response)
    {
        if (UpdatedResources?.GetValue(response) is UserDataAll changes) UserDataManager.Instance.UpdateAll(changes);
    }

    protected APICore<TRequest, TResponse> Create(
        Endpoint<TRequest, TResponse> road, object[] places, APICore<TRequest, TResponse>.OnAPIEventHandler? onCallBackResponse, Action<APICoreParam>? prepare)
    {
        var core = new APICore<TRequest, TResponse>(ServerOf(road.Road), CreatePath(road, places), road.Method, request)
        {
            IsStub = road.Road == EndpointRoad.Stub,
            IsUsable = IsUsable,
            SecretName = IsSecret ? road.Path : null,
            OptionalRequestHeader = road.TokenHeader == null ? null : new Dictionary<string, string> { [road.TokenHeader] = CreateVerifyToken() },
        };
        core.OnAPICallBackReponse += TakeOver;
        foreach (var handler in onFinishAPI) core.OnAPICallBackReponse += handler;
        core.OnAPICallBackReponse += onCallBackResponse;
        prepare?.Invoke(core);
        return core;
    }

    /// <summary>None when a value cannot be a piece of a path; the call then fails without being sent.</summary>
    private string? CreatePath(Endpoint road, object[] places) =>
        Safely.Ask<string?>(() => road.PathFor(road.Player == PlayerId.None ? places : [IdOf(road.Player), .. places]) + Query, null);

    private static long IdOf(PlayerId player) => player switch
    {
        PlayerId.Account => UserAccountManager.Instance.Data.UserId,
        PlayerId.Registration => UserDataManager.Instance.RegistrationId,
        _ => UserDataManager.Instance.GamedataId,
    };

    private static Func<string> ServerOf(EndpointRoad road) => road switch
    {
        EndpointRoad.Information => static () => EnvironmentConfig.InformationServerUrlBase,
        EndpointRoad.Stub => static () => new Uri(Path.Join(Engine.Folders.Package, "Resources", "Stub/")).AbsoluteUri,
        _ => static () => EnvironmentConfig.ApiUrlBase,
    };

    private void TakeOver(APICore<TRequest, TResponse> apiCore)
    {
        if (apiCore is { CurrentState: APIState.SuccessComplete, Response: { } response }) OnSuccess(response);
    }
}
