/*
 * Gives out cards, skills, episodes, ranks, lessons and practice tickets from the tables in Data.
 * Single rows come through Find by their key, while the map getters hand over the table held in
 * Data without copying it here, so a change made by a caller would reach every other reader.
 * Character ranks differ: they are read by indexer, by scan or as an array.
 */
namespace Velmo;

/// <summary>Cards and how they grow.</summary>
public sealed partial class MasterDataManager
{
    public MasterCard? GetMasterCard(int id) => Find(Data.cards, id);

    public Dictionary<int, MasterCard>? GetMasterCardMap() => Data.cards;

    public MasterSkill? GetMasterSkill(int id) => Find(Data.skills, id);

    public Dictionary<int, MasterSkill>? GetMasterSkillMap() => Data.skills;

    public MasterCardEpisode? GetMasterCardEpisode(int id) => Find(Data.cardEpisodes, id);

    public Dictionary<int, MasterCardEpisode>? GetMasterCardEpisodeMap() => Data.cardEpisodes;

    public MasterCardRarity? GetMasterCardRarity(int rarity) => Find(Data.cardRarities, rarity);

    public Dictionary<int, MasterCardRarity>? GetMasterCardRarityMap() => Data.cardRarities;

    public Dictionary<int, MasterCardSkillCost>? GetMasterCardSkillCostMap() => Data.cardSkillCosts;

    public MasterCardExchangeResource[]? GetMasterCardExchangeResources() => Data.cardExchangeResources;

    public MasterMasterLesson[]? GetMasterMasterLesson() => Data.masterLessons;

    public List<MasterMasterLessonReward>? GetMasterMasterLessonReward(int cardId) => Find(Data.masterLessonRewards, cardId);

    /// <summary>
    /// Two lookups in a row: the inner Find picks the levels of one type, the outer one the level
    /// in them. For "card" and 5 that is the row under key 5 in the table under "card".
    /// </summary>
    public MasterLevel? GetMasterLevel(string? levelType, int level) => Find(Find(Data.levels, levelType), level);

    public Dictionary<string, Dictionary<int, MasterLevel>>? GetMasterLevelMap() => Data.levels;

    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public MasterCharacterRank? GetMasterCharacterRank(int id) => Data.characterRanks?[id];

    /// <summary>
    /// Character and rank are columns here, not the key, so this scans for the first row with both.
    /// A pair that is missing gives null, whereas the overload by id throws.
    /// </summary>
    public MasterCharacterRank? GetMasterCharacterRank(int charaId, int rank) =>
        Data.characterRanks?.Values.FirstOrDefault(it => it.characterId == charaId && it.characterRank == rank);

    public MasterCharacterRank[]? GetMasterCharacterRanks() => Data.characterRanks?.Values.ToArray();

    public MasterPracticeTicket? GetMasterPracticeTicket(int id) => Find(Data.practiceTickets, id);

    public Dictionary<int, MasterPracticeTicket>? GetMasterPracticeTicketMap() => Data.practiceTickets;

    public MasterSkillPracticeTicket? GetMasterSkillPracticeTicket(int id) => Find(Data.skillPracticeTickets, id);

    public Dictionary<int, MasterSkillPracticeTicket>? GetMasterSkillPracticeTicketMap() => Data.skillPracticeTickets;

    public MasterReleaseCondition? GetMasterReleaseCondition(int id) => Find(Data.releaseConditions, id);

    public Dictionary<int, MasterReleaseCondition>? GetMasterReleaseConditionMap() => Data.releaseConditions;
}
