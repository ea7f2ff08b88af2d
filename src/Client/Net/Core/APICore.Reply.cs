/*
 * Turns what came back from the server into what the game works with: header values, an APIState,
 * an error record or the response. Classify judges by the HTTP result alone, and ReadError refines
 * a client error by the code in its body. Error and response bodies both pass through Decode,
 * which expects encrypted binary records from the server and plain JSON from a stub.
 */
namespace Velmo;

public sealed partial class APICore<TRequest, TResponse>
{
    /// <summary>Replies from this size on are read on another thread: the master data alone would cost several frames.</summary>
    private const int LargeReply = 16_384;

    private void TakeHeaders()
    {
        if (HttpInfo.ResponseHeaders is not { } headers) return;
        // A missing or empty header leaves the present token, or bonus status, as it was.
        if (headers.GetValueOrDefault("X-Session-Token") is { Length: > 0 } token) APIManager.Instance.SessionToken = token;
        if (headers.GetValueOrDefault("X-Login-Bonus-Status") is { Length: > 0 } bonus)
            UserDataManager.LoginBonusStatus = bool.TryParse(bonus, out bool isWaiting) && isWaiting;
    }

    /// <summary>
    /// A 503 means maintenance only from the real server; from a stub it is an ordinary server
    /// error.
    /// </summary>
    private APIState Classify(HttpResult result) => result.HttpStatus switch
    {
        HttpResult.Status.Success => APIState.Reveived,
        HttpResult.Status.ClientError => APIState.HttpClientError,
        HttpResult.Status.ServerError => result.StatusCode == 503 && !IsStub ? APIState.ServerMaintenance : APIState.HttpServerError,
        HttpResult.Status.Timeout => APIState.Timeout,
        HttpResult.Status.ConnectionError => APIState.ConnectionFailed,
        HttpResult.Status.Interrupted => APIState.Interrupted,
        _ => APIState.UnknownFailed,
    };

    private void Log(HttpResult result)
    {
        if (result.StatusCode == 503) return;
        string format = result.HttpStatus == HttpResult.Status.ClientError ? "[Response]{0} {1} {2} ({3})" : "{0} {1} {2} ({3})";
        LogUtility.LogErrorNoPrefix(format, result.StatusCode, CallMethod, LogName, result.HttpStatus);
    }

    /// <summary>What the server says about a refused call, and what that means for the game.</summary>
    private (APIState Outcome, ClientErrorResponse? Error) ReadError()
    {
        try
        {
            // An empty body gives no details, so the refusal stays a plain HttpClientError. A body
            // that cannot be decoded ends the same way through the catch, but is logged.
            if (Decode<ClientErrorResponse>(HttpInfo.ResponseBytes, APIManager.Instance.Crypt) is not { } error) return (APIState.HttpClientError, null);
            // A code counts only together with its status: the one for a banned user under 400
            // falls through to HttpClientError. For 426 any code will do.
            APIState outcome = (HttpInfo.ResultInfo!.StatusCode, error.ErrorCode) switch
            {
                (400, ClientErrorInfomation.ERROR_CODE_CHEAT) => APIState.Cheat,
                (403, ClientErrorInfomation.ERROR_CODE_BANNED_USER) => APIState.BannedUser,
                (403, ClientErrorInfomation.ERROR_CODE_CS_INSPECTING) => APIState.CSInspecting,
                (403, ClientErrorInfomation.ERROR_CODE_INVALID_TOKEN) => APIState.InvalidToken,
                (426, _) => APIState.UpdateDataRequired,
                _ => APIState.HttpClientError,
            };
            if (outcome == APIState.UpdateDataRequired) CurrentAppState = AppState.UpdateDataVersion;
            // Until LoginCompleted has run, IsLogin is false and the token is kept.
            if (outcome == APIState.InvalidToken && UserAccountManager.Instance.IsLogin) APIManager.Instance.SessionToken = "";
            return (outcome, error);
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            return (APIState.HttpClientError, null);
        }
    }

    private Task<TResponse?> ReadResponse()
    {
        byte[] reply = HttpInfo.ResponseBytes;
        // Fetched here, so that the other thread need not touch APIManager.
        AESCrypt crypt = APIManager.Instance.Crypt;
        // 16,383 bytes are still decoded at once, 16,384 are not.
        if (reply.Length >= LargeReply) return OtherThreads.Do(() => Decode<TResponse>(reply, crypt));
        try
        {
            return Task.FromResult(Decode<TResponse>(reply, crypt));
        }
        catch (Exception exception)
        {
            // Puts the failure into the task, so it shows when the task is awaited and not as a
            // throw from this method.
            return Task.FromException<TResponse?>(exception);
        }
    }

    private T? Decode<T>(byte[] reply, AESCrypt crypt) where T : class
    {
        // No content is not an error: the result is null, whereas a failed decryption throws.
        if (reply.Length == 0) return null;
        if (IsStub) return JsonSerializer.FromJson<T>(TextUtility.ByteArrayToString(reply));
        byte[] record = crypt.DecryptBytes(reply) ?? throw new InvalidDataException("The reply cannot be decrypted");
        return BinarySerializer.Deserialize<T>(record);
    }
}
