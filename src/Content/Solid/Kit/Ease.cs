namespace Velmo.Content.Solid;

internal static class Ease
{
    public static float Smooth(float from, float to, float x)
    {
        float t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>A power that takes a sine's tiny negative end for 0: such a number would cut the tips off all hair.</summary>
    public static float Power(float x, float power) => MathF.Pow(MathF.Max(0, x), power);

    /// <summary>A power that keeps the sign: it makes a circle squarer or more pointed.</summary>
    public static float Bulge(float x, float power) => MathF.Sign(x) * Power(MathF.Abs(x), power);

    /// <summary>A way from its angles: azimuth 0 looks ahead, a quarter turn to the person's left.</summary>
    public static Vector3 Polar(float azimuth, float elevation) => new(
        MathF.Sin(azimuth) * MathF.Cos(elevation), MathF.Sin(elevation), MathF.Cos(azimuth) * MathF.Cos(elevation));

    /// <summary>The way out of a field of distances.</summary>
    public static Vector3 Slope(Func<Vector3, float> field, Vector3 at)
    {
        const float Step = 0.3f;
        return Vector3.Normalize(new Vector3(Along(Vector3.UnitX), Along(Vector3.UnitY), Along(Vector3.UnitZ)));

        float Along(Vector3 axis) => field(at + axis * Step) - field(at - axis * Step);
    }

    /// <summary>Joins two distances with a round groove so deep.</summary>
    public static float Join(float one, float other, float deep)
    {
        float share = Math.Clamp(0.5f + 0.5f * (one - other) / deep, 0, 1);
        return float.Lerp(one, other, share) - deep * share * (1 - share);
    }
}
