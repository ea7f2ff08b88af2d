namespace Velmo;

/// <summary>The deck that plays.</summary>
public sealed class LiveDeckData
{
    public LiveDeckData()
    {
    }

    /// <summary>One of the player's own decks.</summary>
    public LiveDeckData(int deckId)
    {
        UserInfo = UserDataManager.Instance.DeckList?.userDecks?.FirstOrDefault(deck => deck.deckId == deckId);
        if (UserInfo is null)
        {
            LogUtility.LogError("Not found User Deck. deckId.{0}", deckId);
            return;
        }

        Fill(DeckUtility.GetMemberIds(UserInfo), UserInfo.leader);
        TotalPowerIncludeBuff = DeckUtility.GetTotalPowerByDeckId(deckId, includeBuff: true);
    }

    /// <summary>A deck put together for one live. The first card leads.</summary>
    public LiveDeckData(int[] cardIds)
    {
        UserInfo = new UserDeck
        {
            name = "tmp", userId = UserDataManager.Instance.information?.userGamedata?.userId ?? 0, leader = At(0),
            member1 = At(0), member2 = At(1), member3 = At(2), member4 = At(3), member5 = At(4),
        };
        Fill(cardIds, At(0));
        TotalPowerIncludeBuff = Members.Sum(static member => member?.TotalPowerIncludeBuff ?? 0) + HonorUtility.GetTotalPowerBuff();

        int At(int index) => cardIds.ElementAtOrDefault(index);
    }

    public UserDeck? UserInfo { get; }

    /// <summary>In the order of the slots; an empty slot is none.</summary>
    public LiveDeckMember?[] Members { get; set; } = [];

    /// <summary>In the order of their places on the stage, without empty slots.</summary>
    public LiveDeckMember[] FormationMembers { get; private set; } = [];

    /// <summary>With all that strengthens the deck. Scores grow with it.</summary>
    public int TotalPowerIncludeBuff { get; set; }

    /// <param name="formationIndexes">
    /// The place of each slot; with another length than the deck everyone stands in the order of the slots.
    /// </param>
    public void AttachFormationInfo(int[] formationIndexes)
    {
        for (int i = 0; i < Members.Length; i++)
            if (Members[i] is { } member) member.FormationIndex = formationIndexes.Length == Members.Length ? formationIndexes[i] : i;
        FormationMembers = [.. Members.OfType<LiveDeckMember>().OrderBy(static member => member.FormationIndex)];
    }

    private void Fill(int[] cardIds, int leader) => Members = Array.ConvertAll(cardIds, id =>
        id == 0 ? null : new LiveDeckMember(UserDataManager.Instance.GetCard(id)) { IsLeader = id == leader });
}
