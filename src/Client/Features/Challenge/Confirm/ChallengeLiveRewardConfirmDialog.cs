/*
 * Lists a character's high score goals from the lowest up, one cell each, and marks those already
 * won. Setup adds cells and removes none, so call it once for each dialog.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Each score that pays with a character, and what has been won already.</summary>
public sealed class ChallengeLiveRewardConfirmDialog : Common1ButtonDialog
{
    [Part] private readonly SceneObject rankRows = null!;

    public void Setup(int characterId) => Safely.Run(() =>
    {
        MasterDataManager master = MasterDataManager.Instance;
        string name = master.GetMasterGameCharacter(characterId)?.FullName ?? "";
        TitleText = string.Format(CultureInfo.InvariantCulture, WordingManager.Get("WORD_HIGH_SCORE_BONUS_CH_P"), name);
        List<UserChallengeLiveHighScoreReward> won = UserDataManager.Instance.GetChallengeLiveSoloHighScoreRewards(characterId) ?? [];
        foreach (MasterChallengeLiveHighScoreReward goal in (master.GetMasterChallengeLiveHighScoreRewards(characterId) ?? []).OrderBy(static it => it.highScore))
        {
            var cell = Templates.Create<ChallengeLiveRewardCell>(rankRows);
            cell.Setup(goal);
            // Judged by the rewards recorded for the player, not by comparing scores, so a high
            // score alone marks nothing.
            cell.GetImage = won.Exists(it => it.challengeLiveHighScoreRewardId == goal.id);
        }
    });
}
