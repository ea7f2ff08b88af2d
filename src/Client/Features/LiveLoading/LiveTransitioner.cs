namespace Velmo;

/// <summary>Hides a change of scene: behind a burst night falls around the song that begins. Elsewhere it is white light. It outlives the scene and goes by itself if nobody ends it.</summary>
public sealed class LiveTransitioner : SubScreenStudio
{
    private static readonly Color Night = Color.Parse("#181640"), Violet = Color.Parse("#7C5CFF");

    private const string DefaultSound = "SE_AREA_TRANSITION_VELMO";
    private const float FadeDelay = 1, FadeDuration = 1, ConcertFadeDuration = 1.5f, ConcertDelay = 4, LongestLife = 15, LifeAfterwards = 5, Patience = 1, WordsFadeTime = 0.8f;

    [Part] private readonly ScenarioStudioCamera studioCamera = null!;
    [Part] private readonly ColorFader coverFader = null!;
    [Part] private readonly SceneObject effectEmitRoot = null!;
    [Part] private readonly CanvasGroup waitingGroup = null!, songGroup = null!;
    [Part] private readonly UIPartsThumbnail jacket = null!;
    [Part] private readonly Text titleText = null!, vocalText = null!;
    [Part] private readonly CustomText waitingText = null!;
    private ParticleSystem? startParticle;
    private Texture? picture;
    private Color cover = Color.White;

    public static LiveTransitioner? Instance { get; private set; }

    /// <summary>Lets all of it look otherwise at once.</summary>
    public ScenarioStudioCamera StudioCamera => studioCamera;

    public SceneObject? ContentObject => attachObject;

    public static bool Exists => Instance.IsAlive();

    public static new void Destroy()
    {
        Instance.OrNone()?.SceneObject.DestroyImmediate();
        Instance = null;
    }

    /// <summary>Calls back when the picture is covered.</summary>
    public void Play(TransitionType type, Action? onFinisehd, string seName = DefaultSound)
    {
        if (type is not (TransitionType.Live or TransitionType.VirtualArea)) return;
        Burst(type == TransitionType.Live ? Night : ColorUtility.WHITE_ALPHA_1, seName);
        if (type == TransitionType.Live) ShowSong();
        coverFader.Play(cover, FadeDelay, FadeDuration, () =>
        {
            startParticle!.Pause();
            if (type == TransitionType.VirtualArea) (waitingText.Content, waitingText.Color) = (WordingManager.Get("MSG_WAY_LOADING"), Violet);
            waitingGroup.FadeTo(1, WordsFadeTime).After(Patience).Loop(-1, LoopKind.ToAndFro).Unscaled();
            onFinisehd?.Invoke();
        });
    }

    /// <summary>The way from a menu into a concert. The light takes its time, and calls back when one has got used to it.</summary>
    public void PlayForVirtualLive(Action? onFinished)
    {
        Burst(ColorUtility.WHITE_ALPHA_1, DefaultSound);
        coverFader.Play(cover, FadeDelay, ConcertFadeDuration, null);
        SystemUtility.DelayCall(this, () =>
        {
            startParticle!.Pause();
            onFinished?.Invoke();
        }, ConcertDelay);
    }

    /// <summary>Lifts the cover. Calls back when the picture is free.</summary>
    public void Finish(Action? onFinish)
    {
        Motion.KillAll(waitingGroup);
        waitingGroup.FadeTo(0, FadeDelay / 2);
        songGroup.FadeTo(0, FadeDuration / 2).After(FadeDelay / 2);
        coverFader.Play(cover.WithAlpha(0), FadeDelay, FadeDuration, onFinish);
        if (startParticle is { IsPaused: true }) startParticle.Pause(false);
        SystemUtility.DelayCall(this, Destroy, LifeAfterwards);
    }

    private void Burst(Color light, string seName)
    {
        cover = light;
        coverFader.Set(cover.WithAlpha(0));
        startParticle = Templates.Create("LiveTransitionBurst", effectEmitRoot).GetComponent<ParticleSystem>()!;
        startParticle.Play();
        SoundManager.Instance.PlaySEOneShot(seName);
        Motion.Call(LongestLife, Destroy, unscaled: true).On(this); // The rehearsal before a live runs in haste.
    }

    /// <summary>The jacket stays where the loading screen had it: only the day around it ends.</summary>
    private void ShowSong()
    {
        UserDataManager user = UserDataManager.Instance;
        LiveBootDataBase? live = EntryPoint.PlayMode switch
        {
            PlayMode.ChallengeLive => user.ChallengeLiveBootData,
            PlayMode.MultiLive => user.MultiLiveBootData,
            _ => user.FreeLiveBootData,
        };
        LiveMusicData? song = live?.MusicData;
        if (song?.Music is not { } music) return;
        titleText.Content = music.title ?? "";
        vocalText.Content = song.Vocal is { } vocal ? MusicUtility.GetVocalInfoStr(vocal, true) : "";
        if (music.assetbundleName is { } name) jacket.Load(AssetBundleNames.GetMusicJacketName(name), name, KeepPicture);
        songGroup.FadeTo(1, FadeDuration / 2).After(FadeDelay / 2);
    }

    /// <summary>On the way to the next scene all bundles close, with the pictures that they know of.</summary>
    private void KeepPicture(AssetManager.BundleElement shown)
    {
        picture = shown.GetLoadedResource<Texture>();
        AssetManager.Instance.DisposeImmediate(shown.BundleName, unloadLoadedAssets: false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
        SceneObject.OutliveScenes();
    }

    protected override void OnDestroyed() => picture?.Destroy();
}
