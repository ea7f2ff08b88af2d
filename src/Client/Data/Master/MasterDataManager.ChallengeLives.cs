/*
 * Reads challenge lives and what belongs to them: decks, stages, rewards and characters. Apart
 * from the lives themselves, the tables are keyed by character, so a stage is found in two steps:
 * first the character's list, then the rank in it. The release levels of a deck come from another
 * table, and that lookup needs the release conditions to be loaded with a row for every slot.
 */
namespace Velmo;

/// <summary>Challenge lives.</summary>
public sealed partial class MasterDataManager
{
    public MasterChallengeLive? GetMasterChallengeLive(int challengeLiveId) => Find(Data.challengeLives, challengeLiveId);

    public Dictionary<int, MasterChallengeLive>? GetMasterChallengeLiveMap() => Data.challengeLives;

    public List<MasterChallengeLiveDeck>? GetMasterChallengeLiveDecks(int characterId) => Find(Data.challengeLiveDecks, characterId);

    /// <summary>The level at which each place in the character's deck opens.</summary>
    public List<int>? GetMasterChallengeLiveSlotReleaseLevels(int characterId) =>
        GetMasterChallengeLiveDecks(characterId)?.ConvertAll(slot => Data.releaseConditions![slot.releaseConditionId].releaseConditionTypeLevel);

    public List<MasterChallengeLiveStage>? GetMasterChallengeLiveStages(int characterId) => Find(Data.challengeLiveStages, characterId);

    /// <summary>
    /// Matches one exact rank; ranges of ranks are for GetMasterChallengeLiveStageEx.
    /// </summary>
    public MasterChallengeLiveStage? GetMasterChallengeLiveStage(int characterId, int rank) =>
        GetMasterChallengeLiveStages(characterId)?.Find(it => it.rank == rank);

    public List<MasterChallengeLiveStageEx>? GetMasterChallengeLiveStageExs(int characterId) => Find(Data.challengeLiveStageExs, characterId);

    /// <summary>
    /// Both ends of the range count: a row from 11 to 20 serves ranks 11 and 20 but not 21. If
    /// ranges overlap, the first in the list wins.
    /// </summary>
    public MasterChallengeLiveStageEx? GetMasterChallengeLiveStageEx(int characterId, int rank) =>
        GetMasterChallengeLiveStageExs(characterId)?.Find(it => it.fromRank <= rank && rank <= it.toRank);

    public List<MasterChallengeLiveHighScoreReward>? GetMasterChallengeLiveHighScoreRewards(int characterId) =>
        Find(Data.challengeLiveHighScoreRewards, characterId);

    /// <summary>
    /// Builds a new dictionary on each call, so keep the result when looking up several rewards.
    /// Two rewards with the same id would make ToDictionary throw.
    /// </summary>
    public Dictionary<int, MasterChallengeLiveHighScoreReward>? GetMasterChallengeLiveHighScoreRewardsMap(int characterId) =>
        GetMasterChallengeLiveHighScoreRewards(characterId)?.ToDictionary(static it => it.id);

    public MasterChallengeLiveCharacter? GetMasterChallengeLiveCharacter(int characterId) => Find(Data.challengeLiveCharacters, characterId);

    public Dictionary<int, MasterChallengeLiveCharacter>? GetMasterChallengeLiveCharacterMap() => Data.challengeLiveCharacters;
}
