namespace Velmo.UI;

/// <summary>Moves with the music that is heard. Switched off, or without music, it rests.</summary>
public abstract class SpectrumWidget(int bands) : Component
{
    /// <summary>How much softer than full level a tone may be and still be seen.</summary>
    private const float ShownDecibels = 60;

    private readonly float[] buffers = new float[bands];

    protected override void OnUpdate()
    {
        Array.Clear(buffers);
        if (SoundManager.ExistsInstance && SoundManager.Instance.IsPlayingBGM) SoundManager.Instance.BGMPlayer.GetSpectrumLevels(buffers);
        Show();
    }

    protected override void OnDisabled()
    {
        Array.Clear(buffers);
        Show();
    }

    protected abstract void Show();

    /// <summary>How tall a band is drawn, from 0 to 1, the lowest tones first: the ear hears ratios, so each tenth is as many decibels.</summary>
    protected float HeightOf(int band) =>
        buffers[band] <= 0 ? 0 : Math.Clamp(1 + 20 * MathF.Log10(buffers[band]) / ShownDecibels, 0, 1);
}
