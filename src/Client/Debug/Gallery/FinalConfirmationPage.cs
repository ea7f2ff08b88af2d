namespace Velmo;

/// <summary>A last check, with the song that a new player sees first.</summary>
/// <param name="liveType">What scores are ranked by: one of those in <see cref="MasterPlayLevelScore"/>.</param>
public abstract class FinalConfirmationPage(MenuScreenType screen, string liveType, MusicDifficulty difficulty) : MenuPage
{
    protected virtual int ChallengerId => 0;

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        var song = new MusicViewDataBase(
            MasterDataManager.Instance.GetMasterMusicAll(1)!, UserMusicResult.MUSIC_PLAY_TYPE_SOLO, liveType, MusicSettingDataList.LoadFromStorage(),
            DefaultMusicType.velmo);
        Open(screen, new MusicSelectDataShip(difficulty, song, CategoryTabType.ALL) { ChallengerId = ChallengerId });
    }
}
