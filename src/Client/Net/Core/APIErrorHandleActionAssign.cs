namespace Velmo;

/// <summary>Looks at a failed call before the player hears of it. None leaves everything as it is.</summary>
public delegate APIErrorHandleActionAssign? ApiErrorHandlingMessageChangeHandler(WebRequestClient httpInfo, ClientErrorInfomation clientErrorInfo);

/// <summary>How one failure is told instead of the usual way.</summary>
/// <param name="Message">A text as it stands; without one the usual text is shown.</param>
public sealed record APIErrorHandleActionAssign(string? Message, AfterErrorDetectionType ErrorDetectionType, AfterInterruptionType InterruptionType);
