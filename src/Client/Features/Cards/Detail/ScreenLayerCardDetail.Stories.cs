/*
 * Takes a story of the card from the tap to its rewards. A tap first saves the chosen picture,
 * then PlayEpisodeCheck offers to unlock the story or to read it, and PlayEpisode starts the
 * scenario while an unread story is reported to the server. Afterwards ShowEpisodeBonus waits for
 * that report, refreshes the card and shows the gained power, then the rewards. The fields
 * playMasterCardEpisode and isUnreadPlayEpisode carry the selected story through the dialogs, so
 * they are set before either one opens.
 */
using System.Collections;
using Velmo.Service;

namespace Velmo;

/// <content>The two stories of the card. Whoever has read one has a stronger card.</content>
public sealed partial class ScreenLayerCardDetail
{
    [Part] private readonly EpisodeButton episodeFirst = null!;
    [Part] private readonly EpisodeButton episodeLast = null!;
    private readonly HonorMissionDataService honorMissionDataService = new();
    private MasterCardEpisode playMasterCardEpisode = null!;
    private bool isUnreadPlayEpisode;

    /// <summary>Tells the server that a story is being read; none when that was told before.</summary>
    private APICoreParam? episodeApiParam;

    /// <summary>What that has brought. The player sees it after the story.</summary>
    private UserResource[] readedEpisodeRewards = [];

    /// <summary>After a story the card is shown as the server knows it, so that hears first which picture the player has chosen.</summary>
    public void OnClickEpisodeFirst() => SaveDefaultImage(() => PlayEpisodeCheck(
        viewData.MasterCardEpisodeFirst, viewData.UserCardEpisodeFisrt, viewData.IsLockEpisodeFirst, viewData.IsUnreadEpisodeFirst, viewData.EpisodeNameFirst));

    /// <inheritdoc cref="OnClickEpisodeFirst"/>
    public void OnClickEpisodeLast() => SaveDefaultImage(() => PlayEpisodeCheck(
        viewData.MasterCardEpisodeLast, viewData.UserCardEpisodeLast, viewData.IsLockEpisodeLast, viewData.IsUnreadEpisodeLast, viewData.EpisodeNameLast));

    protected override void OnCreated()
    {
        base.OnCreated();
        // OnDestroyed takes this handler off again, so that a closing window does not call a layer
        // that is gone.
        Screen.Closing += OnExitScene;
        episodeFirst.Button.OnClick.Add(OnClickEpisodeFirst);
        episodeLast.Button.OnClick.Add(OnClickEpisodeLast);
    }

    private void UpdateEpisodeButton()
    {
        Update(episodeFirst, viewData.EpisodeNameFirst, viewData.IsLockEpisodeFirst, viewData.IsUnreadEpisodeFirst);
        Update(episodeLast, viewData.EpisodeNameLast, viewData.IsLockEpisodeLast, viewData.IsUnreadEpisodeLast);

        void Update(EpisodeButton button, string? name, bool isLock, bool isUnread)
        {
            button.SceneObject.SetActive(viewData.ExistEpisode);
            // Without growth a story looks locked and promises no reward, whatever its real state;
            // a tap then only explains the condition.
            button.Setup(name, isLock || !dataShip.AllowGrowth, isUnread && dataShip.AllowGrowth);
        }
    }

    private void PlayEpisodeCheck(MasterCardEpisode? masterCardEpisode, UserCardEpisode? userCardEpisode, bool isLockEpisode, bool isUnreadEpisode, string? episodeName)
    {
        if (!dataShip.AllowGrowth)
        {
            Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_RELEASE_CONDITION", "MSG_STORIES_OF_CARD", "WORD_OK", null, DialogSize.Small);
            return;
        }

        // Both records are needed: the master one names the scenario and the costs, the user's one
        // tells how far the unlocking is.
        if (masterCardEpisode is null || userCardEpisode is null) return;
        (playMasterCardEpisode, isUnreadPlayEpisode) = (masterCardEpisode, isUnreadEpisode);
        if (!isLockEpisode)
        {
            ShowEpisodeReadConfirmDialog(justUnlock: false);
        }
        else if (MasterDataManager.Instance.GetMasterReleaseCondition(masterCardEpisode.releaseConditionId) is not { } condition)
        {
            LogUtility.LogError(
                "MasterReleaseConditionが見つかりませんでした。 cardId.{0} cardEpisodeId.{1} releaseConditionId.{2}",
                masterCardEpisode.cardId, masterCardEpisode.id, masterCardEpisode.releaseConditionId);
        }
        else
        {
            Safely.Run(() =>
            {
                var dialog = Manager.Show2ButtonDialog<StoryUnlockConfirmDialog>(
                    "WORD_EPISODE_UNLOCK", "", "WORD_UNLOCK", "WORD_CANCEL", UnlockEpisode, null, DialogSize.Manual);
                // The name is escaped so that characters in it are not read as markup.
                dialog?.MessageBodyText?.SetWordingText("MSG_EPISODE_UNLOCK_CONFIRM", TextMarkup.Escape(episodeName ?? ""));
                dialog?.Setup(masterCardEpisode.costs ?? [], condition, userCardEpisode.ScenarioStatusReasons, userCardEpisode.ScenarioStatus);
            });
        }
    }

    private void UnlockEpisode() => APIExecutor.Instance.Execute(
        new PostUserStoryCostAPI(nameof(StoryType.card_story), playMasterCardEpisode.id),
        call =>
        {
            if (call.CurrentState != APIState.SuccessComplete) return;
            // Comes before the question, so that the buttons below the dialog already follow the
            // new state. A failed call gets to neither, and the story is not offered for reading.
            Refresh();
            ShowEpisodeReadConfirmDialog(justUnlock: true);
        },
        errorDialogType: AfterErrorDetectionType.Ok, afterInterruptionType: AfterInterruptionType.Stay);

    private void ShowEpisodeReadConfirmDialog(bool justUnlock) => StoryReadConfirmDialog.Ask(
        playMasterCardEpisode.scenarioId ?? "", AssetBundleNames.GetCardStoryScenarioBundleName(viewData.MasterCard!.assetbundleName),
        AssetBundleNames.GetCardStoryVoiceBundleName(playMasterCardEpisode.scenarioId), PlayEpisode, justUnlock);

    /// <summary>The story does not wait for the server, but what comes after it does.</summary>
    private void PlayEpisode(bool existsVoice)
    {
        // Emptied before the request goes out, so that rewards of an earlier story cannot turn up
        // after this one.
        readedEpisodeRewards = [];
        episodeApiParam = isUnreadPlayEpisode ? ReadEpisode() : null;
        // The callbacks run much later, so they hold this local and not the field, which the next
        // tap may replace.
        MasterCardEpisode episode = playMasterCardEpisode;
        // An empty list counts as reported, since All is true for it. A missing card or list gives
        // null, which is not true, so the callback is passed on.
        bool isReported = viewData.UserCard?.episodes?.All(static own => own.isNotSkipped) == true;
        ScreenLayerScenario story = ScenarioUtility.PlayScenario(
            AssetBundleNames.GetCardStoryScenarioBundleName(viewData.MasterCard!.assetbundleName),
            existsVoice ? AssetBundleNames.GetCardStoryVoiceBundleName(episode.scenarioId) : "",
            episode.scenarioId ?? "",
            () => StartRoutine(ShowEpisodeBonus(episode)),
            isReported ? null : () => honorMissionDataService.StorySkip(StoryType.card_story, episode.id, isNoSkip: true).Forget());
        story.OnScenarioLayerExited = () => StartRoutine(ShowMissions());
    }

    private APICoreParam ReadEpisode() => APIExecutor.Instance.Execute(
        new PostUserStoryAPI(nameof(StoryType.card_story), playMasterCardEpisode.id),
        call =>
        {
            // On failure the rewards stay empty, as PlayEpisode left them.
            if (call.CurrentState == APIState.SuccessComplete) readedEpisodeRewards = call.Response?.obtainedResources ?? [];
        },
        errorDialogType: AfterErrorDetectionType.Ok, afterInterruptionType: AfterInterruptionType.Stay);

    private IEnumerator ShowEpisodeBonus(MasterCardEpisode episode)
    {
        while (episodeApiParam is { IsFinished: false }) yield return null;
        // Read before the field is cleared. A story read earlier made no request, so the field is
        // null and the routine ends here just as after a failed call, with no refresh and no
        // rewards.
        bool isRead = episodeApiParam is { CurrentState: APIState.SuccessComplete };
        episodeApiParam = null;
        if (!isRead) yield break;
        Refresh();
        // The power dialog needs all three bonuses to be at least 1; with 250, 250 and 0 the
        // rewards follow directly.
        if (episode is not { power1BonusFixed: >= 1, power2BonusFixed: >= 1, power3BonusFixed: >= 1 })
        {
            ShowEpisodeRewards();
            yield break;
        }

        // Worked out after Refresh, so the bonus counts as included and is taken off to get the
        // earlier value: 30,000 less 750 gives 29,250.
        int power = CardUtility.GetTotalPower(viewData.MasterCard!, viewData.UserCard!);
        Manager.Show1ButtonDialog<CardTotalPowerChangeDialog>("WORD_EPISODE_REWARD_BONUS", "", "WORD_OK", ShowEpisodeRewards, DialogSize.Manual)
            ?.Setup(new CardThumbnailViewDataBase(viewData.UserCard), power - CardUtility.GetEpisodeReadBonus(episode), power);
    }

    /// <summary>
    /// Waits for the same report as ShowEpisodeBonus. That routine sets the field to null when it
    /// is done, and null ends this loop too, so either may finish first.
    /// </summary>
    private IEnumerator ShowMissions()
    {
        while (episodeApiParam is { IsFinished: false }) yield return null;
        ScreenLayerInsertNoti.Tell();
    }

    private void ShowEpisodeRewards()
    {
        UIUtility.ShowRewardDialog(
            readedEpisodeRewards, "WORD_EPISODE_REWARD_BONUS", [.. (UserDataManager.Instance.GetUnreadTopics() ?? []).OfType<MasterTopic>()], null);
        // Puts a new empty array in the field, so the rewards are not shown twice and the array
        // given to the dialog stays untouched.
        readedEpisodeRewards = [];
    }
}
