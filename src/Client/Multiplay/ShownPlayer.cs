namespace Velmo.Multiplay;

/// <summary>What a player shows of themselves in any room: the leader of the deck, its power, three titles. What is missing has a plain value.</summary>
internal sealed record ShownPlayer(UserDeck? Deck, UserCard Leader, int Power, int[] HonorIds, int[] HonorLevels)
{
    public const int FirstPenlight = 1;

    private static readonly UserCard AnyCard = new() { cardId = 1, level = 1, skillLevel = 1, defaultImage = UserCard.DEFAULT_IMAGE_ORIGINAL };

    public static ShownPlayer Create()
    {
        if (!UserDataManager.ExistsInstance || UserDataManager.Instance.information?.userGamedata is not { } user) return new ShownPlayer(null, AnyCard, 0, [0, 0, 0], [1, 1, 1]);
        UserDataManager data = UserDataManager.Instance;
        UserDeck? deck = data.DeckList?.userDecks?.FirstOrDefault(deck => deck.deckId == user.deck);
        int[] honors = [data.Profile?.honorId1 ?? 0, data.Profile?.honorId2 ?? 0, data.Profile?.honorId3 ?? 0];
        int[] levels = Array.ConvertAll(honors, id => id > 0 && data.GetHonor(id) is { } own ? own.level : 1);
        return new ShownPlayer(deck, data.GetCard(deck?.leader ?? 0) ?? AnyCard, DeckUtility.GetTotalPowerByDeckId(user.deck, includeBuff: true), honors, levels);
    }
}
