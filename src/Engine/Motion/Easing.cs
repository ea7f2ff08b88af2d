namespace Velmo.Engine;

/// <summary>The curves behind <see cref="Ease"/>. Each family has one "in" curve; the other two are that one turned round.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f; // a tenth beyond the end

    private static readonly Func<float, float>[] Families = [Sine, t => t * t, t => t * t * t, t => t * t * t * t, Circ, Expo, Back, Bounce];

    private static readonly Func<float, float>[] Curves = [static t => t, .. Families.SelectMany(Forms)];

    /// <summary>Made once each, so that choosing one costs nothing.</summary>
    public static Func<float, float> Curve(Ease ease) => Curves[(int)ease];

    public static float At(Ease ease, float t) => Curves[(int)ease](t);

    private static IEnumerable<Func<float, float>> Forms(Func<float, float> into) =>
    [
        into,
        t => 1 - into(1 - t),
        t => t < 0.5f ? into(2 * t) / 2 : 1 - into(2 - 2 * t) / 2,
    ];

    private static float Sine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);

    private static float Circ(float t) => 1 - MathF.Sqrt(1 - t * t);

    private static float Expo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));

    private static float Back(float t) => t * t * ((Overshoot + 1) * t - Overshoot);

    /// <summary>Four parabolas, each bounce half as long as the one before; the last and largest ends the motion.</summary>
    private static float Bounce(float t)
    {
        t = 1 - t;
        (float Centre, float Floor) bounce = t switch
        {
            < 1 / 2.75f => (0, 0),
            < 2 / 2.75f => (1.5f, 0.75f),
            < 2.5f / 2.75f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        t -= bounce.Centre / 2.75f;
        return 1 - (7.5625f * t * t + bounce.Floor);
    }
}
