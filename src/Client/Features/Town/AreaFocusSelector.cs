/*
 * Ranks talks by whether they are unread and whether the main deck takes part, and keeps only the
 * best rank that occurs. GetBootArea does this over the player's areas and draws one of them at
 * random; GetForcusCandidate does it over the people in CurrentPlayers and leaves the choice to
 * its caller. Nothing is stored between calls: both read the deck anew.
 */
namespace Velmo;

/// <summary>Chooses what the player sees first: talks not heard yet, and among them those with somebody of the main deck.</summary>
public sealed class AreaFocusSelector
{
    private const int FirstArea = 1;

    /// <summary>
    /// The order is the ranking: MostInteresting takes the smallest value, so an unread talk
    /// without the deck still beats a read one with it.
    /// </summary>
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
        // An area without a status counts as released. The scenarioId test also drops scenes
        // without master data, so IsWithDeck never gets null.
        var talks =
            from area in userAreaMap.Values
            where MasterDataManager.Instance.GetMasterArea(area.areaId) is not null
                && area.userAreaStatus?.status != UserAreaStatus.AREA_STATUS_UNRELEASED
            from actionSet in area.actionSets ?? []
            let master = MasterDataManager.Instance.GetMasterActionSet(actionSet.id)
            where !string.IsNullOrEmpty(master?.scenarioId)
            select (area.areaId, InterestOf(actionSet, IsWithDeck(master, deck)));
        // An area counts once however many talks it has: best talks in areas 2, 2 and 5 give 2 and
        // 5 the same chance.
        int[] areas = [.. MostInteresting(talks).Distinct()];
        return areas.Length == 0 ? FirstArea : areas[RandomNumbers.General.Range(0, areas.Length)];
    }

    /// <summary>People in an area whose talks are worth a look; nobody when there are none.</summary>
    public Transform[] GetForcusCandidate(ActionSetController actionSetController)
    {
        List<int> deck = DeckUtility.GetMainDeckCharacterIds();
        // Each person is ranked on their own, so one scene can put its people in different ranks.
        var people =
            from player in actionSetController.CurrentPlayers.Values
            where !string.IsNullOrEmpty(MasterDataManager.Instance.GetMasterActionSet(player.Data.ActionSetId)?.scenarioId)
            from detailPlayer in player.DetailPlayers
            let isWithDeck = deck.Contains(detailPlayer.Chara.MasterAreaCharacter?.characterId ?? 0)
            select (detailPlayer.Chara.Transform, InterestOf(player.UserActionSet, isWithDeck));
        return [.. MostInteresting(people)];
    }

    /// <summary>Somebody who runs a shop in the area.</summary>
    public Transform? GetForcusShop(ActionSetController actionSetController) => actionSetController.CurrentPlayers.Values
        .FirstOrDefault(static it => it is { Data.Details: [{ Reaction: ActionSetDetail.ReactionType.Shop }, ..], DetailPlayers.Count: > 0 })
        ?.DetailPlayers[0].Chara.Transform;

    /// <summary>Talks name people as they look; decks name who they are.</summary>
    private static bool IsWithDeck(MasterActionSet master, List<int> deck) =>
        master.characterIds is [var first, ..] && MasterDataManager.Instance.GetMasterCharacter2D(first) is { } person && deck.Contains(person.characterId);

    private static Interest InterestOf(UserActionSet actionSet, bool isWithDeck)
    {
        bool isUnread = actionSet.status == UserActionSet.ACTION_SET_STATUS_UNREAD;
        return (isUnread, isWithDeck) switch
        {
            (true, true) => Interest.UnreadWithDeck,
            (true, false) => Interest.Unread,
            (false, true) => Interest.ReadWithDeck,
            (false, false) => Interest.Read,
        };
    }

    /// <summary>
    /// MinBy gives null when there are no groups, hence the fallback to an empty sequence.
    /// </summary>
    private static IEnumerable<T> MostInteresting<T>(IEnumerable<(T Where, Interest Interest)> all) =>
        all.GroupBy(static it => it.Interest, static it => it.Where).MinBy(static it => it.Key) ?? Enumerable.Empty<T>();
}
