namespace Kt.Easing;

/// <summary>The progress that is shown for a progress in time, both from 0 to 1.</summary>
public delegate float EaseFunc(float t);

/// <summary>Finds curves by name.</summary>
public static class EasingUtils
{
    public static readonly EaseFunc easeLiner = EaseLiner;

    public static EaseFunc Get(EasingFunction function, EasingMode mode = EasingMode.EaseInOut) => function switch
    {
        EasingFunction.Sign => Sign.Get(mode),
        EasingFunction.Quad => Quad.Get(mode),
        EasingFunction.Cubic => Cubic.Get(mode),
        EasingFunction.Quart => Quart.Get(mode),
        EasingFunction.Quint => Quint.Get(mode),
        _ => easeLiner,
    };

    public static float EaseLiner(float t) => t;

    internal static EaseFunc Choose(EasingMode mode, EaseFunc easeIn, EaseFunc easeOut, EaseFunc easeInOut) => mode switch
    {
        EasingMode.EaseIn => easeIn,
        EasingMode.EaseOut => easeOut,
        _ => easeInOut,
    };
}
