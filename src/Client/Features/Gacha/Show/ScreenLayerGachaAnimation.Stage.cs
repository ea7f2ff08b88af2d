namespace Velmo;

/// <summary>What the show is made of, and the picture into which it is filmed.</summary>
public sealed partial class ScreenLayerGachaAnimation
{
    private const string Sounds = "SE_GACHA", MainTimeline = "MainTimeline";

    private static readonly (EffectType Type, string File)[] effectFileNames =
    [
        (EffectType.CardR2, "fx_gacha_card_r2_01"), (EffectType.CardR3, "fx_gacha_card_r3_01"), (EffectType.CardR4, "fx_gacha_card_r4_01"),
    ];

    private SceneObject? effectRoot;
    private SceneObject? animRoot;

    private void Load()
    {
        Release();
        SoundManager.Instance.Load(Sounds, Sounds + ".acb");
        ShaderPreloader.PreloadShadersInLive();
        ShaderPreloader.WarmUpWhenNotLoaded(ShaderPreloader.GetAssetBundleShaderVariantCollection("gacha"));
        animRoot = new SceneObject("GachaMainRoot");
        Effects[EffectType.Main] = Create(AssetBundleNames.GACHA_TIMELINE_MAIN_BUNDLE_NAME, MainTimeline, animRoot, LayerID.LivePV);
        effectRoot = new SceneObject("GachaEffectRoot");
        foreach ((EffectType type, string file) in effectFileNames)
            Rehearse(Effects[type] = Create(AssetBundleNames.GACHA_OBTAIN_PRIZE_BUNDLE_NAME, file, effectRoot, LayerID.EffectOverlay));
        effectImage.Film([.. animRoot.GetComponentsInChildren<Camera>(includeInactive: true), .. effectRoot.GetComponentsInChildren<Camera>(includeInactive: true)]);

        UserGachaSpinObtainPrize[] prizes = response.obtainPrizes ?? [];
        triggerSkip = false;
        states.Enqueue(new GachaTapWaitState(prizes));
        states.Enqueue(new GachaSpawnAnimationState());
        List<GachaDisplayState> cards = [];
        for (int i = prizes.Length - 1; i >= 0; i--) cards.Insert(0, new GachaDisplayState(prizes[i], cards.FirstOrDefault()));
        foreach (GachaDisplayState card in cards) states.Enqueue(card);
        cards.FirstOrDefault()?.Prepare();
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

    /// <summary>Plays it once, unseen and unheard. Whatever is compiled and laid out for the first time makes no later frame late.</summary>
    private static void Rehearse(SceneObject effect)
    {
        if (effect.GetComponentInChildren<TimelineDirector>(includeInactive: true) is not { } director) return;
        const int moments = 8;
        RenderTexture stamp = GameLoop.Current.Graphics.Temporaries.Rent(32, 18);
        effect.SetActive(true);
        for (int i = 0; i < moments; i++)
        {
            director.Time = director.Duration * i / moments;
            director.Evaluate();
            foreach (Camera camera in effect.GetComponentsInChildren<Camera>())
            {
                camera.Target = stamp;
                camera.Draw();
            }
        }

        director.Stop();
        effect.SetActive(false);
        GameLoop.Current.Graphics.Temporaries.Return(stamp);
    }

    private void Release()
    {
        foreach (GachaDisplayState card in states.OfType<GachaDisplayState>()) card.Exit(this);
        states.Clear();
        currentState = null;
        effectImage.Film();
        foreach (SceneObject effect in Effects.Values) effect.DestroyImmediate();
        Effects.Clear();
        animRoot?.DestroyImmediate();
        effectRoot?.DestroyImmediate();
        foreach (string bundle in (string[])[AssetBundleNames.GACHA_TIMELINE_MAIN_BUNDLE_NAME, AssetBundleNames.GACHA_TIMELINE_EFFECT_BUNDLE_NAME, AssetBundleNames.GACHA_OBTAIN_PRIZE_BUNDLE_NAME])
            AssetManager.Instance.DisposeImmediate(bundle, true);
        SoundManager.Instance.Unload(Sounds);
    }
}
