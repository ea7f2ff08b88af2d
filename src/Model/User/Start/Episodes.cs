/*
 * Settles for every story in the tables how far a player may go. The public Open gathers the
 * conditions that the player has met, then hands unit and special stories to the generic Open and
 * each card to the version for cards. They write into the player's data, so the met conditions
 * must be complete there before the call. Only records that say can_not_read are touched, which is
 * why a later run takes nothing back. OfNewCard uses the version for cards alone.
 */
namespace Velmo;

/// <summary>
/// Gives a player a record of every episode, and opens those that have come within reach. What has been open stays so.
/// </summary>
public static class Episodes
{
    /// <summary>The condition that asks for nothing. Every player has met it.</summary>
    private const int NoCondition = 1;

    /// <returns>None for a card without stories.</returns>
    public static UserCardEpisode[]? OfNewCard(IEnumerable<MasterCardEpisode> rows) => Open([], rows, [0, NoCondition]);

    /// <returns>The numbers of the units' episodes that were closed until now.</returns>
    public static HashSet<int> Open(
        UserDataAll data, IEnumerable<MasterUnitStory> units, IEnumerable<MasterSpecialStory> specials, IEnumerable<MasterCardEpisode> ofCards)
    {
        // A row that names condition 0 has no condition, so 0 counts as met.
        HashSet<int> met = [.. (data.userReleaseConditions ?? []).Select(static own => own.releaseConditionId), 0], opened = [];
        Open(
            ref data.userUnitEpisodeStatuses, units.SelectMany(static story => story.chapters ?? []).SelectMany(static chapter => chapter.episodes ?? []),
            row => met.Contains(row.releaseConditionId) && met.Contains(row.andReleaseConditionId), opened);
        // The numbers of special stories go into a set that is thrown away: the result speaks of
        // unit stories alone.
        Open(ref data.userSpecialEpisodeStatuses, specials.SelectMany(static story => story.episodes ?? []), row => met.Contains(row.releaseConditionId), []);

        ILookup<int, MasterCardEpisode> rows = ofCards.ToLookup(static row => row.cardId);
        foreach (UserCard card in data.userCards ?? []) card.episodes = Open(card.episodes ?? [], rows[card.cardId], met);
        return opened;
    }

    private static void Open<TRow>(ref UserEpisodeStatus[]? own, IEnumerable<TRow> rows, Func<TRow, bool> isOpen, HashSet<int> opened)
        where TRow : IMasterStoryEpisode
    {
        // An episode may stand only once in the player's list, or ToDictionary throws.
        var known = (own ?? []).ToDictionary(static status => status.episodeId);
        List<UserEpisodeStatus> added = [];
        foreach (TRow row in rows)
        {
            if (!known.TryGetValue(row.Id, out UserEpisodeStatus? status))
                added.Add(status = new() { storyType = row.StoryType.ToString(), episodeId = row.Id, status = nameof(EpisodeStatus.can_not_read) });
            if (status.Status != EpisodeStatus.can_not_read || !isOpen(row)) continue;
            status.status = nameof(EpisodeStatus.unreleased);
            opened.Add(row.Id);
        }

        // A list that was null becomes an empty one even when there are no rows.
        if (added.Count > 0 || own is null) own = [.. own ?? [], .. added];
    }

    /// <summary>The second story of a card opens when the first one has been read.</summary>
    private static UserCardEpisode[]? Open(UserCardEpisode[] own, IEnumerable<MasterCardEpisode> rows, HashSet<int> met)
    {
        List<UserCardEpisode> all = [];
        // The order matters: the check for an unread story looks at the part added just before.
        foreach (MasterCardEpisode row in rows.OrderBy(static row => row.CardEpisodePartType))
        {
            UserCardEpisode episode = Array.Find(own, it => it.cardEpisodeId == row.id) ?? new() { cardEpisodeId = row.id, scenarioStatus = nameof(EpisodeStatus.can_not_read) };
            if (episode.ScenarioStatus == EpisodeStatus.can_not_read)
            {
                List<string> reasons = [];
                // With two free parts on a new card, the first has nothing before it and opens.
                // The second finds the first released but not already_read, so it stays closed
                // with unread_before_scenario.
                if (all is [.., { ScenarioStatus: not EpisodeStatus.already_read }]) reasons.Add(nameof(EpisodeStatusReason.unread_before_scenario));
                if (!met.Contains(row.releaseConditionId)) reasons.Add(nameof(EpisodeStatusReason.not_enough_release_condition));
                episode.scenarioStatusReasons = [.. reasons];
                // A story with costs becomes only unreleased, one without them is released at
                // once.
                if (reasons.Count == 0)
                    episode.scenarioStatus = (row.costs is { Length: > 0 } ? EpisodeStatus.unreleased : EpisodeStatus.released).ToString();
            }

            all.Add(episode);
        }

        return all.Count == 0 ? null : [.. all];
    }
}
