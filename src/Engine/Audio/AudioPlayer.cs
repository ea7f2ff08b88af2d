namespace Velmo.Engine;

/// <summary>
/// Starts cues and keeps its settings from one start to the next. It may sound many cues at once. Settings count for later starts; a
/// changed volume reaches what sounds already with <see cref="Apply"/>.
/// </summary>
public sealed class AudioPlayer : IDisposable
{
    private readonly AudioSystem system;
    private readonly Dictionary<string, float> controls = [];
    private PlayerStatus outcome;
    private AudioPlayback newest;

    internal AudioPlayer(AudioSystem system, string name)
    {
        this.system = system;
        Name = name;
    }

    public string Name { get; }

    public Cue? Cue { get; set; }

    /// <summary>Cues that begin with it and stay in step, such as the instruments of a band.</summary>
    public Cue[] Layers { get; set; } = [];

    /// <summary>So many of the layers are heard. A part of one plays softly.</summary>
    public float HeardLayers { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>Where a start begins, in milliseconds.</summary>
    public long StartTime { get; set; }

    /// <summary>Repeats the whole cue until it is stopped. A cue with a loop of its own does so anyway.</summary>
    public bool Loops { get; set; }

    /// <summary>With a fader a new start fades the old sound out while the new one fades in, and a stop fades out.</summary>
    public bool HasFader { get; set; }

    /// <summary>In milliseconds, for players with a fader.</summary>
    public int FadeInTime { get; set; }

    /// <inheritdoc cref="FadeInTime"/>
    public int FadeOutTime { get; set; }

    public AudioRoute Route { get; set; }

    /// <summary>Hears all that the player sounds. One analyser may listen to several players, all on the steady route.</summary>
    public AudioAnalyzer? Analyzer { get; set; }

    public PlayerStatus Status =>
        system.Has(this, PlaybackStatus.Playing) ? PlayerStatus.Playing
        : system.Has(this, PlaybackStatus.Preparing) ? PlayerStatus.Preparing
        : outcome;

    /// <summary>Milliseconds that the newest sound has played, its start time included; 0 when it is gone.</summary>
    public double Time => newest.Time;

    /// <summary>Turns those sounds up and down that follow a control, from 0 to 1. Like the volume it is a setting.</summary>
    public void SetControl(string control, float value) => controls[control] = value;

    /// <summary>Starts the cue. Without one nothing sounds and the status tells of an error.</summary>
    public AudioPlayback Start()
    {
        if (HasFader) system.Stop(this, FadeOutTime);
        outcome = Cue is null ? PlayerStatus.Error : PlayerStatus.PlayEnd;
        newest = Cue is null ? default : system.Start(this, Cue);
        foreach (Cue layer in Layers) system.Start(this, layer);
        return newest;
    }

    public void Stop()
    {
        outcome = PlayerStatus.Stop;
        system.Stop(this, HasFader ? FadeOutTime : 0);
    }

    public void Pause() => system.Pause(this);

    /// <summary>Lets what was paused go on where it stood. Sounds started in between are left alone.</summary>
    public void Resume() => system.Resume(this, null);

    /// <summary>Lets what was paused go on as if it had sounded for so many seconds meanwhile: what is over by now is not heard again.</summary>
    public void ResumeAfter(double seconds) => system.ResumeAfter(this, seconds);

    /// <summary>Lets what was paused go on from a given time, in milliseconds, with that very sample.</summary>
    public void ResumeAt(long time) => system.Resume(this, time);

    /// <summary>Hands the volume to all that the player sounds.</summary>
    public void Apply() => system.Apply(this);

    /// <summary>Ends all that it sounds.</summary>
    public void Dispose() => system.Remove(this);

    internal float VolumeOf(Cue cue)
    {
        int layer = Array.IndexOf(Layers, cue);
        if (layer >= 0) return Volume * Math.Clamp(HeardLayers - layer, 0, 1);
        float volume = Volume * system.Volumes.GetValueOrDefault(cue.Name, 1);
        return system.VolumeControls.TryGetValue(cue.Name, out string? control) ? volume * controls.GetValueOrDefault(control) : volume;
    }
}
