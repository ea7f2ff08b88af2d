namespace Kt;

/// <summary>How an exchange ended.</summary>
public sealed class HttpResult
{
    /// <summary>The first five follow the hundreds of the HTTP status.</summary>
    public enum Status
    {
        None, Informational, Success, Redirection, ClientError, ServerError, Timeout, ConnectionError, Exception, WebException, Interrupted,
    }

    public Status HttpStatus { get; private set; }

    /// <summary>0 without a reply.</summary>
    public int StatusCode { get; private set; }

    public string StatusMessage { get; private set; } = "";

    public string ErrorMessage { get; private set; } = "";

    /// <summary>A code beyond 100 to 599 leaves the status as it is.</summary>
    public void SetHttpStatus(int statusCode, string statusMessage)
    {
        (StatusCode, StatusMessage) = (statusCode, statusMessage);
        if (statusCode / 100 is >= 1 and <= 5 and int hundreds) HttpStatus = (Status)hundreds;
    }

    public void SetResult(Status status, int statusCode, string statusMessage, string errorMessage) =>
        (HttpStatus, StatusCode, StatusMessage, ErrorMessage) = (status, statusCode, statusMessage, errorMessage);

    public void SetStatus(Status status) => HttpStatus = status;

    public void SetErrorMessage(string message) => ErrorMessage = message;
}
