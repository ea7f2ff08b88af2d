namespace Velmo;

/// <summary>What opens the hardest chart of a song.</summary>
public sealed class MusicDifficultyReleaseConditionDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<MusicDifficultyReleaseConditionDialog>()!
        .Setup(MasterDataManager.Instance.GetMasterMusicAll(1)!, MusicDifficulty.master);
}
