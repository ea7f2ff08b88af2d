namespace Velmo;

/// <summary>The last check before a challenge.</summary>
public sealed class ChallengeLiveFinalConfirmPage : MenuPage
{
    public int Challenger { get; set; } = 1;

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        var song = new MusicViewDataBase(
            MasterDataManager.Instance.GetMasterMusicAll(1)!, UserMusicResult.MUSIC_PLAY_TYPE_SOLO, MasterPlayLevelScore.LIVE_TYPE_CHALLENGE_LIVE,
            MusicSettingDataList.LoadFromStorage(), DefaultMusicType.velmo);
        Open(MenuScreenType.ChallengeLiveFinalConfirm, new MusicSelectDataShip(MusicDifficulty.expert, song, CategoryTabType.ALL) { ChallengerId = Challenger });
    }
}
