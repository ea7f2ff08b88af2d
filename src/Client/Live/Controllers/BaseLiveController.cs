using System.Collections;
using Velmo.Movie;

namespace Velmo;

/// <summary>What all lives share: the song, its sounds, the way in, and the clock that everything follows.</summary>
public abstract class BaseLiveController : BaseController
{
    private const float HoldBeforeStart = 1;
    private const double MusicBeforeNotes = 6000;
    private const float LongestSilence = 5;

    private readonly SongClock clock = new();
    private uint cueId;
    private bool isLeadIn;
    private bool isHeldByWindow;

    protected enum State
    {
        Wait = 0,
        Playing = 1,
        Pause = 2,
        Resume = 3,
        Failure = 4,
        Exit = 5,
    }

    public LiveBootDataBase BootData { get; private set; } = null!;

    /// <summary>Read anew for each live.</summary>
    public LiveSettingData Settings { get; private set; } = null!;

    /// <summary>Song time in seconds, against its name.</summary>
    public float currentAudioLatencyMusicTimeMs => clock.Time;

    /// <summary>The chart of this try. Its notes change while they are played.</summary>
    public MusicScore MusicScore { get; protected set; } = null!;

    /// <summary>What lies behind the notes. One view paints it, another shows it.</summary>
    public RenderTexture BackgroundTexture { get; private set; } = null!;

    /// <summary>Seconds in the chart, which begins after the lead-in of the song.</summary>
    public float ChartTime => clock.Time - (BootData.MusicData?.Music?.fillerSec ?? 0);

    protected State CurrentState { get; set; }

    protected LiveResult Result { get; set; }

    protected LiveViewBase[] LiveViews { get; private set; } = [];

    protected LiveBundleBuildData LiveBundleBuildData { get; private set; } = null!;

    /// <summary>The song, and all else that may be heard.</summary>
    protected virtual IEnumerable<string> SoundBundles =>
    [
        SongBundle, AssetBundleNames.GetLiveSEBundleName("default"), BootAssetUtility.TapSounds,
        .. BootData.LiveEventData.Cutins.SelectMany(static cutin => (string[])[cutin.MainCard.VoiceAsset, cutin.SubCard.VoiceAsset])
            .Select(AssetBundleNames.GetLiveCutinVoiceAssetBundleName),
    ];

    protected string SongBundle => AssetBundleNames.GetLiveMusicName(CueName);

    /// <summary>Milliseconds into the song.</summary>
    protected virtual long StartPosition => 0;

    /// <summary>Whether the song is held as long as the window is minimised. Who pauses then needs nothing more.</summary>
    protected virtual bool WaitsForWindow => isLeadIn;

    protected bool IsMusicAlive => SoundManager.Instance.GetPlayback(cueId) is { Status: PlaybackStatus.Playing };

    private string CueName => BootData.MusicData?.Vocal?.assetbundleName ?? "";

    public virtual void Pause() { }

    public virtual void Resume() { }

    /// <summary>Begins the song anew.</summary>
    public virtual void Retry() { }

    /// <summary>Goes on with full life.</summary>
    public virtual void Continue() { }

    public virtual void Retire() { }

    /// <summary>Loads all that every live needs, before the rules are made.</summary>
    protected void Setup(LiveBootDataBase bootData)
    {
        (Screen.HasVerticalSync, Screen.StaysAwake, BackgroundLoads.Priority) = (true, true, LoadPriority.High);
        BootData = bootData;
        LiveBundleBuildData = bootData.BundleBuildData;
        Settings = LiveSettingData.LoadFromStorage();
        PrepareForNotes();
        foreach (string bundle in SoundBundles)
            if (!SoundManager.Instance.IsLoadedSoundBundle(bundle)) SoundManager.Instance.LoadSoundBundle(bundle);
        ShaderPreloader.PreloadShadersInLive();
        (int width, int height) = LiveConfig.GetRenderTextureSize(bootData.MVQualityType);
        BackgroundTexture = new RenderTexture(width, height);
        LiveViews = CreateViews();
        LiveViews.Setup(this);
    }

    /// <summary>What matters only where somebody plays.</summary>
    protected virtual void PrepareForNotes()
    {
        clock.TimingAdjust = Settings.TimingAdjustData * LiveConfig.FrameTime;
        LiveConfig.LoadMasterConfig();
        SetVolume(1);
    }

    protected virtual LiveViewBase[] CreateViews() => LiveViewFactory.Create(BootData, SceneObject);

    /// <summary>Lets the loaded views do everything once, unheard. Then they are as new, and the live begins.</summary>
    protected IEnumerator FirstStart(LiveScore score)
    {
        yield return ViewsLoad();
        SetVolume(0);
        yield return new Rehearsal(BootData, LiveViews).Play();
        SetVolume(1);
        LiveViews.Retry();
        LiveViews.SetupScore(score);
        yield return LiveStart();
    }

    protected IEnumerator ViewsLoad()
    {
        while (!Array.TrueForAll(LiveViews, static view => view.IsLoaded)) yield return null;
    }

    /// <summary>From the held song to the first notes. On a retry everything is loaded already.</summary>
    protected virtual IEnumerator LiveStart()
    {
        yield return MultiLiveReady();
        if (!IsMusicAlive)
        {
            OnLoadFailure("MSG_LIVE_NO_MUSIC");
            yield break;
        }

        yield return EnterSong();
    }

    protected IEnumerator EnterSong()
    {
        yield return LeadIn();
        if (IsMusicAlive) OnRhythmGameStart();
    }

    /// <summary>Everything up to the held song. A party waits there for each other.</summary>
    protected IEnumerator MultiLiveReady()
    {
        BackgroundLoads.Priority = LoadPriority.Low;
        yield return null;
        yield return SoundUtility.EstimateAudioLatency(latency => clock.AudioLatency = latency);
        QuietMemory.Begin();
        yield return MusicReady();
    }

    /// <summary>From the first picture to the first note.</summary>
    protected virtual IEnumerator LeadIn()
    {
        ReleaseMusic();
        isLeadIn = true;
        OnMusicStart();
        // Counted on the music: a window that is minimised meanwhile loses no notes.
        while (IsMusicAlive && clock.Position < MusicBeforeNotes)
        {
            yield return null;
            clock.Read(cueId);
        }

        isLeadIn = false;
    }

    protected abstract void OnMusicStart();

    protected abstract void OnRhythmGameStart();

    /// <summary>The song has ended, or its last note is done.</summary>
    protected abstract void OnFinished();

    /// <summary>There is no way to play this live.</summary>
    /// <param name="messageKey">Tells the player why.</param>
    protected abstract void OnLoadFailure(string messageKey);

    protected void ReadClock() => clock.Read(cueId);

    protected void HoldMusic()
    {
        clock.Read(cueId);
        SoundManager.Instance.PauseIngame((long)clock.Position);
    }

    protected void ReleaseMusic() => SoundManager.Instance.ResumeIngame((long)clock.Position);

    /// <summary>Lets the held song begin at another place.</summary>
    /// <param name="heard">Milliseconds, for the ear: the device gets what comes a little later.</param>
    protected void MoveMusic(double heard) => clock.Position = heard + clock.AudioLatency;

    /// <summary>Ends the song without telling anyone.</summary>
    protected void StopMusic()
    {
        SoundManager.Instance.Stop(cueId, requireCallBack: true);
        clock.Position = 0;
    }

    protected static void LiftCover()
    {
        LoadingMusic.Stop();
        if (LiveTransitioner.Exists) LiveTransitioner.Instance!.Finish(null);
    }

    protected override void OnExit()
    {
        SoundManager.Instance.StopAll();
        MovieManager.Instance.FreeAll();
        Screen.StaysAwake = false;
        QuietMemory.End();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BackgroundTexture?.Destroy();
        // The server can send the player to the title, past the exit.
        Screen.StaysAwake = false;
        QuietMemory.End();
    }

    protected override void OnPause()
    {
        isHeldByWindow = WaitsForWindow && IsMusicAlive;
        if (isHeldByWindow) HoldMusic();
        base.OnPause();
    }

    protected override void OnResume()
    {
        if (isHeldByWindow) ReleaseMusic();
        isHeldByWindow = false;
    }

    private static void SetVolume(float master)
    {
        ApplicationLocalSettings settings = ApplicationLocalSettings.LoadFromStorage();
        VolumeSettingData volume = settings.LiveVolume ??= ApplicationLocalSettings.SetupLiveVolume();
        SoundManager.Instance.SetupVolume(master, volume.Bgm, volume.Se, volume.Voice);
    }

    /// <summary>Starts the song and holds it before the first sample, so that it begins at once when all is ready.</summary>
    private IEnumerator MusicReady()
    {
        clock.Position = StartPosition;
        if (!SoundManager.Instance.ExistsCueName(CueName)) yield break;
        cueId = SoundManager.Instance.PlayIngameBGM(CueName, StartPosition / 1000f, OnFinished);
        double start = Time.Now;
        while (!IsMusicAlive && Time.Now - start < LongestSilence) yield return null;
        SoundManager.Instance.PauseIngame(StartPosition);
        yield return Wait.Seconds(HoldBeforeStart);
    }
}
