namespace Velmo;

/// <summary>The last check before a live, with the song that a new player sees first.</summary>
public sealed class FreeLiveFinalConfirmationPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        var song = new MusicViewDataBase(
            MasterDataManager.Instance.GetMasterMusicAll(1)!, UserMusicResult.MUSIC_PLAY_TYPE_SOLO, MasterPlayLevelScore.LIVE_TYPE_SOLO,
            MusicSettingDataList.LoadFromStorage(), DefaultMusicType.velmo);
        Open(MenuScreenType.FreeLiveFinalConfirmation, new MusicSelectDataShip(MusicDifficulty.expert, song, CategoryTabType.ALL));
    }
}
