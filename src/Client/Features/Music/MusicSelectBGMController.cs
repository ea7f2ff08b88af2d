namespace Velmo;

/// <summary>
/// Plays music that lies in bundles: previews of songs, and what screens of their own bring. It keeps the piece that plays and the one before,
/// so that going back to a song loads nothing. Screens that follow each other ask for the same preview, which then plays on.
/// </summary>
public sealed class MusicSelectBGMController : SingletonComponent<MusicSelectBGMController>
{
    /// <summary>How many bundles stay loaded, the playing one among them.</summary>
    public const int POOL_MAX = 2;

    private const float PreviewFadeTime = 0.3f;

    /// <summary>A preview begins anew after fading out for so long.</summary>
    private const float LoopFadeTime = 1;

    /// <summary>In the order in which they were played last.</summary>
    private readonly List<string> soundBundles = [];

    private BgmData? loading;
    private BgmData? reserveData;

    public bool IsLoading => loading != null;

    /// <summary>What was played last; empty when nothing was.</summary>
    public string CurrentBundle => soundBundles.LastOrDefault() ?? "";

    public bool Exists(string assetBundleName) => soundBundles.Contains(assetBundleName);

    /// <summary>The short version of a song, again and again.</summary>
    public void PlayPreview(MasterMusicVocal vocal) => LoadAndPlayAsync(
        AssetBundleNames.GetMusicShortName(vocal.assetbundleName), AssetBundleNames.GetMusicShortFileName(vocal.assetbundleName), isFadeLoop: true);

    /// <summary>Plays as soon as the bundle is there, which is fetched if need be. Of those that are asked for meanwhile, only the last one comes next.</summary>
    /// <param name="isFadeLoop">The piece has an end, and fades out towards it.</param>
    public void LoadAndPlayAsync(string assetBundleName, string bgmName, bool isFadeLoop)
    {
        var wanted = new BgmData(assetBundleName, bgmName, isFadeLoop);
        if (IsLoading) reserveData = wanted;
        else if (Exists(assetBundleName)) Play(wanted);
        else Load(wanted);
    }

    /// <summary>Lets all music go, except for one piece that the next screen plays on.</summary>
    public void UnloadAll(string ignoreBundleName = "")
    {
        foreach (string bundle in soundBundles.Where(it => it != ignoreBundleName).ToArray()) Unload(bundle);
        DropWaiting(ignoreBundleName);
    }

    /// <summary>What still loads stays silent when it comes, unless it is this piece.</summary>
    public void DropWaiting(string ignoreBundleName = "")
    {
        if (reserveData?.AssetBundleName != ignoreBundleName) reserveData = null;
        if (loading is not null && loading.AssetBundleName != ignoreBundleName) loading.IsDropped = true;
    }

    private void Load(BgmData wanted)
    {
        while (soundBundles.Count >= POOL_MAX) Unload(soundBundles[0]);
        loading = wanted;
        AssetManager.Instance.DownloadAssetBundle(wanted.AssetBundleName, showDLIndicator: false, fetched =>
        {
            if (fetched.LoadStatus == AssetManager.BundleElementLoadStatus.Success)
                SoundManager.Instance.LoadSoundBundleAsync(wanted.AssetBundleName, isLoaded => OnLoaded(wanted, isLoaded));
            else OnLoaded(wanted, isLoaded: false);
        });
    }

    private void OnLoaded(BgmData loaded, bool isLoaded)
    {
        loading = null;
        if (isLoaded && loaded.IsDropped) SoundManager.Instance.UnloadSoundBundle(loaded.AssetBundleName);
        else if (isLoaded) Play(loaded);

        if (reserveData is not { } next) return;
        reserveData = null;
        LoadAndPlayAsync(next.AssetBundleName, next.BGMFileName, next.IsFadeLoop);
    }

    private void Play(BgmData wanted)
    {
        soundBundles.Remove(wanted.AssetBundleName);
        soundBundles.Add(wanted.AssetBundleName);
        if (wanted.IsFadeLoop) SoundManager.Instance.PlayBGMFadeLoop(wanted.BGMFileName, LoopFadeTime, PreviewFadeTime);
        else SoundManager.Instance.PlayBGM(wanted.BGMFileName);
        OutGameController.SetupBeatSync();
    }

    private void Unload(string bundle)
    {
        soundBundles.Remove(bundle);
        SoundManager.Instance.UnloadSoundBundle(bundle);
    }

    private sealed record BgmData(string AssetBundleName, string BGMFileName, bool IsFadeLoop)
    {
        /// <summary>Nobody wants to hear it any more.</summary>
        public bool IsDropped { get; set; }
    }
}
