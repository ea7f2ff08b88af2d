/*
 * Names record types in six groups and joins them into one array. Each group hands a block of
 * names to Find, which splits it and looks the names up in the assembly that holds
 * BinarySerializer. The arrays are static fields, so all lookups run together before the first
 * array is read, and the results are kept. A name that matches no type therefore makes the whole
 * class unusable, whichever group was wanted. The types come out in the order of the names.
 */
using Kt;

namespace Velmo.Model.Tests;

/// <summary>Every record that travels between client and server or lies in the master data cache, in a fixed order.</summary>
internal static class RecordList
{
    /// <summary>
    /// A nested type is written with a plus, as reflection names it: UserBoostItemRequest+Cost is
    /// looked up as Velmo.UserBoostItemRequest+Cost. With a dot, the lookup would take the outer
    /// type for a namespace and fail. Upper and lower case count too, as in UserNameAPIRequest.
    /// </summary>
    public static readonly Type[] Api = Find("""
        ClientErrorResponse DebugUserDateRequest DebugUserDateResponse DebugUserLiveMissionRequest InformationResponse
        SuiteUserCommonResponse SystemResponse UserMainDeckAPIRequest UserMainDeckAPIResponse UserNameAPIRequest
        UserNameAPIResponse UserAPIRequest UserAPIResponse UserAuthRequest UserAuthResponse UpdateExpResult
        UnitUpdateExpResult UserActionSetResponse UserAvatarRequest UserAvatarResponse UserAvatarMotionFavoriteRequest
        UserAvatarMotionFavoriteResponse UserBoostItemRequest+Cost UserBoostItemRequest UserCardPracticeTicketRequest
        UserCardPracticeTicketResponse UserCardSkillPracticeTicketRequest UserCardSkillPracticeTicketResponse
        UserCardSkillPracticeMaterialRequest UserCardSkillPracticeMaterialResponse UserCardMasterLessonResponse
        UserCardSpecialTrainingRequest UserCardDefaultImageRequest UserCardExchangeRequest UserCardExchangeResponse
        UserChallengeLiveStartRequest UserChallengeLiveStartResponse UserChallengeLiveClearRequest DeckCardUpdateExpResult
        UserChallengeLiveClearResponse UserChallengeLiveCharacterResponse UserChallengeLiveSoloDeckResponse
        UserCharacterCostume3DRequest UserCostume3DShopResponse UserDeckRequest UserDeckResponse UserFixCostumeRequest
        UserGachaRequest UserGachaResponse UserGachaCeilExchangeRequest UserGachaCeilExchangeResponse UserHomeRefreshRequest
        UserHomeRefreshResponse UserHonorRequest UserHonorMissionStorySkipRequest UserHonorMissionStorySkipResponse
        UserInheritRequest UserInheritResponse UserIPassInheritRequest UserIPassInheritResponse PlatformInheritResponse
        UserLiveRequest UpdatedResources UserLiveClearRequest UserLiveClearTrialRequest UserLiveClearResponse
        UserMissionReceiveRequest MultiLiveRequest MultiLiveResponse UserMultiLiveRequest UserMultiLiveResponse
        UserMultiLiveClearScoreRequest UserMultiLiveClearRequest UserMultiLiveClearScoreResponse UserMultiLiveClearResponse
        MultiIngameCutin UserPenlightRequest UserPenlightResponse UserPresentResponse UserPresentReceiveResponse
        UserPresentAPIRequest PutUserProfileRequest GetUserProfileResponse UserShopResponse UserStampUseHistoryRequest
        UserStampFavoriteRequest UserStoryResponse UserStoryCostResponse UserTutorialRequest UserVirtualLiveRankingResponse
        PostUserVirtualLiveScheduleRequest UserVirtualLiveUpdateRequest UserVirtualLiveUpdateResponse
        UserVirtualLiveChannelResponse UserVirtualShopResponse ExampleResponse ExampleRequest
        """);

    /// <summary>
    /// An outer type does not bring its nested types along, so UserGamedata, its ChargedCurrency
    /// and its Boost are three entries. Names follow the spelling of the types,
    /// UserMusicDifficulyStatus included: a change of spelling here must go together with renaming
    /// the type.
    /// </summary>
    public static readonly Type[] User = Find("""
        UserResource UserNews UserRegistration UserGamedata+ChargedCurrency UserGamedata+Boost UserGamedata UserInformation
        UserTutorial UserActionSet UserAreaItem UserAreaPlaylistStatus UserAreaStatus UserArea UserCardEpisode UserCard
        UserDeck UserMusicResult UserMusicDifficulyStatus UserMusicVocal UserMusicAchievement UserMusic UserShopItem UserShop
        UserPracticeTicket UserSkillPracticeTicket UserMaterial UserGacha UserEpisodeStatus UserUnit UserPresentData
        UserPresentHistoryData UserCostume3DStatus UserCostume3DShopItem UserCharacterCostume3D UserTopic UserHomeBanner
        UserMaterialExchange UserGachaCeilExchange UserGachaCeilItem UserBoostItem UserStamp UserStampFavorite UserCharacter
        UserCharacterMission UserMissionStatus UserNormalMission UserBeginnerMission UserLiveMission UserHonorMission
        UserFixCostume UserHonor UserProfile UserChallengeLivePlayStatus UserChallengeLiveSoloDeck UserChallengeLiveSoloResult
        UserChallengeLiveSoloStage UserChallengeLiveHighScoreReward UserCharacterLiveUsageCount UserOneTimeBehavior
        UserVirtualShopItem UserVirtualShop UserVirtualLiveStatus UserVirtualLiveReward UserAvatar UserAvatarAccessory
        UserAvatarCostume UserAvatarSkinColor UserAvatarCoordinate UserAvatarMotion UserAvatarMotionFavorite UserPenlight
        UserLoginBonus UserGachaTicket UserReleaseCondition UserPlatformInherit UserInherit UserDataAll UserMainDeckGameData
        UserNameGameData UserAreaList UserBeginnerMissionList UserCardList UserChallengeLiveStageResult
        UserGrantedChallengeLiveHighScoreReward UserChallengeLiveHighScoreResult UserGrantedChallengeLiveHighScoreExpReward
        UserCharacterMissionList UserLumaricPath UserDeckList UserGachaSpinObtainPrize UserConvertedGachaCeilItem UserLive
        UserMultiIngameCutins UserMusicList UserNormalMissionList UserPracticeTicketList UserData UserRanking
        UserSkillPracticeTicketList UserStampUseHistory UserVirtualLiveRankingResult
        """);

    /// <summary>
    /// Both names begin with Maser, as the types do. CachedMaserDataAll holds its cards as a table
    /// by id and refuses an id that comes twice, so data made up for it needs distinct ids.
    /// </summary>
    public static readonly Type[] MasterSet = Find("""
        MaserDataAll CachedMaserDataAll
        """);

    /// <summary>
    /// Line breaks inside a block only separate names and carry no meaning. Moving a name to
    /// another place does change the order of this array and of All.
    /// </summary>
    public static readonly Type[] Live = Find("""
        MasterAvatarAccessory MasterAvatarCoordinate MasterAvatarCostume MasterAvatarMotion MasterAvatarSkinColor MasterBoost
        MasterBoostItem MasterChallengeLive MasterChallengeLiveDeck MasterChallengeLiveStage MasterChallengeLiveStageEx
        MasterChallengeLiveHighScoreReward MasterChallengeLiveCharacter MasterIngameCombos MasterIngameCutinCharacters
        MasterIngameCutins MasterIngameJudgeFrame MasterIngameNoteJudges MasterIngameNotes MasterIngamePlayLevels
        MasterLiveStage MasterMultiLiveLobby MasterMusic MasterMusicAchievement MasterMusicDifficulty
        MasterMusicVocalCharacter MasterMusicVocal MasterMusicDanceMembers MasterMusicAll MasterMusicTag MasterPenlight
        MasterPenlightColor MasterPlayLevelScore MasterVirtualItem MasterVirtualLiveSetlist MasterVirtualLiveSchedule
        MasterVirtualLiveCharacter MasterVirtualLiveReward MasterVirtualLive MasterVirtualShopItem MasterVirtualShop
        """);

    /// <summary>
    /// Several names lack the Master prefix, such as ChallengeLiveDetail or ResourceBoxDetail, so a
    /// search by prefix would not find this group. MasterCostume3dShopItemCost has a small d where
    /// MasterCostume3DShopItem has a capital one, and the lookup tells them apart.
    /// </summary>
    public static readonly Type[] Growth = Find("""
        MasterBeginnerLoginBonus BeginnerMissionsReward MasterBeginnerMission MasterCardParameter MasterSpecialTrainingCost
        MasterMasterLessonAchieveResource MasterCardExchangeResource MasterCard MasterCardCostume3D MasterCardEpisode
        MasterCardRarity MasterCardSkillCost ChallengeLiveDetail MasterCharacterMission CharacterRankAchieveResource
        MasterCharacterRank MasterCharacterRankReward MasterLumaricPath MasterCostume3dShopItemCost MasterCostume3DShopItem
        MasterGachaBehavior MasterGachaPickup MasterGachaInformation MasterGachaDetail MasterGacha MasterGachaCeilExchangeCost
        MasterGachaCeilExchange MasterGachaCeilExchangeSummary MasterGachaCeilItem MasterGachaTicket MasterHonorLevel
        MasterHonor MasterHonorGroup MasterMissionReward MasterHonorMission MasterJewelBehavior MasterLevel
        LimitedLoginBonusDetail MasterLimitedLoginBonus MasterLiveMissionPeriod MasterLiveMission MasterLiveMissionPath
        MasterLoginBonus MasterLoginBonusLive2D MasterLessonCost MasterMasterLesson MasterMasterLessonReward MasterMaterial
        MaterialExchangeCost MasterMaterialExchange NormalMissionReward MasterNormalMission MasterOneTimeBehavior
        MasterPlayerRankReward MasterPracticeTicket ResourceBoxDetail MasterResourceBox MasterShop MasterShopItemCost
        MasterShopItem MasterSkillEffectDetail MasterSkillEffect MasterSkill MasterSkillPracticeTicket IngameComboCutin
        """);

    /// <summary>
    /// Repeats are not checked within or between groups: a name that is also listed elsewhere would
    /// stand twice in All.
    /// </summary>
    public static readonly Type[] World = Find("""
        MasterActionSet MasterArea MasterAreaItem MasterAreaItemLevel MasterAreaPlaylist MasterCharacter2D MasterCharacter3D
        MasterCharacterProfile MasterConfig MasterCostume2D MasterCostume2DGroup MasterCostume3D MasterCostume3DModel
        MasterCostume3DModelOptional MasterEpisodeCharacter MasterFacility MasterGameCharacter MasterGameCharacterUnit
        MasterMobCharacter MasterNGWord MasterOutsideCharacter MasterReleaseCondition MasterRuleSlide
        MasterSpecialStoryEpisode MasterSpecialStory MasterStamp MasterSystemLive2D MasterTip MasterTopic MasterUnitProfile
        MasterUnitStoryEpisode MasterUnitStoryChapter MasterUnitStory MasterWording
        """);

    /// <summary>
    /// Must stay below the groups. Static fields are set from top to bottom, so a group declared
    /// further down would still be null here and spreading it would throw. The entries are copied
    /// into a new array: Api fills the start, and User begins at index Api.Length.
    /// </summary>
    public static readonly Type[] All = [.. Api, .. User, .. MasterSet, .. Live, .. Growth, .. World];

    /// <summary>
    /// Splits at spaces and line feeds and drops the empty pieces. A carriage return is no
    /// separator: it would stick to the last name of a line and spoil the lookup, so this source
    /// needs plain line feeds. BinarySerializer serves only to name the assembly, while the records
    /// are sought in the namespace Velmo. With throwOnError a missing type raises an exception that
    /// names it, instead of leaving a null in the array; callers see it wrapped in a
    /// TypeInitializationException.
    /// </summary>
    private static Type[] Find(string names)
        => [.. names.Split((char[])[' ', '\n'], StringSplitOptions.RemoveEmptyEntries)
            .Select(name => typeof(BinarySerializer).Assembly.GetType("Velmo." + name, throwOnError: true)!)];
}
