namespace Velmo.Engine;

/// <summary>What a clip does while the playhead is on it.</summary>
public abstract class TimelineBehaviour
{
    public TimelineDirector Director { get; internal set; } = null!;

    public TimelineClip Clip { get; internal set; } = null!;

    /// <summary>The object that is bound to the track.</summary>
    public SceneObject? Target { get; internal set; }

    /// <summary>All clips of all tracks have their behaviours.</summary>
    protected internal virtual void OnGraphStart()
    {
    }

    /// <summary>It is not needed any more.</summary>
    protected internal virtual void OnGraphStop()
    {
    }

    protected internal virtual void OnEnter()
    {
    }

    /// <summary>The playhead has left the clip, or the timeline has stopped on it.</summary>
    protected internal virtual void OnLeave()
    {
    }

    /// <param name="time">Where the clip's content is.</param>
    protected internal virtual void OnFrame(double time)
    {
    }
}
