/*
 * Plays a chosen episode, reports it to the server and shows the reward once the reader is back.
 * PlayScenario hands ComeBack to the scenario as a callback and sends the report without waiting
 * for the end. ComeBack waits until the report is finished and opens the reward dialog if it
 * succeeded; the dialog is given ShowNews, which refreshes the list.
 */
using System.Collections;
using Velmo.Service;

namespace Velmo;

/// <content>From the choice of an episode to what reading it has earned.</content>
public sealed partial class ScreenLayerStorySelect
{
    private readonly HonorMissionDataService honorMissionDataService = new();

    /// <summary>Tells the server that an episode is being read; none when that was told before.</summary>
    private APICore<EmptyRequest, UserStoryResponse>? episodeApiParam;

    private void PlayScenario(StorySelectCell.ViewData data, bool isPlayVoice)
    {
        IMasterStoryEpisode episode = data.StoryEpisode!;
        UserEpisodeStatus? status = data.EpisodeStatus;
        // The last callback is passed only while the status has isNotSkipped false, so an episode
        // that has it already is not reported again.
        ScenarioUtility.PlayScenario(
            data.ScenarioBundleName, isPlayVoice ? data.ScenarioVoiceBundleName : "", episode.ScenarioId ?? "", () => StartRoutine(ComeBack(data)),
            status is { isNotSkipped: false } ? () => StorySkipCallBack(episode) : null);
        // Any other status sets this to null, which also drops the report of an earlier episode;
        // otherwise ComeBack would show that one's reward again.
        episodeApiParam = status?.Status is EpisodeStatus.unreleased or EpisodeStatus.released ? ExecuteEpisodeAPI(episode) : null;
        velmoEffectObject.SetActive(false);
    }

    private static APICore<EmptyRequest, UserStoryResponse>? ExecuteEpisodeAPI(IMasterStoryEpisode episode) => APIExecutor.Instance.Execute(
        new PostUserStoryAPI(episode.StoryType.ToString(), episode.Id), null, null, AfterErrorDetectionType.Ok, AfterInterruptionType.Stay);

    /// <summary>An episode was read to its end for the first time.</summary>
    private void StorySkipCallBack(IMasterStoryEpisode episode) =>
        honorMissionDataService.StorySkip(episode.StoryType, episode.Id, isNoSkip: true).Forget();

    private IEnumerator ComeBack(StorySelectCell.ViewData data)
    {
        while (episodeApiParam is { IsFinished: false }) yield return null;
        // Without a report, or after a failed one, there is no dialog and only the effect comes
        // back.
        if (episodeApiParam is { CurrentState: APIState.SuccessComplete })
        {
            UIUtility.ShowRewardDialog(
                StoryUtility.FindRewards(data.StoryEpisode), "WORD_STORY_REWARD", UserDataManager.Instance.GetUnreadTopics()?.OfType<MasterTopic>().ToArray(),
                ShowNews);
        }

        ShowEffect();
    }

    private void ShowNews()
    {
        RefreshStoryList();
        ScreenLayerInsertNoti.Tell();
    }
}
