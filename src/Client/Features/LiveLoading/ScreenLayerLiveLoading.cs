/*
 * The loading screen before a live or a concert: it shows the song and a progress bar while the
 * base class downloads. OnInitComponent picks the boot data by play mode and starts the download,
 * or skips it in OnlyTransition. Both ways meet in OnDownloaded, which fills the bar and starts
 * Leave. If the player gives up, the screen returns instead.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>Fetches what the chosen live needs and this machine lacks, and leads into it.</summary>
public sealed class ScreenLayerLiveLoading : ScreenLayerLiveLoadingBase
{
    [Part] private readonly UIPartsGauge progressBar = null!;
    [Part] private readonly Text progressText = null!;
    [Part] private readonly SceneObject song = null!;
    [Part] private readonly UIPartsThumbnail jacket = null!;
    [Part] private readonly Text titleText = null!;
    [Part] private readonly Text vocalText = null!;
    private Mode mode;

    public enum Mode
    {
        Download = 0,

        /// <summary>Everything is there.</summary>
        OnlyTransition = 1,
    }

    /// <summary>The live scene was asked for. Whoever goes to a concert finds the way there from here.</summary>
    public Action? OnFinished { get; set; }

    /// <summary>For this time alone; to be called right after the screen was asked for.</summary>
    public void SetupMode(Mode mode) => this.mode = mode;

    protected override void OnBoot()
    {
        // Each boot sets this back, so a mode chosen before it is lost; one chosen after it must
        // come before OnInitComponent reads it.
        mode = Mode.Download;
        base.OnBoot();
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        UserDataManager user = UserDataManager.Instance;
        BootDataBase? bootData = EntryPoint.PlayMode switch
        {
            PlayMode.ChallengeLive => user.ChallengeLiveBootData,
            PlayMode.VirtualLive => user.VirtualLiveBootData,
            _ => user.FreeLiveBootData,
        };
        // A concert's boot data is no live's, so the cast gives null and the song stays hidden.
        ShowSong((bootData as LiveBootDataBase)?.MusicData);
        OnDownloadProgress(0);
        if (mode == Mode.OnlyTransition) OnDownloaded();
        else StartDownload(bootData);
    }

    protected override void OnDownloadProgress(float progress)
    {
        progressBar.Setup(Math.Clamp(progress, 0, 1), 1);
        // Only the bar is clamped. A progress of 0.427 reads "43%".
        progressText.Content = string.Create(CultureInfo.InvariantCulture, $"{progress * 100:F0}%");
    }

    protected override void OnDownloaded()
    {
        // Where nothing had to be fetched no progress was reported, so the bar is filled here.
        OnDownloadProgress(1);
        StartRoutine(Leave());
    }

    /// <summary>
    /// Takes the place of the base's bare callback: the screen is left as well, and the callback
    /// goes along.
    /// </summary>
    protected override void OnDownloadGivenUp() => ReturnScreen(OnFinishedDownloadError);

    private void ShowSong(LiveMusicData? data)
    {
        song.SetActive(data?.Music != null);
        if (data?.Music is not { } music) return;
        titleText.Content = music.title ?? "";
        vocalText.Content = data.Vocal is { } vocal ? MusicUtility.GetVocalInfoStr(vocal, true) : "";
        if (music.assetbundleName is { } name) jacket.Load(AssetBundleNames.GetMusicJacketName(name), name);
    }

    private IEnumerator Leave()
    {
        while (background.CurrentStatus != VelmoBG.Status.Show) yield return null;
        // A concert gets neither transition nor scene request here: OnFinished has to lead on. For
        // a live it is called only after the scene was requested.
        if (EntryPoint.PlayMode == PlayMode.VirtualLive) OnFinished?.Invoke();
        else StartTransition(() =>
        {
            SceneManager.Instance.RequestScene(SceneManager.Scene.Core);
            OnFinished?.Invoke();
        });
    }
}
