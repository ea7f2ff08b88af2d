/*
 * Merges a server reply into the player's data. UpdateAll first finds out whether the reply
 * belongs to another player and gives that answer to a UserDataMerge, through which nearly every
 * kind then passes; missions, challenge lives and shows have helpers of their own. The order
 * matters: events are raised in between, some values are derived from kinds merged before them,
 * and the mission notices come last. A kind that is null in the reply was not sent, whereas an
 * empty array was.
 */
using System.Globalization;

namespace Velmo;

public sealed partial class UserDataManager
{
    /// <summary>Takes over what a reply has changed, kind by kind. Events are raised on the way, with the earlier kinds in place.</summary>
    public void UpdateAll(UserDataAll set)
    {
        // Must be asked before UpdateUserInformation replaces the stored information; afterwards
        // the new player could be compared with himself.
        var merge = new UserDataMerge(IsOtherPlayer(set.user));
        // This set does not go through the merge, so it is emptied by hand. Otherwise missions
        // known to the former player would count as known to the new one.
        if (IsOtherPlayer(set.user)) KnownMissions.Clear();
        UpdateUserInformation(set.user);
        Tutorial = merge.Take(Tutorial, set.userTutorial);
        AreaList = merge.Into(AreaList, set.userAreas, static (it, some) => it.userAreas = some);
        // The effects are worked out without arguments, so they depend on what is stored by now:
        // this has to stay below the merge of AreaList. A reply without areas passes null and
        // saves the work.
        AreaItemEffectList = merge.Take(AreaItemEffectList, set.userAreas == null ? null : DeckUtility.GetAreaItemBuffList());
        CardList = merge.Into(CardList, set.userCards, static (it, some) => it.userCards = some);
        // Fed from the same records as CardList; the two lines belong together, or list and map
        // drift apart.
        CardMap = merge.InPlace(CardMap, set.userCards, static it => it.cardId);
        DeckList = merge.Into(DeckList, set.userDecks, static (it, some) => it.userDecks = some);
        MusicList = merge.Into(MusicList, set.userMusics, static (it, some) => it.userMusics = some);
        musicMap = merge.New(musicMap, set.userMusics, static it => it.musicId);
        ShopMap = merge.InPlace(ShopMap, set.userShops, static it => it.shopId);
        PracticeTicketList = merge.Into(PracticeTicketList, set.userPracticeTickets, static (it, some) => it.userPracticeTickets = some);
        SkillPracticeTicketList = merge.Into(SkillPracticeTicketList, set.userSkillPracticeTickets, static (it, some) => it.userSkillPracticeTickets = some);
        MaterialList = merge.Take(MaterialList, set.userMaterials);
        // Both ids are needed in the key, or the records of one draw's behaviours would overwrite
        // each other.
        gachaMap = merge.InPlace(gachaMap, set.userGachas, static it => (it.gachaId, it.gachaBehaviorId));
        unitEspisodeStatusMap = merge.InPlace(unitEspisodeStatusMap, set.userUnitEpisodeStatuses, static it => it.episodeId);
        specialEspisodeStatus = merge.InPlace(specialEspisodeStatus, set.userSpecialEpisodeStatuses, static it => it.episodeId);
        unitMap = merge.InPlace(unitMap, set.userUnits, static it => it.unit);
        PresentList = merge.Take(PresentList, set.userPresents);
        PresentHistoryList = merge.Take(PresentHistoryList, set.userPresentHistories);
        UnreadTopics = merge.Take(UnreadTopics, set.unreadUserTopics);
        HomeBanners = merge.Take(HomeBanners, set.userHomeBanners);
        materialExchangeMap = merge.InPlace(materialExchangeMap, set.userMaterialExchanges, static it => it.materialExchangeId);
        gachaCeilExchangeMap = merge.InPlace(gachaCeilExchangeMap, set.userGachaCeilExchanges, static it => it.gachaCeilExchangeId);
        gachaCeilItemMap = merge.InPlace(gachaCeilItemMap, set.userGachaCeilItems, static it => it.gachaCeilItemId);
        // Raised after the map is merged, so listeners can look items up. They are handed only the
        // records of this reply, and an empty array raises the event too.
        if (set.userGachaCeilItems != null) Raise(OnUpdateGachaCeilItem, set.userGachaCeilItems);
        BoostItemList = merge.Take(BoostItemList, set.userBoostItems);
        stampMap = merge.InPlace(stampMap, set.userStamps, static it => it.stampId);
        stampFavoriteMap = merge.InPlace(stampFavoriteMap, set.userStampFavorites, static it => it.stampId);
        CharacterCostume3DList = merge.Take(CharacterCostume3DList, set.userCharacterCostume3ds);
        costume3DStatusMap = merge.InPlace(costume3DStatusMap, set.userCostume3dStatuses, static it => it.costume3dId);
        costume3DShopItemMap = merge.InPlace(costume3DShopItemMap, set.userCostume3dShopItems, static it => it.costume3dShopItemId);
        CharacterMap = merge.InPlace(CharacterMap, set.userCharacters, static it => it.characterId);
        Characters = merge.Take(Characters, set.userCharacters);
        MergeMissions(merge, set);
        FixCostumes = merge.Take(FixCostumes, set.userFixCostumes);
        userHonors = merge.New(userHonors, set.userHonors, static it => it.honorId);
        // The titles may just have changed, so the kept total is dropped and HonorPower adds it up
        // again at its next reading.
        honorPower = null;
        Profile = merge.Take(Profile, set.userProfile);
        MergeChallengeLives(merge, set);
        News = merge.Take(News, set.userNews);
        MergeShows(merge, set);
        userLoginBonuses = merge.Take(userLoginBonuses, set.userLoginBonuses);
        userGachaTickets = merge.Take(userGachaTickets, set.userGachaTickets);
        userReleaseConditionMap = merge.New(userReleaseConditionMap, set.userReleaseConditions, static it => it.releaseConditionId);
        // Assigned outright and not merged: a reply without new conditions sets this to null, so
        // whoever wants to tell the player must read them before the next reply.
        newReleaseConditions = set.newReleaseConditions;
        // The filter must come before the keying. An unknown name reads as the first known type
        // and would otherwise take that type's place in the map.
        userOneTimeBehaviorMap = merge.New(userOneTimeBehaviorMap, set.userOneTimeBehaviors?.Where(IsKnown), static it => it.OneTimeBehaviorType);
        userCharacterLiveUsageCountsMap = merge.Group(userCharacterLiveUsageCountsMap, set.userCharacterLiveUsageCounts, static it => it.characterId);
        // UserDataAll is not asked for this kind, hence the null. The line still lets the merge,
        // which knows whether the player is another, decide what becomes of the old value.
        userMultiIngameCutins = merge.Take(userMultiIngameCutins, null);
        UserInheritIdPass = merge.Take(UserInheritIdPass, set.userInherit);
        UserInheritAndroid = merge.Take(UserInheritAndroid, set.userPlatformInheritAndroid);
        UserInheritIOS = merge.Take(UserInheritIOS, set.userPlatformInheritIos);
        // Stays last, because the notices are told only that something changed and get no data
        // with the call.
        Safely.Run(() => TellOfMissions(set));
    }

    /// <summary>Takes the scenes of a party over, which no other reply brings.</summary>
    public void UpdateComboCutin(UserMultiIngameCutins? updateData) => userMultiIngameCutins = updateData ?? userMultiIngameCutins;

    /// <summary>
    /// Merges the mission kinds. Where a kind has both a list and a map, both are fed from the same
    /// records.
    /// </summary>
    private void MergeMissions(UserDataMerge merge, UserDataAll set)
    {
        CharacterMissionList = merge.Into(CharacterMissionList, set.userCharacterMissions, static (it, some) => it.userCharacterMissions = some);
        // Null records and those without a type cannot form a key and are dropped first, which is
        // what makes the null-forgiving mark in the key hold.
        userCharacterMissionMap = merge.InPlace(
            userCharacterMissionMap, set.userCharacterMissions?.Where(static it => it?.characterMissionType != null),
            static it => (it.characterId, it.characterMissionType!));
        // The type comes first in this key, unlike in the one above, where the character does.
        userMissionStatuses = merge.InPlace(
            userMissionStatuses, set.userMissionStatuses?.Where(static it => it?.missionType != null), static it => (it.missionType!, it.missionId));
        NormalMissionList = merge.Into(NormalMissionList, set.userNormalMissions, static (it, some) => it.userNormalMissions = some);
        normalMissionMap = merge.New(normalMissionMap, set.userNormalMissions, static it => it.normalMissionType);
        BeginnerMissionList = merge.Into(BeginnerMissionList, set.userBeginnerMissions, static (it, some) => it.userBeginnerMissions = some);
        beginnerMissionMap = merge.New(beginnerMissionMap, set.userBeginnerMissions, static it => it.beginnerMissionType);
        liveMissionMap = merge.InPlace(liveMissionMap, set.userLiveMissions, static it => it.liveMissionPeriodId);
        honorMissionMap = merge.New(honorMissionMap, set.userHonorMissions, static it => it.honorMissionType);
    }

    /// <summary>
    /// Play status, deck and result are single records per character and are keyed directly. Stages
    /// and high score rewards come several to a character and are grouped into lists, which the
    /// lookups then search.
    /// </summary>
    private void MergeChallengeLives(UserDataMerge merge, UserDataAll set)
    {
        userChallengeLivePlayStatusMap = merge.New(userChallengeLivePlayStatusMap, set.userChallengeLivePlayStatuses, static it => it.characterId);
        userChallengeLiveSoloDeckMap = merge.New(userChallengeLiveSoloDeckMap, set.userChallengeLiveSoloDecks, static it => it.characterId);
        userChallengeLiveSoloStageMap = merge.Group(userChallengeLiveSoloStageMap, set.userChallengeLiveSoloStages, static it => it.characterId);
        ChallengeLiveSoloStages = merge.Take(ChallengeLiveSoloStages, set.userChallengeLiveSoloStages);
        userChallengeLiveSoloResultMap = merge.New(userChallengeLiveSoloResultMap, set.userChallengeLiveSoloResults, static it => it.characterId);
        userChallengeLiveSoloHighScoreRewardsMap = merge.Group(
            userChallengeLiveSoloHighScoreRewardsMap, set.userChallengeLiveSoloHighScoreRewards, static it => it.characterId);
    }

    /// <summary>
    /// Statuses, rewards and shops are looked up by id and kept as maps; the avatar's belongings
    /// and the penlights stay arrays.
    /// </summary>
    private void MergeShows(UserDataMerge merge, UserDataAll set)
    {
        virtualShopMap = merge.InPlace(virtualShopMap, set.userVirtualShops, static it => it.virtualShopId);
        VirtualLiveStatusMap = merge.InPlace(VirtualLiveStatusMap, set.userVirtualLiveStatuses, static it => it.virtualLiveId);
        VirtualLiveRewardMap = merge.InPlace(VirtualLiveRewardMap, set.userVirtualLiveRewards, static it => it.virtualLiveId);
        Avatar = merge.Take(Avatar, set.userAvatar);
        AvatarCostumes = merge.Take(AvatarCostumes, set.userAvatarCostumes);
        AvatarAccessories = merge.Take(AvatarAccessories, set.userAvatarAccessories);
        AvatarSkinColors = merge.Take(AvatarSkinColors, set.userAvatarSkinColors);
        AvatarCoordinates = merge.Take(AvatarCoordinates, set.userAvatarCoordinates);
        AvatarMotions = merge.Take(AvatarMotions, set.userAvatarMotions);
        AvatarMotionFavorites = merge.Take(AvatarMotionFavorites, set.userAvatarMotionFavorites);
        Penlights = merge.Take(Penlights, set.userPenlights);
    }

    /// <summary>
    /// Refreshes the mission notices on screen for those kinds that the reply carried. Mission
    /// statuses and live missions alone refresh nothing.
    /// </summary>
    private static void TellOfMissions(UserDataAll set)
    {
        // ExistsInstance is asked before Instance is used, so a reply that comes while there is no
        // screen manager ends here.
        if (!ScreenManager.ExistsInstance || !ScreenManager.Instance.IsActiveScreen(MenuScreenType.InsertNoti)) return;
        if (ScreenManager.Instance.GetLayerComponent<ScreenLayerInsertNoti>(MenuScreenType.InsertNoti) is not { } notices) return;
        if (set.userCharacterMissions is not null) notices.UpdateCharacterMissionData();
        if (set.userNormalMissions is not null) notices.UpdateNormalMissionData();
        if (set.userBeginnerMissions is not null) notices.UpdateBeginnerMissionData();
        if (set.userHonorMissions is not null) notices.UpdateHonorMissionData();
    }

    /// <summary>
    /// True only if the reply names a player, one is already known and the two ids differ. With
    /// GamedataId 0, player 7 is the first and not another; with 7 stored, 7 again is the same, and
    /// only 9, say, is another.
    /// </summary>
    private bool IsOtherPlayer(UserInformation? received) =>
        received?.userGamedata is { } player && GamedataId != 0 && player.userId != GamedataId;

    /// <summary>Listeners are told three times, as three things may have changed.</summary>
    private void UpdateUserInformation(UserInformation? received)
    {
        // A reply without this kind changes nothing and tells nobody.
        if (received == null) return;
        information = received;
        // Only a missing value keeps the old count; a received 0 is taken over.
        CurrentBoost = received.userGamedata?.boost?.current ?? CurrentBoost;
        CurrentVirtualCoin = received.userGamedata?.virtualCoin ?? CurrentVirtualCoin;
        Raise(OnUpdateUserInformation, information);
        // The id is written without regard to the device's language settings, so the same player
        // gives the same text everywhere. A missing name becomes empty text.
        if (received.userGamedata is { } player)
            NetContext.IdentifyPlayer(player.userId.ToString(CultureInfo.InvariantCulture), player.name ?? "");
    }

    /// <summary>Names that this version does not know read as the first one that it knows.</summary>
    private static bool IsKnown(UserOneTimeBehavior? record) => record != null && record.oneTimeBehaviorType == record.OneTimeBehaviorType.ToString();
}
