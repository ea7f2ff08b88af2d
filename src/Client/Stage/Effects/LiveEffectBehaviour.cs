/*
 * Creates the effect's object when the graph starts, hides it, and from then on switches its
 * renderers on and off and sets particles and movement to the time it is given. OnGraphStart fills
 * the fields that the other callbacks use; OnGraphStop destroys the object and empties them. For a
 * clip without a template the lists stay empty, so the callbacks have nothing to do.
 */
namespace Velmo;

/// <summary>Shows an effect for as long as its clip lasts. The same moment is always the same picture, however one came there.</summary>
public sealed class LiveEffectBehaviour : TimelineBehaviour
{
    private const int Seed = 1;

    private SceneObject? go;
    private ParticleSystem[] particleSystems = [];
    private Renderer[] renderers = [];
    private ClipPlayer? playableClip;

    protected override void OnGraphStart()
    {
        if (Clip.Content is not LiveEffectClip { Prefab: { } prefab } effect) return;
        SceneObject? parent = effect.ParentNodeName.Length > 0 ? Target?.FindDeep(effect.ParentNodeName) : Target;
        go = prefab.Create(parent);
        particleSystems = [.. go.GetComponentsInChildren<ParticleSystem>(includeInactive: true)];
        renderers = [.. go.GetComponentsInChildren<Renderer>(includeInactive: true)];
        // Particles are random; one fixed seed lets ShowAt repeat the same picture for the same
        // time.
        foreach (ParticleSystem system in particleSystems) system.Seed = Seed;
        if (effect.Clip is not null) Animate(go, effect.Clip);
        // Needs the renderers gathered above; the effect stays hidden until OnEnter.
        Show(false);
    }

    protected override void OnGraphStop()
    {
        go?.DestroyImmediate();
        (go, particleSystems, renderers, playableClip) = (null, [], [], null);
    }

    protected override void OnEnter() => Show(true);

    protected override void OnLeave() => Show(false);

    protected override void OnFrame(double time)
    {
        if (playableClip is not null) playableClip.Time = time;
        foreach (ParticleSystem system in particleSystems) system.ShowAt(time);
    }

    private void Show(bool isOn)
    {
        // A renderer may have been destroyed since the list was made, so dead ones are skipped.
        foreach (Renderer renderer in renderers)
            if (renderer.IsAlive()) renderer.Enabled = isOn;
    }

    /// <summary>Its own time stands still: only the timeline moves it.</summary>
    private void Animate(SceneObject effect, Clip clip)
    {
        var mix = new ClipMix { Clock = ClipClock.Manual };
        var layer = new ClipLayer();
        playableClip = mix.CreatePlayer(clip);
        layer.Add(playableClip);
        // Index 0 is the player just added, at full weight.
        layer.SetWeight(0, 1);
        mix.Layers.Add(layer);
        Animator? animator = effect.GetComponentInChildren<Animator>(includeInactive: true);
        (animator ?? effect.AddComponent<Animator>()).Mix = mix;
    }
}
