namespace Velmo;

/// <summary>Chooses what the player sees first: talks not heard yet, and among them those with somebody of the main deck.</summary>
public sealed class AreaFocusSelector
{
    private const int FirstArea = 1;

    private enum Interest
    {
        UnreadWithDeck,
        Unread,
        ReadWithDeck,
        Read,
    }

    /// <summary>The area in which home opens.</summary>
    public int GetBootArea(IReadOnlyDictionary<int, UserArea> userAreaMap)
    {
        if (TutorialManager.IsTutorial) return FirstArea;
        List<int> deck = DeckUtility.GetMainDeckCharacterIds();
        var talks =
            from area in userAreaMap.Values
            where MasterDataManager.Instance.GetMasterArea(area.areaId) is not null
                && area.userAreaStatus?.status != UserAreaStatus.AREA_STATUS_UNRELEASED
            from actionSet in area.actionSets ?? []
            let master = MasterDataManager.Instance.GetMasterActionSet(actionSet.id)
            where !string.IsNullOrEmpty(master?.scenarioId)
            select (area.areaId, InterestOf(actionSet, master, deck));
        int[] areas = [.. MostInteresting(talks).Distinct()];
        return areas.Length == 0 ? FirstArea : areas[RandomNumbers.General.Range(0, areas.Length)];
    }

    private static Interest InterestOf(UserActionSet actionSet, MasterActionSet master, List<int> deck)
    {
        // Talks name people as they look; decks name who they are.
        bool isWithDeck = master.characterIds is [var first, ..]
            && MasterDataManager.Instance.GetMasterCharacter2D(first) is { } person && deck.Contains(person.characterId);
        bool isUnread = actionSet.status == UserActionSet.ACTION_SET_STATUS_UNREAD;
        return (isUnread, isWithDeck) switch
        {
            (true, true) => Interest.UnreadWithDeck,
            (true, false) => Interest.Unread,
            (false, true) => Interest.ReadWithDeck,
            (false, false) => Interest.Read,
        };
    }

    private static IEnumerable<T> MostInteresting<T>(IEnumerable<(T Where, Interest Interest)> all) =>
        all.GroupBy(static it => it.Interest, static it => it.Where).MinBy(static it => it.Key) ?? Enumerable.Empty<T>();
}
