namespace Kt;

/// <summary>A timeline repeats what lies under a clip of this track until <see cref="LoopWaitTimeline.Trigger"/> is set.</summary>
public sealed class LoopTrack : BehaviourTrack
{
    protected override bool LeadsPlayhead => true;

    protected override TimelineBehaviour CreateBehaviour(TimelineClip clip) => new LoopBehaviour();
}
