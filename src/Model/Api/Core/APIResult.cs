namespace Velmo;

/// <summary>How a call has ended.</summary>
public sealed class APIResult(APIState state, ClientErrorResponse? error)
{
    public APIState State { get; } = state;

    /// <summary>Always there; holds a response only when the server refused the call and said why.</summary>
    public ClientErrorInfomation ClientErrorInfo { get; } = new() { Response = error };
}
