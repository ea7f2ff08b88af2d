namespace Velmo;

/// <summary>Sends the decks that were changed, each once, and tells when the last of them is stored.</summary>
internal sealed class DeckSaving
{
    private readonly Action<bool> onAnswer;
    private int connectCnt;

    /// <param name="mainDeckId">The deck to play by itself from now on; 0 leaves that as it is.</param>
    /// <param name="onAnswer">
    /// Told true when all is stored, at once when nothing had to be. Told false for every call that fails, even though the player may try that
    /// one again.
    /// </param>
    public DeckSaving(DeckListView.DeckListData decks, int mainDeckId, Action<bool> onAnswer)
    {
        this.onAnswer = onAnswer;
        UserDeck[] stored = UserDataManager.Instance.DeckList?.userDecks ?? [];
        // The server keeps the last deck, so new ones have to be there before old ones go.
        List<Action> calls = [.. decks.DeckDatas.OrderBy(HasNothing).Select(deck => CallFor(deck, Array.Find(stored, it => it.deckId == deck.GetConvertedDeckId()))).OfType<Action>()];
        if (mainDeckId != 0 && mainDeckId != UserDataManager.Instance.information?.userGamedata?.deck && IsKept(mainDeckId))
            calls.Add(() => Execute(new PatchUserMainDeckAPI(new UserMainDeckGameData { deck = mainDeckId })));

        connectCnt = calls.Count;
        if (connectCnt == 0) onAnswer(true);
        foreach (Action call in calls) call();

        // Half full and never saved: the server will not know it.
        bool IsKept(int deckId) =>
            Array.Exists(stored, it => it.deckId == deckId) || decks.DeckDatas[DeckView.DeckData.ConvertDeckIdToDeckIndex(deckId)].IsEnoughMemberDeck();
    }

    private static bool HasNothing(DeckView.DeckData deck) => deck.IsEmptyDeck() && deck.Name == DeckView.DeckData.DefaultNameOf(deck.DeckIndex);

    private Action? CallFor(DeckView.DeckData deck, UserDeck? stored)
    {
        if (!deck.EnabledSaveDeck()) return null;
        if (stored is null) return HasNothing(deck) ? null : () => Execute(new PostUserDeckAPI(deck.GetConvertedUserDeck()));
        if (deck.IsSameUserDeck(stored)) return null;
        return HasNothing(deck) ? () => Execute(new DeleteUserDeckAPI(stored.deckId)) : () => Execute(new PutUserDeckAPI(deck.GetConvertedUserDeck()));
    }

    private void Execute<TRequest, TResponse>(IAPICaller<TRequest, TResponse> call) where TRequest : class where TResponse : class =>
        APIExecutor.Instance.Execute(call, answer =>
        {
            if (answer.CurrentState != APIState.SuccessComplete) onAnswer(false);
            else if (--connectCnt == 0) onAnswer(true);
        });
}
