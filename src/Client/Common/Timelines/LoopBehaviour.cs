namespace Kt;

/// <summary>Sends the playhead back by the length of its clip, whenever it comes to its end.</summary>
public sealed class LoopBehaviour : TimelineBehaviour
{
    /// <summary>Seconds; what is shorter plays once.</summary>
    private const double ShortestLoop = 1;

    private readonly Dictionary<TimelineClip, (double Start, double Length)> clipTimes = [];
    private readonly Action leaveLoop;

    public LoopBehaviour() => leaveLoop = () => Director.Time = Clip.End;

    private LoopWaitTimeline WaitTimeline => Director.SceneObject.GetComponent<LoopWaitTimeline>() ?? Director.SceneObject.AddComponent<LoopWaitTimeline>();

    protected override void OnGraphStart()
    {
        foreach (TimelineClip clip in Director.Timeline!.Tracks.SelectMany(static track => track.Clips)) clipTimes[clip] = (clip.Start, clip.Length);
    }

    /// <summary>Whoever moved clips while they played finds them where they were.</summary>
    protected override void OnGraphStop()
    {
        foreach ((TimelineClip clip, (double start, double length)) in clipTimes) (clip.Start, clip.Length) = (start, length);
        clipTimes.Clear();
    }

    protected override void OnEnter()
    {
        WaitTimeline.AddTrigger(leaveLoop);
        // Whoever asked before it began need not sit through it.
        if (WaitTimeline.Trigger) leaveLoop();
    }

    protected override void OnLeave()
    {
        if (WaitTimeline.Trigger)
        {
            WaitTimeline.Trigger = false;
            WaitTimeline.RemoveTrigger(leaveLoop);
        }
        else if (Director.Time >= Clip.End && Clip.Length >= ShortestLoop) Director.Time -= Clip.Length;
    }
}
