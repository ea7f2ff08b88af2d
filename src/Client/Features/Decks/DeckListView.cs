/*
 * Keeps the row of tabs and the shown deck in step. Taps on a tab and the next and back buttons go
 * through the tab list to OnSelectDeckTabList, and from there to SetDeck, which draws the deck,
 * redraws the tabs and tells the listener. Set the card callbacks before Initialize, because
 * SetDeck hands them on as they are at that moment.
 */
namespace Velmo;

/// <summary>The ten decks: a row of notes, and the deck that is chosen.</summary>
public sealed partial class DeckListView : Component
{
    [Part] private readonly UIPartsTabList deckTabList = null!;
    [Part] private readonly DeckView deckView = null!;
    private DeckListData? deckData;
    private DeckTabListCell.DeckViewData[] deckTabCellDataList = [];

    /// <summary>Told whenever a deck is shown, also again.</summary>
    public Action? OnEventSetDeck { get; set; }

    public Action<CardDeckCutOutViewDataBase>? OnClickCard { get; set; }

    public Action<CardDeckCutOutViewDataBase>? OnLongPressCard { get; set; }

    public int CurrentDeckIndex { get; private set; }

    public void Initialize(DeckListData data)
    {
        deckData = data;
        deckTabCellDataList = Array.ConvertAll(
            data.DeckDatas, deck => new DeckTabListCell.DeckViewData(deck) { IsMain = deck.DeckIndex == data.MainDeckIndex });
        deckTabList.OnSelectCell = OnSelectDeckTabList;
        deckTabList.Initialize(deckTabCellDataList, deckTabCellDataList[data.MainDeckIndex]);
        // Called directly because OnSelectDeckTabList ignores the current index, which is 0 at
        // first: a main deck at 0 would not be drawn.
        SetDeck(data.MainDeckIndex);
    }

    public void SetDeck(int deckIndex)
    {
        if (deckData is null) return;
        // Set before the event, so that listeners read the new index.
        CurrentDeckIndex = deckIndex;
        deckView.Setup(deckData.DeckDatas[deckIndex], OnClickCard, OnLongPressCard);
        UpdateTabs();
        OnEventSetDeck?.Invoke();
    }

    /// <summary>Shows the present deck again, after it has changed.</summary>
    public void UpdateView() => SetDeck(CurrentDeckIndex);

    public void UpdateName()
    {
        if (deckData is not null) deckView.SetName(deckData.DeckDatas[CurrentDeckIndex]);
    }

    public void SetMainDeck(int deckIndex)
    {
        // Moves only the marks on the tabs; MainDeckIndex in the data is left to the caller.
        foreach (DeckTabListCell.DeckViewData tab in deckTabCellDataList) tab.IsMain = tab.Id == deckIndex;
        UpdateTabs();
    }

    public void OnClickDeckNext() => Turn(1);

    public void OnClickDeckBack() => Turn(-1);

    /// <summary>
    /// Goes round at the ends: from 9 forward to 0, from 0 back to 9.
    /// </summary>
    private void Turn(int by) => deckTabList.OnSelect(deckTabCellDataList[MathUtility.Wrap(CurrentDeckIndex + by, 0, DeckListData.DECK_NUM)]);

    private void OnSelectDeckTabList(UIPartsTabListCellBase.ViewData data)
    {
        if (data.Id != CurrentDeckIndex) SetDeck(data.Id);
    }

    /// <summary>
    /// Enough after a change of members too, since each tab asks its deck whether it is empty.
    /// </summary>
    private void UpdateTabs() => deckTabList.OnExcuteAllCell(static (cell, _) => ((DeckTabListCell)cell).UpdateMainSettingDisplay());
}
