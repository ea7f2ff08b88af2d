namespace Velmo;

/// <summary>Where the player goes after giving up a failed call.</summary>
public enum AfterInterruptionType
{
    Stay = 0,

    /// <summary>Back to the title.</summary>
    Restart = 1,
}
