namespace Velmo;

/// <summary>Bars and a string that follow the music.</summary>
public sealed class SpectrumPage : GalleryPage
{
    protected override void OnFirstFrame() => SoundManager.Instance.PlayBGM(SoundDefine.SE_GAUGE_UP, isSameBGMRewind: true);

    protected override void OnDestroyed()
    {
        if (SoundManager.ExistsInstance) SoundManager.Instance.StopBGM(0f);
    }
}
