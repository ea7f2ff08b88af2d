/*
 * Signs in, fetches what stories need and then opens the scenario screen, either with the built-in
 * list or with a WritingDesk for one page. OnFirstFrame shows the loading screen and starts
 * Prepare. From there control reaches ProcessAfterDownload directly when there is nothing to load,
 * or through the download's callbacks, whether it succeeds or fails. The field layerScenario marks
 * that the screen exists and keeps a second callback from building it again.
 */
using System.Collections;

namespace Velmo;

/// <summary>Stories that come with the program, one after another, without end. With the name of a story it becomes its writer's desk.</summary>
[Scene("Stories without end; story=mastnine_01_01 line=6 plays a page while it is written")]
public sealed class ScenarioDemo : SceneEntryPoint
{
    private static readonly List<string> Categories = ["StartApp", "Tutorial"];

    private readonly List<ScenarioFileElement> scenarioList =
        [new("first_evening_01", "", ""), new("first_evening_02", "", ""), new("first_evening_03", "", "")];

    private ScreenLayerLoading? loadingScreen;
    private ScreenLayerScenario? layerScenario;

    /// <summary>The name of a page.</summary>
    public string Story { get; set; } = "";

    /// <summary>Of its file, from 1. None: the first one that has changed.</summary>
    public int Line { get; set; }

    /// <summary>Of a page: those of the last build.</summary>
    public bool Voices { get; set; } = true;

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.AddComponent<Model2DManager>().Initialize();
    }

    protected override void OnFirstFrame()
    {
        SoundManager.Instance.SetupVolume(1, 1, 1, 1);
        ScreenManager.Instance.FadeIn(0, 0);
        loadingScreen = ScreenManager.Instance.ShowLoadingScreen(this);
        loadingScreen?.OnExitLoadingScreen = OnReadyOutgame;
        StartRoutine(Prepare());
    }

    private static void OnReadyOutgame()
    {
        ScreenManager.Instance.FadeOut(0, 0);
        ScreenManager.Instance.FadeIn(0, 1);
    }

    private IEnumerator Prepare()
    {
        // Stays true across the whole download; ProcessAfterDownload clears it, so each way out of
        // this routine has to lead there.
        GameLoop.Current.IsPreparing = true;
        yield return DemoContent.SignIn(); // It tells where the catalogue lies.
        // Missing wordings are only logged, and the preparation goes on without them.
        if (MasterDataManager.Instance.GetWordings() is { Count: > 0 }) WordingManager.AddMasterWording();
        else LogUtility.LogError("マスターデータのロードに失敗しました。一度タイトルシーンから起動してゲームにログインして下さい。");
        // Without a loading screen nobody could run the download, so the story starts with what is
        // there, just as when the count is 0.
        if (loadingScreen is null || AssetBundleManager.Instance.InitCategoryDownloadInfo(Categories, []) == 0)
        {
            ProcessAfterDownload();
            yield break;
        }

        loadingScreen.SetupCategoryDownload(Categories, [], _ => ProcessAfterDownload(), OnErrorDownload);
        loadingScreen.StartDownload();
    }

    /// <summary>On with what is there.</summary>
    private void OnErrorDownload(AssetBundleManager.DownloadInfo info)
    {
        // The action must be set before going on, as it is the answer handed back through info.
        info.ErrorAction = AssetBundleManager.DownloadErrorAction.Cancel;
        ProcessAfterDownload();
    }

    private void ProcessAfterDownload()
    {
        if (layerScenario is not null) return; // A cancelled download ends, too.
        SoundManager.Instance.LoadSoundBundle(AssetBundleNames.MENU_SE_NAME);
        CreateScreen();
        ScreenManager.Instance.ReleaseLoadingScreen(this);
        GameLoop.Current.IsPreparing = false;
    }

    private void CreateScreen()
    {
        ScreenManager.Instance.AddScreen(MenuScreenType.Scenario);
        // From here on the guard in ProcessAfterDownload holds, so this must be assigned during
        // its first run.
        layerScenario = ScreenManager.Instance.GetLayerComponent<ScreenLayerScenario>(MenuScreenType.Scenario)!;
        // The controls use Player without a null check, so it is handed over as soon as they
        // exist.
        Templates.Create<ScenarioTestControls>(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_Header)).Player = layerScenario.Player;
        // Line and Voices matter only on the second way, when a page is named.
        if (Story.Length == 0) layerScenario.SetupScenarioDemo(scenarioList);
        else SceneObject.AddComponent<WritingDesk>().Open(layerScenario, Story, Line, Voices);
    }
}
