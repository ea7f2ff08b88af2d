/*
 * Looks up what the player holds in the maps and arrays of this class. The getters for one record
 * pass their key to Find, so a map not yet received, a null key and an unknown key all end as null
 * and callers need a single check. The getters for a whole kind hand out the stored map or array
 * itself, or build a new array from a map's values. For these, null means that the kind is not
 * held at all, while an empty result means that it is held without records.
 */
namespace Velmo;

/// <summary>Single records, or none; and whole kinds. They are the stored ones, not copies.</summary>
public sealed partial class UserDataManager
{
    public UserCard? GetCard(int cardId) => Find(CardMap, cardId);

    public UserMusic? GetMusic(int musicId) => Find(musicMap, musicId);

    public UserShop? GetShop(int shopId) => Find(ShopMap, shopId);

    /// <summary>
    /// The key is text and may be null. Find stops a null before the map sees it, so the answer is
    /// none and not an exception.
    /// </summary>
    public UserUnit? GetUnit(string? unit) => Find(unitMap, unit);

    /// <summary>
    /// Unit episodes and special episodes lie in two maps, each with its own ids. An id of one kind
    /// asked of the other getter finds nothing, or the status of a different episode.
    /// </summary>
    public UserEpisodeStatus? GetUnitEpisodeStatus(int episodeId) => Find(unitEspisodeStatusMap, episodeId);

    public UserEpisodeStatus? GetSpecialEpisodeStatus(int episodeId) => Find(specialEspisodeStatus, episodeId);

    public UserCostume3DShopItem? GetCostume3DShopItem(int shopItemId) => Find(costume3DShopItemMap, shopItemId);

    public UserCostume3DStatus? GetCostume3DStatus(int costume3dId) => Find(costume3DStatusMap, costume3dId);

    public UserMaterialExchange? GetMaterialExchange(int materialExchageId) => Find(materialExchangeMap, materialExchageId);

    public UserGachaCeilExchange? GetGachaCeilExchange(int gachaCeilExchangeId) => Find(gachaCeilExchangeMap, gachaCeilExchangeId);

    public UserGachaCeilItem? GetGachaCeilItem(int gachaCeilItemId) => Find(gachaCeilItemMap, gachaCeilItemId);

    public UserStamp? GetStamp(int stampId) => Find(stampMap, stampId);

    public UserCharacter? GetCharacter(int charaId) => Find(CharacterMap, charaId);

    /// <summary>
    /// The key is a pair, and a pair is never null itself, so Find's null check does not stop a
    /// null missionType. The lookup still runs and finds only a record that was stored under a null
    /// type.
    /// </summary>
    public UserCharacterMission? GetCharacterMission(int characterId, string? missionType) => Find(userCharacterMissionMap, (characterId, missionType!));

    public UserNormalMission? GetNormalMission(string? missionType) => Find(normalMissionMap, missionType);

    public UserBeginnerMission? GetBeginnerMission(string? missionType) => Find(beginnerMissionMap, missionType);

    public UserHonorMission? GetHonorMission(string? missionType) => Find(honorMissionMap, missionType);

    public UserLiveMission? GetLiveMission(int periodId) => Find(liveMissionMap, periodId);

    /// <summary>
    /// The type stands first in this pair and the id second, the other way round than in the pair
    /// for character missions. The same missionId may occur under several types, so both are
    /// needed.
    /// </summary>
    public UserMissionStatus? GetMissionStatus(string? missionType, int missionId) => Find(userMissionStatuses, (missionType!, missionId));

    public UserGacha? GetGacha(int gachaId, int gachaBehaviorId) => Find(gachaMap, (gachaId, gachaBehaviorId));

    public UserHonor? GetHonor(int honorId) => Find(userHonors, honorId);

    public UserVirtualShop? GetVirtualLiveShop(int virtualShopId) => Find(virtualShopMap, virtualShopId);

    /// <summary>
    /// A new array at each call: changing the array leaves the map alone, but the records in it are
    /// the stored ones. Keep the result when looping instead of calling again.
    /// </summary>
    public UserVirtualShop[]? GetVirtualLiveShops() => virtualShopMap?.Values.ToArray();

    public UserVirtualLiveStatus? GetVirtualLiveStatus(int virtaulLiveId) => Find(VirtualLiveStatusMap, virtaulLiveId);

    public UserVirtualLiveReward? GetVirtualLiveReward(int virtaulLiveId) => Find(VirtualLiveRewardMap, virtaulLiveId);

    public UserReleaseCondition? GetReleaseCondition(int releaseCondionId) => Find(userReleaseConditionMap, releaseCondionId);

    public UserOneTimeBehavior? GetUserOneTimeBehavior(OneTimeBehaviorType oneTimeBehaviorType) => Find(userOneTimeBehaviorMap, oneTimeBehaviorType);

    /// <summary>
    /// The record's presence alone decides; its content is not looked at. Before the map has come
    /// the answer is false.
    /// </summary>
    public bool IsUserOneTimeBehavior(OneTimeBehaviorType oneTimeBehaviorType) => GetUserOneTimeBehavior(oneTimeBehaviorType) != null;

    /// <summary>
    /// The live map, so adding, removing or clearing through it changes what GetUnitEpisodeStatus
    /// finds.
    /// </summary>
    public Dictionary<int, UserEpisodeStatus>? GetUnitEpisodeStatusMap() => unitEspisodeStatusMap;

    public Dictionary<int, UserEpisodeStatus>? GetSpecialEpisodeStatusMap() => specialEspisodeStatus;

    public Dictionary<string, UserHonorMission>? GetHonorMissionMap() => honorMissionMap;

    public Dictionary<(string, int), UserMissionStatus>? GetMissionStatusMap() => userMissionStatuses;

    public Dictionary<int, UserHonor>? GetHonors() => userHonors;

    public UserLoginBonus[]? GetUserLoginBonus() => userLoginBonuses;

    public UserGachaTicket[]? GetGachaTickets() => userGachaTickets;

    public UserMultiIngameCutins? GetUserMultiIngameCutins() => userMultiIngameCutins;

    public UserStamp[]? GetStamps() => stampMap?.Values.ToArray();

    public UserStampFavorite[]? GetFavoriteStamps() => stampFavoriteMap?.Values.ToArray();

    public UserChallengeLiveSoloResult[]? GetChallengeLiveSoloResults() => userChallengeLiveSoloResultMap?.Values.ToArray();

    public UserGachaCeilItem[]? GetGachaCeilItems() => gachaCeilItemMap?.Values.ToArray();

    /// <summary>None for a character without missions.</summary>
    public UserCharacterMission[]? GetCharacterMissions(int characterId) =>
        userCharacterMissionMap?.Values.Where(it => it.characterId == characterId).ToArray() is { Length: > 0 } missions ? missions : null;

    /// <summary>What the player has not read yet. One that the master data lack is none.</summary>
    public MasterTopic?[]? GetUnreadTopics() =>
        UnreadTopics is { } topics ? Array.ConvertAll(topics, static it => MasterDataManager.Instance.GetMasterTopic(it.topicId)) : null;

    /// <param name="type">A constant of <see cref="MasterTopic"/>.</param>
    public MasterTopic[]? GetUnreadTopics(string type) => GetUnreadTopics()?.OfType<MasterTopic>().Where(it => it.topicType == type).ToArray();

    /// <summary>
    /// The text is compared exactly, case included, with topicType. Topics that the master data
    /// lack are dropped on the way, so the array can be shorter than the unread list, or empty.
    /// </summary>
    public MasterTopic[]? GetUnreadRuleSlideTopics() => GetUnreadTopics("rule_slide");

    public MasterTopic[]? GetUnreadVirtualLiveRewardTopics() => GetUnreadTopics("virtual_live_reward");

    /// <summary>What a character wears in the lives of a unit.</summary>
    public UserCharacterCostume3D? GetCharacterCostume3D(int characterId, string? targetUnit) =>
        CharacterCostume3DList?.FirstOrDefault(it => it.characterId == characterId && it.unit == targetUnit);

    /// <summary>The unit whose costume a character wears in all music videos; <see cref="UnitType.none"/> without one.</summary>
    public UnitType GetCostumeFixUnit(int masterGameCharacterId) =>
        TextUtility.StringToEnum<UnitType>(FixCostumes?.FirstOrDefault(it => it.characterId == masterGameCharacterId)?.unit);

    /// <summary>
    /// Character and unit must match in the same entry, and any entry will do, whereas
    /// GetCostumeFixUnit reads only the character's first one. With entries (1, "a") and (1, "b")
    /// this is true for both units, while the other method answers from "a". False while
    /// FixCostumes is null.
    /// </summary>
    public bool IsFixCostume(int masterGameCharacterId, string? unit) =>
        FixCostumes?.Any(it => it.characterId == masterGameCharacterId && it.unit == unit) ?? false;

    /// <summary>Whether this account belongs to the platform's sign-in.</summary>
    public bool IsPlatformLinked() => UserInheritAndroid is { } link && link.userId == RegistrationId;

    /// <summary>
    /// The key is tested before TryGetValue because a Dictionary throws on a null key. For int and
    /// pair keys that test always passes, so 0 is looked up like any other id. With no map, or with
    /// keys 1 and 2 and a request for 3, the result is default, which is null for a record class.
    /// </summary>
    private static T? Find<TKey, T>(Dictionary<TKey, T>? map, TKey? key) where TKey : notnull =>
        map != null && key is not null && map.TryGetValue(key, out T? record) ? record : default;
}
