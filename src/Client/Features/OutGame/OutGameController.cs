using System.Collections;

namespace Velmo;

/// <summary>The scene of all menus. On the way in it fetches what is new and asks a new player for a name.</summary>
[Scene("All menus; needs a login", Name = nameof(SceneManager.Scene.OutGame))]
public sealed partial class OutGameController : SceneEntryPoint
{
    private const float MusicFadeTime = 0.25f, LongestStill = 1.5f;
    private const string MenuSounds = "sound/menu/menu_common";

    private ScreenLayerLoading? loadingScreen;

    /// <summary>The player has changed the options. Screens listen while they are shown.</summary>
    public static event Action? OnApplyMenu;

    /// <summary>The player can see the first menu.</summary>
    public static Action? OnStartedOutGameEvent { get; set; }

    /// <summary>Where the menus begin. It outlives the scene.</summary>
    public static OutGameBootData BootData { get; set; } = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        Screen.HasVerticalSync = false;
        AssetBundleManager.Instance.Initialize();
        SceneObject.AddComponent<Model2DManager>().Initialize();
    }

    protected override void OnFirstFrame()
    {
        if (!ApplicationLocalSettings.LoadFromStorage().IsAdditionalVoice)
            ApplicationLocalSettings.Change(static settings => settings.IsAdditionalVoice = true);

        SetupVolume();
        ScreenManager manager = ScreenManager.Instance;
        manager.AddScreen(MenuScreenType.TouchEffect);
        manager.AddScreen(MenuScreenType.InsertNoti);
        loadingScreen = manager.ShowLoadingScreen(this);
        if (loadingScreen is not null) loadingScreen.OnExitLoadingScreen = OnReadyOutgame;
        StartRoutine(KeepLastPicture());
        ExecuteSystemAPI(OnFinishOutGameStartSystemAPI);
    }

    protected override void ExitScene()
    {
        base.ExitScene();
        (OnApplyMenu, OnStartedOutGameEvent) = (null, null);
        MusicSelectBGMController music = MusicSelectBGMController.Instance;
        if (SceneManager.Instance.NextScene == SceneManager.Scene.VirtualLiveLobby)
        {
            // It plays on until the square has its own.
            SoundManager.Instance.AddUnloadIgnoreSoundBundle(music.CurrentBundle);
            music.UnloadAll(music.CurrentBundle);
            return;
        }

        if (!LoadingMusic.IsPlaying) SoundManager.Instance.StopBGM(MusicFadeTime);
        music.UnloadAll();
        SetupVolume();
    }

    protected override void OnPause() => SoundManager.Instance.Pause();

    protected override void OnResume()
    {
        SoundManager.Instance.Resume();
        ExecuteSystemAPI(null);
    }

    /// <summary>To be called when options have been stored.</summary>
    public static void ApplyMenu() => Safely.Raise(OnApplyMenu, static listener => listener());

    /// <summary>Sets the clock anew. A failure stops nothing.</summary>
    private static void ExecuteSystemAPI(Action? onFinished) => APIExecutor.Instance.Execute(
        new GetSystemAPI(), _ => SystemUtility.SafeCallback(onFinished), errorDialogType: AfterErrorDetectionType.Through);

    private static void RequestTitle() => SceneManager.Instance.RequestScene(SceneManager.Scene.Title);

    /// <summary>Nothing on the way in may end in a loading screen that stays.</summary>
    private static void ShowWayToTitle() => ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
        "WORD_ERROR", "MSG_ERROR_TO_TITLE", "WORD_OK", RequestTitle, DialogSize.Small,
        DisplayLayerType.Layer_Overlay);

    private static void Guard(Action step)
    {
        if (!Safely.Run(step)) ShowWayToTitle();
    }

    private void OnFinishOutGameStartSystemAPI()
    {
        if (BootData.IsDownloadStartApp)
        {
            AssetBundleManager.Instance.DownloadResourceList(OnFinishDownloadResourceList);
            return;
        }

        loadingScreen?.SetupLoading();
        Guard(ProcessAfterDownload);
    }

    private void ProcessAfterDownload()
    {
        SoundManager sounds = SoundManager.Instance;
        if (!sounds.IsLoadedSoundBundle(MenuSounds)) sounds.LoadSoundBundle(MenuSounds);
        sounds.AddUnloadIgnoreSoundBundle(MenuSounds);
        CreateScreen();
    }

    private void CreateScreen()
    {
        if (BootData.BootScreenType == MenuScreenType.None) BootData.BootScreenType = MenuScreenType.Home;
        if (BootData.IsCameFromTitle) BootData.BootScreenType = MenuScreenType.LiveTop;
        // After a live the result comes first, and the town once it stands.
        if (BootData.BootScreenType is MenuScreenType.FreeLiveResult or MenuScreenType.MultiLiveResult or MenuScreenType.ChallengeLiveResult) PlayBgm(OutGameBgmType.LiveResult);
        else ScreenManager.Instance.AddScreen(MenuScreenType.Area);
        ScreenManager.Instance.AddScreen(MenuScreenType.Header);
        if (ApplicationLocalSettings.LoadFromStorage().SkipInputNameDialog) StartGame();
        else StartRoutine(AskForName());
    }

    /// <summary>Whoever reads the news meanwhile reads them to the end.</summary>
    private IEnumerator AskForName()
    {
        while (ScreenManager.Instance.HasDialog()) yield return null;
        ScreenManager.Instance
            .Show1ButtonDialog<InputNameDialog>(AskForMusic, DisplayLayerType.Layer_Overlay)
            ?.Setup(UserDataManager.Instance.information?.userGamedata?.name ?? "");
    }

    private void AskForMusic() => ScreenManager.Instance.Show1ButtonDialog<DefaultMusicSelectDialog>(
        () =>
        {
            ApplicationLocalSettings.Change(static settings => settings.SkipInputNameDialog = true);
            StartGame();
        }, DisplayLayerType.Layer_Overlay);

    private void StartGame() => StartRoutine(ShowFirstScreen());

    /// <summary>The loading screen stays until there is something behind it.</summary>
    private IEnumerator ShowFirstScreen()
    {
        ScreenManager manager = ScreenManager.Instance;
        bool isComing = false;
        manager.OnChangeUILayer += _ => isComing = true;
        if (!BootData.IsCameFromTitle) manager.PushScreenStack(MenuScreenType.Home); // After a song or a concert one is in town.
        manager.ChangeUIScreen(BootData.BootScreenType);
        while (manager.IsUILayerWorking && !isComing) yield return null;
        manager.ReleaseLoadingScreen(this);
        while (manager.IsUILayerWorking) yield return null;
        if (!manager.IsActiveScreen(MenuScreenType.Area)) manager.AddScreen(MenuScreenType.Area);
    }

    private void OnReadyOutgame()
    {
        BootData.IsCameFromTitle = false;
        LastPicture.Instance.IsKept = false;
        SystemUtility.SafeCallback(OnStartedOutGameEvent);
    }

    /// <summary>The loading screen is seen only when it has something to tell, or when the menus take their time.</summary>
    private IEnumerator KeepLastPicture()
    {
        LastPicture.Instance.IsKept = true;
        double end = Time.Now + LongestStill;
        while (Time.Now < end && !AssetBundleManager.Instance.IsDownloading && !ScreenManager.Instance.HasDialog()) yield return null;
        LastPicture.Instance.IsKept = false;
    }
}
