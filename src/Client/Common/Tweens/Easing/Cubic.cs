namespace Kt.Easing;

/// <summary>Curves after the third power.</summary>
public static class Cubic
{
    public static readonly EaseFunc easeIn = EaseIn;
    public static readonly EaseFunc easeOut = EaseOut;
    public static readonly EaseFunc easeInOut = EaseInOut;

    public static EaseFunc Get(EasingMode mode) => EasingUtils.Choose(mode, easeIn, easeOut, easeInOut);

    public static float EaseIn(float t) => t * t * t;

    public static float EaseOut(float t) => EaseIn(t - 1) + 1;

    public static float EaseInOut(float t) => t < 0.5f ? 0.5f * EaseIn(2 * t) : 0.5f * EaseIn(2 * (t - 1)) + 1;
}
