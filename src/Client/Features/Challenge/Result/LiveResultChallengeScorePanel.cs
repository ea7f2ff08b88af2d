/*
 * Shows the score of a challenge live, then hands out the high score rewards one dialog at a time.
 * SetData turns the server's response into a list ordered by goal. Play and FinishScreen both end
 * in HandOut, which starts the dialogs on the first call and waits on each call until the last one
 * is done. Initialize clears the two flags behind this, so it has to run before either of them.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>The score with the character's best one, and what pays when it is passed.</summary>
public sealed class LiveResultChallengeScorePanel : LiveResultScorePanel
{
    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;
    private RewardData[] rewards = [];
    private bool startedReward;
    private bool finishedReward;

    public void SetData(UserChallengeLiveClearResponse clearResponse)
    {
        int characterId = UserDataManager.Instance.ChallengeLiveBootData?.CharacterId ?? 0;
        characterIcon.Setup(characterId, UIPartsCharacterIcon.Size.SM);
        Dictionary<int, MasterChallengeLiveHighScoreReward> goals = MasterDataManager.Instance.GetMasterChallengeLiveHighScoreRewardsMap(characterId) ?? [];
        // A reward whose goal is not in the master data gets 0 points and so comes first. Without
        // a high score result the list is empty.
        rewards =
        [
            .. (clearResponse.userChallengeLiveHighScoreResult?.rewards ?? [])
                .Select(granted => new RewardData(goals.GetValueOrDefault(granted.challengeLiveHighScoreId)?.highScore ?? 0, granted.userResources ?? []))
                .OrderBy(static reward => reward.Point),
        ];
    }

    public override void Initialize()
    {
        base.Initialize();
        (startedReward, finishedReward) = (false, false);
    }

    public override IEnumerator Play()
    {
        yield return base.Play();
        yield return HandOut();
    }

    /// <summary>Also who skips the page gets everything, and once.</summary>
    public override IEnumerator FinishScreen()
    {
        yield return base.FinishScreen();
        yield return HandOut();
    }

    private IEnumerator HandOut()
    {
        // With no rewards, ShowReward(0) meets the end of the list at once and the wait is over
        // immediately.
        if (!startedReward) ShowReward(0);
        startedReward = true;
        yield return Wait.Until(() => finishedReward);
    }

    /// <summary>The lowest goal first.</summary>
    private void ShowReward(int index)
    {
        if (index == rewards.Length)
        {
            finishedReward = true;
            return;
        }

        string body = string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_HIGH_SCORE_COMPLETE_REWARD"), $"{rewards[index].Point:N0}");
        // The callback opens the next dialog: two rewards give the indexes 0, 1 and 2, and 2 sets
        // finishedReward.
        UIUtility.ShowRewardDialog(rewards[index].RewardResources, "WORD_HIGH_SCORE_COMPLETE_REWARD", body, null, () => ShowReward(index + 1));
    }

    /// <param name="Point">The score that was to be reached.</param>
    private sealed record RewardData(int Point, UserResource[] RewardResources);
}
