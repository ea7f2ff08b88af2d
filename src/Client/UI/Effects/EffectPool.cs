namespace Velmo;

/// <summary>Copies of one effect, handed out in turn. One that still plays is handed out again when its turn comes.</summary>
public sealed class EffectPool : Component
{
    private ParticleSystemController[] pool = [];
    private int spawnIndex;

    /// <param name="poolCount">At least 1.</param>
    public void Setup(Template template, int poolCount)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(poolCount, 1);
        pool = new ParticleSystemController[poolCount];
        for (int i = 0; i < poolCount; i++) pool[i] = template.Create(SceneObject).AddComponent<ParticleSystemController>();

        // The first use costs the most: better now than in the middle of a song.
        pool[0].Play();
        pool[0].Stop();
    }

    public ParticleSystemController Spawn()
    {
        ParticleSystemController next = pool[spawnIndex];
        spawnIndex = (spawnIndex + 1) % pool.Length;
        return next;
    }
}
