using System.Collections;

namespace Velmo;

/// <summary>
/// The screen of every story. Whoever opens it adds it, calls one of its set-ups and then says what should happen before, in the end and afterwards.
/// It takes away all that it has loaded.
/// </summary>
public sealed partial class ScreenLayerScenario : ScreenLayer
{
    private const float WhiteOutTime = 0.75f;

    [Part] private readonly ScenarioPlayer scenarioPlayer = null!;
    [Part] private readonly SceneObject scenarioRoot = null!;

    private readonly List<ScenarioFileElement> scenarioFileList = [];
    private ScenarioStudio studio = null!;
    private string startScenarioId = "";
    private string backupBgmName = "";
    private PlayScenarioType playScenarioType;
    private Routine? loadCoroutine;
    private int scenarioIndex;
    private bool isFinishing;

    public enum PlayerMode
    {
        Normal = 0,

        /// <summary>One episode after another, without end.</summary>
        Demo = 1,
    }

    public enum PlayScenarioType
    {
        Normal = 0,
        AreaTalk = 1,
        LiveTalk = 2,
        LoginStory = 3,
    }

    public enum ExitSoundPlayMode
    {
        /// <summary>The music from before the story comes back.</summary>
        Normal = 0,
        Stop = 1,
    }

    /// <summary>How the picture goes over into what comes after the story.</summary>
    public enum ExitTransitionMode
    {
        Normal = 0,

        /// <summary>White light that goes by itself.</summary>
        VelmoTransition = 1,

        /// <summary>The same, until whoever comes next ends the <see cref="LiveTransitioner"/>.</summary>
        VelmoTransitionManual = 2,

        /// <summary>Everything blurs and grows white. Whoever comes next uncovers the screen.</summary>
        WhiteOut = 3,
    }

    public PlayerMode PlayMode { get; private set; }

    public ExitSoundPlayMode ExitSoundPlay { get; set; }

    /// <summary>After the set-up.</summary>
    public ExitTransitionMode ExitTransition { get; set; }

    public ScenarioPlayer Player => scenarioPlayer;

    /// <summary>The last line has been read; who skips it never hears of that. To be set before the set-up, and all other hooks after it.</summary>
    public Action? OnStoryEnd { get; set; }

    /// <summary>Everything is there, and the first line comes.</summary>
    public Action? OnStartScenario { get; set; }

    public Action? OnScenarioLayerExitingStart { get; set; }

    public Action? OnScenarioLayerExited { get; set; }

    /// <summary>Also the story's sounds have gone.</summary>
    public Action? OnScenarioLayerUnloadAll { get; set; }

    public void SetupScenario(string scenarioId, string bundleName, string voiceBundleName)
    {
        Action? onStoryEnd = OnStoryEnd;
        Setup(PlayScenarioType.Normal, new ScenarioFileElement(scenarioId, bundleName, voiceBundleName));
        scenarioPlayer.OnStoryEnd = onStoryEnd;
        scenarioPlayer.AttachBgCover(0, Color.Black);
        scenarioPlayer.SetupOutSideFill(true);
    }

    /// <summary>People of the town step before it and talk.</summary>
    public void SetupAreaScenario(ActionSetPlayer actionSetPlayer, int actionSetId, string scenarioId) => Safely.Run(() =>
    {
        string voices = ApplicationLocalSettings.LoadFromStorage().IsAdditionalVoice ? AssetBundleNames.GetActionSetScenarioVoiceName(scenarioId) : "";
        Setup(PlayScenarioType.AreaTalk, new ScenarioFileElement(scenarioId, AssetBundleNames.GetActionSetScenarioName(actionSetId), voices));
        scenarioAssetInfo.ActionSetPlayer = actionSetPlayer;
        scenarioPlayer.AttachBgCover(0);
        scenarioPlayer.SetupOutSideFill(false);
    });

    /// <summary>Before or after a live, in a place of its own.</summary>
    public void SetupLiveTalkScenario(string scenarioId, string bundleName, string voiceBundleName, string overwriteBackgroundName)
    {
        Setup(PlayScenarioType.LiveTalk, new ScenarioFileElement(scenarioId, bundleName, voiceBundleName));
        scenarioPlayer.OverwriteBackgroundName = overwriteBackgroundName;
        scenarioPlayer.AttachBgCover(0, Color.Black);
        scenarioPlayer.SetupOutSideFill(true);
    }

    public void SetupScenarioDemo(IReadOnlyList<ScenarioFileElement> scenarioIdList)
    {
        Setup(PlayScenarioType.Normal, [.. scenarioIdList]);
        PlayMode = PlayerMode.Demo;
        scenarioPlayer.AttachBgCover(0, Color.Black);
        scenarioPlayer.SetupOutSideFill(true);
    }

    /// <summary>After the set-up: what the first place appears from.</summary>
    public void SetFirstCoverColor(Color color) => scenarioPlayer.FirstCoverColor = color;

    public void OnBackButtonClick() => FinishScreen();

    public void FinishScreen()
    {
        if (isFinishing) return;
        isFinishing = true;
        switch (ExitTransition)
        {
            case ExitTransitionMode.VelmoTransition or ExitTransitionMode.VelmoTransitionManual:
                UIUtility.PlayLiveTransition(TransitionType.VirtualArea, () =>
                {
                    Leave();
                    if (ExitTransition == ExitTransitionMode.VelmoTransition) LiveTransitioner.Instance.OrNone()?.Finish(null);
                });
                break;
            case ExitTransitionMode.WhiteOut:
                SoundManager.Instance.PlaySEOneShot("SE_TUTORIAL_WHITE_OUT");
                ScreenManager.Instance.WhiteOut(0, WhiteOutTime, Leave);
                break;
            default:
                Leave();
                break;
        }
    }

    protected override void OnCreated()
    {
        studio = Templates.Create<ScenarioStudio>();
        studio.Disable();
        scenarioPlayer.SetReferenceStudio(studio);
        scenarioPlayer.SetReferenceEventCharacter(characters, characterAllResources);
    }

    protected override void OnBoot()
    {
        ScreenManager.Instance.DisableTapScreen(this, DisplayLayerType.Layer_UI);
        Header?.HideScreen(isAnim: true);
        (ExitSoundPlay, isFinishing) = (ExitSoundPlayMode.Normal, false);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        studio.Enable();
        studio.AttachObject(scenarioRoot);
        backupBgmName = SoundManager.Instance.GetCurrentBGMName();
        StopRoutine(loadCoroutine);
        loadCoroutine = StartRoutine(Load());
    }

    protected override void OnScreenStart() => studio.FadeIn();

    protected override void OnExitStart()
    {
        studio.FadeOut();
        OnScenarioLayerExitingStart?.Invoke();
        // It outlives this screen.
        ScreenManager.Instance.StartRoutine(UnloadSoundBundle([.. loadedSoundBundles], OnScenarioLayerUnloadAll));
        loadedSoundBundles.Clear();
        Header?.ShowScreen(isAnim: true);
    }

    protected override void OnExited()
    {
        studio.Disable();
        StopRoutine(loadCoroutine);
        scenarioPlayer.Stop();
        scenarioPlayer.Unload();
        UnloadPeople();
        foreach (string bundle in openBundles) AssetManager.Instance.Dispose(bundle, unloadLoadedAssets: false);
        openBundles.Clear();
        scenarioDatas.Clear();
        Screen.StaysAwake = false;
        ScreenManager.Instance.EnableTapScreen(this, DisplayLayerType.Layer_UI);
        OnScenarioLayerExited?.Invoke();
    }

    /// <summary>The story hangs beside the screens, and would stay.</summary>
    protected override void OnDestroyed()
    {
        UnloadPeople();
        studio.OrNone()?.Destroy();
    }

    private static void Leave() => ScreenManager.Instance.RemoveScreen(MenuScreenType.Scenario);

    private static ScreenLayerHeader? Header => ScreenManager.Instance.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);

    private void Setup(PlayScenarioType type, params ScenarioFileElement[] files)
    {
        (playScenarioType, PlayMode, scenarioIndex) = (type, PlayerMode.Normal, 0);
        scenarioFileList.Clear();
        scenarioFileList.AddRange(files);
        startScenarioId = files[0].ScenarioId;
        scenarioAssetInfo.ActionSetPlayer = null;
        scenarioPlayer.IsPlayVoice = files.Any(static it => it.VoiceBundleName.Length > 0);
        scenarioPlayer.FirstCoverColor = Color.Black;
        scenarioPlayer.HideBackground();
        ExitTransition = ExitTransitionMode.Normal;
        (OnStoryEnd, scenarioPlayer.OnStoryEnd) = (null, null);
        (OnScenarioLayerExitingStart, OnScenarioLayerExited, OnScenarioLayerUnloadAll, OnStartScenario) = (null, null, null, null);
    }

    private void OnFinishPlayScenario()
    {
        if (PlayMode == PlayerMode.Demo) StartRoutine(PlayNext());
        else FinishScreen();
    }

    private IEnumerator PlayNext()
    {
        const float time = 0.5f;
        ScreenManager.Instance.FadeOut(0, time);
        yield return SystemUtility.WaitForSeconds(time);
        scenarioIndex = (scenarioIndex + 1) % scenarioFileList.Count;
        startScenarioId = scenarioFileList[scenarioIndex].ScenarioId;
        OnInitComponent();
        ScreenManager.Instance.FadeIn(0, time);
    }

    private IEnumerator UnloadSoundBundle(string[] bundles, Action? onFinished)
    {
        SoundManager sounds = SoundManager.Instance;
        if (sounds.GetCurrentBGMName() != backupBgmName)
        {
            const float fade = SoundManager.BGM_CROSSFADE_BASIC_TIME;
            bool hasStack = sounds.GetCurrentBGMStack() > 0;
            if (ExitSoundPlay == ExitSoundPlayMode.Stop)
            {
                if (hasStack) sounds.PopBGM(0);
                sounds.StopBGM(fade);
            }
            else if (hasStack)
            {
                sounds.PopBGM(fade);
            }
            else
            {
                sounds.PlayBGM(backupBgmName, fade);
            }

            yield return Wait.Seconds(fade);
        }

        foreach (string bundle in bundles) sounds.UnloadSoundBundle(bundle, unloadAssetLoader: true, unloadLoadedAsset: true);
        onFinished?.Invoke();
    }
}
