namespace Velmo;

/// <summary>How the player hears of a failed call.</summary>
public enum AfterErrorDetectionType
{
    /// <summary>A dialog with one button.</summary>
    Ok = 0,

    /// <summary>A dialog that offers to try again.</summary>
    RetryCancel = 1,

    /// <summary>Not at all: whoever made the call deals with it.</summary>
    Through = 2,
}
