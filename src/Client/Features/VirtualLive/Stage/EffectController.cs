namespace Velmo;

/// <summary>
/// Sparks, steam or paper that wait for their moment. One that is late stands where it would have been, and the same moment is always the same picture.
/// </summary>
public sealed class EffectController : Component
{
    private const int Seed = 1;

    private ParticleSystem[] particleSystems = [];
    private Func<double> clock = static () => 0;
    private SceneObject? target;
    private double begun, end;

    public bool IsPlaying => SceneObject.ActiveSelf;

    /// <param name="clock">Seconds of the evening.</param>
    public void Setup(Func<double> clock)
    {
        this.clock = clock;
        particleSystems = [.. SceneObject.GetComponentsInChildren<ParticleSystem>(includeInactive: true)];
        foreach (ParticleSystem system in particleSystems) system.Seed = Seed;
        Stop();
    }

    public void Stop()
    {
        target = null;
        SceneObject.SetActive(false);
    }

    /// <summary>Until its last particle has gone.</summary>
    /// <param name="offset">Seconds by which it is late.</param>
    public void Play(Vector3 position, float offset) => Play(position, float.PositiveInfinity, offset);

    /// <param name="duration">Seconds from now after which nothing new comes.</param>
    /// <inheritdoc cref="Play(Vector3, float)"/>
    public void Play(Vector3 position, float duration, float offset)
    {
        Transform.Position = position;
        Begin(null, duration, offset);
    }

    /// <summary>Goes with somebody.</summary>
    /// <inheritdoc cref="Play(Vector3, float, float)"/>
    public void Play(SceneObject target, float duration, float offset) => Begin(target, duration, offset);

    protected override void OnUpdate() => Show();

    private void Begin(SceneObject? target, float duration, float offset)
    {
        (this.target, begun, end) = (target, clock() - offset, offset + duration);
        SceneObject.SetActive(true);
        foreach (ParticleSystem system in particleSystems)
        {
            system.Emits = true;
            system.Stop(clear: true);
            system.ShowAt(0);
        }

        Show();
    }

    private void Show()
    {
        if (target.IsAlive()) Transform.Position = target.Transform.Position;
        bool hasLife = false;
        double time = clock() - begun;
        foreach (ParticleSystem system in particleSystems)
        {
            if (time >= end) system.Emits = false;
            system.ShowAt(time);
            hasLife |= system.Count > 0 || (system.Emits && system.IsPlaying);
        }

        if (!hasLife) Stop();
    }
}
