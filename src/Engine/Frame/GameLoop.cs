namespace Velmo.Engine;

/// <summary>
/// The running game: everything that lives in it, and the order in which a frame visits it. Driven by a window, or by hand with
/// <see cref="Step"/>: then an hour of play takes seconds and always ends the same.
/// </summary>
public sealed class GameLoop : IDisposable
{
    private static GameLoop? current;
    private readonly double realStart;
    private double frameTime;
    private AudioSystem? audio;

    public GameLoop(Func<double>? realTime = null)
    {
        if (current is not null) throw new InvalidOperationException("A game is running already");
        current = this;
        OtherThreads.BeginAnew();
        if (realTime is not null) Clock.RealTime = realTime;
        realStart = Clock.RealTime();
        SynchronizationContext.SetSynchronizationContext(Awaitables.Context);

        Frame =
        [
            Events.Join(Inbox.Deliver),
            new FrameStep("Clocks").Join(() => Clock.Advance(frameTime)).Join(() => audio?.Update()),
            Pointers.Join(Devices.FixFrame).Join(PointerEvents.Send),
            new FrameStep("First-frame hooks, updates").Join(Hooks.RunUpdates),
            new FrameStep("Awaitables").Join(Awaitables.Resume),
            new FrameStep("Motions and delayed calls").Join(Motions.Step),
            new FrameStep("Routines").Join(Routines.Step),
            Animation.Join(RestPuppets).Join(PlayTimelines).Join(Animators.Step).Join(ApplyConstraints),
            new FrameStep("First-frame hooks still due, late updates").Join(Hooks.RunLate),
            Simulation.Join(SwingBones).Join(BendPuppets).Join(StepParticles),
            new FrameStep("Destroyed objects leave").Join(Graveyard.Bury),
            Layout.Join(Interface.Update),
            Cameras.Join(Graphics.DrawCameras),
            FrameEnd.Join(Routines.EndFrame),
            new FrameStep("The picture is shown").Join(() => Present?.Invoke()),
            new FrameStep("Scene change").Join(Scenes.Change),
        ];
    }

    public static GameLoop Current => current ?? throw new InvalidOperationException("No game is running");

    /// <summary>Every step of a frame, from first to last.</summary>
    public FrameStep[] Frame { get; }

    public FrameStep Events { get; } = new("Window events, results of other threads");

    public FrameStep Pointers { get; } = new("Touches are fixed, pointer events go out");

    public FrameStep Animation { get; } = new("Animation: clips and state machines, their events, constraints");

    public FrameStep Simulation { get; } = new("Spring bones, 2D characters, particles");

    public FrameStep Layout { get; } = new("Layout, canvas and text geometry");

    public FrameStep Cameras { get; } = new("Cameras draw");

    public FrameStep FrameEnd { get; } = new("End-of-frame waits");

    /// <summary>Shows the finished picture. None without a window.</summary>
    public Action? Present { get; set; }

    public Inbox Inbox { get; } = new();

    public FrameClock Clock { get; } = new();

    public ComponentHooks Hooks { get; } = new();

    public AwaitableQueue Awaitables { get; } = new();

    public MotionRunner Motions { get; } = new();

    public AnimatorList Animators { get; } = new();

    public RoutineRunner Routines { get; } = new();

    public Graveyard Graveyard { get; } = new();

    public Scenes Scenes { get; } = new();

    public Display Display { get; } = new();

    public InputDevices Devices { get; } = new();

    public PointerEvents PointerEvents { get; } = new();

    public Graphics Graphics { get; } = new();

    public Interface Interface { get; } = new();

    /// <summary>All sound. Unless it is given a device, it keeps the time of the frames and is not heard.</summary>
    public AudioSystem Audio
    {
        get => audio ??= AudioSystem.Stepped(new VirtualAudioOutput(), () => Clock.UnscaledNow);
        set
        {
            audio?.Dispose();
            audio = value;
        }
    }

    internal ActiveList<ParticleSystem> Particles { get; } = new();

    internal ActiveList<Collider> Colliders { get; } = new();

    internal ActiveList<Constraint> Constraints { get; } = new();

    internal ActiveList<SpringManager> SpringManagers { get; } = new();

    internal ActiveList<Puppet> Puppets { get; } = new();

    internal ActiveList<TimelineDirector> Directors { get; } = new();

    public double RealtimeSinceStartup => SinceStart(Clock.RealTime());

    public bool IsPaused { get; private set; }

    /// <summary>What the scene shows is still on its way: a run of some frames begins to count afterwards.</summary>
    public bool IsPreparing { get; set; }

    /// <summary>A time of <see cref="FrameClock.RealTime"/> as <see cref="RealtimeSinceStartup"/> counts it.</summary>
    public double SinceStart(double realTime) => realTime - realStart;

    /// <summary>One frame that stands for so many seconds. None runs while the game is paused.</summary>
    public void Step(double seconds = 1 / 60.0)
    {
        if (IsPaused) return;
        frameTime = seconds;
        foreach (FrameStep step in Frame) step.Run();
    }

    /// <summary>The window was minimised or the system suspended. Real time, other threads and sound go on.</summary>
    public void Pause()
    {
        if (IsPaused) return;
        IsPaused = true;
        Hooks.RunListed(Hook.Pause);
    }

    public void Resume()
    {
        if (!IsPaused) return;
        IsPaused = false;
        Hooks.RunListed(Hook.Resume);
    }

    /// <summary>Every component hears of it once, then all goes. Nothing may be created after that.</summary>
    public void Dispose()
    {
        if (current != this) return;
        Hooks.RunListed(Hook.Quit);
        Scenes.DestroyAll();
        audio?.Dispose();
        SynchronizationContext.SetSynchronizationContext(null);
        current = null;
    }

    private void RestPuppets()
    {
        foreach (Puppet puppet in Puppets.Items) puppet.Pose?.Rest();
    }

    private void PlayTimelines()
    {
        foreach (TimelineDirector director in Directors.Items) director.Step();
        foreach (TimelineDirector director in Directors.Items) director.Tell();
    }

    private void ApplyConstraints()
    {
        foreach (Constraint constraint in Constraints.Items) constraint.Apply();
    }

    private void SwingBones()
    {
        foreach (SpringManager manager in SpringManagers.Items) manager.Step(Clock.DeltaTime);
    }

    private void BendPuppets()
    {
        foreach (Puppet puppet in Puppets.Items) puppet.Pose?.Bend(Clock.DeltaTime);
    }

    private void StepParticles()
    {
        foreach (ParticleSystem system in Particles.Items) system.Step(Clock.DeltaTime);
    }
}
