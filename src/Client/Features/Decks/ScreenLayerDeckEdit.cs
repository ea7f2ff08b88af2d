/*
 * Edits the player's decks in deckListData, while deckListView shows them and decides by its index
 * which one is current. Buttons, name field, card choice and recommendation change that data first
 * and then refresh what is shown. A new edit builds the data; a return during an edit keeps it and
 * redraws. Cards that come into view are remembered, so that their assets can be released when the
 * edit is over.
 */
namespace Velmo;

/// <summary>The ten decks. What the player changes is sent when the screen really ends, while they go on.</summary>
public sealed partial class ScreenLayerDeckEdit : ScreenLayer
{
    private const string Deck = "deck_golden";

    [Part] private readonly DeckListView deckListView = null!;
    [Part] private readonly CustomButton mainDeckSettingButton = null!;
    [Part] private readonly CustomText mainDeckText = null!;
    [Part] private readonly CustomButton resetButton = null!;
    [Part] private readonly CustomInputField nameEditInputField = null!;
    [Part] private readonly CustomText[] singerNames = null!;
    private DeckListView.DeckListData deckListData = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>
    /// Looked up anew at each use, so it follows the list's index; a callback that runs later may
    /// meet another deck.
    /// </summary>
    private DeckView.DeckData CurrentDeck => deckListData.DeckDatas[deckListView.CurrentDeckIndex];

    public void OnClickMainDeckSetting()
    {
        // Set before UpdateButtons, which compares this index with the current one to turn the
        // button off.
        deckListData.MainDeckIndex = deckListView.CurrentDeckIndex;
        deckListView.SetMainDeck(deckListData.MainDeckIndex);
        UpdateButtons();
    }

    public void OnClickReset() => Manager.Show2ButtonDialog<Common2ButtonDialog>("WORD_RESET", "MSG_DECK_RESET", "WORD_DECIDE", "WORD_CANCEL", () =>
    {
        CurrentDeck.Reset();
        deckListView.UpdateView();
    }, dialogSize: DialogSize.Small);

    /// <summary>
    /// The first member is the leader. With a card id of 0 the dialog turns its leader toggle off.
    /// </summary>
    public void OnClickAutoEdit() =>
        Manager.Show2ButtonDialog<RecommendedDeckOrganizationDialog>()?.Setup(CurrentDeck.MemberDatas[0].CardId, OnCardRecommendedCallBack);

    protected override void OnCreated()
    {
        base.OnCreated();
        deckListView.OnEventSetDeck = ShowDeck;
        deckListView.OnClickCard = OnClickCard;
        nameEditInputField.OnEndEditSuccess += Rename;
        // After a rejected name, OK puts the stored one back into the field.
        nameEditInputField.OnEndEditErrorDialogOnClickOK += ShowName;
    }

    protected override void OnBoot()
    {
        Manager.ShowBackground(AssetBundleNames.GetScenarioBackgroundName(Deck), Deck);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        // On the way back the edited decks must survive, so they are refreshed in place. Otherwise
        // BeginEditing has to run first, as it creates the data that Initialize receives.
        if (IsEditing)
        {
            deckListData.UpdateData();
            deckListView.UpdateView();
        }
        else
        {
            BeginEditing();
            deckListView.Initialize(deckListData);
        }
    }

    private void ShowDeck()
    {
        // MemberIndex picks the label, not the order of the loop; a place without a character gets
        // an empty text.
        foreach (CardDeckCutOutViewDataBase member in CurrentDeck.MemberDatas) singerNames[member.MemberIndex].Content = member.MasterCharacter?.firstName?.Trim() ?? "";
        ShowName();
        UpdateButtons();
    }

    private void ShowName() => nameEditInputField.Content = CurrentDeck.Name;

    private void Rename(string name) => CurrentDeck.Name = name;

    /// <summary>The main deck stays full and stays the main one, until another full one takes its place.</summary>
    private void UpdateButtons()
    {
        bool isMain = deckListView.CurrentDeckIndex == deckListData.MainDeckIndex;
        mainDeckText.SetWordingText(isMain ? "WORD_IS_MAIN_DECK" : "WORD_MAKE_MAIN_DECK");
        // With main deck 2, looking at deck 2 turns both buttons off; at deck 3 this one needs
        // enough members, and reset needs a deck that is not empty.
        mainDeckSettingButton.Enabled = !isMain && CurrentDeck.IsEnoughMemberDeck();
        resetButton.Enabled = !isMain && !CurrentDeck.IsEmptyDeck();
    }

    private void OnClickCard(CardDeckCutOutViewDataBase member)
    {
        // The argument is set before the push, since the next screen fetches it while booting.
        Manager.BootArgObject = new ScreenLayerDeckEditCardSelect.DataShip(member, CurrentDeck, Remember, OnClickDeckEditCardSelectDecide);
        Manager.PushUIScreen(MenuScreenType.DeckEditCardSelect);
    }

    /// <summary>
    /// The card carries its own deck index, so it lands in the deck it was chosen for. The redraw
    /// follows in OnInitComponent.
    /// </summary>
    private void OnClickDeckEditCardSelectDecide(CardDeckCutOutViewDataBase card) => deckListData.DeckDatas[card.DeckIndex].Place(card);

    private void OnCardRecommendedCallBack(IReadOnlyCollection<int> cardIds)
    {
        CurrentDeck.PlaceFirst(cardIds);
        // Runs after PlaceFirst, so that the new members are the ones remembered for release.
        foreach (CardDeckCutOutViewDataBase member in CurrentDeck.MemberDatas) Remember(member);
        deckListView.UpdateView();
    }
}
