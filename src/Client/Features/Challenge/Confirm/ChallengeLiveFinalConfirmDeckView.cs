/*
 * Shows the deck it is given, and also changes it. Setup fills an empty deck, clears the places
 * that are still locked, and then draws the leader, the supporters and the total power. The caller
 * holds the same DeckData, so it gets these changes too. OnClickCard has to be set before Setup,
 * which passes it on to the cards. Supporters count from 0 here but from 1 in CardIds, where the
 * leader has place 0.
 */
namespace Velmo;

/// <summary>Who plays a challenge live: a card that leads, and up to four more of the same character.</summary>
public sealed partial class ChallengeLiveFinalConfirmDeckView : Component
{
    [Part] private readonly DeckCardView leaderCard = null!;
    [Part] private readonly DeckCardThumbnail[] subCards = null!;
    [Part] private readonly SceneObject[] lockButtons = null!;
    [Part] private readonly CustomText totalPowerText = null!;
    private DeckData deckData = null!;

    public Action<CardDeckCutOutViewDataBase>? OnClickCard { get; set; }

    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>An empty deck is filled with the strongest cards.</summary>
    public void Setup(DeckData deckData) => Safely.Run(() =>
    {
        this.deckData = deckData;
        // Filling takes no notice of locks, so the locked places are cleared after it. With slots
        // 2 and 3 locked, five strong cards shrink to the leader and two supporters.
        if (deckData.IsEmpty) FillWithStrongest();
        for (int slot = 0; slot < subCards.Length; slot++)
            if (IsLocked(slot)) deckData.CardIds[slot + 1] = null;

        CardDeckCutOutViewDataBase[] members = deckData.ToDeckViewData().MemberDatas;
        leaderCard.Setup(members[0], OnClickCard, null);
        leaderCard.UpdateLeaderDisplay();
        for (int slot = 0; slot < subCards.Length; slot++)
        {
            subCards[slot].Setup(members[slot + 1], OnClickCard, null);
            subCards[slot].UpdateLeaderDisplay();
            subCards[slot].VisibleLock = IsLocked(slot);
            lockButtons[slot].SetActive(IsLocked(slot));
        }

        // Titles strengthen those who play, and here is nobody.
        totalPowerText.Content = $"{(deckData.IsEmpty ? 0 : new LiveDeckData(deckData.GetFilledCardIds()).TotalPowerIncludeBuff):N0}";
    });

    /// <param name="index">Of the supporter, from 0.</param>
    public void OnClickLockedCharacterThumbnail(int index) => ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
        "WORD_RELEASE_CONDITION", "", "WORD_OK", dialogSize: DialogSize.Small)?.MessageBodyText!.Content = ConditionOf(index)?.sentence ?? "";

    public void OnClickTotalPowerInfo() => ScreenManager.Instance.Show1ButtonDialog<TotalPowerDetailDialog>(
        "WORD_TOTAL_POWER_DETAIL", "WORD_TOTAL_POWER_DETAIL_DECK", "WORD_CLOSE", dialogSize: DialogSize.Manual)
        ?.Initialize(TotalPowerDetailDialog.ViewData.Of(deckData.ToDeckViewData()));

    /// <summary>
    /// A player with three cards of this character gets places 0 to 2 filled and the rest left
    /// empty. With none the deck stays empty, and Setup shows a power of 0.
    /// </summary>
    private void FillWithStrongest()
    {
        CardViewDataBase[] strongest =
        [
            .. (UserDataManager.Instance.CardList?.userCards ?? [])
                .Where(card => Master.GetMasterCard(card.cardId)?.characterId == deckData.CharacterId)
                .Select(static card => new CardViewDataBase(card))
                .OrderByDescending(static card => card.TotalPowerIncludeBuff)
                .Take(deckData.CardIds.Length),
        ];
        for (int slot = 0; slot < strongest.Length; slot++) deckData.CardIds[slot] = strongest[slot].CardId;
    }

    /// <summary>Places open with the character's rank.</summary>
    private bool IsLocked(int index) =>
        (UserDataManager.Instance.GetCharacter(deckData.CharacterId)?.characterRank ?? 1) < (ConditionOf(index)?.releaseConditionTypeLevel ?? int.MaxValue);

    /// <summary>
    /// The support slot picks the entry in the character's list of challenge decks. When no
    /// condition is found, IsLocked takes int.MaxValue as the rank needed, so the slot stays shut.
    /// </summary>
    private MasterReleaseCondition? ConditionOf(int index) =>
        Master.GetMasterReleaseCondition(Master.GetMasterChallengeLiveDecks(deckData.CharacterId)?.ElementAtOrDefault(index)?.releaseConditionId ?? 0);
}
