namespace Velmo;

/// <summary>The five difficulties on a string, the chosen one larger than the others.</summary>
public sealed class MusicSelectDifficultyButton : Component
{
    [Part] private readonly DifficultyNote[] notes = null!;
    private ScreenLayerMusicSelectBase musicSelect = null!;
    private MusicViewDataBase? selectMusicCellData;

    public void Setup(ScreenLayerMusicSelectBase musicSelect) => this.musicSelect = musicSelect;

    /// <summary>Without a song all difficulties can be chosen.</summary>
    public void UpdateDifficultyButton(MusicDifficulty difficultyType, MusicViewDataBase? selectMusicCellData)
    {
        this.selectMusicCellData = selectMusicCellData;
        foreach (DifficultyNote note in notes)
        {
            note.SceneObject.SetActive(selectMusicCellData?.ExistsDifficulty(note.Difficulty) ?? true);
            bool isLocked = note.Difficulty == MusicDifficulty.master && selectMusicCellData is { IsReleasedDifficultyMaster: false };
            note.Setup(selectMusicCellData?.GetPlayLv(note.Difficulty), note.Difficulty == difficultyType, isLocked);
        }
    }

    /// <summary>A difficulty that the song lacks changes nothing, a locked one tells what opens it.</summary>
    public void OnClickDifficulty(MusicDifficulty difficulty)
    {
        if (selectMusicCellData?.ExistsDifficulty(difficulty) == false) return;
        if (difficulty != MusicDifficulty.master || selectMusicCellData is null || selectMusicCellData.IsReleasedDifficultyMaster)
        {
            musicSelect.UpdateDifficulty(difficulty);
            return;
        }

        ScreenManager.Instance.Show1ButtonDialog<MusicDifficultyReleaseConditionDialog>()?.Setup(selectMusicCellData.MasterMusicAll, difficulty);
    }

    protected override void OnCreated()
    {
        foreach (DifficultyNote note in notes) note.GetComponent<CustomButton>()!.OnClick.Add(() => OnClickDifficulty(note.Difficulty));
    }
}
