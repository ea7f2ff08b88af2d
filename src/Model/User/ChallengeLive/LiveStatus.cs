namespace Velmo;

/// <summary>Whether a live is over or still running.</summary>
public enum LiveStatus
{
    cleared = 0,
    start = 1,
}
