namespace Velmo;

/// <summary>Plays a particle effect with all that belongs to it, from its beginning each time.</summary>
public sealed class ParticleSystemController : Component
{
    private ParticleSystem? effect;

    private ParticleSystem? Effect => effect ??= this.GetComponentInChildren<ParticleSystem>(includeInactive: true);

    /// <summary>Makes an effect, which rests until it is played; none without a template.</summary>
    public static ParticleSystemController? Create(Template? template, SceneObject parent)
    {
        var controller = template?.Create(parent).AddComponent<ParticleSystemController>();
        controller?.Stop();
        return controller;
    }

    public void Play()
    {
        Stop();
        Effect?.Play();
    }

    public void Stop() => Effect?.Stop(clear: true);
}
