/*
 * Keeps the places of each deck in memory and shows those of the current deck in the cells below
 * its cards. SetupFormation must run before the deck list is initialized, because UpdateFormation
 * is its callback and looks up the current deck's id, which throws if the id has no entry. The
 * dialog changes places, and the card screen changes members.
 */
namespace Velmo;

/// <summary>Who plays, and where they stand.</summary>
public abstract partial class ScreenLayerDeckConfirmationBase
{
    [Part] private readonly CustomButton changeFormationButton = null!;
    [Part] private readonly DeckDanceFormationCell[] deckDanceFormationCells = null!;

    /// <summary>For each deck by its id, the place of each slot. Nobody remembers them after the live.</summary>
    private readonly Dictionary<int, int[]> formations = [];

    private int DancerCount => Song.MasterMusic.dancerCount;

    public void OnClickChangeFormation()
    {
        // Taken before the dialog opens, so the result is stored under the deck it was opened for.
        int deckId = CurrentDeck.GetConvertedDeckId();
        DanceFormationDialog? dialog = null;
        dialog = Manager.Show2ButtonDialog<DanceFormationDialog>(() =>
        {
            formations[deckId] = dialog!.EditFormations;
            UpdateFormation();
        });
        // The dialog edits a copy, so cancelling leaves the stored places alone.
        dialog?.Setup(DancerCount, CurrentDeck, formations[deckId]);
    }

    /// <summary>The place of each slot.</summary>
    protected int[] FormationOf(int deckId) => formations[deckId];

    private void SetupFormation()
    {
        // Default builds a new array on each call, so no two decks share one.
        foreach (DeckView.DeckData deck in DeckListData.DeckDatas) formations[deck.GetConvertedDeckId()] = DanceFormation.Default;
        foreach (DeckDanceFormationCell cell in deckDanceFormationCells) cell.SetDancerCount(DancerCount);
    }

    private void UpdateFormation()
    {
        contents.Pluck();
        changeFormationButton.Enabled = !CurrentDeck.IsEmptyDeck();
        int[] formation = formations[CurrentDeck.GetConvertedDeckId()];
        for (int slot = 0; slot < deckDanceFormationCells.Length; slot++)
        {
            // Places count from 0: with 3 dancers, places 0 to 2 dance and 3 and 4 do not.
            deckDanceFormationCells[slot].SetJoin(formation[slot] < DancerCount);
            deckDanceFormationCells[slot].SetFormationPoint(formation[slot]);
        }
    }

    private void OnClickCard(CardDeckCutOutViewDataBase member)
    {
        Manager.BootArgObject = new ScreenLayerDeckEditCardSelect.DataShip(member, CurrentDeck, Remember, OnClickDeckEditCardSelectDecide);
        Manager.PushUIScreen(MenuScreenType.DeckEditCardSelect);
    }

    private void OnClickDeckEditCardSelectDecide(CardDeckCutOutViewDataBase card)
    {
        // The card itself tells which deck it belongs to.
        DeckListData.DeckDatas[card.DeckIndex].Place(card);
        deckListView.UpdateView();
    }
}
