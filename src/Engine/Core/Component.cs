using System.Collections;

namespace Velmo.Engine;

/// <summary>
/// A part that gives a scene object life. Override only the hooks that are needed: the frame does not visit the others.
/// Hooks run on the main thread; an error in one is logged and stops no other.
/// </summary>
public abstract class Component : EngineObject
{
    private bool enabled = true;
    private bool wasEnabled;
    private bool wasCreated;

    protected Component() => Kind = ComponentKind.Of(GetType());

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    /// <summary>Off: no updates and nothing drawn, while routines go on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            if (wasCreated) RefreshEnabled();
        }
    }

    public bool IsActiveAndEnabled => enabled && !IsDestroyed && SceneObject.ActiveInHierarchy;

    internal ComponentKind Kind { get; }

    /// <summary>Counts up with every component made: the order within one order number.</summary>
    internal long Serial { get; private set; }

    internal bool HadFirstFrame { get; private set; }

    /// <summary>The routines that this component hosts; none until it starts one.</summary>
    internal List<Routine>? Routines { get; set; }

    /// <summary>Hosts a routine: it runs up to its first wait inside this call, then one step a frame.</summary>
    public Routine StartRoutine(IEnumerator steps) => GameLoop.Current.Routines.Start(this, steps);

    /// <summary>Ends a routine that this component started; others are left alone.</summary>
    public void StopRoutine(Routine? routine)
    {
        if (routine?.Host == this) routine.Stop();
    }

    public void StopAllRoutines() => GameLoop.Current.Routines.StopAll(this);

    /// <summary>Once, inside the call that adds the component to an active object, or at the object's first activation.</summary>
    protected virtual void OnCreated() { }

    /// <summary>At every activation.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>Once, before the first update.</summary>
    protected virtual void OnFirstFrame() { }

    protected virtual void OnUpdate() { }

    /// <summary>After all updates, tweens, routines and animation of the frame.</summary>
    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisabled() { }

    /// <summary>Once for whatever was created, hidden or not.</summary>
    protected virtual void OnDestroyed() { }

    /// <summary>The window was minimised or the system suspended: no frame runs until <see cref="OnResume"/>.</summary>
    protected virtual void OnPause() { }

    protected virtual void OnResume() { }

    protected virtual void OnQuit() { }

    internal void Awaken()
    {
        CreateOnce();
        RefreshEnabled();
    }

    internal void CreateOnce()
    {
        if (wasCreated || IsDestroyed) return;
        wasCreated = true;
        Serial = GameLoop.Current.Hooks.Register(this);
        Run(Hook.Created);
    }

    internal void RefreshEnabled()
    {
        bool active = IsActiveAndEnabled;
        if (active == wasEnabled) return;
        wasEnabled = active;
        OnActiveChanged(active);
        if (active && !HadFirstFrame) GameLoop.Current.Hooks.AwaitFirstFrame(this);
        Run(active ? Hook.Enabled : Hook.Disabled);
    }

    internal void EndRoutinesOfHidden()
    {
        if (!SceneObject.ActiveInHierarchy) StopAllRoutines();
    }

    internal void Run(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Created: OnCreated(); break;
                case Hook.Enabled: OnEnabled(); break;
                case Hook.FirstFrame: HadFirstFrame = true; OnFirstFrame(); break;
                case Hook.Update: OnUpdate(); break;
                case Hook.Late: OnLateUpdate(); break;
                case Hook.Disabled: OnDisabled(); break;
                case Hook.Destroyed: OnDestroyed(); break;
                case Hook.Pause: OnPause(); break;
                case Hook.Resume: OnResume(); break;
                case Hook.Quit: OnQuit(); break;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{GetType().Name} on {SceneObject.Name}, {hook}");
        }
    }

    /// <summary>For kinds of component that the engine keeps a list of.</summary>
    private protected virtual void OnActiveChanged(bool isActive) { }

    private protected override void OnLeave()
    {
        enabled = false;
        if (wasCreated)
        {
            RefreshEnabled();
            StopAllRoutines();
            Run(Hook.Destroyed);
            GameLoop.Current.Hooks.Forget(this);
        }

        SceneObject.Detach(this);
    }
}
