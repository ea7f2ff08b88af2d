/*
 * Runs a transition in two halves around a white cover. The fade out raises the cover from clear
 * to opaque, starts the effect in the background layer and plays the sound; the fade in clears the
 * cover and then destroys the effect. FadeOut and FadeIn differ from their simple forms in the
 * travelling mark and in the wait before the callback. The effect is kept in a field between the
 * halves, since it hangs on a layer and not on this object.
 */
namespace Velmo;

/// <summary>Leads into the Velmo world through white light, and out of it.</summary>
public sealed class VelmoTransitionController : Component
{
    private const string PlayMarkPath = "Area/Prefabs/VelmoTransition/VelmoAreaTransitionPlayMark";

    [Part] private readonly ColorFader coverFader = null!;
    private VelmoAreaTransitionPlayMark? playMarkTransition;
    private SceneObject? effect;
    private Action? onFinished;

    /// <summary>What happens behind the light.</summary>
    public Template? VelmoEffectPrefab { get; set; }

    public void FadeOut(float duration, Action? onFinished)
    {
        this.onFinished = onFinished;
        // Reads the field when the cover is done, not the parameter, so a later FadeOut replaces
        // the callback of one still running.
        CoverInWhite(duration, () => SystemUtility.SafeCallback(this.onFinished));
        // A mark still held from an earlier transition is set up again instead of a second one
        // being created.
        playMarkTransition = playMarkTransition.OrNone()
            ?? Templates.Create(PlayMarkPath, SceneObject).GetComponent<VelmoAreaTransitionPlayMark>()!;
        playMarkTransition.Setup();
        playMarkTransition.Play(VelmoAreaTransitionPlayMark.Mode.StandBy, null);
    }

    /// <summary>Without the travelling mark.</summary>
    public void FadeOutSimple(float duration, Action? onFinished) => CoverInWhite(duration, onFinished);

    public void FadeIn(float duration, Action? onFinished) =>
        coverFader.Play(ColorUtility.WHITE_ALPHA_0, 0, duration, () =>
        {
            // Only now, with the cover clear; until then the effect shows through the fading
            // light.
            RemoveEffect();
            SystemUtility.DelayCall(ScreenManager.Instance, onFinished, 0.5f);
        });

    public void FadeInSimple(float duration, Action? onFinished) =>
        coverFader.Play(ColorUtility.WHITE_ALPHA_0, 0, duration, () =>
        {
            RemoveEffect();
            SystemUtility.SafeCallback(onFinished);
        });

    /// <summary>The mark has gone its way; the next transition makes a new one.</summary>
    public void OnPlayMarkFinished() => playMarkTransition = null;

    private void CoverInWhite(float duration, Action? onFinished)
    {
        // Starts from clear white, whatever colour an earlier fade left on the cover.
        coverFader.Set(ColorUtility.WHITE_ALPHA_0);
        coverFader.Play(ColorUtility.WHITE_ALPHA_1, 0.5f, duration, () => SystemUtility.DelayCall(ScreenManager.Instance, onFinished, 0.25f));
        // Removes an effect left by a fade out that no fade in followed, so that two never run
        // together.
        RemoveEffect();
        effect = VelmoEffectPrefab?.Create(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_BG));
        SoundManager.Instance.PlaySEOneShot("SE_AREA_TRANSITION_VELMO");
    }

    private void RemoveEffect()
    {
        effect.OrNone()?.Destroy();
        effect = null;
    }
}
