namespace Velmo;

/// <summary>One wind moves all that hangs, floats and flies in the town: gusts that run through it from left to right.</summary>
public static class AreaWind
{
    /// <summary>0 is calm, 1 a strong gust.</summary>
    /// <param name="x">In units of the area.</param>
    /// <param name="delay">Seconds by which something is late to feel it.</param>
    public static float At(float x, float delay = 0)
    {
        float time = (float)((Time.Now - delay) % 1000);
        return 0.5f + 0.32f * MathF.Sin(time * 0.8f - x * 0.0016f) + 0.18f * MathF.Sin(time * 2.3f - x * 0.005f);
    }
}
