namespace Velmo;

/// <summary>The light that one finger leaves: a burst where it lands, a trail where it moves, a glow where it rests.</summary>
public sealed class TouchEffect : Component
{
    [Part] private readonly ParticleSystem[] tapParticles = null!;
    [Part] private readonly ParticleSystem[] longTapParticles = null!;
    [Part] private readonly ParticleSystem[] followParticles = null!;
    [Part] private readonly RectTransform tapRoot = null!;
    [Part] private readonly RectTransform followRoot = null!;
    private float longTapSecCnt;

    /// <summary>Seconds that a finger must rest for the glow.</summary>
    public float LongTapSec { get; set; } = 0.5f;

    public void PlayTapEffect(Vector3 worldPos)
    {
        Place(tapRoot, worldPos);
        SceneObject.SetActive(true);
        foreach (ParticleSystem system in tapParticles) system.Play();
        StopFollowEffect();
        StopLongTapEffect();
    }

    public void StartFollowEffect(Vector3 worldPos)
    {
        Place(followRoot, worldPos);
        Start(followParticles);
    }

    /// <summary>The trail dies out where it is.</summary>
    public void EndFollowEffect() => End(followParticles);

    /// <summary>Counts a frame in which the finger rests. Whether it has rested long enough.</summary>
    public bool CountLongTap()
    {
        longTapSecCnt = MathUtility.ClampMax(longTapSecCnt + Time.DeltaTime, LongTapSec);
        return longTapSecCnt >= LongTapSec;
    }

    public void StartLongTapEffect(Vector3 worldPos)
    {
        Place(followRoot, worldPos);
        Start(longTapParticles);
    }

    public void EndLongTapEffect() => End(longTapParticles);

    public void StopFollowEffect()
    {
        foreach (ParticleSystem system in followParticles) system.Stop();
    }

    public void StopLongTapEffect()
    {
        longTapSecCnt = 0;
        foreach (ParticleSystem system in longTapParticles) system.Stop();
    }

    private static void Place(RectTransform root, Vector3 worldPos)
    {
        root.Position = worldPos;
        root.LocalPosition = root.LocalPosition with { Z = 0 };
    }

    private static void Start(ParticleSystem[] systems)
    {
        foreach (ParticleSystem system in systems)
        {
            system.Loops = system.Emits = true;
            if (!system.IsPlaying) system.Play();
        }
    }

    private static void End(ParticleSystem[] systems)
    {
        foreach (ParticleSystem system in systems) system.Loops = system.Emits = false;
    }
}
