/*
 * Opens the final confirmation with a song that has no vocals and a card that is missing from the
 * master table, and checks that the way to the live still works.
 */
namespace Velmo.Client.Tests;

public sealed class DamagedSongTests : ScreenTest
{
    [Fact]
    public void A_song_without_singers_and_a_card_that_nobody_knows_still_open_the_last_check()
    {
        CardTables.Load();
        MasterDataManager.Instance.Data.cards!.Remove(3);
        var song = new MasterMusicAll { id = 1, music = new MasterMusic { id = 1, title = "Nobody's Song", dancerCount = 3 } };
        MusicViewDataBase view = new(song, UserMusicResult.MUSIC_PLAY_TYPE_SOLO, MasterPlayLevelScore.LIVE_TYPE_SOLO, new MusicSettingDataList(), DefaultMusicType.velmo);
        // Drops what building the view reported, so that the error found below comes from the
        // screen.
        TakeErrors();
        Manager.BootArgObject = new MusicSelectDataShip(MusicDifficulty.expert, view, CategoryTabType.ALL);
        Manager.ChangeUIScreen(MenuScreenType.FreeLiveFinalConfirmation);
        Step(60);
        Assert.Contains(TakeErrors(), static line => line.Contains("Not found Master Card. cardId.3"));
        var check = Manager.GetLayerComponent<ScreenLayerFreeLiveFinalConfirmation>(MenuScreenType.FreeLiveFinalConfirmation)!;
        check.OnClickDecide();
        Step(30);
        // Deciding must still lead to the note speed dialog, without a further error.
        Assert.NotNull(Manager.SceneObject.GetComponentInChildren<LiveNoteSpeedDialog>());
        Assert.Empty(TakeErrors());
    }
}
