/*
 * Lists the songs with a music video by unit tab and sort order, and passes the chosen one to the
 * confirmation screen. ShowSongs builds the list for every case: CreateList gives it the song
 * chosen so far, while a new tab or order gives it 0. The view data are made anew each time, so a
 * choice is carried over by its MusicId and not by reference.
 */
namespace Velmo;

/// <summary>The choice of a song to watch: all that have a music video, or those of a unit.</summary>
public sealed class ScreenLayerMusicVideoSelect : ScreenLayerMusicListBase
{
    [Part] private readonly MusicSelectJacket jacket = null!;
    [Part] private readonly CustomIndexToggleGroup toggleGroup = null!;
    [Part] private readonly UIPartsSortFilterButton sortButton = null!;
    private MusicVideoSortKey sortKey;

    protected override MenuScreenType NextUIForward => MenuScreenType.MusicVideoConfirm;

    protected override void OnCreated()
    {
        base.OnCreated();
        sortButton.Setup(AskForOrder);
    }

    protected override void OnInitComponent()
    {
        // Done only while no toggle is selected, so that the handler is not added again on a later
        // initialisation. The index is set before the handler exists, so this does not build a
        // list ahead of CreateList.
        if (toggleGroup.SelectedToggle is null)
        {
            toggleGroup.SelectedIndex = 0;
            toggleGroup.OnSelectedIndexChanged += _ => ShowSongs(first: 0);
        }

        // Perhaps there is no song yet that belongs to no unit.
        toggleGroup.IndexToggles[^1].SceneObject.SetActive(MusicVideoItemData.Create(UnitTabs.Songs[^1], sortKey, PreferredMusic).Length > 0);
        base.OnInitComponent();
    }

    protected override void CreateList() => ShowSongs(SelectMusicCellData?.MusicId ?? 0);

    protected override void SetupCell(MusicSelectCellBase cell, MusicViewDataBase song) => ((MusicVideoListCell)cell).Setup(song);

    protected override void UpdateSelectedDataDisplay()
    {
        base.UpdateSelectedDataDisplay();
        jacket.Show(SelectMusicCellData?.MasterMusic, DifficultyColors.Of(DifficultyType).Plain);
    }

    protected override void Decide(MusicViewDataBase song)
    {
        // The tab index is cast as it is, so the tabs must stand in the order of CategoryTabType
        // as well as of UnitTabs.Songs.
        ScreenManager.Instance.BootArgObject = new MusicSelectDataShip(MusicDifficulty.easy, song, (CategoryTabType)toggleGroup.SelectedIndex);
        ScreenManager.Instance.PushUIScreen(NextUIForward);
    }

    protected override void OnExited()
    {
        base.OnExited();
        if (!IsGoingForward) jacket.Release();
    }

    private void ShowSongs(int first)
    {
        MusicViewDataBase[] songs = MusicVideoItemData.Create(UnitTabs.Songs[toggleGroup.SelectedIndex], sortKey, PreferredMusic);
        // Find gives null if the song is not in this tab, and ShowList then starts without a
        // chosen one.
        ShowList(songs, Array.Find(songs, song => song.MusicId == first));
    }

    private void AskForOrder()
    {
        MusicVideoSortDialog? dialog = null;
        dialog = ScreenManager.Instance.Show2ButtonDialog<MusicVideoSortDialog>(() =>
        {
            // The text key on the button stands for the order in force, so an equal key means that
            // there is nothing to rebuild.
            if (sortButton.TextKey == dialog!.TextKey) return;
            (sortKey, sortButton.TextKey) = (dialog.Sort, dialog.TextKey);
            ShowSongs(first: 0);
        });
        dialog?.Setup(sortKey);
    }
}
