/*
 * Gives lookups into the music, live and boost tables held in Data. A lookup by id goes either
 * through Find, which turns a missing table or row into none, or straight into the table, which
 * throws for an unknown id once the table is loaded. Whole tables are passed on without being
 * copied here, so callers must only read them. Nothing is kept between calls: a change of Data
 * shows at the next lookup.
 */
namespace Velmo;

/// <summary>Songs and lives.</summary>
public sealed partial class MasterDataManager
{
    public MasterMusicAll? GetMasterMusicAll(int id) => Find(Data.musicAlls, id);

    public Dictionary<int, MasterMusicAll>? GetMasterMusicAllMap() => Data.musicAlls;

    public MasterMusicDifficulty? GetMasterMusicDifficulty(int id) => Find(Data.musicDifficulties, id);

    public Dictionary<int, MasterMusicDifficulty>? GetMasterMusicDifficultyAll() => Data.musicDifficulties;

    /// <summary>
    /// A tag without an entry gives none, not an empty array.
    /// </summary>
    public MasterMusicTag[]? GetMasterMusicTags(MusicTag tag) => Find(Data.musicTags, tag);

    public Dictionary<MusicTag, MasterMusicTag[]>? GetMasterMusicTagsMap() => Data.musicTags;

    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public MasterMusicVocal? GetMasterMusicVocal(int vocalId) => Data.musicVocals?[vocalId];

    public MasterPlayLevelScore? GetMasterPlayLevelScore(int playLevel, string? liveType) => Data.FindPlayLevelScore(playLevel, liveType);

    public Dictionary<int, Dictionary<string, MasterPlayLevelScore>>? GetMasterPlayLevelScoreMap() => Data.playLevelScores;

    public Dictionary<int, MasterIngamePlayLevels>? GetMasterIngamePlayLevelMap() => Data.ingamePlayLevels;

    public Dictionary<int, MasterIngameNotes>? GetMasterIngameNoteMap() => Data.ingameNotes;

    public Dictionary<int, MasterIngameNoteJudges>? GetMasterIngameNoteJudgeMap() => Data.ingameNoteJudges;

    public List<KeyValuePair<int, float>>? GetMasterIngameComboScoreFactors() => Data.ingameComboScoreFactors;

    public Dictionary<int, MasterIngameCutinCharacters>? GetMasterIngameCutinCharacterMap() => Data.ingameCutinCharacters;

    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public MasterIngameCutinCharacters? GetMasterIngameCutinCharacter(int id) => Data.ingameCutinCharacters?[id];

    /// <summary>
    /// Searches by NoteType, not by the table's key, and the first match wins. The search runs over
    /// key-value pairs, which are structs: without a match it yields the default pair, whose Value
    /// is default too, so nothing is thrown.
    /// </summary>
    public MasterIngameJudgeFrame? GetMasterIngameJudgeFrame(JudgeFrameType judgeFrameType) =>
        Data.ingameJudgeFrames?.FirstOrDefault(it => it.Value.NoteType == judgeFrameType).Value;

    public MasterLiveStage? GetMasterLiveStage(int id) => Find(Data.liveStages, id);

    public Dictionary<int, MasterLiveStage>? GetMasterLiveStageMap() => Data.liveStages;

    public MasterMultiLiveLobby? GetMasterMultiLiveLobby(int id) => Find(Data.multiLiveLobbies, id);

    public Dictionary<int, MasterMultiLiveLobby>? GetMasterMultiLiveLobbyMap() => Data.multiLiveLobbies;

    /// <summary>
    /// The cost is itself the key, so only an exact match gives a row.
    /// </summary>
    public MasterBoost? GetMasterBoost(int costBoost) => Find(Data.boosts, costBoost);

    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public MasterBoostItem? GetMasterBoostItem(int id) => Data.boostItems?[id];

    /// <summary>
    /// Builds a new array at each call; none while the table is not loaded.
    /// </summary>
    public MasterBoostItem[]? GetMasterBoostItems() => Data.boostItems?.Values.ToArray();
}
