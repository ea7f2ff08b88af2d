namespace Velmo.UI;

/// <summary>A string that swings with the music that is heard: each band of tones pulls it up and down once.</summary>
public sealed class UIPartsLineSpectrumAnalyzer() : SpectrumWidget(AudioAnalyzer.Bands)
{
    /// <summary>Softer sounds leave the string at rest.</summary>
    private const float Threshold = 0.35f;

    [Part] private readonly Line line = null!;

    public int StartBuffer { get; set; }

    public int EndBuffer { get; set; } = BGMPlayer.SPECTRUM_ANALYZE_BANDS;

    protected override void OnCreated() => line.PointCount = (EndBuffer - StartBuffer) * 2 + 2;

    protected override void Show()
    {
        Rect rect = ((RectTransform)Transform).Rect;
        int last = line.PointCount - 1;
        for (int i = 0; i <= last; i++)
        {
            float level = i == 0 || i == last ? 0 : HeightOf(StartBuffer + (i - 1) / 2);
            float height = Math.Max(0, level - Threshold) * rect.Height / 2;
            line.SetPoint(i, new Vector2(rect.Min.X + rect.Width * i / last, rect.Center.Y + (i % 2 == 0 ? -height : height)));
        }
    }
}
