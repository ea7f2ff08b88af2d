/*
 * Holds the player's data as the replies of the server leave them. UpdateAll fills nearly
 * everything here, and some kinds are kept twice from the same records: as a list or array for
 * walking through and as a map for finding one by key. Setting one of these properties from
 * outside changes neither its twin nor anything else and raises no event. The private maps are
 * read through lookup methods of this class.
 */
namespace Velmo;

/// <summary>The data by kind; none before the server has sent them.</summary>
public sealed partial class UserDataManager
{
    /// <summary>
    /// The key is the draw's id with its behaviour's id, so one draw can have several records.
    /// </summary>
    private Dictionary<(int, int), UserGacha>? gachaMap;
    private Dictionary<string, UserUnit>? unitMap;
    private Dictionary<int, UserMusic>? musicMap;
    /// <summary>
    /// Unit and special episodes have maps of their own, so an episode id must be looked up in the
    /// right one.
    /// </summary>
    private Dictionary<int, UserEpisodeStatus>? unitEspisodeStatusMap;
    private Dictionary<int, UserEpisodeStatus>? specialEspisodeStatus;
    private Dictionary<int, UserMaterialExchange>? materialExchangeMap;
    private Dictionary<int, UserGachaCeilExchange>? gachaCeilExchangeMap;
    private Dictionary<int, UserGachaCeilItem>? gachaCeilItemMap;
    /// <summary>
    /// This map and the one of favourites are both keyed by the stamp's id.
    /// </summary>
    private Dictionary<int, UserStamp>? stampMap;
    private Dictionary<int, UserStampFavorite>? stampFavoriteMap;
    private Dictionary<int, UserCostume3DStatus>? costume3DStatusMap;
    private Dictionary<int, UserCostume3DShopItem>? costume3DShopItemMap;
    /// <summary>
    /// Keyed by character and mission type. Records without a type are left out here, though
    /// CharacterMissionList is given them too.
    /// </summary>
    private Dictionary<(int, string), UserCharacterMission>? userCharacterMissionMap;
    /// <summary>
    /// Keyed by mission type and then id, as the same id may occur under two types.
    /// </summary>
    private Dictionary<(string, int), UserMissionStatus>? userMissionStatuses;
    private Dictionary<string, UserNormalMission>? normalMissionMap;
    private Dictionary<string, UserBeginnerMission>? beginnerMissionMap;
    private Dictionary<int, UserLiveMission>? liveMissionMap;
    private Dictionary<string, UserHonorMission>? honorMissionMap;
    private Dictionary<int, UserHonor>? userHonors;
    /// <summary>
    /// The total that HonorPower has worked out, or null when it must be worked out again. Being
    /// nullable, it can keep a total of 0 as a result like any other. Whoever changes userHonors
    /// must set this to null, as UpdateAll does, or decks go on counting the old titles.
    /// </summary>
    private int? honorPower;
    private Dictionary<int, UserChallengeLivePlayStatus>? userChallengeLivePlayStatusMap;
    private Dictionary<int, UserChallengeLiveSoloDeck>? userChallengeLiveSoloDeckMap;
    private Dictionary<int, UserChallengeLiveSoloResult>? userChallengeLiveSoloResultMap;
    /// <summary>
    /// Several stages belong to one character, so the value is a list. ChallengeLiveSoloStages is
    /// fed from the same records without grouping.
    /// </summary>
    private Dictionary<int, List<UserChallengeLiveSoloStage>>? userChallengeLiveSoloStageMap;
    private Dictionary<int, List<UserChallengeLiveHighScoreReward>>? userChallengeLiveSoloHighScoreRewardsMap;
    private Dictionary<int, List<UserCharacterLiveUsageCount>>? userCharacterLiveUsageCountsMap;
    private Dictionary<int, UserVirtualShop>? virtualShopMap;
    private Dictionary<int, UserReleaseCondition>? userReleaseConditionMap;
    /// <summary>
    /// Only records whose type name is known get in; see IsKnown.
    /// </summary>
    private Dictionary<OneTimeBehaviorType, UserOneTimeBehavior>? userOneTimeBehaviorMap;
    /// <summary>
    /// Comes through UpdateComboCutin, not from the records of UpdateAll.
    /// </summary>
    private UserMultiIngameCutins? userMultiIngameCutins;
    private UserLoginBonus[]? userLoginBonuses;
    private UserGachaTicket[]? userGachaTickets;

    /// <summary>
    /// Setting this directly leaves CurrentBoost and CurrentVirtualCoin as they are and tells no
    /// listener; UpdateUserInformation does all of that.
    /// </summary>
    public UserInformation? information { get; set; }

    public UserTutorial? Tutorial { get; set; }

    public UserProfile? Profile { get; private set; }

    public UserAreaList? AreaList { get; set; }

    /// <summary>What the things that stand in the town are good for.</summary>
    public List<MasterAreaItemLevel>? AreaItemEffectList { get; set; }

    /// <summary>What the player's titles add to every deck.</summary>
    public int HonorPower => honorPower ??= HonorUtility.GetTotalPowerBuff(userHonors?.Values.ToArray());

    /// <summary>
    /// CardMap is not rebuilt when this is set, so new cards should come through UpdateAll, which
    /// feeds both from the same records.
    /// </summary>
    public UserCardList? CardList { get; set; }

    /// <summary>The cards by their ids.</summary>
    public Dictionary<int, UserCard>? CardMap { get; private set; }

    public UserDeckList? DeckList { get; set; }

    public UserMusicList? MusicList { get; set; }

    public Dictionary<int, UserShop>? ShopMap { get; private set; }

    public UserPracticeTicketList? PracticeTicketList { get; set; }

    public UserSkillPracticeTicketList? SkillPracticeTicketList { get; set; }

    public UserMaterial[]? MaterialList { get; set; }

    public UserBoostItem[]? BoostItemList { get; set; }

    public UserCharacterMissionList? CharacterMissionList { get; set; }

    /// <summary>Missions that the player has heard of, or had achieved before this run of the game.</summary>
    internal HashSet<(string Kind, int Id)> KnownMissions { get; } = [];

    public UserNormalMissionList? NormalMissionList { get; set; }

    public UserBeginnerMissionList? BeginnerMissionList { get; set; }

    public List<UserPresentData>? PresentList { get; private set; }

    public List<UserPresentHistoryData>? PresentHistoryList { get; private set; }

    /// <summary>
    /// Counts 0 both for an empty list and before any presents have come.
    /// </summary>
    public int PresentCount => PresentList?.Count ?? 0;

    public UserTopic[]? UnreadTopics { get; private set; }

    public UserHomeBanner[]? HomeBanners { get; private set; }

    public UserNews[]? News { get; set; }

    public UserCharacter[]? Characters { get; private set; }

    /// <summary>
    /// Keyed by characterId, from the same records as Characters.
    /// </summary>
    public Dictionary<int, UserCharacter>? CharacterMap { get; private set; }

    /// <summary>What each character wears for each unit.</summary>
    public UserCharacterCostume3D[]? CharacterCostume3DList { get; private set; }

    public UserFixCostume[]? FixCostumes { get; private set; }

    public UserChallengeLiveSoloStage[]? ChallengeLiveSoloStages { get; private set; }

    /// <summary>
    /// Shares its key, the id of the show, with VirtualLiveRewardMap, so one id finds both status
    /// and reward.
    /// </summary>
    public Dictionary<int, UserVirtualLiveStatus>? VirtualLiveStatusMap { get; private set; }

    public Dictionary<int, UserVirtualLiveReward>? VirtualLiveRewardMap { get; private set; }

    public UserAvatar? Avatar { get; private set; }

    public UserAvatarCostume[]? AvatarCostumes { get; private set; }

    public UserAvatarAccessory[]? AvatarAccessories { get; private set; }

    public UserAvatarSkinColor[]? AvatarSkinColors { get; private set; }

    public UserAvatarCoordinate[]? AvatarCoordinates { get; private set; }

    public UserAvatarMotion[]? AvatarMotions { get; private set; }

    public UserAvatarMotionFavorite[]? AvatarMotionFavorites { get; private set; }

    public UserPenlight[]? Penlights { get; private set; }

    /// <summary>Conditions that the last reply met for the first time. Whoever tells the player of them leaves the others.</summary>
    public UserReleaseCondition[]? newReleaseConditions { get; set; }

    /// <summary>The id and password that move the account.</summary>
    public UserInherit? UserInheritIdPass { get; private set; }

    public UserPlatformInherit? UserInheritAndroid { get; private set; }

    public UserPlatformInherit? UserInheritIOS { get; private set; }
}
