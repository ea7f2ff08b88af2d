/*
 * Looks up the character's best score and the goal that comes next, and shows them beside the icon
 * and the stage gauge. Setup keeps the character's id, because OnClickReward needs it later to
 * open the list of rewards.
 */
namespace Velmo;

/// <summary>How far a character is: the stage, the best score, and what the next one brings.</summary>
public sealed class ChallengeLiveFinalConfirmStageInfo : Component
{
    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;
    [Part] private readonly ChallengeLiveStageGauge stageGauge = null!;
    [Part] private readonly CustomText highScoreText = null!;
    [Part] private readonly SceneObject nextGoal = null!;
    [Part] private readonly CustomText rewardInfoText = null!;
    [Part] private readonly CustomText nextRewardScoreText = null!;
    private int characterId;

    public void Setup(int characterId)
    {
        this.characterId = characterId;
        characterIcon.Setup(characterId, UIPartsCharacterIcon.Size.L);
        stageGauge.Setup(characterId);
        int best = UserDataManager.Instance.GetChallengeLiveSoloResult(characterId).highScore;
        // A best score equal to a goal counts as reached. Find stops at the first higher one, so
        // the list's own order decides which is next.
        MasterChallengeLiveHighScoreReward? next = MasterDataManager.Instance.GetMasterChallengeLiveHighScoreRewards(characterId)?.Find(goal => goal.highScore > best);
        highScoreText.Content = $"{best:N0}";
        // With no goal left this part is hidden, and its texts fall back to 0 and nothing.
        nextGoal.SetActive(next is not null);
        nextRewardScoreText.Content = $"{next?.highScore ?? 0:N0}";
        rewardInfoText.Content = next is null ? "" : NameOf(next);
    }

    public void OnClickReward() => ScreenManager.Instance.Show1ButtonDialog<ChallengeLiveRewardConfirmDialog>()?.Setup(characterId);

    /// <summary>
    /// A box of the expand type is described by its first content, others by their own name. A
    /// missing or empty box gives no text.
    /// </summary>
    private static string NameOf(MasterChallengeLiveHighScoreReward goal)
    {
        MasterResourceBox? box = MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_CHALLENGE_HIGH_SCORE, goal.resourceBoxId);
        if (box?.details is not [var first, ..]) return "";
        return box.resourceBoxType == MasterResourceBox.VIEW_TYPE_EXPAND
            ? UserResourceFactory.GetResourceLine(new UserResource(first))
            : box.name ?? "";
    }
}
