/*
 * Turns the pages of StoryBook into rows for unit, special and card episodes, then derives topics
 * and the list of singers from those rows. Write is the way in, and its order matters: News and
 * People read back the episodes that the steps before them have put into book.Data. A page finds
 * its chapter, story or card through its Series. Conditions and rewards go into book.Conditions
 * and book.Boxes, and a row keeps only the numbers that these return. Episode ids are computed,
 * which lets a row name the one before it as id - 1.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Stories;

namespace Velmo.Content;

/// <summary>The episodes of all stories, from their pages: what opens them, what they cost and bring, who is in them.</summary>
internal static class StoryTables
{
    /// <summary>Leaves room for the topics of songs and those that people write.</summary>
    private const int FirstNews = 1_000_000;

    private const string BeforeThis = "Read the episode before this one.";

    /// <summary>
    /// These leave 100 ids to a chapter and 100 chapters to a unit. An episode 101 would take the
    /// id of the next chapter's first episode.
    /// </summary>
    private const int IdsOfAUnit = 10_000, IdsOfAChapter = 100;

    /// <summary>
    /// Matched by name, so a host that UnitEpisodeCategoryType does not know makes the parsing
    /// throw. The order here decides who receives which visit.
    /// </summary>
    private static readonly UnitEpisodeCategoryType[] Hosts = [.. UnitTabs.Hosts.Select(static unit => Enum.Parse<UnitEpisodeCategoryType>($"{unit}"))];

    public static void Write(TableBook book)
    {
        // The lookup keeps the order of StoryBook within a series. For a name without pages it
        // gives an empty sequence and no error, so such a chapter ends up with an empty array.
        ILookup<string, StoryEpisode> pages = StoryBook.Episodes.ToLookup(static page => page.Series);
        foreach (MasterUnitStoryChapter chapter in book.Data.unitStories!.SelectMany(static story => story.chapters!))
            chapter.episodes = [.. pages[chapter.assetbundleName!].Select(page => OfUnit(page, chapter, book))];

        // Counts on through all special stories, so that no two of them share an id. After a story
        // of three episodes the next one begins with 4.
        int number = 0;
        foreach (MasterSpecialStory story in book.Data.specialStories!)
            story.episodes = [.. pages[story.assetbundleName!].Select(page => Special(page, ++number, story, book))];

        book.Data.cardEpisodes = [.. CardReader.All.SelectMany(card => pages[card.Name].Select(page => OfCard(page, card, book)))];
        // Keeps the topics that the table already has and adds to them. An episode without a
        // release condition is open from the start and is no news.
        book.Data.topics = [.. book.Data.topics!, .. UnitEpisodes(book).Where(static row => row.releaseConditionId != Conditions.None).Select(News)];
        book.Data.episodeCharacters = [.. People(book)];
    }

    /// <summary>
    /// Reads the rows that Write has put into the chapters, so it is of use only after that step.
    /// </summary>
    private static IEnumerable<MasterUnitStoryEpisode> UnitEpisodes(TableBook book) =>
        book.Data.unitStories!.SelectMany(static story => story.chapters!).SelectMany(static chapter => chapter.episodes!);

    /// <summary>
    /// Two conditions guard an episode. A visit needs the first episode of its host's unit and
    /// player rank 2; any other needs what ConditionOf asks and, from the third on, the episode
    /// before it.
    /// </summary>
    private static MasterUnitStoryEpisode OfUnit(StoryEpisode page, MasterUnitStoryChapter chapter, TableBook book)
    {
        bool isVisit = chapter.UnitType == UnitType.vokari;
        // Visits go round the hosts in turn: with four hosts, visit 5 gives (5 - 1) % 4 = 0, the
        // first host again.
        UnitEpisodeCategoryType host = isVisit ? Hosts[(page.Number - 1) % Hosts.Length] : UnitEpisodeCategoryType.none;
        // For a unit with the value 2, chapter 3 and episode 4 this is 20000 + 200 + 3 = 20203.
        int id = FirstOf(chapter.UnitType) + ((chapter.chapterNo - 1) * IdsOfAChapter) + page.Number - 1;
        return new MasterUnitStoryEpisode
        {
            id = id,
            unit = chapter.unit,
            unitEpisodeCategory = host.ToString(),
            chapterNo = chapter.chapterNo,
            episodeNo = page.Number,
            episodeNoLabel = isVisit ? FormattableString.Invariant($"Visit {page.Number}") : FormattableString.Invariant($"Episode {page.Number}"),
            title = page.Title,
            assetbundleName = page.Scenario,
            scenarioId = page.Scenario,
            releaseConditionId = isVisit ? First(host.ToString(), book) : ConditionOf(page.Number, chapter.unit!, book),
            andReleaseConditionId = isVisit ? book.Conditions.Add(ReleaseConditionType.user_rank, "Reach player rank 2.", level: 2) : AfterTheOneBefore(id, page.Number, book),
            rewardResourceBoxIds = [Box(book, 50)],
        };
    }

    /// <summary>
    /// This is also the id of episode 1 in chapter 1, where both other parts of the sum are 0.
    /// First counts on that.
    /// </summary>
    private static int FirstOf(UnitType unit) => (int)unit * IdsOfAUnit;

    /// <summary>Nobody reads the end before the middle.</summary>
    private static int AfterTheOneBefore(int id, int episode, TableBook book) =>
        episode > 2 ? book.Conditions.Add(ReleaseConditionType.unit_story, BeforeThis, id - 1) : Conditions.None;

    /// <summary>The first episode opens the second, and the unit's ranks all that follow.</summary>
    private static int ConditionOf(int episode, string unit, TableBook book) => episode switch
    {
        1 => Conditions.None,
        2 => First(unit, book),
        _ => book.Conditions.Add(
            ReleaseConditionType.unit_rank, FormattableString.Invariant($"Reach rank {episode - 1} with {NameOf(unit, book)}."),
            (int)Enum.Parse<UnitType>(unit), episode - 1),
    };

    /// <summary>
    /// Takes unit names and, for visits, the names of hosts. A host must therefore be called the
    /// same in UnitType and in the unit profiles as in its category, or the parsing or NameOf
    /// throws.
    /// </summary>
    private static int First(string unit, TableBook book) => book.Conditions.Add(
        ReleaseConditionType.unit_story, $"Read the first episode of {NameOf(unit, book)}.", FirstOf(Enum.Parse<UnitType>(unit)));

    /// <summary>
    /// A unit without a profile is reported as a fault of that table, and the exception from Need
    /// ends the writing of stories.
    /// </summary>
    private static string? NameOf(string unit, TableBook book) =>
        book.Need(book.Data.unitProfiles!.FirstOrDefault(row => row.unit == unit), "Tables/unitProfiles.txt", unit).unitName;

    /// <summary>
    /// The condition takes id - 1 for the previous episode, which holds as long as the pages of a
    /// story come in the order of their numbers.
    /// </summary>
    private static MasterSpecialStoryEpisode Special(StoryEpisode page, int id, MasterSpecialStory story, TableBook book) => new()
    {
        id = id,
        specialStoryId = story.id,
        episodeNo = page.Number,
        title = page.Title,
        assetbundleName = page.Scenario,
        scenarioId = page.Scenario,
        releaseConditionId = page.Number == 1
            ? Conditions.None
            : book.Conditions.Add(ReleaseConditionType.special_story, BeforeThis, id - 1),
        rewardResourceBoxIds = [Box(book, 50)],
    };

    /// <summary>
    /// Power, coins and jewels all grow with the part. Part 2 of a card of rarity 3 gives 50 * 3 *
    /// 2 = 300 of each power and 50 jewels, and costs 3000 coins.
    /// </summary>
    private static MasterCardEpisode OfCard(StoryEpisode page, Card card, TableBook book)
    {
        (int part, int power) = (page.Number, 50 * card.Rarity * page.Number);
        // Each card owns two ids: card 7 has 13 and 14. A part 3 would take the first id of card
        // 8.
        return new MasterCardEpisode
        {
            id = (card.Id * 2) - 2 + part,
            cardId = card.Id,
            title = page.Title,
            scenarioId = page.Scenario,
            assetbundleName = card.Name,
            releaseConditionId = part == 1 ? Conditions.None
                : book.Conditions.Add(ReleaseConditionType.card_level, "Bring the card to level 10 and read its first story.", card.Id, 10),
            power1BonusFixed = power,
            power2BonusFixed = power,
            power3BonusFixed = power,
            rewardResourceBoxIds = [Box(book, 25 * part)],
            costs = [new Amount("coin", 0, 500 * card.Rarity * part).ToResource()],
            cardEpisodePartType = (part == 1 ? CardEpisodePartType.first_part : CardEpisodePartType.second_part).ToString(),
        };
    }

    private static int Box(TableBook book, int jewels) => book.Boxes.Add(MasterResourceBox.PURPOSE_EPISODE_REWARD, new Amount("jewel", 0, jewels));

    /// <summary>Tells the player that an episode has opened.</summary>
    private static MasterTopic News(MasterUnitStoryEpisode episode) => new()
    {
        id = FirstNews + episode.id, topicType = MasterTopic.TOPICTYPE_UNIT_STORY_EPISODE, topicTypeId = episode.id, releaseConditionId = episode.releaseConditionId,
    };

    /// <summary>The singers. Players know nothing of the others who are there.</summary>
    private static IEnumerable<MasterEpisodeCharacter> People(TableBook book)
    {
        (StoryType Type, int Id, string? Page)[] all =
        [
            .. UnitEpisodes(book).Select(static row => (StoryType.unit_story, row.id, row.scenarioId)),
            .. book.Data.specialStories!.SelectMany(static story => story.episodes!).Select(static row => (StoryType.special_story, row.id, row.scenarioId)),
            .. book.Data.cardEpisodes!.Select(static row => (StoryType.card_story, row.id, row.scenarioId)),
        ];
        // Scenario names must be unique over all stories, or building the dictionary throws. The
        // rows took their scenarioId from these same pages, so each one finds its page again.
        var pages = StoryBook.Episodes.ToDictionary(static page => page.Scenario);
        HashSet<int> singers = [.. book.Data.character2ds!.Where(static row => row.characterType == MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER).Select(static row => row.id)];
        int id = 0;
        foreach ((StoryType type, int episode, string? page) in all)
        {
            // Filtering comes before counting, so seq has no gaps: of the people 5, 90 and 7,
            // where 90 is no singer, 5 gets 1 and 7 gets 2.
            int[] people = [.. pages[page!].People.Where(singers.Contains)];
            for (int i = 0; i < people.Length; i++)
                yield return new MasterEpisodeCharacter { id = ++id, seq = i + 1, character2dId = people[i], storyType = type.ToString(), episodeId = episode };
        }
    }
}
