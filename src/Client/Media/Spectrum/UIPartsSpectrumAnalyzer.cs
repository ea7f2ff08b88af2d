namespace Velmo.UI;

/// <summary>Bars that dance with the music that is heard, the lowest tones at the left.</summary>
public sealed class UIPartsSpectrumAnalyzer() : SpectrumWidget(BGMPlayer.SPECTRUM_ANALYZE_BANDS)
{
    /// <summary>The bars. They grow from their pivot.</summary>
    [Part] private readonly Graphic[] barImage = null!;

    protected override void OnCreated() => Show();

    protected override void Show()
    {
        for (int i = 0; i < barImage.Length; i++)
            barImage[i].Transform.LocalScale = new Vector3(1, HeightOf(i % BGMPlayer.SPECTRUM_ANALYZE_BANDS), 1);
    }
}
