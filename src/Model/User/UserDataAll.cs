/*
 * Holds a player's data as one flat record of lists and single records, used both as the full
 * state and as a set of changes. ApiRoutes puts such a record into a reply: the changes, an empty
 * one when a paid call changed nothing, or all data when an unpaid call did. Field names matter
 * beyond the compiler, since they serve as serialized keys and PlayerTable finds them by
 * reflection from a page's headings. Renaming a field therefore affects both.
 */
namespace Velmo;

/// <summary>All that the server holds for a player, or the parts that a call has changed: none means unchanged.</summary>
[MessagePackObject(true)]
public sealed class UserDataAll
{
    /// <summary>
    /// PlayerTable reads the user id from the registration in here when it adds a row, so this must
    /// be set before then.
    /// </summary>
    public UserInformation? user;
    public UserTutorial? userTutorial;
    public UserArea[]? userAreas;
    public UserCard[]? userCards;
    public UserDeck[]? userDecks;
    public UserMusic[]? userMusics;
    public UserShop[]? userShops;
    public UserPracticeTicket[]? userPracticeTickets;
    public UserSkillPracticeTicket[]? userSkillPracticeTickets;
    public UserMaterial[]? userMaterials;
    public UserGacha[]? userGachas;
    /// <summary>
    /// This list and the next share a row type, so only the field name tells a page's heading which
    /// one is meant.
    /// </summary>
    public UserEpisodeStatus[]? userUnitEpisodeStatuses;
    public UserEpisodeStatus[]? userSpecialEpisodeStatuses;
    public UserUnit[]? userUnits;
    /// <summary>
    /// PlayerTable cannot assign an array here as it does for most fields; it builds a new List
    /// from the rows.
    /// </summary>
    public List<UserPresentData>? userPresents;
    public List<UserPresentHistoryData>? userPresentHistories;
    public UserCostume3DStatus[]? userCostume3dStatuses;
    public UserCostume3DShopItem[]? userCostume3dShopItems;
    public UserCharacterCostume3D[]? userCharacterCostume3ds;
    public UserTopic[]? unreadUserTopics;
    public UserHomeBanner[]? userHomeBanners;
    public UserMaterialExchange[]? userMaterialExchanges;
    public UserGachaCeilExchange[]? userGachaCeilExchanges;
    public UserGachaCeilItem[]? userGachaCeilItems;
    public UserBoostItem[]? userBoostItems;
    public UserStamp[]? userStamps;
    public UserStampFavorite[]? userStampFavorites;
    public UserCharacter[]? userCharacters;
    public UserCharacterMission[]? userCharacterMissions;
    public UserMissionStatus[]? userMissionStatuses;
    public UserNormalMission[]? userNormalMissions;
    public UserBeginnerMission[]? userBeginnerMissions;
    public UserLiveMission[]? userLiveMissions;
    public UserHonorMission[]? userHonorMissions;
    public UserFixCostume[]? userFixCostumes;
    public UserHonor[]? userHonors;
    public UserProfile? userProfile;
    public UserChallengeLivePlayStatus[]? userChallengeLivePlayStatuses;
    public UserChallengeLiveSoloDeck[]? userChallengeLiveSoloDecks;
    public UserChallengeLiveSoloResult[]? userChallengeLiveSoloResults;
    public UserChallengeLiveSoloStage[]? userChallengeLiveSoloStages;
    public UserChallengeLiveHighScoreReward[]? userChallengeLiveSoloHighScoreRewards;
    public UserCharacterLiveUsageCount[]? userCharacterLiveUsageCounts;
    public UserOneTimeBehavior[]? userOneTimeBehaviors;

    /// <summary>
    /// The serialized key differs from the field name: code and page headings say userNews.
    /// ApiCall.Enter sets this field and userHomeBanners anew for each player who enters.
    /// </summary>
    [Key("userInformations")]
    public UserNews[]? userNews;

    public UserVirtualShop[]? userVirtualShops;
    public UserVirtualLiveStatus[]? userVirtualLiveStatuses;
    public UserVirtualLiveReward[]? userVirtualLiveRewards;
    /// <summary>
    /// None here means unchanged, while none in one of its ids means that nothing is worn. An empty
    /// cell in a page leaves such an id as it was.
    /// </summary>
    public UserAvatar? userAvatar;
    public UserAvatarAccessory[]? userAvatarAccessories;
    public UserAvatarCostume[]? userAvatarCostumes;
    public UserAvatarSkinColor[]? userAvatarSkinColors;
    public UserAvatarCoordinate[]? userAvatarCoordinates;
    public UserAvatarMotion[]? userAvatarMotions;
    public UserAvatarMotionFavorite[]? userAvatarMotionFavorites;
    public UserPenlight[]? userPenlights;
    public UserLoginBonus[]? userLoginBonuses;
    public UserGachaTicket[]? userGachaTickets;
    public UserReleaseCondition[]? userReleaseConditions;

    /// <summary>Met for the first time by this very call.</summary>
    public UserReleaseCondition[]? newReleaseConditions;

    /// <summary>
    /// Single records, not lists: in a page their first column is filled like the others instead of
    /// choosing rows.
    /// </summary>
    public UserPlatformInherit? userPlatformInheritIos;
    public UserPlatformInherit? userPlatformInheritAndroid;
    public UserInherit? userInherit;
}
