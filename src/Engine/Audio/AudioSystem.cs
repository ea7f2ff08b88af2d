namespace Velmo.Engine;

/// <summary>
/// All sound of the game. Call <see cref="Update"/> once a frame, on the main thread, where everything here belongs; mixing runs beside it.
/// </summary>
public sealed class AudioSystem : IDisposable
{
    private readonly Func<double> time;
    private readonly PacedTime pace;
    private readonly AudioClock clock = new();
    private readonly AudioPath[] paths;
    private readonly AudioFeeder feeder;
    private readonly AudioThread? thread;
    private readonly List<AudioPlayer> players = [];

    private AudioSystem(IAudioOutput output, Func<double> time, bool hasThread)
    {
        this.time = time;
        pace = new PacedTime(time);
        paths = [new SteadyPath(clock), new QuickPath(clock)];
        feeder = new AudioFeeder(paths, output, pace);
        foreach (AudioPath path in paths) path.MeasureLatency();
        if (hasThread) thread = new AudioThread(feeder);
        Update();
    }

    /// <summary>Seconds at the last update, which fixed the song times of this frame.</summary>
    public double Now { get; private set; }

    /// <summary>How fast everything sounds, and with it the time of songs. What is slower is deeper, too.</summary>
    public float Speed { get => pace.Speed; set => pace.Speed = value; }

    /// <summary>The control that each named cue follows; see <see cref="AudioPlayer.SetControl"/>. All others only know the player's volume.</summary>
    public IReadOnlyDictionary<string, string> VolumeControls { get; set; } = new Dictionary<string, string>();

    /// <summary>How loud named cues play at full volume, where that is not 1.</summary>
    public IReadOnlyDictionary<string, float> Volumes { get; set; } = new Dictionary<string, float>();

    /// <summary>Mixes inside <see cref="Update"/>, so that the same calls at the same times always give the same sound.</summary>
    /// <param name="time">Seconds; set by hand in a test.</param>
    public static AudioSystem Stepped(IAudioOutput output, Func<double> time) => new(output, time, hasThread: false);

    /// <summary>Plays on the device that the player has chosen for all programs, and stays with that choice when it changes.</summary>
    /// <param name="time">Seconds, monotonic; called from any thread.</param>
    public static AudioSystem OnDevice(Func<double> time)
    {
        SdlAudioOutput.StartDriver();
        return new AudioSystem(new SteadyAudioOutput(SdlAudioOutput.Open), time, hasThread: true);
    }

    public AudioPlayer CreatePlayer(string name)
    {
        var player = new AudioPlayer(this, name);
        players.Add(player);
        return player;
    }

    /// <summary>The playback of an id that a start gave.</summary>
    public AudioPlayback GetPlayback(uint id) => new(this, id);

    public LatencyEstimator CreateLatencyEstimator() => new(this, paths[(int)AudioRoute.Steady]);

    /// <summary>Moves clocks, playbacks and analysers on to this frame.</summary>
    public void Update()
    {
        Now = time();
        double now = pace.At(Now);
        if (thread is null) feeder.RunTo(now);
        clock.Update(now);
        foreach (AudioPath path in paths) path.Update();
        foreach (AudioPlayer player in players)
        {
            if (player.Analyzer is { } analyzer) analyzer.Heard = (long)clock.Heard;
        }
    }

    public void Dispose()
    {
        thread?.Dispose();
        feeder.Dispose();
        if (thread is not null) SdlAudioOutput.EndDriver();
    }

    internal AudioPlayback Start(AudioPlayer player, Cue cue)
    {
        Sound sound = cue.GetSound();
        if (thread is null) sound.Decoding.Wait();

        (int Start, int End) loop = cue.Loop.End == 0 && player.Loops ? (0, cue.Frames) : cue.Loop;
        long from = player.StartTime * AudioFormat.FramesPerMillisecond;
        int fade = player.HasFader ? player.FadeInTime * AudioFormat.FramesPerMillisecond : 0;
        uint id = paths[(int)player.Route].Playbacks.Start(player, cue, sound, from, loop, fade);
        if (player.Route == AudioRoute.Quick) Hurry();
        return new AudioPlayback(this, id);
    }

    internal void Stop(AudioPlayer player, int fadeTime)
    {
        foreach (AudioPath path in paths) path.Playbacks.StopAll(player, fadeTime * AudioFormat.FramesPerMillisecond);
    }

    internal void Stop(uint id) => PathOf(id).Playbacks.Stop(id);

    internal void Pause(AudioPlayer player)
    {
        foreach (AudioPath path in paths) path.Playbacks.Pause(player);
    }

    internal void Resume(AudioPlayer player, long? time)
    {
        foreach (AudioPath path in paths) path.Playbacks.Resume(player, time * AudioFormat.FramesPerMillisecond);
    }

    internal void ResumeAfter(AudioPlayer player, double seconds)
    {
        foreach (AudioPath path in paths) path.Playbacks.Resume(player, null, (long)(seconds * AudioFormat.SampleRate));
    }

    internal void Apply(AudioPlayer player)
    {
        foreach (AudioPath path in paths) path.Playbacks.Apply(player);
    }

    internal bool Has(AudioPlayer player, PlaybackStatus status)
    {
        foreach (AudioPath path in paths)
        {
            if (path.Playbacks.Has(player, status)) return true;
        }

        return false;
    }

    internal void Remove(AudioPlayer player)
    {
        Stop(player, 0);
        players.Remove(player);
    }

    internal PlaybackStatus GetStatus(uint id) => PathOf(id).Playbacks.Find(id)?.Status ?? PlaybackStatus.Removed;

    internal double GetTime(uint id) => GetPosition(id, PathOf(id).Handed) ?? 0;

    internal double GetHeardTime(uint id) => GetPosition(id, PathOf(id).Handed) - PathOf(id).Latency ?? 0;

    internal double GetHeardTimeAt(uint id, double moment) => GetPosition(id, PathOf(id).HandedAt(pace.At(moment))) - PathOf(id).Latency ?? 0;

    /// <summary>Mixes at once: a step later the device may have taken its next bite.</summary>
    private void Hurry()
    {
        if (thread is null) feeder.Step(pace.At(Now));
        else thread.Wake();
    }

    private double? GetPosition(uint id, double handed) =>
        PathOf(id).Playbacks.Find(id)?.PositionAt(handed) / AudioFormat.FramesPerMillisecond;

    private AudioPath PathOf(uint id) => paths[(int)PlaybackTable.RouteOf(id)];
}
