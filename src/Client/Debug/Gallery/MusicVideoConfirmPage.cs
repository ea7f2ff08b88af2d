namespace Velmo;

/// <summary>The last check before a music video, with the song that a new player sees first.</summary>
public sealed class MusicVideoConfirmPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        var song = new MusicViewDataBase(
            MasterDataManager.Instance.GetMasterMusicAll(1)!, UserMusicResult.MUSIC_PLAY_TYPE_SOLO, MasterPlayLevelScore.LIVE_TYPE_SOLO,
            MusicSettingDataList.LoadFromStorage(), DefaultMusicType.velmo);
        Open(MenuScreenType.MusicVideoConfirm, new MusicSelectDataShip(MusicDifficulty.easy, song, CategoryTabType.ALL));
    }
}
