/*
 * Looks up tickets, boost items, resource boxes and challenge lives in Data. Single rows are none
 * when missing, while the challenge live lookups give empty collections instead.
 */
namespace Velmo;

public sealed partial class MasterDataManager
{
    public MasterPracticeTicket? GetMasterPracticeTicket(int id) => Find(Data.practiceTickets, id);

    public MasterSkillPracticeTicket? GetMasterSkillPracticeTicket(int id) => Find(Data.skillPracticeTickets, id);

    public MasterBoostItem? GetMasterBoostItem(int id) => Find(Data.boostItems, id);

    public MasterMusicDifficulty? GetMasterMusicDifficulty(int id) => Find(Data.musicDifficulties, id);

    /// <summary>
    /// Two steps, first by purpose, then by id; either may miss. The purpose must not be null, as a
    /// loaded table throws for a null key.
    /// </summary>
    public MasterResourceBox? GetMasterResourceBox(string purpose, int id) => Data.resourceBoxes?.GetValueOrDefault(purpose)?.GetValueOrDefault(id);

    public MasterShopItem? GetMasterShopItem(int shopItemId) =>
        Data.shopItems?.Values.SelectMany(static items => items).FirstOrDefault(item => item.id == shopItemId);

    public MasterUnitStoryEpisode? GetMasterUnitStoryEpisode(int episodeId) =>
        Data.unitStories?.Values
            .SelectMany(static story => story.chapters ?? [])
            .SelectMany(static chapter => chapter.episodes ?? [])
            .FirstOrDefault(episode => episode.id == episodeId);

    /// <summary>
    /// Can be walked without a null check.
    /// </summary>
    public IReadOnlyDictionary<int, MasterChallengeLiveCharacter> GetMasterChallengeLiveCharacterMap() => Data.challengeLiveCharacters ?? [];

    /// <summary>
    /// A character without decks gets a new empty list that is not put into the table.
    /// </summary>
    public List<MasterChallengeLiveDeck> GetMasterChallengeLiveDecks(int characterId) => Data.challengeLiveDecks?.GetValueOrDefault(characterId) ?? [];
}
