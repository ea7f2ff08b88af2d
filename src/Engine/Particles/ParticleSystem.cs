using Velmo.Shared;

namespace Velmo.Engine;

/// <summary>
/// A swarm of small pictures that are born, fly and fade. Systems on the objects below belong to it: playing and stopping takes them
/// along. Everything can be changed while it runs.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    /// <summary>Whoever asks for a moment beyond it does not wait for ever.</summary>
    private const double MostSecondsShown = 600;

    private readonly List<ParticleSystem> family = [];
    private Particle[] particles = [];
    private SeededRandom random;
    private float time;
    private float owed;
    private bool isEmitting;
    private int stepsShown;

    public float Duration { get; set; } = 5;

    public bool Loops { get; set; } = true;

    public bool PlaysOnStart { get; set; } = true;

    /// <summary>Seconds before the first particle of a start.</summary>
    public float Delay { get; set; }

    public int MostParticles { get; set; } = 1000;

    /// <summary>0 plays differently each time; any other number always gives the same.</summary>
    public int Seed { get; set; }

    /// <summary>Off: its particles live out their lives and no new ones come.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>Particles a second, over the duration.</summary>
    public Spread Rate { get; set; } = 10;

    public Burst[] Bursts { get; set; } = [];

    public Emitter Emitter { get; set; } = new();

    public Spread Lifetime { get; set; } = 1;

    public Spread StartSize { get; set; } = 1;

    public Spread StartSpeed { get; set; } = 1;

    /// <summary>Degrees.</summary>
    public Spread StartRotation { get; set; } = 0;

    /// <summary>By chance a colour from here.</summary>
    public ColorRamp StartColor { get; set; } = new((0, Color.White));

    /// <summary>Units per second, added to a particle's own way.</summary>
    public Vector3 Velocity { get; set; }

    public Vector3 Acceleration { get; set; }

    /// <summary>Degrees per second.</summary>
    public Spread Turning { get; set; } = 0;

    /// <summary>Times the start size, over a particle's life.</summary>
    public Spread SizeOverLife { get; set; } = 1;

    public ColorRamp ColorOverLife { get; set; } = new((0, Color.White));

    /// <summary>Played through once in a life. Without pictures each particle is a soft dot.</summary>
    public Sprite[] Pictures { get; set; } = [];

    /// <summary>On: particles stay where they are when their system moves on.</summary>
    public bool IsInWorld { get; set; }

    /// <summary>0 covers what is behind, 1 adds its light to it.</summary>
    public float Glow { get; set; }

    public int Count { get; private set; }

    /// <summary>It, or one below it, was started and may still emit.</summary>
    public bool IsPlaying => Family.Exists(static system => system.isEmitting);

    /// <summary>It, or one below it, emits or has particles left.</summary>
    public bool HasLife => Family.Exists(static system => system.isEmitting || system.Count > 0);

    public bool IsPaused { get; private set; }

    private List<ParticleSystem> Family
    {
        get
        {
            family.Clear();
            SceneObject.GetComponentsInChildren(family, includeInactive: true);
            return family;
        }
    }

    public void Play()
    {
        foreach (ParticleSystem system in Family) system.Begin();
    }

    /// <summary>No more particles come; those that fly live on, or go at once.</summary>
    public void Stop(bool clear = false)
    {
        foreach (ParticleSystem system in Family)
        {
            system.isEmitting = false;
            if (clear) system.Count = 0;
        }
    }

    public void Pause(bool pause = true)
    {
        foreach (ParticleSystem system in Family) system.IsPaused = pause;
    }

    /// <summary>
    /// Shows what can be seen so long after the start, and stays there: asked again it goes on, asked for an earlier moment it begins anew. With a
    /// seed the same moment always is the same picture.
    /// </summary>
    public void ShowAt(double seconds)
    {
        const float step = 1 / 60f;
        int steps = (int)Math.Round(Math.Min(seconds, MostSecondsShown) / step);
        if (!IsPaused || steps < stepsShown)
        {
            (IsPaused, Count, stepsShown) = (false, 0, 0);
            Begin();
            IsPaused = true;
        }

        for (; stepsShown < steps; stepsShown++) Advance(step);
    }

    protected override void OnEnabled()
    {
        if (PlaysOnStart) Begin();
    }

    private protected override void OnActiveChanged(bool isActive)
    {
        base.OnActiveChanged(isActive);
        GameLoop.Current.Particles.SetActive(this, isActive);
    }

    private void Begin()
    {
        if (IsPaused)
        {
            IsPaused = false;
            return;
        }

        if (particles.Length != MostParticles) Array.Resize(ref particles, MostParticles);
        Count = Math.Min(Count, MostParticles);
        random = new SeededRandom(Seed != 0 ? Seed : RandomNumbers.General.Range(1, int.MaxValue));
        time = -Delay;
        owed = 0;
        isEmitting = true;
    }
}
