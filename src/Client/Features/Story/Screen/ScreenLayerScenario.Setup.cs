namespace Velmo;

/// <content>What callers say: which story, and how it is to begin and to end.</content>
public sealed partial class ScreenLayerScenario
{
    private readonly List<ScenarioFileElement> scenarioFileList = [];
    private string startScenarioId = "";
    private PlayScenarioType playScenarioType;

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

        /// <summary>Nobody has asked for it, so nobody is asked either when it cannot be fetched.</summary>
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

    /// <summary>The last line has been read; who skips it never hears of that. To be set before the set-up, and all other hooks after it.</summary>
    public Action? OnStoryEnd { get; set; }

    /// <summary>Everything is there, and the first line comes.</summary>
    public Action? OnStartScenario { get; set; }

    public Action? OnScenarioLayerExitingStart { get; set; }

    public Action? OnScenarioLayerExited { get; set; }

    /// <summary>Also the story's sounds have gone.</summary>
    public Action? OnScenarioLayerUnloadAll { get; set; }

    public void SetupScenario(string scenarioId, string bundleName, string voiceBundleName) =>
        SetupBeforeNothing(PlayScenarioType.Normal, new ScenarioFileElement(scenarioId, bundleName, voiceBundleName));

    /// <summary>People of the town step before it and talk.</summary>
    /// <param name="actionSetPlayer">The scene in which they were asked: they keep its clothes on.</param>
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
        OnStoryEnd = null;
        SetupBeforeNothing(PlayScenarioType.LiveTalk, new ScenarioFileElement(scenarioId, bundleName, voiceBundleName));
        scenarioPlayer.OverwriteBackgroundName = overwriteBackgroundName;
    }

    /// <summary>By itself, after signing in.</summary>
    public void SetupLoginStory(string scenarioId, string bundleName, string voiceBundleName) =>
        SetupBeforeNothing(PlayScenarioType.LoginStory, new ScenarioFileElement(scenarioId, bundleName, voiceBundleName));

    public void SetupScenarioDemo(IReadOnlyList<ScenarioFileElement> scenarioIdList)
    {
        SetupBeforeNothing(PlayScenarioType.Normal, [.. scenarioIdList]);
        PlayMode = PlayerMode.Demo;
    }

    /// <summary>After the set-up: what the first place appears from.</summary>
    public void SetFirstCoverColor(Color color) => scenarioPlayer.FirstCoverColor = color;

    /// <summary>What was there before the story is not seen.</summary>
    private void SetupBeforeNothing(PlayScenarioType type, params ScenarioFileElement[] files)
    {
        Action? onStoryEnd = OnStoryEnd;
        Setup(type, files);
        scenarioPlayer.OnStoryEnd = onStoryEnd;
        scenarioPlayer.AttachBgCover(0, Color.Black);
        scenarioPlayer.SetupOutSideFill(true);
    }

    private void Setup(PlayScenarioType type, params ScenarioFileElement[] files)
    {
        (playScenarioType, PlayMode, scenarioIndex) = (type, PlayerMode.Normal, 0);
        scenarioFileList.Clear();
        scenarioFileList.AddRange(files);
        startScenarioId = files[0].ScenarioId;
        scenarioAssetInfo.ActionSetPlayer = null;
        scenarioPlayer.IsPlayVoice = files.Any(static it => it.VoiceBundleName.Length > 0);
        scenarioPlayer.HideBackground();
        SetupCommonParamators();
    }

    private void SetupCommonParamators()
    {
        scenarioPlayer.FirstCoverColor = Color.Black;
        scenarioPlayer.OverwriteBackgroundName = "";
        ExitTransition = ExitTransitionMode.Normal;
        (OnStoryEnd, scenarioPlayer.OnStoryEnd) = (null, null);
        (OnScenarioLayerExitingStart, OnScenarioLayerExited, OnScenarioLayerUnloadAll, OnStartScenario) = (null, null, null, null);
    }
}
