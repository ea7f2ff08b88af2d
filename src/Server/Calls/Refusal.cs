namespace Velmo.Server;

/// <summary>Why the server does not do what a call asks. Nothing of the call is stored.</summary>
internal sealed class Refusal(int status, string code, string message) : Exception(message)
{
    public int Status { get; } = status;

    public string Code { get; } = code;

    /// <summary>The session has ended or never was: the client signs in again.</summary>
    public static Refusal NoSession() =>
        new(StatusCodes.Status403Forbidden, ClientErrorInfomation.ERROR_CODE_INVALID_TOKEN, "This session is not known");

    public static Refusal Outdated(string code, string message) => new(StatusCodes.Status426UpgradeRequired, code, message);

    public static Refusal NotFound(string what) => new(StatusCodes.Status404NotFound, "not_found", $"There is no such {what}");

    public static Refusal BadRequest(string message) => new(StatusCodes.Status400BadRequest, "bad_request", message);

    public ClientErrorResponse ToRecord() => new() { HttpStatus = (uint)Status, ErrorCode = Code, ErrorMessage = Message };
}
