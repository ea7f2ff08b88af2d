namespace Velmo;

/// <summary>A chart that the player has just opened.</summary>
public sealed class MusicDifficultyUnlockDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        MasterMusicAll? song = MasterDataManager.Instance.GetMasterMusicAll(1);
        if (song is not null) manager.Show1ButtonDialog<MusicDifficultyUnlockDialog>()?.Setup(song, MusicDifficulty.master);
    }
}
