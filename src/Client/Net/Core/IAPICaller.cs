namespace Velmo;

/// <summary>A call of the server as <see cref="APIExecutor"/> drives it.</summary>
public interface IAPICaller<TRequest, TResponse>
    where TRequest : class
    where TResponse : class
{
    /// <summary>Makes the call when those before it have ended.</summary>
    /// <returns>The call, whatever has become of it.</returns>
    APICore<TRequest, TResponse> Execute(
        APICore<TRequest, TResponse>.OnAPIEventHandler? onCallBackResponse = null, Action<APICoreParam>? prepare = null);

    /// <summary>The same ahead of all calls that wait, where the server has a road for it.</summary>
    APICore<TRequest, TResponse> ExecuteFirst(
        APICore<TRequest, TResponse>.OnAPIEventHandler? onCallBackResponse = null, Action<APICoreParam>? prepare = null);

    /// <summary>Adds one who is told how the call ended, after those before him.</summary>
    void AddCallback(APICore<TRequest, TResponse>.OnAPIEventHandler handler);

    void ClearCallBack();
}
