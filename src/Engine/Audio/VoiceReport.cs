namespace Velmo.Engine;

/// <summary>
/// What a voice tells the game. Position and frame belong together: from there on the position follows from the frames that the device
/// has taken.
/// </summary>
internal readonly record struct VoiceReport(int Voice, uint Id, int Turn, VoiceEvent Event, long Frame = 0, long Position = 0);

internal enum VoiceEvent
{
    /// <summary>Its first sample was mixed.</summary>
    Sounds,

    /// <summary>It is ready, and holds still because it was paused.</summary>
    Holds,

    Ended,
}
