namespace Velmo;

/// <summary>How sounds are played, beside the sheets that hold them. It is kept as JSON.</summary>
public sealed class SoundConfiguration
{
    /// <summary>The named control that turns a sound up and down, by the sound's cue name. Until it is set, the sound is silent.</summary>
    public Dictionary<string, string> volumeControls = [];

    /// <summary>How loud a sound plays, by its cue name. All others play as they are.</summary>
    public Dictionary<string, float> volumes = [];
}
