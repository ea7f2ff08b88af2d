namespace Velmo.Engine;

/// <summary>Moves its object and all below by the clips of a state machine, after all updates of the frame.</summary>
public sealed class Animator : Component
{
    private readonly Dictionary<AnimationState, BoundClip> bound = [];
    private readonly HashSet<string> triggers = [];
    private readonly DueCalls calls = new();
    private StateMachine? controller;
    private AnimationState? state;
    private ClipMix? mix;
    private double time;

    /// <summary>Can be given or changed at run time; it then starts in its first state.</summary>
    public StateMachine? Controller
    {
        get => controller;
        set
        {
            controller = value;
            bound.Clear();
            Enter(value?.States.FirstOrDefault(), 0);
        }
    }

    /// <summary>Clips that somebody mixes by hand. They play in place of a state machine.</summary>
    public ClipMix? Mix
    {
        get => mix;
        set
        {
            mix = value;
            mix?.Bind(SceneObject);
        }
    }

    /// <summary>0 keeps the picture.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Runs on when game time is slowed or stands still.</summary>
    public bool IsUnscaled { get; set; }

    public string CurrentState => state?.Name ?? "";

    /// <summary>Seconds; 0 without a clip.</summary>
    public float CurrentLength => state?.Clip?.Length ?? 0;

    public bool CurrentLoops => state?.Clip?.Loops ?? false;

    /// <summary>1 at the end of the clip; a loop goes on counting: 2.5 is the middle of the third.</summary>
    public float NormalizedTime => CurrentLength > 0 ? (float)(time / CurrentLength) : 0;

    /// <summary>Goes to a state at once. Its picture is there before the next one is drawn.</summary>
    public void Play(string name, float normalizedTime = 0)
    {
        if (controller?.FindState(name) is { } found) Enter(found, normalizedTime);
        else Log.Warning($"{Name}: the state machine {controller?.Name} has no state \"{name}\"");
    }

    /// <summary>Stays pulled until a transition takes it.</summary>
    public void SetTrigger(string name) => triggers.Add(name);

    internal void Write()
    {
        if (mix is not null)
        {
            mix.Play(calls.List);
            return;
        }

        if (controller is null || state is null) return;
        Follow();
        BoundClip? clip = Clip();
        if (clip is null) return;

        double before = time;
        time += (IsUnscaled ? Time.UnscaledDeltaTime : Time.DeltaTime) * Speed * state.Speed;
        float length = clip.Clip.Length;
        clip.Apply(clip.Clip.Loops && length > 0 ? (float)(time % length) : (float)Math.Min(time, length));
        // A mark at the very beginning belongs to the first frame of the clip.
        clip.Marks.Collect(before == 0 ? -1e-6 : before, time, clip.Clip.Loops, calls.List);
    }

    internal void Tell() => calls.Tell(this);

    protected override void OnEnabled() => GameLoop.Current.Animators.Add(this);

    protected override void OnDisabled() => GameLoop.Current.Animators.Remove(this);

    private void Enter(AnimationState? next, float normalizedTime)
    {
        state = next;
        time = normalizedTime * CurrentLength;
    }

    private void Follow()
    {
        foreach (AnimationTransition way in controller!.Transitions)
        {
            if (way.From.Length > 0 && way.From != state!.Name) continue;
            if (way.From.Length == 0 && way.To == state!.Name && way.Trigger is null) continue;
            bool isOpen = way.Trigger is null ? time >= CurrentLength : triggers.Remove(way.Trigger);
            if (!isOpen) continue;
            Play(way.To);
            return;
        }
    }

    private BoundClip? Clip()
    {
        if (state?.Clip is not { } clip) return null;
        if (!bound.TryGetValue(state, out BoundClip? found)) bound[state] = found = new BoundClip(clip, SceneObject);
        return found;
    }
}
