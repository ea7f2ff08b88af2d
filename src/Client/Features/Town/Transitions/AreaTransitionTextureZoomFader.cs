namespace Velmo;

/// <summary>Walks into a still picture of the town while it fades.</summary>
public sealed class AreaTransitionTextureZoomFader : Component
{
    private const float Scale = 3, ScaleDuration = 10, FadeDuration = 1;

    [Part] private readonly CustomRawImage targetTexture = null!;
    private Motion? scaleTweener;

    /// <param name="duration">Until <paramref name="onFinished"/> is called. The picture goes on growing.</param>
    /// <param name="position">What it walks towards, from the middle of the canvas.</param>
    public void FadeOut(float duration, Vector2 position, Action? onFinished)
    {
        KillScaleTween();
        Motion.KillAll(targetTexture); // Who has just arrived may go on at once.
        Vector2 size = ScreenManager.Instance.ContentSize;
        var rect = (RectTransform)Transform;
        rect.Size = targetTexture.RectTransform.Size = size;
        rect.LocalScale = Vector3.One;
        rect.Pivot = Vector2.Clamp(position / size + new Vector2(0.5f), Vector2.Zero, Vector2.One);
        rect.AnchoredPosition = size * (rect.Pivot - new Vector2(0.5f));
        targetTexture.Color = Color.White;
        scaleTweener = rect.ScaleTo(Scale, ScaleDuration).With(Ease.Linear);
        SystemUtility.DelayCall(ScreenManager.Instance, onFinished, duration);
    }

    /// <param name="onFinished">Called when the picture has stopped growing, long after it can't be seen any more.</param>
    public void FadeIn(Action? onFinished)
    {
        targetTexture.FadeTo(0, FadeDuration);
        scaleTweener?.OnFinish(onFinished);
    }

    public void SetTexture(Texture texture) => targetTexture.Texture = texture;

    public void KillScaleTween() => scaleTweener?.Kill();
}
