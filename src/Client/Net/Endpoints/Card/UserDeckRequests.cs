namespace Velmo;

/// <summary>Turns decks as screens hold them into requests.</summary>
internal static class UserDeckRequests
{
    /// <summary>A deck that is missing is sent empty.</summary>
    public static UserDeckRequest Of(UserDeck? deck)
    {
        if (deck == null) LogUtility.LogError("UserDeckが見つからない");
        deck ??= new UserDeck();
        return new UserDeckRequest
        {
            userId = UserAccountManager.Instance.Data.UserId,
            deckId = deck.deckId,
            name = deck.name,
            leader = deck.leader,
            member1 = deck.member1,
            member2 = deck.member2,
            member3 = deck.member3,
            member4 = deck.member4,
            member5 = deck.member5,
        };
    }
}
