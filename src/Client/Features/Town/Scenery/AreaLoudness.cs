/*
 * Draws a row of columns whose heights come from sines of the clock; no sound is read. Each has a
 * body, a pale cap above it and a faint reflection below its foot.
 */
namespace Velmo;

/// <summary>What a song looks like from far away: columns that dance to it, and their picture on the water.</summary>
public sealed class AreaLoudness : AreaPainter
{
    private const float Gap = 48, Column = 32;

    private static readonly Color Low = Color.Parse("#5FE6D8"), High = Color.Parse("#FF6FAE");

    public float Width { get; set; } = 2600;

    public float Height { get; set; } = 320;

    protected override void Paint()
    {
        var count = (int)(Width / Gap);
        for (int i = 0; i < count; i++)
        {
            // Away is 0 in the middle and 1 from about 0.42 of the width outwards. The cube makes
            // the beat a short peak, the same for all columns.
            float place = (i + 0.5f) / count - 0.5f, away = MathF.Min(1, MathF.Abs(place) * 2.4f), beat = MathF.Pow(0.5f + 0.5f * MathF.Cos(Now * 8.4f), 3);
            // The weights in each bracket add up to 1, so Height is the upper limit; right in the
            // middle a column gets 12% of it at most.
            float wave = 0.5f + 0.3f * MathF.Sin(Now * 2.3f + i * 0.9f) + 0.2f * MathF.Sin(Now * 5.1f + i * 2.3f), tall = Height * (0.12f + 0.88f * away) * (0.4f + 0.45f * wave + 0.15f * beat);
            Color color = Color.Lerp(Low, High, away);
            var foot = new Vector2(place * Width, 0);
            Line(foot, foot + new Vector2(0, tall), Column, color.WithAlpha(0.5f));
            Line(foot + new Vector2(0, tall + 9), foot + new Vector2(0, tall + 15), Column, Color.White.WithAlpha(0.7f));
            Line(foot - new Vector2(0, 6), foot - new Vector2(0, 6 + tall * 0.4f), Column, color.WithAlpha(0.14f));
        }
    }
}
