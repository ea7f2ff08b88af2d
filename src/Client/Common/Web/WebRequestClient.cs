using System.Collections;

namespace Kt;

/// <summary>The game's one road over HTTP: sets a request up, waits for it, and tells how it ended.</summary>
public sealed class WebRequestClient
{
    /// <summary>Seconds of real time without a single byte after which a request is given up.</summary>
    public const float TIMEOUT_SECOND = 60;

    private HttpRequest? www;

    /// <summary>None before the first request and after <see cref="Close"/>.</summary>
    public HttpResult? ResultInfo { get; private set; }

    public byte[] ResponseBytes => www?.Data ?? [];

    /// <summary>None when the reply broke off or was given up: whoever tries again comes as before.</summary>
    public IReadOnlyDictionary<string, string>? ResponseHeaders => www is { IsDone: true, IsNetworkError: false } ? www.ReplyHeaders : null;

    /// <summary>0 to 1, and 0 after an error.</summary>
    public float Progress => www is null || www.IsHttpError || www.IsNetworkError ? 0 : www.Progress;

    /// <param name="method">The verb.</param>
    /// <param name="body">None sends none.</param>
    /// <param name="downloadHandler">None gathers the reply in <see cref="ResponseBytes"/>.</param>
    public void SetUpRequest(
        string url, string method, byte[]? body = null, IReadOnlyDictionary<string, string>? headers = null, IDownloadHandler? downloadHandler = null)
    {
        ResultInfo ??= new HttpResult();
        www = new HttpRequest(url, method) { Body = body, Handler = downloadHandler };
        if (headers is null) return;
        foreach ((string name, string value) in headers) www.SetHeader(name, value);
    }

    public void Get(string url, IReadOnlyDictionary<string, string>? headers = null) => SetUpRequest(url, "GET", null, headers);

    public void Get(string url, IDownloadHandler downloadHandler) => SetUpRequest(url, "GET", downloadHandler: downloadHandler);

    public void SendRequest() => www!.Send();

    /// <summary>For a routine.</summary>
    /// <param name="onProgress">Called whenever bytes have come, and once at the end.</param>
    public IEnumerator WaitForResponse(Action<WebRequestClient, float>? onProgress = null)
    {
        HttpRequest request = www!;
        double lastMove = Time.RealtimeSinceStartup;
        float lastProgress = 0;
        while (!request.IsDone)
        {
            float progress = request.Progress;
            if (progress != lastProgress)
            {
                (lastProgress, lastMove) = (progress, Time.RealtimeSinceStartup);
                onProgress?.Invoke(this, progress);
            }
            else if (Time.RealtimeSinceStartup - lastMove >= TIMEOUT_SECOND)
            {
                request.Abort();
                ResultInfo!.SetStatus(HttpResult.Status.Timeout);
                LogUtility.LogError("No byte came for {0} seconds: the request was given up.", TIMEOUT_SECOND);
                yield break;
            }

            yield return null;
        }

        ParseStatusCode(request);
        if (request.IsNetworkError) LogUtility.LogError("Failure: {0}", request.Error);
        ResultInfo!.SetErrorMessage(request.Error);
        onProgress?.Invoke(this, lastProgress);
    }

    /// <summary>Breaks the transfer off. Whoever waits for it goes on with an error.</summary>
    public void Abort() => www?.Abort();

    /// <summary>Frees the request, which may still be under way, and forgets the result.</summary>
    public void Close()
    {
        www?.Dispose();
        www = null;
        ResultInfo = null;
    }

    private void ParseStatusCode(HttpRequest request)
    {
        if (request.StatusCode == 0 && request.Error.Length == 0 && request.Address.StartsWith("file:", StringComparison.Ordinal))
        {
            ResultInfo!.SetStatus(HttpResult.Status.Success);
            return;
        }

        ResultInfo!.SetStatus(HttpResult.Status.Exception);
        if (!request.IsNetworkError) ResultInfo.SetHttpStatus(request.StatusCode, request.Error);
    }
}
