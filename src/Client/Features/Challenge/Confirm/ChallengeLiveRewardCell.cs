/*
 * Shows a goal's score and adds its reward box; when master data have no such box, the score
 * stands alone.
 */
namespace Velmo;

/// <summary>A score and what it brings.</summary>
public sealed class ChallengeLiveRewardCell : RewardConfirmDialogCell
{
    public void Setup(MasterChallengeLiveHighScoreReward goal)
    {
        ShowText($"{goal.highScore:N0}");
        if (MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_CHALLENGE_HIGH_SCORE, goal.resourceBoxId) is { } box) AddBox(box);
    }
}
