namespace Velmo;

/// <summary>What a new player has read, and what it has earned.</summary>
public sealed partial class TutorialManager
{
    private MasterUnitStoryEpisode? episode;

    /// <summary>The reply to the last report, until its rewards were shown.</summary>
    private UserStoryResponse? userStoryResponse;

    public Action? OnReceiveScenarioReward { get; set; }

    /// <summary>An episode of a unit's story.</summary>
    /// <param name="onFinished">The story begins to leave.</param>
    public ScreenLayerScenario PlayScenario(int unitStoryEpisodeId, Action? onFinished)
    {
        MasterDataManager master = MasterDataManager.Instance;
        episode = master.GetMasterUnitStoryEpisode(unitStoryEpisodeId) ?? throw new InvalidDataException($"There is no episode {unitStoryEpisodeId}");
        MasterUnitStoryChapter? chapter = master.GetMasterUnitStory(episode.unit)?.chapters?.FirstOrDefault(it => it.chapterNo == episode.chapterNo);
        return PlayScenario(
            AssetBundleNames.GetUnitStoryScenarioBundleName(chapter?.assetbundleName), AssetBundleNames.GetUnitStoryVoiceBundleName(episode.scenarioId),
            episode.scenarioId ?? "", onFinished);
    }

    /// <inheritdoc cref="PlayScenario(int, Action?)"/>
    public ScreenLayerScenario PlayScenario(string assetBundleName, string voiceBundleName, string scenarioId, Action? onFinished)
    {
        userStoryResponse = null;
        return ScenarioUtility.PlayScenario(assetBundleName, voiceBundleName, scenarioId, onFinished);
    }

    /// <summary>One of the scenes that nobody has chosen.</summary>
    /// <inheritdoc cref="PlayScenario(int, Action?)"/>
    public ScreenLayerScenario PlayOpening(string scenarioId, ScreenLayerScenario.ExitTransitionMode exit, Action? onFinished)
    {
        ScreenLayerScenario screen = PlayScenario(
            AssetBundleNames.TUTORIALSTORY_BUNDLE_NAME, AssetBundleNames.GetTutorialStoryVoiceBundleName(scenarioId), scenarioId, onFinished);
        screen.ExitTransition = exit;
        return screen;
    }

    /// <summary>Asks how much to download. Whoever does not want to goes back to the title.</summary>
    public static DownloadConfirmDialog? ShowDownloadDialog(Action onSelectOK)
    {
        DownloadConfirmDialog? dialog = Manager.Show2ButtonDialog<DownloadConfirmDialog>(
            onSelectOK, static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title), DisplayLayerType.Layer_Overlay);
        dialog?.Setup();
        return dialog;
    }

    /// <summary>Tells the server that an episode of a unit's story was read.</summary>
    public void ExecuteEpisodeAPI(int episodeId)
    {
        APIExecutor.Instance.Execute(
            new PostUserStoryAPI(nameof(StoryType.unit_story), episodeId), OnFinish,
            errorDialogType: AfterErrorDetectionType.RetryCancel, afterInterruptionType: AfterInterruptionType.Restart);

        void OnFinish(APICore<EmptyRequest, UserStoryResponse> call)
        {
            if (call.CurrentState != APIState.SuccessComplete || CurrentStatus == TutorialStatus.opening_1) return;
            (episode, userStoryResponse) = (MasterDataManager.Instance.GetMasterUnitStoryEpisode(episodeId), call.Response);
            OnReceiveScenarioReward?.Invoke();
        }
    }

    /// <summary>Shows what the last episode has earned, once. Calls nobody when none was reported.</summary>
    public void ShowScenarioRewardDialog(Action? onFinished)
    {
        if (userStoryResponse is null) return;
        userStoryResponse = null;
        UIUtility.ShowRewardDialog(StoryUtility.FindRewards(episode), "WORD_STORY_REWARD", UserDataManager.Instance.GetUnreadTopics()?.OfType<MasterTopic>().ToArray(), onFinished);
    }
}
