namespace Velmo.UI;

/// <summary>How tall a level of sound is drawn: the ear hears ratios, so each tenth of the height is as many decibels.</summary>
internal static class SoundLevel
{
    /// <param name="level">0 to 1.</param>
    /// <param name="decibels">How much softer than full level a sound may be and still be seen.</param>
    public static float Height(float level, float decibels) =>
        level <= 0 ? 0 : Math.Clamp(1 + 20 * MathF.Log10(level) / decibels, 0, 1);
}
