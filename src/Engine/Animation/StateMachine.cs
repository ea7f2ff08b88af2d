namespace Velmo.Engine;

/// <summary>A state plays a clip, or stands still without one.</summary>
public sealed record AnimationState(string Name, Clip? Clip = null, float Speed = 1);

/// <summary>A way from one state to another. Without a trigger it is taken when the clip of the old state ends.</summary>
/// <param name="From">Empty for "from any state".</param>
/// <param name="Trigger">Taken when this trigger was pulled.</param>
public sealed record AnimationTransition(string From, string To, string? Trigger = null);

/// <summary>Which clips an <see cref="Animator"/> plays, and when it changes from one to the next. The first state is the start.</summary>
public sealed class StateMachine : EngineObject
{
    public StateMachine(string name, params ReadOnlySpan<AnimationState> states)
    {
        Name = name;
        States.AddRange(states);
    }

    public List<AnimationState> States { get; } = [];

    public List<AnimationTransition> Transitions { get; } = [];

    public AnimationState? FindState(string name) => States.Find(state => state.Name == name);

    public Clip? FindClip(string name) => States.Find(state => state.Clip?.Name == name)?.Clip;
}
