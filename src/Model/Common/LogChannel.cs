namespace Kt;

/// <summary>Where a line of the log belongs.</summary>
public enum LogChannel
{
    Information,
    Warning,
    Error,
}
