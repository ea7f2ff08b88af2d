/*
 * Gives the episodes of unit, special and card stories one shape, so that paying and reading need
 * not know which kind they handle. Find picks the kind by the story type of the call and joins the
 * player's own record with the row of the tables; if either is missing, the episode is not found.
 * OfStory serves unit and special stories, OfCard those of cards. Setting Status or IsNotSkipped
 * writes straight into the player's record, while price and boxes are read from the row.
 */
namespace Velmo.Server;

/// <summary>A player's record of one episode, with what the tables say about it, of whichever story it is.</summary>
internal abstract class OwnEpisode
{
    public abstract EpisodeStatus Status { get; set; }

    /// <summary>Was read to its end without skipping.</summary>
    public abstract bool IsNotSkipped { get; set; }

    /// <summary>
    /// Empty means that there is nothing to pay. OfCard alone overrides it, with the costs of its
    /// row.
    /// </summary>
    public virtual UserResource[] Price => [];

    /// <summary>What the first reading brings.</summary>
    public abstract int[] Boxes { get; }

    /// <summary>The one that the path names.</summary>
    public static OwnEpisode Find(ApiCall call)
    {
        (UserDataAll data, CachedMaserDataAll tables, long id) = (call.Player.Data, call.Content.Lookup, call.Id("episodeId"));
        // Unit episodes lie two levels deep, in the chapters of a story, and special ones directly
        // in the story. The records of card episodes hang on the player's cards, so an episode is
        // only found through a card that the player has.
        return call.Text("storyType") switch
        {
            nameof(StoryType.unit_story) => Find(
                data.userUnitEpisodeStatuses, tables.unitStories!.Values.SelectMany(static story => story.chapters ?? []).SelectMany(static chapter => chapter.episodes ?? []), id),
            nameof(StoryType.special_story) => Find(data.userSpecialEpisodeStatuses, tables.specialStories!.Values.SelectMany(static story => story.episodes ?? []), id),
            nameof(StoryType.card_story) => new OfCard(
                (data.userCards ?? []).SelectMany(static card => card.episodes ?? []).FirstOrDefault(own => own.cardEpisodeId == id) ?? throw NotFound(),
                tables.cardEpisodes!.GetValueOrDefault((int)id) ?? throw NotFound(),
                tables),
            _ => throw NotFound(),
        };
    }

    /// <summary>What reading it counts for.</summary>
    public abstract void Tell(Progress progress);

    /// <summary>
    /// The player's record is looked for first, and the rows, which are lazy, are searched only up
    /// to the first match.
    /// </summary>
    private static OfStory Find(UserEpisodeStatus[]? all, IEnumerable<IMasterStoryEpisode> rows, long id) => new(
        (all ?? []).FirstOrDefault(own => own.episodeId == id) ?? throw NotFound(), rows.FirstOrDefault(row => row.Id == id) ?? throw NotFound());

    private static Refusal NotFound() => Refusal.NotFound("episode");

    private sealed class OfStory(UserEpisodeStatus own, IMasterStoryEpisode row) : OwnEpisode
    {
        /// <summary>
        /// The record keeps the status as text, so the setter stores the name of the enum member.
        /// </summary>
        public override EpisodeStatus Status { get => own.Status; set => own.status = value.ToString(); }

        public override bool IsNotSkipped { get => own.isNotSkipped; set => own.isNotSkipped = value; }

        public override int[] Boxes => row.RewardResourceBoxIds ?? [];

        public override void Tell(Progress progress)
        {
            // Counts for the unit only if the row is a unit episode that names one.
            if (row is MasterUnitStoryEpisode { unit: { } unit }) progress.Count($"read_unit_story_{unit}");
            // Two outcomes are enough, as Find builds this class for unit and special stories
            // alone.
            progress.Reach(row.StoryType == StoryType.unit_story ? ReleaseConditionType.unit_story : ReleaseConditionType.special_story, row.Id);
        }
    }

    private sealed class OfCard(UserCardEpisode own, MasterCardEpisode row, CachedMaserDataAll tables) : OwnEpisode
    {
        public override EpisodeStatus Status { get => own.ScenarioStatus; set => own.scenarioStatus = value.ToString(); }

        public override bool IsNotSkipped { get => own.isNotSkipped; set => own.isNotSkipped = value; }

        public override UserResource[] Price => row.costs ?? [];

        public override int[] Boxes => row.rewardResourceBoxIds ?? [];

        public override void Tell(Progress progress)
        {
            int singer = tables.cards!.GetValueOrDefault(row.cardId)?.characterId ?? 0;
            // Without a known character there is nobody to count for.
            if (singer == 0) return;
            progress.Count(MasterCharacterMission.READ_EPISODE, singer);
            // Each reading counts twice for the singer: once as an episode above, and once here by
            // its part. Whatever is not the first part counts as the second.
            progress.Count(
                row.CardEpisodePartType == CardEpisodePartType.first_part ? MasterCharacterMission.READ_CARD_EPISODE_FIRST : MasterCharacterMission.READ_CARD_EPISODE_SECOND, singer);
        }
    }
}
