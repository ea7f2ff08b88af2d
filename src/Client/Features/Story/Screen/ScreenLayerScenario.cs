namespace Velmo;

/// <summary>
/// The screen of every story. Whoever opens it adds it, calls one of its set-ups and then says what should happen before, in the end and afterwards.
/// It takes away all that it has loaded.
/// </summary>
public sealed partial class ScreenLayerScenario : ScreenLayer
{
    [Part] private readonly ScenarioPlayer scenarioPlayer = null!;
    [Part] private readonly SceneObject scenarioRoot = null!;

    private ScenarioStudio studio = null!;
    private Routine? loadCoroutine;

    public ScenarioPlayer Player => scenarioPlayer;

    private static ScreenLayerHeader? Header => ScreenManager.Instance.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);

    public void OnBackButtonClick() => FinishScreen();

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
        // A set-up that fails must not bring the story before it.
        scenarioFileList.Clear();
        startScenarioId = "";
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        studio.Enable();
        studio.AttachObject(scenarioRoot);
        StopRoutine(loadCoroutine);
        loadCoroutine = StartRoutine(Load());
    }

    protected override void OnScreenStart() => studio.FadeIn();

    protected override void OnExitStart()
    {
        studio.FadeOut();
        OnScenarioLayerExitingStart?.Invoke();
        PutSoundsAway();
        Header?.ShowScreen(isAnim: true);
    }

    protected override void OnExited()
    {
        StopRoutine(loadCoroutine);
        scenarioPlayer.Unload();
        studio.Disable();
        UnloadPeople();
        foreach (string bundle in openBundles.Concat(scenarioAssetInfo.UseAssetBundles)) AssetManager.Instance.Dispose(bundle, unloadLoadedAssets: false);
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
}
