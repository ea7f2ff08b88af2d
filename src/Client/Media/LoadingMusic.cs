namespace Velmo;

/// <summary>A quiet loop for those who wait for a song. It plays on from the menus through the empty scene, until the curtain lifts.</summary>
public static class LoadingMusic
{
    private const float FadeTime = 1;

    public static bool IsPlaying => SoundManager.Instance.GetCurrentBGMName() == SoundDefine.BGM_LIVE_LOADING;

    public static void Play()
    {
        SoundManager.Instance.Load(SoundDefine.BGM_LIVE_LOADING, $"{SoundDefine.BGM_LIVE_LOADING}.acb");
        SoundManager.Instance.PlayBGM(SoundDefine.BGM_LIVE_LOADING, FadeTime);
    }

    public static void Stop()
    {
        if (IsPlaying) SoundManager.Instance.StopBGM(FadeTime);
    }
}
