namespace Velmo.Engine;

/// <summary>What the game knows of one voice of the mixer.</summary>
internal sealed class PlaybackSlot
{
    private double position;
    private double? frame;

    public uint Id { get; private set; }

    public AudioPlayer? Player { get; private set; }

    public Cue? Cue { get; private set; }

    /// <summary>Whether it goes on until it is stopped.</summary>
    public bool Loops { get; private set; }

    public PlaybackStatus Status { get; private set; } = PlaybackStatus.Removed;

    public bool IsPaused { get; private set; }

    /// <summary>Stopped, but its voice still fades.</summary>
    public bool IsFading { get; private set; }

    /// <summary>The voice is taken, perhaps by the last milliseconds of a removed playback.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>How often it was resumed.</summary>
    public int Turn { get; private set; }

    public void Start(uint id, AudioPlayer player, Cue cue, bool loops, long startFrame)
    {
        Id = id;
        Player = player;
        Cue = cue;
        Loops = loops;
        Status = PlaybackStatus.Preparing;
        IsPaused = IsFading = false;
        IsBusy = true;
        Turn = 0;
        Hold(startFrame);
    }

    /// <summary>Where it stands, in frames from the beginning of the cue; a loop counts on.</summary>
    /// <param name="handed">The frame of the mix that the device is being handed.</param>
    public double PositionAt(double handed) => frame is null ? position : position + Math.Max(0, handed - frame.Value);

    public void Pause(double handed)
    {
        Hold(PositionAt(handed));
        IsPaused = true;
    }

    /// <summary>Goes on from whole frames, so that clock and sound agree to the sample.</summary>
    public long Resume(long? from)
    {
        Hold(from ?? Math.Round(position));
        IsPaused = false;
        Turn++;
        return (long)position;
    }

    public void Stop(bool fades)
    {
        IsFading = true;
        if (!fades) Status = PlaybackStatus.Removed;
    }

    public void Hear(in VoiceReport report, double handed)
    {
        if (report.Id != Id) return;
        switch (report.Event)
        {
            case VoiceEvent.Sounds when report.Turn == Turn && !IsPaused:
                // Usually both agree. After a gap the time stands still until the sound has caught up with what was told already.
                position = PositionAt(handed);
                frame = report.Frame + (position - report.Position);
                goto default;
            case VoiceEvent.Ended:
                Status = PlaybackStatus.Removed;
                IsBusy = false;
                Player = null;
                Cue = null;
                break;
            default:
                if (Status == PlaybackStatus.Preparing) Status = PlaybackStatus.Playing;
                break;
        }
    }

    private void Hold(double at)
    {
        position = at;
        frame = null;
    }
}
