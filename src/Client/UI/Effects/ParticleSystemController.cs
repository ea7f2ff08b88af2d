using Velmo.Engine;

namespace Velmo;

/// <summary>Plays a particle effect with all that belongs to it, from its beginning each time.</summary>
public sealed class ParticleSystemController : Component
{
    private ParticleSystem? effect;

    private ParticleSystem? Effect => effect ??= this.GetComponent<ParticleSystem>();

    public void Play()
    {
        if (Effect is not { } it) return;
        if (it.IsPlaying) it.Stop(clear: true);
        it.Play();
    }

    public void Stop() => Effect?.Stop(clear: true);
}
