namespace Velmo;

/// <summary>Refusals of a move that the player reads in other words than those of a broken line.</summary>
internal static class InheritFailures
{
    /// <summary>The server's status when there are no such data.</summary>
    public const int Unknown = 404;

    private const int Wrong = 403;

    /// <summary>That there are no such data is an answer, too.</summary>
    public static APIErrorHandleActionAssign? Silent(WebRequestClient reply, ClientErrorInfomation error) =>
        reply.ResultInfo?.StatusCode == Unknown ? new(null, AfterErrorDetectionType.Through, AfterInterruptionType.Stay) : null;

    public static ApiErrorHandlingMessageChangeHandler Tell(string unknownKey, string? wrongKey = null) => (reply, _) =>
    {
        string? key = reply.ResultInfo?.StatusCode switch
        {
            Unknown => unknownKey,
            Wrong => wrongKey,
            _ => null,
        };
        return key is null ? null : new(WordingManager.Get(key), AfterErrorDetectionType.Ok, AfterInterruptionType.Stay);
    };
}
