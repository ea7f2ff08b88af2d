namespace Velmo.UI;

/// <summary>The music that is heard, as pictures show it.</summary>
internal static class SoundLevel
{
    /// <summary>How much softer than full level a tone may be and still be seen.</summary>
    private const float ShownDecibels = 60;

    /// <summary>Fills in the levels from 0 to 1, the lowest tones first. Without music all are 0.</summary>
    public static void Listen(Span<float> levels)
    {
        levels.Clear();
        if (SoundManager.ExistsInstance && SoundManager.Instance.IsPlayingBGM) SoundManager.Instance.BGMPlayer.GetSpectrumLevels(levels);
    }

    /// <summary>How tall a level is drawn, from 0 to 1: the ear hears ratios, so each tenth of the height is as many decibels.</summary>
    public static float Height(float level) => level <= 0 ? 0 : Math.Clamp(1 + 20 * MathF.Log10(level) / ShownDecibels, 0, 1);
}
