/*
 * Numbers the states of a server call, from ready through sending and receiving to its outcomes;
 * an APIResult carries one of them.
 */
namespace Velmo;

/// <summary>Where a call to the server stands.</summary>
public enum APIState
{
    /// <summary>
    /// Values are written out, so moving a line renumbers nothing.
    /// </summary>
    Ready = 0,
    ConnectionFailed = 1,
    Sent = 2,
    SentFailed = 3,
    Timeout = 4,
    WaitResponse = 5,
    Interrupting = 6,
    Interrupted = 7,
    Reveived = 8,
    ReceiveFailed = 9,
    HttpClientError = 10,
    HttpServerError = 11,
    ServerMaintenance = 12,
    ResponseDeserializeFailed = 13,
    UnknownFailed = 14,
    Complete = 15,
    FailedComplete = 16,
    SuccessComplete = 17,
    UpdateRequired = 18,
    UpdateDataRequired = 19,
    Cheat = 20,
    BannedUser = 21,
    CSInspecting = 22,
    InvalidToken = 23,
}
