namespace Velmo.Service;

/// <summary>A call that somebody awaits has failed.</summary>
public sealed class ServiceException(int httpStatusCode, string message) : Exception(message)
{
    public int HttpStatusCode { get; } = httpStatusCode;
}
