namespace Velmo;

/// <summary>The five difficulties on a string, the chosen one larger than the others.</summary>
public sealed class MusicSelectDifficultyButton : Component
{
    [Part] private readonly MusicSelectDifficultyNote[] notes = null!;
    private ScreenLayerMusicSelectBase musicSelect = null!;
    private MusicViewDataBase? selectMusicCellData;

    public void Setup(ScreenLayerMusicSelectBase musicSelect) => this.musicSelect = musicSelect;

    public void UpdateDifficultyButton(MusicDifficulty difficultyType, MusicViewDataBase? selectMusicCellData)
    {
        this.selectMusicCellData = selectMusicCellData;
        foreach (MusicSelectDifficultyNote note in notes) note.Setup(selectMusicCellData, note.Difficulty == difficultyType);
    }

    protected override void OnCreated()
    {
        foreach (MusicSelectDifficultyNote note in notes) note.GetComponent<CustomButton>()!.OnClick.Add(() => OnClickDifficulty(note.Difficulty));
    }

    private void OnClickDifficulty(MusicDifficulty difficulty)
    {
        if (difficulty != MusicDifficulty.master || selectMusicCellData is null || selectMusicCellData.IsReleasedDifficultyMaster)
        {
            musicSelect.UpdateDifficulty(difficulty);
            return;
        }

        ScreenManager.Instance.Show1ButtonDialog<MusicDifficultyReleaseConditionDialog>()?.Setup(selectMusicCellData.MasterMusicAll, difficulty);
    }
}
