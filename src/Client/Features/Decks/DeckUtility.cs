namespace Velmo;

/// <summary>Questions about the player's decks. Power is reckoned anew with each question.</summary>
public static class DeckUtility
{
    private static MasterDataManager Master => MasterDataManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    private static UserDeck? MainDeck => FindDeck(User.information?.userGamedata?.deck ?? 0);

    /// <summary>What the things that stand in the player's town are good for.</summary>
    public static List<MasterAreaItemLevel> GetAreaItemBuffList() =>
        GetAreaItemBuffList([.. (User.AreaList?.userAreas ?? []).SelectMany(static area => area.areaItems ?? [])]);

    public static List<MasterAreaItemLevel> GetAreaItemBuffList(UserAreaItem[]? userAreaItems) =>
        [.. (userAreaItems ?? []).Select(static item => Master.GetMasterAreaItemLevel(item.areaItemId, item.level)).OfType<MasterAreaItemLevel>()];

    /// <summary>The cards in the order of their slots; 0 for an empty one.</summary>
    public static int[] GetMemberIds(UserDeck deck) => [deck.member1, deck.member2, deck.member3, deck.member4, deck.member5];

    public static List<int> GetMainDeckCharacterIds() => [.. GetMainDeckCards().Select(static card => card.characterId)];

    /// <summary>Without empty slots.</summary>
    public static List<MasterCard> GetMainDeckCards() => MainDeck is { } deck ? [.. CardsOf(deck)] : [];

    /// <summary>A song's own dancers; of two casts the one that belongs to the preferred version. None where that leaves a choice.</summary>
    public static MasterMusicDanceMembers? GetOriginalDanceMember(MasterMusicAll song, DefaultMusicType preferred) => song.musicDanceMembers switch
    {
        [var only] => only,
        [_, _] casts => Array.Find(casts, cast => cast.DefaultMusicType == preferred),
        _ => null,
    };

    /// <summary>Who dances to a song when the player leaves its own dancers in place.</summary>
    public static List<int> GetOriginalMvCharacterIds(MasterMusicDanceMembers members) =>
    [
        .. new[] { members.characterId1, members.characterId2, members.characterId3, members.characterId4, members.characterId5 }
            .Where(static id => id != 0),
    ];

    public static List<string> GetOriginalMvCharacterUnitNames(MasterMusicDanceMembers members) =>
        [.. new[] { members.unit1, members.unit2, members.unit3, members.unit4, members.unit5 }.OfType<string>()];

    public static int GetMainDeckTotalPower(bool includeBuff)
    {
        var decks = new DeckListView.DeckListData();
        return PowerOf(decks.DeckDatas[decks.MainDeckIndex], includeBuff);
    }

    public static int GetTotalPower(int deckIndex, bool includeBuff) => PowerOf(new DeckListView.DeckListData().DeckDatas[deckIndex], includeBuff);

    /// <summary>0 for a deck that was never saved.</summary>
    public static int GetTotalPowerByDeckId(int deckId, bool includeBuff) =>
        Array.Find(new DeckListView.DeckListData().DeckDatas, deck => deck.UserDeck?.deckId == deckId) is { } deck ? PowerOf(deck, includeBuff) : 0;

    public static int GetMainTotalPowerBy(CardParameterType parameter)
    {
        var decks = new DeckListView.DeckListData();
        return decks.DeckDatas[decks.MainDeckIndex].GetTotalPowerBy(parameter);
    }

    public static int GetMainTotalPowerBy(int deckIndex, CardParameterType parameter) =>
        new DeckListView.DeckListData().DeckDatas[deckIndex].GetTotalPowerBy(parameter);

    /// <summary>The card of a character in a saved deck. 1 for none, as the multi-live expects.</summary>
    public static int GetCardIdByGameCharacter(int deckId, int characterId) =>
        FindDeck(deckId) is { } deck && CardsOf(deck).FirstOrDefault(card => card.characterId == characterId) is { } found ? found.id : 1;

    /// <summary>Whether a deck is full and all its cards belong to a unit, at home or as guests.</summary>
    public static bool CheckAllMemberUnitMatch(string? unit, MasterCard?[]? deckMembers) => MatchAll(
        deckMembers, card => card.supportUnit == unit || Master.GetMasterGameCharacter(card.characterId)?.unit == unit);

    public static bool CheckAllMemberAttributeMatch(string? attr, MasterCard?[]? deckMembers) => MatchAll(deckMembers, card => card.attr == attr);

    /// <summary>Asks whether a deck that cannot be saved may stay as it was.</summary>
    public static void ShowNotSavedDeckDialog(Action? onClickOk, Action? onClickCancel) => ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
        "WORD_CONFIRM", "MSG_DECK_NOT_SAVE", "WORD_OK", "WORD_CANCEL", onClickOk, onClickCancel, DialogSize.Small);

    private static UserDeck? FindDeck(int deckId) => User.DeckList?.userDecks?.FirstOrDefault(deck => deck.deckId == deckId);

    private static IEnumerable<MasterCard> CardsOf(UserDeck deck) => GetMemberIds(deck).Select(Master.GetMasterCard).OfType<MasterCard>();

    private static int PowerOf(DeckView.DeckData deck, bool includeBuff) => includeBuff ? deck.GetTotalPowerIncludeBuff() : deck.GetTotalPower();

    private static bool MatchAll(MasterCard?[]? deckMembers, Predicate<MasterCard> matches) =>
        deckMembers is { Length: >= DeckView.DeckData.MEMBER_NUM } && Array.TrueForAll(deckMembers, card => card is not null && matches(card));
}
