/*
 * Brings the data of an earlier player up to the present tables. CatchUp first adds missing rows
 * list by list through WithMissing, which leaves present entries alone, and then runs the steps
 * that mend older data. These steps build on each other through the lists in data, above all
 * userReleaseConditions: ReopenChallenges and OpenEpisodes add to it, and OpenAreas reads it last.
 * Running it all again is harmless to progress, as ranks, open episodes and open areas are never
 * taken back.
 */
namespace Velmo;

public static partial class NewPlayer
{
    /// <summary>
    /// Gives players who began earlier what everybody has by now: songs, voices and clothes that came later. Shops put out for them what they sell since.
    /// </summary>
    public static void CatchUp(UserDataAll data, MaserDataAll tables, long userId, long now)
    {
        // Songs behind a real condition are left out; only those that ask for nothing are given.
        data.userMusics = WithMissing(
            data.userMusics, own => own.musicId, Rows(tables.musics).Where(music => IsOpen(tables, music.releaseConditionId)), music => music.id,
            music => Music(tables, music, userId, now));
        ILookup<int, MasterMusicVocal> voices = Rows(tables.musicVocals).Where(voice => IsOpen(tables, voice.releaseConditionId)).ToLookup(voice => voice.musicId);
        // This runs over the songs just added too. They already have their open voices, so nothing
        // comes twice.
        foreach (UserMusic music in data.userMusics)
            music.userMusicVocals = WithMissing(music.userMusicVocals, own => own.vocalId, voices[music.musicId], voice => voice.id, voice => Vocal(voice, userId, now));

        data.userAreas = WithMissing(data.userAreas, own => own.areaId, Rows(tables.areas), area => area.id, area => Area(tables, area));
        // Needs the missing areas to be there already, since a thing can only move into an area
        // that the player has.
        BringThingsHome(data.userAreas, tables);
        data.userShops = WithMissing(data.userShops, own => own.shopId, Rows(tables.shops), shop => shop.id, shop => Shop(tables, shop));
        ILookup<int, MasterShopItem> goods = Rows(tables.shopItems).ToLookup(item => item.shopId);
        // Goods already in the list keep their status, so what was sold stays sold.
        foreach (UserShop shop in data.userShops)
            shop.userShopItems = WithMissing(shop.userShopItems, own => own.shopItemId, goods[shop.shopId], item => item.id, OnSale);
        data.userReleaseConditions = WithMissing(
            data.userReleaseConditions, own => own.releaseConditionId, OpenConditions(tables), id => id, id => new UserReleaseCondition { userId = userId, releaseConditionId = id });
        Dress(data, tables, now);
        // Must come before DressAvatar, which compares numbers. Otherwise it could add movement 6
        // as missing, and the old 1 would then turn into a second 6.
        KeepSway(data);
        KeepRank(data, tables);
        DressAvatar(data, tables);
        ReopenChallenges(data, tables, userId);
        // Must come before OpenAreas: a condition for a rank that is granted here can be the one
        // that an area waits for.
        OpenEpisodes(data, tables, userId);
        OpenAreas(data, tables);
    }

    /// <summary>Conditions that came later than what they ask for count as met.</summary>
    internal static void OpenEpisodes(UserDataAll data, MaserDataAll tables, long userId)
    {
        // The conditions are extended first because Episodes.Open reads them from data. One pass
        // is enough: opening an episode never marks it as read, so it cannot fulfil a further
        // unit_story condition.
        HashSet<int> met = [.. Rows(data.userReleaseConditions).Select(own => own.releaseConditionId)];
        data.userReleaseConditions =
        [
            .. Rows(data.userReleaseConditions),
            .. Rows(tables.releaseConditions).Where(row => !met.Contains(row.id) && IsReached(row, data))
                .Select(row => new UserReleaseCondition { userId = userId, releaseConditionId = row.id }),
        ];
        Episodes.Open(data, Rows(tables.unitStories), Rows(tables.specialStories), Rows(tables.cardEpisodes));
    }

    /// <summary>Swaying was the first movement of avatars once. By now that is to stand, which belongs to nobody.</summary>
    private static void KeepSway(UserDataAll data)
    {
        const int stand = 1, sway = 6;
        foreach (UserAvatarMotion own in Rows(data.userAvatarMotions).Where(static own => own.avatarMotionId == stand)) own.avatarMotionId = sway;
        // The chosen places must follow the renumbering, or they would point to a movement that
        // the player no longer has.
        foreach (UserAvatarMotionFavorite own in Rows(data.userAvatarMotionFavorites).Where(static own => own.avatarMotionId == stand)) own.avatarMotionId = sway;
    }

    /// <summary>Ranks asked for less experience once.</summary>
    private static void KeepRank(UserDataAll data, MaserDataAll tables)
    {
        if (data.user?.userGamedata is not { } game) return;
        // The experience at which the present rank begins, or 0 when the tables have no such
        // level.
        int needed = Rows(tables.levels).FirstOrDefault(row => row.levelType == MasterLevel.LEVEL_TYPE_USER && row.level == game.rank)?.totalExp ?? 0;
        // The rank stays and the experience is lifted to fit it. If rank 5 begins at 1000, a
        // player with 800 gets 1000 and exp 0; one with 1200 keeps it and has exp 200.
        game.totalExp = Math.Max(game.totalExp, needed);
        game.exp = game.totalExp - needed;
    }

    /// <summary>Places that came later than the ranks that they ask for.</summary>
    private static void OpenAreas(UserDataAll data, MaserDataAll tables)
    {
        HashSet<int> met = [.. Rows(data.userReleaseConditions).Select(own => own.releaseConditionId)];
        HashSet<int> open = [.. Rows(tables.areas).Where(area => met.Contains(area.releaseConditionId)).Select(area => area.id)];
        // Only opens. An area whose condition is not met keeps the status it has.
        foreach (UserArea own in Rows(data.userAreas).Where(own => open.Contains(own.areaId))) own.userAreaStatus?.status = UserAreaStatus.AREA_STATUS_RELEASED;
    }

    /// <summary>
    /// Looks at the player's progress itself, not at the list of met conditions. Without user data
    /// the comparison with null gives false, and kinds of condition not named here are never
    /// granted by this way.
    /// </summary>
    private static bool IsReached(MasterReleaseCondition condition, UserDataAll data)
    {
        (int id, int level) = (condition.releaseConditionTypeId, condition.releaseConditionTypeLevel);
        return condition.ReleaseConditionType switch
        {
            ReleaseConditionType.user_rank => data.user?.userGamedata?.rank >= level,
            ReleaseConditionType.unit_rank => Rows(data.userUnits).Any(own => own.unit == ((UnitType)id).ToString() && own.rank >= level),
            ReleaseConditionType.unit_story => Rows(data.userUnitEpisodeStatuses).Any(own => own.episodeId == id && own.Status == EpisodeStatus.already_read),
            ReleaseConditionType.card_level => Rows(data.userCards).Any(own => own.cardId == id && own.level >= level),
            _ => false,
        };
    }

    /// <summary>Some things of the town stood in another area once.</summary>
    private static void BringThingsHome(UserArea[] areas, MaserDataAll tables)
    {
        // The lookup is complete before any area is overwritten, so nothing is lost while things
        // change places. A thing that the tables do not know gets the key 0.
        ILookup<int, UserAreaItem> things = areas.SelectMany(static area => area.areaItems ?? [])
            .ToLookup(own => Rows(tables.areaItems).FirstOrDefault(thing => thing.id == own.areaItemId)?.areaId ?? 0);
        foreach (UserArea area in areas) area.areaItems = [.. things[area.areaId]];
    }

    /// <summary>
    /// Conditions had other numbers once, so singers who were open for challenges seem closed. Whoever has sung one is open again; where nobody
    /// has, the free choice of the first singer comes back.
    /// </summary>
    private static void ReopenChallenges(UserDataAll data, MaserDataAll tables, long userId)
    {
        const string freeChoice = nameof(OneTimeBehaviorType.challenge_live_character_force_release);
        UserOneTimeBehavior[] done = Rows(data.userOneTimeBehaviors);
        HashSet<int> singers = [.. Rows(data.userChallengeLivePlayStatuses).Select(own => own.characterId)];
        // Without a challenge sung and without the free choice spent there is nothing to restore.
        if (singers.Count == 0 && done.All(own => own.oneTimeBehaviorType != freeChoice)) return;

        HashSet<int> met = [.. Rows(data.userReleaseConditions).Select(own => own.releaseConditionId)];
        // Either of the two conditions opens a singer, so the key is true as soon as one is met.
        ILookup<bool, MasterChallengeLiveCharacter> people =
            Rows(tables.challengeLiveCharacters).ToLookup(row => met.Contains(row.releaseConditionId) || met.Contains(row.orReleaseConditionId));
        // Singers who have been sung but are closed get their orReleaseConditionId, which is
        // enough to open them.
        UserReleaseCondition[] again =
        [
            .. people[false].Where(row => singers.Contains(row.characterId))
                .Select(row => new UserReleaseCondition { userId = userId, releaseConditionId = row.orReleaseConditionId }),
        ];
        // The free choice returns only if no singer at all is open. Say it was spent, nobody has
        // sung and people[true] is empty: the record goes, and the player can choose again. One
        // open singer is enough to keep it.
        if (again.Length > 0) data.userReleaseConditions = [.. Rows(data.userReleaseConditions), .. again];
        else if (!people[true].Any()) data.userOneTimeBehaviors = [.. done.Where(own => own.oneTimeBehaviorType != freeChoice)];
    }

    /// <summary>
    /// Appends an entry for each row whose number the player lacks: with 1 and 3 owned and rows 1,
    /// 2 and 3, only 2 is created and stands last. The result is never null, and it is the same
    /// array when nothing was missing.
    /// </summary>
    private static TOwn[] WithMissing<TOwn, TRow>(TOwn[]? own, Func<TOwn, int> idOfOwn, IEnumerable<TRow> rows, Func<TRow, int> idOfRow, Func<TRow, TOwn> create)
    {
        HashSet<int> known = [.. (own ?? []).Select(idOfOwn)];
        TOwn[] missing = [.. rows.Where(row => !known.Contains(idOfRow(row))).Select(create)];
        return missing.Length == 0 && own is not null ? own : [.. own ?? [], .. missing];
    }
}
