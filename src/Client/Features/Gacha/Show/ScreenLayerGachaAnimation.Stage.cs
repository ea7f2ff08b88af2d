/*
 * Builds everything the show needs and takes it down again. Load creates the sea and the card
 * effects, points the filmed image at their cameras, and queues the steps: tap, landing, then one
 * per card. Release undoes this, and runs before each Load as well as on leaving, so it must cope
 * with nothing being loaded.
 */
namespace Velmo;

/// <summary>What the show is made of, and the picture into which it is filmed.</summary>
public sealed partial class ScreenLayerGachaAnimation
{
    private const string Sounds = "SE_GACHA";

    internal static readonly (EffectType Type, string File)[] effectFileNames =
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
        Effects[EffectType.Main] = ShowEffect.CreateSea(animRoot);
        effectRoot = new SceneObject("GachaEffectRoot");
        foreach ((EffectType type, string file) in effectFileNames)
            ShowEffect.Rehearse(Effects[type] = ShowEffect.CreateCard(file, effectRoot));
        // Inactive objects are searched too, or the cameras of effects still hidden would be
        // missed.
        effectImage.Film([.. animRoot.GetComponentsInChildren<Camera>(includeInactive: true), .. effectRoot.GetComponentsInChildren<Camera>(includeInactive: true)]);

        UserGachaSpinObtainPrize[] prizes = response.obtainPrizes ?? [];
        triggerSkip = false;
        states.Enqueue(new GachaTapWaitState(prizes));
        states.Enqueue(new GachaSpawnAnimationState());
        List<GachaDisplayState> cards = [];
        // Built from the last card back, since each needs its successor when it is created. Of
        // three prizes, the third gets null, the second gets the third, and the first gets the
        // second.
        for (int i = prizes.Length - 1; i >= 0; i--) cards.Insert(0, new GachaDisplayState(prizes[i], cards.FirstOrDefault()));
        foreach (GachaDisplayState card in cards) states.Enqueue(card);
        // Starts loading the first card and the one after it while the notes still wait.
        cards.FirstOrDefault()?.Prepare();
    }

    private void Release()
    {
        // Cards still queued may already have been prepared, and Exit is what releases their
        // pictures and voices.
        foreach (GachaDisplayState card in states.OfType<GachaDisplayState>()) card.Exit(this);
        states.Clear();
        currentState = null;
        // Lets go of the cameras before the objects that carry them are destroyed.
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
