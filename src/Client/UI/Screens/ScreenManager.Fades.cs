/*
 * Drives two separate kinds of fade: one colour cover over the picture, held by fadeController,
 * and the alpha of a single layer's CanvasGroup. Fading in plays straight from the cover's present
 * colour, while fading out and both white fades go through Cover, which swaps the hue first. Layer
 * fades meet in FadeLayer and leave the cover alone.
 */
namespace Velmo;

/// <summary>Fades the whole picture, or one layer.</summary>
public sealed partial class ScreenManager
{
    private static readonly Color fadeInColor = ColorUtility.BLACK_ALPHA_0;
    private static readonly Color fadeOutColor = ColorUtility.BLACK_ALPHA_1;

    [Part] private readonly ColorFader fadeController = null!;

    /// <summary>Uncovers the picture.</summary>
    public void FadeIn(float delay, float duration, Action? onFinish = null) => FadeIn(fadeInColor, delay, duration, onFinish);

    public void FadeIn(Color color, float delay, float duration, Action? onFinish = null) =>
        fadeController.Play(color, delay, duration, onFinish);

    /// <summary>Covers the picture.</summary>
    public void FadeOut(float delay, float duration, Action? onFinish = null) => FadeOut(fadeOutColor, delay, duration, onFinish);

    public void FadeOut(Color color, float delay, float duration, Action? onFinish = null) =>
        Cover(Color.Black, color, delay, duration, onFinish);

    public void WhiteOut(float delay, float duration, Action? onFinish = null) =>
        Cover(Color.White, Color.White, delay, duration, onFinish);

    public void WhiteIn(float delay, float duration, Action? onFinish = null) =>
        Cover(Color.White, ColorUtility.WHITE_ALPHA_0, delay, duration, onFinish);

    /// <summary>Nothing but dialogs can be seen, or not yet whole.</summary>
    public bool IsCovered => fadeController.CurrentColor.A > 0;

    public void SetScreenCoverDirect(Color color) => fadeController.Set(color);

    public void FadeOutLayer(DisplayLayerType layer, float delay, float duration, Action? onFinish = null) =>
        FadeLayer(layer, 0, delay, duration, onFinish);

    public void FadeInLayer(DisplayLayerType layer, float delay, float duration, Action? onFinish = null) =>
        FadeLayer(layer, 1, delay, duration, onFinish);

    /// <summary>Begins in another colour, as opaque as the cover is now.</summary>
    private void Cover(Color from, Color to, float delay, float duration, Action? onFinish)
    {
        // Only the hue jumps, not the opacity: with black at alpha 0.5, WhiteOut starts from white
        // at 0.5 and goes on to full white.
        fadeController.Set(from.WithAlpha(fadeController.CurrentColor.A));
        fadeController.Play(to, delay, duration, onFinish);
    }

    private void FadeLayer(DisplayLayerType layer, float alpha, float delay, float duration, Action? onFinish)
    {
        // A layer without an object or a CanvasGroup ends the call here, and onFinish is not
        // called.
        if (GetLayerObject(layer) is not { } target || target.GetComponent<CanvasGroup>() is not { } group) return;
        // Tuples compare by value, so a later fade of the same layer builds an equal key and ends
        // the earlier one, while fades of other layers run on.
        object key = (target, "_fade");
        Motion.KillAll(key);
        // Set at once, not after the delay: a layer fading out stops taking hits before it starts
        // to dim.
        group.BlocksHits = alpha > 0; // What is not seen lets fingers through to what lies below it.
        group.FadeTo(alpha, duration).After(delay).With(Ease.Linear).Named(key).OnFinish(onFinish);
    }
}
