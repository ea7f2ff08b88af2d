namespace Velmo;

/// <summary>Chooses the card for one place of a deck. It shows what the deck would be worth, and leaves the change to its opener.</summary>
public sealed partial class ScreenLayerDeckEditCardSelect : ScreenLayer
{
    private static readonly CardListSettings settings =
        new(static local => local.DeckEditCardSortFilterConfig, static (local, it) => local.DeckEditCardSortFilterConfig = it);

    [Part] private readonly CardList cardList = null!;
    [Part] private readonly DeckCardView cardBefore = null!;
    [Part] private readonly DeckCardView cardAfter = null!;
    [Part] private readonly UIPartsNumberChanger totalPowerChanger = null!;
    [Part] private readonly CustomButton decideButton = null!;
    private DataShip dataShip = null!;
    private CardDeckCutOutViewDataBase? picked;

    /// <summary>The deck with the picked card in it.</summary>
    private DeckView.DeckData? afterDeck;

    public void OnClickTotalPowerInfo() => ScreenManager.Instance.Show1ButtonDialog<TotalPowerChangeDetailDialog>(
        "WORD_TOTAL_POWER_DETAIL", "WORD_TOTAL_POWER_DETAIL_DECK", "WORD_CLOSE", dialogSize: DialogSize.Manual)
        ?.Initialize(TotalPowerDetailDialog.ViewData.Of(dataShip.Deck), afterDeck is null ? null : TotalPowerDetailDialog.ViewData.Of(afterDeck));

    public void OnClickDecide()
    {
        if (picked is null) return;
        picked.DeckInfo = afterDeck!.GetMembersInfo();
        dataShip.OnClickDecide?.Invoke(picked);
        ScreenManager.Instance.BackUIScreen();
    }

    protected override void OnBoot()
    {
        // Nobody hands anything over on the way back from another screen.
        dataShip = ScreenManager.Instance.GetBootData<DataShip>() ?? dataShip;
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        if (ScreenInsertDirection == InsertDirection.Forward) picked = null;
        // Anybody may have grown on a card's detail. It also weighs the deck by itself, as it will be with the picked card.
        dataShip.Deck.UpdateData();
        picked?.SetupUserCardData(updatedUserCard: true);
        cardBefore.Setup(dataShip.Deck.MemberDatas[dataShip.Data.MemberIndex], null, null);
        cardBefore.UpdateLeaderDisplay();
        ShowPicked();
        ShowCards();
    }

    private void ShowCards()
    {
        cardList.IsChallengeLive = dataShip.IsChallengeLive;
        cardList.ComesFirst = static card => card is DeckEditCardSelectCardListCell.ViewData { Type: not DeckEditCardSelectCardListCell.EditType.Nothing };
        cardList.OnClickCell = OnClickCell;
        cardList.OnChangeSettings = settings.Save;
        IEnumerable<UserCard> cards = UserDataManager.Instance.CardList?.userCards ?? [];
        if (dataShip.IsChallengeLive) cards = cards.Where(IsOfChallenge);
        cardList.Initialize(cards.Select(CellOf), settings.Load());
    }

    private bool IsOfChallenge(UserCard card) =>
        MasterDataManager.Instance.GetMasterCard(card.cardId)?.characterId == dataShip.ChallegeLiveCharacterId;

    /// <summary>This list alone knows guests by their own unit only.</summary>
    private CardList.CellData CellOf(UserCard card)
    {
        int slot = Array.FindIndex(dataShip.Deck.MemberDatas, member => member.CardId == card.cardId);
        DeckEditCardSelectCardListCell.EditType type = slot switch
        {
            < 0 => DeckEditCardSelectCardListCell.EditType.Nothing,
            0 => DeckEditCardSelectCardListCell.EditType.Leader,
            _ => DeckEditCardSelectCardListCell.EditType.NoLeaderMember,
        };
        return new CardList.CellData(new DeckEditCardSelectCardListCell.ViewData(card, type, id => id == picked?.CardId)) { SubUnit = 0 };
    }

    private void OnClickCell(CardThumbnailViewDataBase card)
    {
        // By keys, the button lies far beside the list: a second Enter takes the card.
        if (picked is not null && picked.CardId == card.CardId && Input.AreAtKeys)
        {
            OnClickDecide();
            return;
        }

        picked = new CardDeckCutOutViewDataBase(card.UserCard, dataShip.Data.DeckIndex, dataShip.Data.MemberIndex);
        cardList.UpdateCells();
        dataShip.OnClickCell?.Invoke(picked);
        ShowPicked();
    }

    private void ShowPicked()
    {
        afterDeck = picked is null ? null : DeckWith(picked);
        cardAfter.Setup(picked ?? CardDeckCutOutViewDataBase.CreateEmptyCardData(dataShip.Data.DeckIndex, dataShip.Data.MemberIndex), null, null);
        cardAfter.UpdateLeaderDisplay();
        cardAfter.EnableToutch = decideButton.Enabled = picked is not null;
        totalPowerChanger.SetUpChangeAfterColorFormat(
            dataShip.Deck.GetTotalPowerIncludeBuff(), afterDeck?.GetTotalPowerIncludeBuff() ?? 0, activeEmptyFormat: true, isEmptyAfter: afterDeck is null);
    }

    /// <summary>A card of the same character gives way; without one, the card of this place.</summary>
    private DeckView.DeckData DeckWith(CardDeckCutOutViewDataBase card)
    {
        if (dataShip.Deck.ContainsCard(card.CardId)) return dataShip.Deck;
        var deck = new DeckView.DeckData(dataShip.Deck);
        if (dataShip.IsChallengeLive) deck.RemoveCard(dataShip.Data);
        else deck.RemoveCharacter(deck.GetSameCharacterMember(card) ?? dataShip.Data);
        deck.Add(card);
        return deck;
    }
}
