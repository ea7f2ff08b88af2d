using Velmo.Engine;

namespace Velmo.UI;

/// <summary>Bars that dance with the music that is heard, the lowest tones at the left.</summary>
public sealed class UIPartsSpectrumAnalyzer : Component
{
    private const float ShownDecibels = 60;

    private readonly float[] buffers = new float[BGMPlayer.SPECTRUM_ANALYZE_BANDS];

    /// <summary>The bars. They grow from their pivot.</summary>
    [Part] private readonly Graphic[] barImage = null!;

    protected override void OnCreated() => Reset();

    protected override void OnDisabled() => Reset();

    protected override void OnUpdate()
    {
        if (!SoundManager.ExistsInstance || !SoundManager.Instance.IsPlayingBGM)
        {
            Reset();
            return;
        }

        SoundManager.Instance.BGMPlayer.GetSpectrumLevels(buffers);
        for (int i = 0; i < barImage.Length; i++) SetHeight(i, SoundLevel.Height(buffers[i % buffers.Length], ShownDecibels));
    }

    private void Reset()
    {
        for (int i = 0; i < barImage.Length; i++) SetHeight(i, 0);
    }

    private void SetHeight(int bar, float height) => barImage[bar].Transform.LocalScale = new Vector3(1, height, 1);
}
