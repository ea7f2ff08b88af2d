namespace Velmo.Engine;

public enum PlaybackStatus
{
    /// <summary>Its sound is not ready yet.</summary>
    Preparing,

    /// <summary>It sounds, or is paused.</summary>
    Playing,

    /// <summary>It has ended or was stopped, or never was.</summary>
    Removed,
}
