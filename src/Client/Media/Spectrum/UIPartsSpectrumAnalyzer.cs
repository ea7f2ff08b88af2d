using Velmo.Engine;

namespace Velmo.UI;

/// <summary>Bars that dance with the music that is heard, the lowest tones at the left.</summary>
public sealed class UIPartsSpectrumAnalyzer : Component
{
    private readonly float[] buffers = new float[BGMPlayer.SPECTRUM_ANALYZE_BANDS];

    /// <summary>The bars. They grow from their pivot.</summary>
    [Part] private readonly Graphic[] barImage = null!;

    protected override void OnCreated() => Show();

    protected override void OnUpdate()
    {
        SoundLevel.Listen(buffers);
        Show();
    }

    protected override void OnDisabled()
    {
        Array.Clear(buffers);
        Show();
    }

    private void Show()
    {
        for (int i = 0; i < barImage.Length; i++)
            barImage[i].Transform.LocalScale = new Vector3(1, SoundLevel.Height(buffers[i % buffers.Length]), 1);
    }
}
