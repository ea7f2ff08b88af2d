namespace Velmo;

/// <summary>
/// The time of a live: where the ear is in the song, moved by what the player has set. It stands still with the music.
/// </summary>
public sealed class SongClock
{
    /// <summary>Milliseconds from the device to the ear. The song's position is the one that the device is being handed.</summary>
    public uint AudioLatency { get; set; }

    /// <summary>Seconds by which the live runs ahead.</summary>
    public float TimingAdjust { get; set; }

    /// <summary>Milliseconds, with fractions: whole ones make fast notes jerk.</summary>
    public double Position { get; set; }

    /// <summary>Seconds: a song at 1000 ms, heard 40 ms later, with an adjustment of 3 sixtieths is at 1.01.</summary>
    public float Time => MathF.Max(TimingAdjust + (float)(Position - AudioLatency) / 1000f, 0);

    /// <summary>Takes the position of a playing song. One that is gone leaves the clock where it was.</summary>
    public void Read(uint cueId)
    {
        if (SoundManager.Instance.GetPlayback(cueId) is { Status: not PlaybackStatus.Removed } playback) Position = playback.Time;
    }
}
