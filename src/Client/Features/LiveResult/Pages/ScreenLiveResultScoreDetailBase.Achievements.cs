/*
 * Compares the song's record from before the live with the one after it and celebrates the
 * achievements that only the later one holds. NextAction comes here once GetNewUserAchievements
 * has found some; CelebrateAchievements shows them in a dialog, which can in turn ask for the
 * rewards. The end of that dialog leads through the news of release conditions to the progress
 * button.
 */
namespace Velmo;

/// <summary>What the live has achieved with its song for the first time, and what the player gets for that.</summary>
public abstract partial class ScreenLiveResultScoreDetailBase
{
    private UserMusicAchievement[] AfterUserMusicAchievements => setupData.AfterUserMusic?.userMusicAchievements ?? [];

    public void OnClickMusicAchievement()
    {
        if (setupData.AfterUserMusic is { } music) ScreenManager.Instance.Show1ButtonDialog<MusicAchievementsDialog>()?.SetUp(music, setupData.MusicDifficulty);
    }

    /// <summary>
    /// Without an earlier record nothing counts as new, and equal lengths end the search at once.
    /// Otherwise the ids decide: with 1 and 2 before and 1, 2 and 5 after, only 5 is returned.
    /// </summary>
    private UserMusicAchievement[] GetNewUserAchievements() =>
        setupData.BeforeUserMusic?.userMusicAchievements is not { } before || before.Length == AfterUserMusicAchievements.Length ? []
        : Array.FindAll(AfterUserMusicAchievements, it => !before.Any(old => old.musicAchievementId == it.musicAchievementId));

    private void CelebrateAchievements()
    {
        MusicAchievementsDialog? dialog = ScreenManager.Instance.Show1ButtonDialog<MusicAchievementsDialog>(OnFinishedMusicAchievement);
        // Without a dialog nothing would call back, so the chain is carried on from here.
        if (dialog is null)
        {
            OnFinishedMusicAchievement();
            return;
        }

        dialog.OnStartRewordDialog = ShowMusicAchieveRewardDialog;
        // Neither record is null here, since new achievements are found only when both exist.
        dialog.SetUp(setupData.BeforeUserMusic!, setupData.MusicDifficulty);
        dialog.AddNewAchievements(setupData.AfterUserMusic!, setupData.MusicDifficulty);
    }

    private void ShowMusicAchieveRewardDialog()
    {
        // An achievement without master data gives null, which OfType drops.
        UserResource[] rewards = UserResource.AddUp(GetNewUserAchievements().Select(RewardOf).OfType<UserResource>());
        if (rewards.Length > 0) UIUtility.ShowRewardDialog(rewards, "WORD_ACHIEVEMENT_REWARD_CLEAR", null, null);
        else ShowNextButton(forceFinishedAnim: false);
    }

    private void OnFinishedMusicAchievement() => UIUtility.ShowNewReleaseConditionDialog(() => ShowNextButton(forceFinishedAnim: false));

    private static UserResource? RewardOf(UserMusicAchievement achieved)
    {
        MasterDataManager master = MasterDataManager.Instance;
        MasterMusicAchievement? achievement = master.GetMasterMusicAll(achieved.musicId)?.musicAchievements?.FirstOrDefault(it => it.id == achieved.musicAchievementId);
        return achievement is null ? null
            : UserResource.Of(master.GetMasterResourceBox(MasterResourceBox.PURPOSE_MUSIC_ACHIEVEMENT, achievement.resourceBoxId));
    }
}
