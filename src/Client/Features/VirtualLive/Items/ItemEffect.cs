namespace Velmo;

/// <summary>Sparks of something that was thrown. With its last one it goes; one without any goes at once.</summary>
public sealed class ItemEffect : Component
{
    private ParticleSystem? particles;
    private Action? onEnd;

    public void Setup(Action? onEnd)
    {
        this.onEnd = onEnd;
        particles = this.GetComponentInChildren<ParticleSystem>();
        foreach (ParticleSystem system in SceneObject.GetComponentsInChildren<ParticleSystem>()) system.Loops = false;
    }

    protected override void OnUpdate()
    {
        if (particles is { HasLife: true }) return;
        Enabled = false;
        onEnd?.Invoke();
        SceneObject.Destroy();
    }
}
