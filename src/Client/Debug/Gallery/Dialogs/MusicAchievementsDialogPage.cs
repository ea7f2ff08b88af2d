namespace Velmo;

/// <summary>What a live has just achieved on a song, one after another.</summary>
public sealed class MusicAchievementsDialogPage : DialogPage
{
    private const int Song = 1;

    protected override void Open(ScreenManager manager)
    {
        MusicAchievementsDialog dialog = manager.Show1ButtonDialog<MusicAchievementsDialog>()!;
        dialog.SetUp(new UserMusic { musicId = Song }, MusicDifficulty.expert);
        dialog.AddNewAchievements(UserDataManager.Instance.GetMusic(Song)!, MusicDifficulty.expert);
    }
}
