/*
 * Adds a jacket, difficulty buttons and an achievement count to the song list, and redraws all
 * three whenever UpdateSelectedDataDisplay runs. A difficulty key ends in ClickDifficulty, which
 * passes it to the click handler of the button that OnCreated has tied to this screen. The jacket
 * is kept when the player goes forward and released on any other exit.
 */
namespace Velmo;

/// <summary>The choice of a song that one plays alone: its jacket, its difficulties, and what there is to achieve with it.</summary>
public abstract class ScreenLayerSoloLiveMusicSelectBase : ScreenLayerMusicSelectBase
{
    [Part] private readonly MusicSelectJacket jacket = null!;
    [Part] private readonly MusicSelectDifficultyButton difficultyButton = null!;
    [Part] private readonly CustomText musicAchievementText = null!;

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
        // A null anywhere on the way counts as 0: without a chosen song the text is 0/0, and a
        // song without user data still shows its total.
        musicAchievementText.Content = $"{SelectMusicCellData?.UserMusic?.userMusicAchievements?.Length ?? 0}/{SelectMusicCellData?.MasterMusicAll.musicAchievements?.Length ?? 0}";
        jacket.Show(SelectMusicCellData?.MasterMusic, DifficultyColors.Of(DifficultyType).Plain);
    }

    protected override void OnExited()
    {
        base.OnExited();
        if (!IsGoingForward) jacket.Release();
    }
}
