namespace Velmo;

/// <summary>
/// Plays an episode: who is there, what they say and do, and what happens around them. The screen loads all that it needs and hands over the people.
/// </summary>
public sealed partial class ScenarioPlayer : Component
{
    public const string REPLACE_CODE_USERNAME = "{{playerName}}";
    public const string DEFAULT_EXPRESSION_NAME = "default";

    /// <summary>How far a mouth opens, one value after the other, while a text is typed that nobody speaks.</summary>
    public static readonly float[] LipLevels =
    [
        0.12f, 0.24f, 0.9f, 1, 0.5f, 0.24f, 0.1f, 0.24f, 0.45f, 0.8f, 0.8f, 0.96f, 0.8f, 0.4f, 0.24f, 0.1f, 0.06f, 0.1f, 0.24f,
        0.24f, 0.5f, 0.7f, 0.96f, 0.9f, 0.8f, 0.24f, 0.24f, 0.1f, 0.06f, 0.1f, 0.24f, 0.4f, 0.5f, 0.9f, 0.8f, 0.45f, 0.3f, 0.24f,
    ];

    private const float MenuTime = 0.2f, WindowTime = 0.15f, CoverTime = 0.5f;

    /// <summary>In a window twice as wide as high the words stand so much lower.</summary>
    private const float DropInWideWindow = 19;

    [Part] private readonly SceneObject scenarioRoot = null!;
    [Part] private readonly SceneObject effectLayer = null!;
    [Part] private readonly ColorFader frontCoverFader = null!;
    [Part] private readonly SceneObject loadingSign = null!;
    [Part] private readonly ScenarioMenu menu = null!;
    [Part] private readonly RectTransform talkWidnowRoot = null!;
    [Part] private readonly TalkWindow talkWindow = null!;
    [Part] private readonly TalkLogWindow talkLogWindow = null!;

    private Dictionary<int, ScenarioModelView> characters = [];
    private Dictionary<string, ScenarioModelView> characterAllResources = [];
    private Routine? playCoroutine;
    private Action? onFinishedScenraio;

    /// <summary>Where the people are.</summary>
    [Part] public SceneObject ScenarioLayer { get; private set; } = null!;

    /// <summary>The episode that is played.</summary>
    public ScenarioSceneData CurrentSceneData { get; private set; } = new();

    /// <summary>What the first background appears from.</summary>
    public Color FirstCoverColor { get; set; } = Color.Black;

    public bool IsPlayVoice { get; set; }

    /// <summary>Instead of the episode's own first background, once.</summary>
    public string OverwriteBackgroundName { get; set; } = "";

    /// <summary>Seen by whoever waits longer than a moment. It ends by itself when the first place appears.</summary>
    public bool HasLoadingSign { set => loadingSign.SetActive(value); }

    /// <summary>Nobody else will come: whoever is missing now is not waited for.</summary>
    public bool HasEverybody { get; set; }

    /// <summary>The last line has been read. Who skips it never hears of that.</summary>
    public Action? OnStoryEnd { get; set; }

    /// <summary>A step begins.</summary>
    public Action<ScenarioSnippet>? OnChangeCurrentSnippet { get; set; }

    public int FirstViewCount => CurrentSceneData.FirstLayout.Length;

    /// <summary>Both are filled by the screen while it loads, also later.</summary>
    /// <param name="characters">By their numbers in the story, as they are dressed now.</param>
    /// <param name="characterAllResources">In all their clothes.</param>
    public void SetReferenceEventCharacter(
        Dictionary<int, ScenarioModelView> characters, Dictionary<string, ScenarioModelView> characterAllResources) =>
        (this.characters, this.characterAllResources) = (characters, characterAllResources);

    public void AttachSceneData(ScenarioSceneData sceneData)
    {
        CurrentSceneData = sceneData;
        HasEverybody = false;
        Init();
    }

    public void Play(Action? onFinished)
    {
        onFinishedScenraio = onFinished;
        Stop();
        IsPlaying = true;
        playCoroutine = StartRoutine(PlayCore());
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_STORY_START, "scenario", CurrentSceneData.ScenarioId);
    }

    /// <summary>From the middle of an episode.</summary>
    public void PlayAt(int restartSequenceId, Action? onFinished)
    {
        Init();
        CurrentSequenceId = restartSequenceId;
        Play(onFinished);
    }

    public void Stop()
    {
        StopRoutine(playCoroutine);
        IsPlaying = false;
    }

    /// <summary>The story has left the screen.</summary>
    public void Unload() => Safely.Run(() =>
    {
        Stop();
        StopSnippets();
        StopAllRoutines(); // Also those that bring in the first people.
        allSkipDialog.OrNone()?.Close();
        allSkipDialog = null;
        UnloadMovies();
        CleanupEffectObject();
        InitBackground();
        talkWindow.Init(TalkWindow.DisplayType.Landscape);
        talkLogWindow.Initialize();
    });

    protected override void OnCreated()
    {
        ScreenManager.Instance.OnChangeScreenSize += FitScreen;
        FitScreen(default);
    }

    protected override void OnDestroyed()
    {
        if (ScreenManager.ExistsInstance) ScreenManager.Instance.OnChangeScreenSize -= FitScreen;
    }

    private void FitScreen(ScreenSize size) =>
        talkWidnowRoot.AnchoredPosition = new Vector2(0, ScenarioMenu.IsWideWindow ? -DropInWideWindow : 0);

    private void Init()
    {
        Stop();
        StopSnippets();
        talkingSnippet = null;
        frontCoverFader.SceneObject.SetActive(false);
        currentBackgroundName = "";
        CleanupEffectObject();
        InitEffects();
        environmentModelEffectType = ScenarioModelView.ModelEffectType.None;
        SetAmbientColor(ScenarioModelView.AmbientColorType.Afternoon);
        menu.Init(OnClickAutoMode, OnClickSkipMode, OnClickHideUI, OnClickLog, OnClickAllSkip);
        menu.SetVisible(false, 0);
        talkLogWindow.Initialize();
        talkWindow.Init(TalkWindow.DisplayType.Landscape);
        talkWindow.OnStopAuto = OnClickTalkWindowStopAuto;
        talkWindow.SetRefTalkLogWindow(talkLogWindow);
    }
}
