namespace Velmo.Engine;

/// <summary>Clips that act on one object. The class says how; its name without "Track" is what files call it.</summary>
public abstract class TimelineTrack
{
    /// <summary>Its object is bound by this name.</summary>
    public string Name { get; set; } = "";

    /// <summary>Left out when the timeline is started next.</summary>
    public bool IsMuted { get; set; }

    public List<TimelineClip> Clips { get; } = [];

    /// <summary>On: its clips may send the playhead elsewhere. They are asked first, so that no other track sees what is never reached.</summary>
    protected internal virtual bool LeadsPlayhead => false;

    /// <param name="target">None when nothing is bound.</param>
    protected internal abstract TrackPlayer CreatePlayer(TimelineDirector director, SceneObject? target);

    /// <summary>Finds what a clip of a file plays.</summary>
    /// <param name="assets">What lies beside the file.</param>
    /// <param name="movement">It is written below the clip.</param>
    /// <param name="words">Those after its name that not every clip has, with their values.</param>
    /// <exception cref="FormatException">There is no such thing.</exception>
    protected internal virtual object? FindContent(AssetSet assets, TimelineClip clip, Clip? movement, IReadOnlyDictionary<string, string> words) =>
        words.Count == 0 ? movement : throw new FormatException($"\"{words.Keys.First()}\" means nothing here");
}
