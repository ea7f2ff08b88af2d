namespace Velmo;

/// <summary>The choice of a song that one plays alone: its jacket, its difficulties, and what there is to achieve with it.</summary>
public abstract class ScreenLayerSoloLiveMusicSelectBase : ScreenLayerMusicSelectBase
{
    [Part] private readonly UIPartsThumbnail selectJacketThumbnail = null!;
    [Part] private readonly SceneObject jacketObject = null!;
    [Part] private readonly UIPartsThumbnail smallJacketThumbnail = null!;
    [Part] private readonly MusicSelectDifficultyButton difficultyButton = null!;
    [Part] private readonly Ellipse recordLabel = null!;
    [Part] private readonly CustomText musicAchievementText = null!;
    [Part] private readonly TiedStrings strings = null!;
    private string shownJacket = "";

    protected sealed override string PlayType => UserMusicResult.MUSIC_PLAY_TYPE_SOLO;

    /// <summary>To be bound to the button that counts them.</summary>
    public void OnClickMusicAchievement()
    {
        if (SelectMusicCellData?.UserMusic is { } music) ScreenManager.Instance.Show1ButtonDialog<MusicAchievementsDialog>()?.SetUp(music, DifficultyType);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        difficultyButton.Setup(this);
    }

    protected sealed override void ClickDifficulty(MusicDifficulty difficulty) => difficultyButton.OnClickDifficulty(difficulty);

    protected override void UpdateSelectedDataDisplay()
    {
        base.UpdateSelectedDataDisplay();
        difficultyButton.UpdateDifficultyButton(DifficultyType, SelectMusicCellData);
        recordLabel.Fill = DifficultyColors.Of(DifficultyType).Plain;
        musicAchievementText.Content = $"{SelectMusicCellData?.UserMusic?.userMusicAchievements?.Length ?? 0}/{SelectMusicCellData?.MasterMusicAll.musicAchievements?.Length ?? 0}";
        jacketObject.SetActive(SelectMusicCellData != null);
        strings.SceneObject.SetActive(SelectMusicCellData != null);
        if (SelectMusicCellData?.MasterMusic.assetbundleName is { } jacket && jacket != shownJacket) ShowJacket(jacket);
    }

    /// <summary>Only one large jacket is held at a time.</summary>
    protected override void OnExited()
    {
        base.OnExited();
        if (!IsGoingForward) ReleaseJacket();
    }

    /// <summary>The list has the small picture already; it stands in until the large one is there.</summary>
    private void ShowJacket(string jacket)
    {
        ReleaseJacket();
        shownJacket = jacket;
        strings.Pluck();
        smallJacketThumbnail.Load(AssetBundleNames.GetMusicJacketThumbnailName(), jacket);
        selectJacketThumbnail.Load(AssetBundleNames.GetMusicJacketName(jacket), jacket);
    }

    private void ReleaseJacket()
    {
        if (shownJacket.Length > 0) AssetManager.Instance.Dispose(AssetBundleNames.GetMusicJacketName(shownJacket), true);
        shownJacket = "";
    }
}
