using System.Collections;

namespace Velmo;

/// <summary>Lets a song be heard for as long as its dialog is there. Then the music goes on that it has interrupted.</summary>
public sealed class SongPreview : Component
{
    private const float FadeTime = 0.25f, LoopFadeTime = 1;

    private string bundleName = "";
    private bool isPlaying;
    private bool isOver;

    public void Play(MasterMusicVocal? vocal)
    {
        if (vocal is not null) StartRoutine(Load(vocal.assetbundleName));
    }

    protected override void OnDestroyed()
    {
        isOver = true;
        if (!isPlaying || !SoundManager.ExistsInstance) return;
        SoundManager.Instance.PopBGM(FadeTime);
        SoundManager.Instance.UnloadSoundBundle(bundleName, FadeTime);
        OutGameController.SetupBeatSync();
    }

    private IEnumerator Load(string? song)
    {
        // The same song may just be fading out after an earlier dialog, or still be on its way to it.
        bundleName = AssetBundleNames.GetMusicShortName(song);
        yield return Wait.Seconds(FadeTime);
        yield return AssetBundleUtility.Download([bundleName], showDLIndicator: false);
        yield return SoundManager.Instance.WaitForLoadSoundBundle(bundleName);
        SoundManager.Instance.LoadSoundBundleAsync(bundleName, isLoaded =>
        {
            if (isLoaded && !isOver) isPlaying = SoundManager.Instance.PushBGMFadeLoop(AssetBundleNames.GetMusicShortFileName(song), LoopFadeTime, FadeTime) != 0;
            if (isLoaded && !isPlaying) SoundManager.Instance.UnloadSoundBundle(bundleName);
        });
    }
}
