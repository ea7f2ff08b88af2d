namespace Velmo.Engine;

/// <summary>Short forms for what appears and vanishes. They end silently with their object.</summary>
public static class FadeMotions
{
    public static Motion FadeTo(this CanvasGroup it, float alpha, float seconds) =>
        Motion.To(() => it.Alpha, value => it.Alpha = value, alpha, seconds).On(it.SceneObject).Named(it);

    public static Motion FadeTo(this Graphic it, float alpha, float seconds) =>
        Motion.To(() => it.Color.A, value => it.Color = it.Color.WithAlpha(value), alpha, seconds).On(it.SceneObject).Named(it);
}
