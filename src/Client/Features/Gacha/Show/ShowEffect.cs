namespace Velmo;

/// <summary>What a show is made of: the sea, and a stage for the cards of each rarity.</summary>
internal static class ShowEffect
{
    /// <summary>So many pictures tell all of a show.</summary>
    public const int Moments = 8;

    private const string MainTimeline = "MainTimeline";

    public static SceneObject CreateSea(SceneObject parent) =>
        Create(AssetBundleNames.GACHA_TIMELINE_MAIN_BUNDLE_NAME, MainTimeline, parent, LayerID.LivePV);

    public static SceneObject CreateCard(string file, SceneObject parent) =>
        Create(AssetBundleNames.GACHA_OBTAIN_PRIZE_BUNDLE_NAME, file, parent, LayerID.EffectOverlay);

    /// <summary>Plays it once, unseen and unheard. Whatever is compiled and laid out for the first time makes no later frame late.</summary>
    public static void Rehearse(SceneObject effect)
    {
        for (int moment = 0; moment < Moments; moment++) Rehearse(effect, moment);
    }

    /// <summary>One of its <see cref="Moments"/>, for whoever has little time.</summary>
    public static void Rehearse(SceneObject effect, int moment)
    {
        if (effect.GetComponentInChildren<TimelineDirector>(includeInactive: true) is not { } director) return;
        RenderTexture stamp = GameLoop.Current.Graphics.Temporaries.Rent(32, 18);
        effect.SetActive(true);
        director.Time = director.Duration * moment / Moments;
        director.Evaluate();
        foreach (Camera camera in effect.GetComponentsInChildren<Camera>())
        {
            camera.Target = stamp;
            camera.Draw();
        }

        director.Stop();
        effect.SetActive(false);
        GameLoop.Current.Graphics.Temporaries.Return(stamp);
    }

    /// <summary>It is hidden, is seen by its own cameras alone, and what its clips call is heard.</summary>
    private static SceneObject Create(string bundle, string file, SceneObject parent, int layer)
    {
        Template template = AssetBundleUtility.LoadSceneNode(bundle, file) ?? throw new FileNotFoundException($"The bundle {bundle} has no {file}");
        SceneObject effect = template.Create(parent);
        effect.SetLayer(layer);
        foreach (Camera camera in effect.GetComponentsInChildren<Camera>(includeInactive: true)) camera.Layers = 1u << layer;
        foreach (AnimationClipSoundEvent sounds in effect.GetComponentsInChildren<AnimationClipSoundEvent>(includeInactive: true))
            sounds.EventSE = SoundManager.Instance.PlaySEOneShot;
        effect.SetActive(false);
        return effect;
    }
}
