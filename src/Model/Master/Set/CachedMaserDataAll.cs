/*
 * Holds one snapshot of the master data in public nullable fields, which MessagePack stores under
 * their member names unless a Key attribute gives another. A new set comes from the server's
 * reply: that constructor runs the parameterless one first and then Create. A set from the cache
 * file comes through the serialization constructor, after which the reader assigns the remaining
 * fields itself. Lookups such as FindPlayLevelScore then read the fields directly. The fields and
 * collections stay writable, so only the callers keep the rule that a set doesn't change. Renaming
 * a field without a Key also renames its entry in the cache file.
 */
namespace Velmo;

/// <summary>
/// The master data as the game looks them up: maps by id or another column, each in the order of its table. Made from the
/// server's reply, or read back from the cache file. Nobody changes a set; new master data bring a new one.
/// </summary>
[MessagePackObject(true)]
public sealed partial class CachedMaserDataAll
{
    public Dictionary<int, MasterGameCharacter>? gameCharacters;
    public Dictionary<int, MasterOutsideCharacter>? outsideCharacters;
    public Dictionary<string, MasterUnitProfile>? unitProfiles;
    public Dictionary<int, MasterActionSet>? actionSets;
    public Dictionary<int, MasterArea>? areas;
    public Dictionary<int, MasterCharacter2D>? character2ds;
    public Dictionary<int, MasterMobCharacter>? mobCharacters;
    public Dictionary<int, MasterCard>? cards;
    public Dictionary<int, MasterSkill>? skills;
    public Dictionary<int, MasterCardEpisode>? cardEpisodes;
    public Dictionary<int, MasterCardRarity>? cardRarities;
    public Dictionary<int, MasterMusicAll>? musicAlls;
    public Dictionary<int, MasterMusicDifficulty>? musicDifficulties;
    /// <summary>
    /// A tag can have several rows, so a lookup gives an array, and a tag without rows has no entry
    /// at all.
    /// </summary>
    public Dictionary<MusicTag, MasterMusicTag[]>? musicTags;
    public Dictionary<int, MasterReleaseCondition>? releaseConditions;
    /// <summary>
    /// Play level first, then live type. FindPlayLevelScore walks both steps and, when one of the
    /// two multi live types is absent under a level, takes the other. A level of 25 with only the
    /// private type therefore still answers for the open one.
    /// </summary>
    public Dictionary<int, Dictionary<string, MasterPlayLevelScore>>? playLevelScores;
    public Dictionary<int, MasterShop>? shops;
    public Dictionary<int, MasterShopItem[]>? shopItems;
    public Dictionary<int, MasterCostume3DShopItem>? costume3dShopItems;
    public Dictionary<int, MasterAreaItem>? areaItems;
    public Dictionary<int, MasterAreaItemLevel[]>? areaItemLevels;
    public Dictionary<int, MasterMaterial>? materials;
    public Dictionary<int, MasterIngamePlayLevels>? ingamePlayLevels;
    public Dictionary<int, MasterIngameNotes>? ingameNotes;
    public Dictionary<int, MasterIngameNoteJudges>? ingameNoteJudges;

    /// <summary>
    /// The Key is the name in the cache file, so the field can be renamed freely but the Key can't
    /// without losing what older files hold. A list of pairs keeps its order and allows a repeated
    /// number, but finding one takes a scan.
    /// </summary>
    [Key("ingameCombos")]
    public List<KeyValuePair<int, float>>? ingameComboScoreFactors;

    public Dictionary<string, MasterIngameCutins>? ingameCutins;
    public Dictionary<int, MasterIngameCutinCharacters>? ingameCutinCharacters;
    /// <summary>
    /// The serialization constructor takes this list as its parameter, which MessagePack matches to
    /// the field by name. Rename the two together.
    /// </summary>
    public List<KeyValuePair<int, MasterIngameJudgeFrame>>? ingameJudgeFrames;
    public Dictionary<int, MasterGacha>? gachas;
    public Dictionary<int, MasterPracticeTicket>? practiceTickets;
    public Dictionary<int, MasterSkillPracticeTicket>? skillPracticeTickets;
    /// <summary>
    /// Two steps: the string picks a group of levels, the number a level inside it. The same number
    /// can stand in several groups.
    /// </summary>
    public Dictionary<string, Dictionary<int, MasterLevel>>? levels;
    public Dictionary<string, MasterUnitStory>? unitStories;
    public Dictionary<int, MasterSpecialStory>? specialStories;
    public Dictionary<string, MasterConfig>? configs;
    public Dictionary<int, MasterCostume3D>? costume3ds;
    public Dictionary<int, MasterCostume3DModel[]>? costume3dModels;
    public Dictionary<int, MasterCostume3DModelOptional[]>? costume3dModelOptionals;
    public MasterCardCostume3D[]? cardCostume3ds;
    public Dictionary<int, MasterCostume2D[]>? costume2ds;
    public Dictionary<int, MasterTopic>? topics;
    public Dictionary<int, MasterRuleSlide>? ruleSlides;
    public Dictionary<int, MasterLiveStage>? liveStages;
    public Dictionary<int, MasterMultiLiveLobby>? multiLiveLobbies;
    public MasterMasterLesson[]? masterLessons;
    public Dictionary<int, List<MasterMasterLessonReward>>? masterLessonRewards;
    public Dictionary<int, MasterCardSkillCost>? cardSkillCosts;
    public MasterCardExchangeResource[]? cardExchangeResources;
    public Dictionary<int, MasterMaterialExchange>? materialExchanges;

    /// <summary>
    /// Stored under the singular name, which has to stay as it is for existing cache files to be
    /// read.
    /// </summary>
    [Key("jewelBehavior")]
    public Dictionary<int, MasterJewelBehavior>? jewelBehaviors;

    public Dictionary<int, MasterBoostItem>? boostItems;
    public Dictionary<int, MasterStamp>? stamps;
    public Dictionary<int, MasterCharacterRank>? characterRanks;
    public Dictionary<int, MasterCharacterMission>? characterMissions;
    public Dictionary<int, MasterMusicVocal>? musicVocals;
    public Dictionary<int, MasterMusicAchievement>? musicAchievements;
    public Dictionary<int, MasterMusicDanceMembers>? musicDanceMembers;
    /// <summary>
    /// The key is a pair, compared by both values, so a lookup needs the number and the unit
    /// together. One pair can lead to several rows.
    /// </summary>
    public Dictionary<(int, UnitType), List<MasterSystemLive2D>>? systemLive2ds;
    public Dictionary<int, MasterNormalMission>? normalMissions;
    public Dictionary<int, MasterBeginnerMission>? beginnerMissions;
    public Dictionary<int, MasterHonorMission>? honorMissions;
    public Dictionary<int, MasterLiveMission>? liveMissions;
    public Dictionary<int, MasterLiveMissionPeriod>? liveMissionPeriods;
    public Dictionary<int, MasterPenlight>? penlights;
    public Dictionary<int, MasterPenlightColor>? penlightColors;
    /// <summary>
    /// Purpose first, then id, because an id alone doesn't name a box: shop_item 5 and login_bonus
    /// 5 are different boxes.
    /// </summary>
    public Dictionary<string, Dictionary<int, MasterResourceBox>>? resourceBoxes;
    public Dictionary<int, MasterAreaPlaylist>? areaPlaylists;

    /// <summary>
    /// The file calls this table tip, without the plural.
    /// </summary>
    [Key("tip")]
    public MasterTip[]? tips;

    public Dictionary<int, MasterGachaCeilItem>? gachaCeilItems;
    /// <summary>
    /// Has the same type as gachaCeilItems but another key, so the compiler doesn't notice a lookup
    /// in the wrong map. MessagePack doesn't keep shared references by default: after a read from
    /// the cache, the same row is a separate object in each map, so compare ids, not references.
    /// </summary>
    public Dictionary<int, MasterGachaCeilItem>? gachaCeilItemByGachaIds;
    public Dictionary<int, MasterGachaCeilExchangeSummary>? gachaCeilExchangeSummaries;
    public Dictionary<int, MasterPlayerRankReward>? playerRankRewards;
    public Dictionary<int, MasterCharacterProfile>? characterProfiles;
    public Dictionary<int, MasterHonor>? honors;
    public Dictionary<int, MasterHonorGroup>? honorGroups;
    public Dictionary<int, MasterChallengeLive>? challengeLives;
    public Dictionary<int, List<MasterChallengeLiveDeck>>? challengeLiveDecks;
    public Dictionary<int, List<MasterChallengeLiveStage>>? challengeLiveStages;
    public Dictionary<int, List<MasterChallengeLiveStageEx>>? challengeLiveStageExs;
    public Dictionary<int, List<MasterChallengeLiveHighScoreReward>>? challengeLiveHighScoreRewards;
    public Dictionary<int, MasterChallengeLiveCharacter>? challengeLiveCharacters;
    public Dictionary<int, MasterVirtualLive>? virtualLives;
    /// <summary>
    /// A plain list without a key, so finding a wording means going through it.
    /// </summary>
    public List<MasterWording>? wordings;
    public Dictionary<int, MasterAvatarAccessory>? avatarAccessories;
    public Dictionary<int, MasterAvatarCostume>? avatarCostumes;
    public Dictionary<int, MasterAvatarMotion>? avatarMotions;
    public Dictionary<int, MasterAvatarSkinColor>? avatarSkinColors;
    public Dictionary<int, MasterAvatarCoordinate>? avatarCoordinates;
    public Dictionary<int, MasterVirtualShop>? virtualShops;
    public Dictionary<int, MasterVirtualShopItem>? virtualShopItems;
    public Dictionary<int, MasterVirtualItem>? virtualItems;
    /// <summary>
    /// One character can have a row for each of several units, so the character's number alone
    /// gives a map, not a row.
    /// </summary>
    public Dictionary<int, Dictionary<UnitType, MasterGameCharacterUnit>>? gameCharacterUnits;
    /// <summary>
    /// The value is the word itself, not a row, and it can be null. Check it before searching a
    /// text for it.
    /// </summary>
    public Dictionary<int, string?>? ngWords;
    public Dictionary<int, MasterCharacter3D>? character3ds;
    public Dictionary<int, MasterLumaricPath>? lumaricPasses;
    public Dictionary<int, MasterLiveMissionPath>? liveMissionPasses;
    public Dictionary<int, MasterLoginBonus>? loginBonuses;
    public Dictionary<int, MasterBeginnerLoginBonus>? beginnerLoginBonuses;
    public Dictionary<int, MasterLimitedLoginBonus>? limitedLoginBonuses;
    public Dictionary<int, MasterLoginBonusLive2D>? loginBonusLive2ds;
    public Dictionary<int, MasterGachaTicket>? gachaTickets;
    public Dictionary<int, MasterFacility>? facilities;
    public Dictionary<int, MasterBoost>? boosts;
    /// <summary>
    /// The kind of story comes first, then a number within it, so that equal numbers in two kinds
    /// of story stay apart. The list holds the characters found there.
    /// </summary>
    public Dictionary<StoryType, Dictionary<int, List<MasterEpisodeCharacter>>>? episodeCharacters;

    /// <summary>
    /// Only the two lists start out empty; the maps and arrays stay null until something fills
    /// them. The constructor for the server's reply chains to this one, so both lists exist before
    /// Create runs.
    /// </summary>
    public CachedMaserDataAll()
    {
        ingameComboScoreFactors = [];
        ingameJudgeFrames = [];
    }

    /// <summary>Raises <see cref="InvalidDataException"/> when the tables contradict themselves.</summary>
    public CachedMaserDataAll(MaserDataAll masterDataAll)
        : this() => Create(masterDataAll);

    // For the reader: a file without a table gives none, not an empty one.
    [SerializationConstructor]
    public CachedMaserDataAll(List<KeyValuePair<int, MasterIngameJudgeFrame>>? ingameJudgeFrames)
        => this.ingameJudgeFrames = ingameJudgeFrames;
}
