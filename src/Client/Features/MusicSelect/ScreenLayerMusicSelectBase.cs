namespace Velmo;

/// <summary>
/// Lets the player choose a song to play, at one of its difficulties. Each kind of live adds what it tells about the song, and what comes next.
/// </summary>
public abstract partial class ScreenLayerMusicSelectBase : ScreenLayerMusicListBase
{
    [Part] private readonly SceneObject releaseConditionObject = null!;
    [Part] private readonly CustomText releaseConditionText = null!;

    protected ScreenLayerMusicSelectBase() => DifficultyType = MusicDifficulty.easy;

    /// <summary>Whose high scores are shown: one of those in <see cref="UserMusicResult"/>.</summary>
    protected abstract string PlayType { get; }

    /// <summary>What they are ranked by: one of those in <see cref="MasterPlayLevelScore"/>.</summary>
    protected abstract string LiveType { get; }

    /// <summary>The songs and their order stay: only what is told of them changes.</summary>
    public void UpdateDifficulty(MusicDifficulty type)
    {
        if (type == DifficultyType) return;
        DifficultyType = type;
        Background?.ChangeDifficulty(type);
        RedrawList();
        UpdateSelectedDataDisplay();
    }

    /// <summary>As if it was touched.</summary>
    protected abstract void ClickDifficulty(MusicDifficulty difficulty);

    protected override bool CanChoose(MusicViewDataBase song) => song.IsReleased(DifficultyType);

    protected override void SetupCell(MusicSelectCellBase cell, MusicViewDataBase song) => ((MusicSelectSingleListCell)cell).Setup(song, DifficultyType);

    /// <inheritdoc/>
    protected override void UpdateSelectedDataDisplay()
    {
        base.UpdateSelectedDataDisplay();
        bool isLocked = SelectMusicCellData is { } chosen && !CanChoose(chosen);
        releaseConditionObject.SetActive(isLocked);
        if (!isLocked) return;
        MasterReleaseCondition? condition = ConditionOf(SelectMusicCellData!);
        releaseConditionText.Content = condition?.sentence ?? "";
        ShowShop(condition);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnInstantiateCell = static cell => ((MusicSelectSingleListCell)cell).OnClickFavoriteEvent += SaveFavorite;
        shopButton.OnClick.Add(OnClickShop);
        filterButton.Setup(() => OpenFilter(MusicSelectFilterDialog.PageIndex.Filter));
        sortButton.Setup(() => OpenFilter(MusicSelectFilterDialog.PageIndex.Sort));
    }

    /// <summary>1 to 5 are the difficulties; left and right lead to the next one.</summary>
    protected override void Press(Key key)
    {
        if (key is >= Key.Digit1 and <= Key.Digit5) ClickDifficulty(MusicDifficulty.easy + (key - Key.Digit1));
        else if (key is Key.Left or Key.Right) ClickDifficulty((MusicDifficulty)Math.Clamp((int)DifficultyType + (key == Key.Right ? 1 : -1), (int)MusicDifficulty.easy, (int)MusicDifficulty.master));
        else base.Press(key);
    }

    private static void SaveFavorite(MusicViewDataBase song) => MusicSettingDataList.Change(song.MusicId, it => it.Favorite = song.Favorite);

    private MasterReleaseCondition? ConditionOf(MusicViewDataBase song) =>
        song.IsReleasedMusic ? song.MasterReleaseConditionDifficultyMaster : song.MasterReleaseConditionMusic;
}
