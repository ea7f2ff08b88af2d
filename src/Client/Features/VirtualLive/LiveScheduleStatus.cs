namespace Velmo;

/// <summary>How far one performance of a concert is.</summary>
public enum LiveScheduleStatus
{
    none = 0,
    end = 1,
    live = 2,

    /// <summary>The doors are open.</summary>
    open = 3,

    /// <summary>The doors are still closed.</summary>
    ready = 4,
}
