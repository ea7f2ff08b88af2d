namespace Kt.Easing;

/// <summary>Curves after a quarter of a wave.</summary>
public static class Sign
{
    public const float HalfPI = 1.5707964f;

    public static readonly EaseFunc easeIn = EaseIn;
    public static readonly EaseFunc easeOut = EaseOut;
    public static readonly EaseFunc easeInOut = EaseInOut;

    public static EaseFunc Get(EasingMode mode) => EasingUtils.Choose(mode, easeIn, easeOut, easeInOut);

    public static float EaseIn(float t) => 1 - MathF.Cos(HalfPI * t);

    public static float EaseOut(float t) => MathF.Sin(HalfPI * t);

    public static float EaseInOut(float t) => (1 - MathF.Cos(MathF.PI * t)) * 0.5f;
}
