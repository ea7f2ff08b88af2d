namespace Velmo.Multiplay;

/// <summary>Why the chat's line has ended. The names are those of <see cref="DisconnectCause"/>, the numbers are not.</summary>
public enum ChatDisconnectCause
{
    None = 0,
    ExceptionOnConnect = 1,
    DisconnectByServerLogic = 2,
    DisconnectByServerReasonUnknown = 3,
    ServerTimeout = 4,
    ClientTimeout = 5,
    Exception = 6,
    InvalidAuthentication = 7,
    MaxCcuReached = 8,
    InvalidRegion = 9,
    OperationNotAllowedInCurrentState = 10,
    CustomAuthenticationFailed = 11,
    AuthenticationTicketExpired = 12,
    DisconnectByClientLogic = 13,
}
