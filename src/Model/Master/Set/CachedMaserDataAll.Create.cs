/*
 * Turns the raw tables of a MaserDataAll into the lookups that the rest of the program reads.
 * Create assigns one field after another, choosing for each table a key and a shape: one row per
 * key, several rows per key, or a lookup within a lookup. Songs take a longer path through
 * BundleMusics, which uses ByMusic to join each song to its charts, vocals and dancers. Rows must
 * have had their OnAfterDeserialize run beforehand, because some keys are values parsed there.
 */
using static Velmo.MasterIndex;

namespace Velmo;

public sealed partial class CachedMaserDataAll
{
    /// <summary>
    /// Fields are replaced one by one, so an exception midway leaves the earlier ones new and the
    /// later ones as they were.
    /// </summary>
    public void Create(MaserDataAll masterDataAll)
    {
        gameCharacters = Unique(masterDataAll.gameCharacters, row => row.id);
        outsideCharacters = Unique(masterDataAll.outsideCharacters, row => row.id);
        // Keyed by the unit's text, not by a number.
        unitProfiles = Unique(masterDataAll.unitProfiles, row => row.unit);
        actionSets = Unique(masterDataAll.actionSets, row => row.id);
        areas = Unique(masterDataAll.areas, row => row.id);
        character2ds = Unique(masterDataAll.character2ds, row => row.id);
        mobCharacters = Unique(masterDataAll.mobCharacters, row => row.id);
        cards = Unique(masterDataAll.cards, row => row.id);
        skills = Unique(masterDataAll.skills, row => row.id);
        cardEpisodes = Unique(masterDataAll.cardEpisodes, row => row.id);
        cardRarities = Unique(masterDataAll.cardRarities, row => row.rarity);
        // The bundles refer to the same row objects as the separate song indexes, so a change to a
        // row shows in both.
        musicAlls = BundleMusics(masterDataAll);
        musicDifficulties = Unique(masterDataAll.musicDifficulties, row => row.id);
        // The key is set by OnAfterDeserialize; without that call all tags would gather under the
        // enum's default value.
        musicTags = Arrays(masterDataAll.musicTags, row => row.MusicTag);
        releaseConditions = Unique(masterDataAll.releaseConditions, row => row.id);
        // Two steps, play level and then live type: the scores for solo at level 25 are under 25,
        // then "solo".
        playLevelScores = Grouped(masterDataAll.playLevelScores, row => row.playLevel, rows => Unique(rows, row => row.liveType));
        shops = Unique(masterDataAll.shops, row => row.id);
        shopItems = Arrays(masterDataAll.shopItems, row => row.shopId);
        costume3dShopItems = Unique(masterDataAll.costume3dShopItems, row => row.id);
        areaItems = Unique(masterDataAll.areaItems, row => row.id);
        areaItemLevels = Arrays(masterDataAll.areaItemLevels, row => row.areaItemId);
        materials = Unique(masterDataAll.materials, row => row.id);
        ingamePlayLevels = Unique(masterDataAll.ingamePlayLevels, row => row.playLevel);
        ingameNotes = Unique(masterDataAll.ingameNotes, row => row.id);
        ingameNoteJudges = Unique(masterDataAll.ingameNoteJudges, row => row.id);
        // Sorted by toCount, so the order of the table does not matter: rows for 100, 50 and 75
        // come out as 50, 75, 100.
        ingameComboScoreFactors =
        [
            .. Rows(masterDataAll.ingameCombos)
                .Select(row => KeyValuePair.Create(row.toCount, row.scoreCoefficient))
                .OrderBy(factor => factor.Key),
        ];
        ingameCutins = Unique(masterDataAll.ingameCutins, row => row.musicDifficulty);
        ingameCutinCharacters = Unique(masterDataAll.ingameCutinCharacters, row => row.id);
        // Pairs in table order, not sorted as the combo factors are.
        ingameJudgeFrames = [.. Rows(masterDataAll.ingameJudgeFrames).Select(row => KeyValuePair.Create(row.id, row))];
        gachas = Unique(masterDataAll.gachas, row => row.id);
        practiceTickets = Unique(masterDataAll.practiceTickets, row => row.id);
        skillPracticeTickets = Unique(masterDataAll.skillPracticeTickets, row => row.id);
        // Two steps, curve and then level, since each curve has its own level 1. If a curve
        // repeats a level, the earlier row stays.
        levels = Grouped(masterDataAll.levels, row => row.levelType, rows => FirstWins(rows, row => row.level));
        unitStories = Unique(masterDataAll.unitStories, row => row.unit);
        specialStories = Unique(masterDataAll.specialStories, row => row.id);
        configs = Unique(masterDataAll.configs, row => row.configKey);
        costume3ds = Unique(masterDataAll.costume3ds, row => row.id);
        costume3dModels = Arrays(masterDataAll.costume3dModels, row => row.costume3dId);
        costume3dModelOptionals = Arrays(masterDataAll.costume3dModelOptionals, row => row.costume3dModelId);
        // Taken over as it is, without an index: a missing table stays null here.
        cardCostume3ds = masterDataAll.cardCostume3ds;
        costume2ds = Arrays(masterDataAll.costume2ds, row => row.character2dId);
        topics = Unique(masterDataAll.topics, row => row.id);
        ruleSlides = Unique(masterDataAll.ruleSlides, row => row.id);
        liveStages = Unique(masterDataAll.liveStages, row => row.id);
        multiLiveLobbies = Unique(masterDataAll.multiLiveLobbies, row => row.id);
        masterLessons = masterDataAll.masterLessons;
        masterLessonRewards = Lists(Required(masterDataAll.masterLessonRewards), row => row.cardId);
        cardSkillCosts = Unique(masterDataAll.cardSkillCosts, row => row.id);
        cardExchangeResources = masterDataAll.cardExchangeResources;
        materialExchanges = Unique(masterDataAll.materialExchanges, row => row.id);
        jewelBehaviors = Unique(masterDataAll.jewelBehaviors, row => row.id);
        boostItems = Unique(masterDataAll.boostItems, row => row.id);
        stamps = Unique(masterDataAll.stamps, row => row.id);
        characterRanks = Unique(masterDataAll.characterRanks, row => row.id);
        characterMissions = Unique(masterDataAll.characterMissions, row => row.id);
        musicVocals = Unique(masterDataAll.musicVocals, row => row.id);
        musicAchievements = Unique(masterDataAll.musicAchievements, row => row.id);
        musicDanceMembers = Unique(masterDataAll.musicDanceMembers, row => row.id);
        // The key is a pair, so a lookup needs both the character and the unit.
        systemLive2ds = Lists(masterDataAll.systemLive2ds, row => (row.characterId, row.UnitType));
        normalMissions = Unique(masterDataAll.normalMissions, row => row.id);
        beginnerMissions = Unique(masterDataAll.beginnerMissions, row => row.id);
        honorMissions = Unique(masterDataAll.honorMissions, row => row.id);
        liveMissions = Unique(masterDataAll.liveMissions, row => row.id);
        liveMissionPeriods = Unique(masterDataAll.liveMissionPeriods, row => row.id);
        penlights = Unique(masterDataAll.penlights, row => row.id);
        penlightColors = Unique(masterDataAll.penlightColors, row => row.id);
        // Grouped by purpose first, so boxes with the same id but different purposes do not
        // replace each other. A box is found only by both.
        resourceBoxes = Grouped(masterDataAll.resourceBoxes, row => row.resourceBoxPurpose, rows => LastWins(rows, row => row.id));
        areaPlaylists = Unique(masterDataAll.areaPlaylists, row => row.id);
        tips = masterDataAll.tips;
        gachaCeilItems = Unique(Required(masterDataAll.gachaCeilItems), row => row.id);
        // Second index over the same rows, for callers that know the gacha and not the item.
        gachaCeilItemByGachaIds = Unique(Required(masterDataAll.gachaCeilItems), row => row.gachaId);
        gachaCeilExchangeSummaries = Unique(Required(masterDataAll.gachaCeilExchangeSummaries), row => row.id);
        playerRankRewards = Unique(masterDataAll.playerRankRewards, row => row.id);
        characterProfiles = Unique(masterDataAll.characterProfiles, row => row.characterId);
        honors = Unique(masterDataAll.honors, row => row.id);
        honorGroups = Unique(masterDataAll.honorGroups, row => row.id);
        challengeLives = Unique(masterDataAll.challengeLives, row => row.id);
        challengeLiveDecks = Lists(masterDataAll.challengeLiveDecks, row => row.characterId);
        challengeLiveStages = Lists(masterDataAll.challengeLiveStages, row => row.characterId);
        challengeLiveStageExs = Lists(masterDataAll.challengeLiveStageExs, row => row.characterId);
        challengeLiveHighScoreRewards = Lists(masterDataAll.challengeLiveHighScoreRewards, row => row.characterId);
        challengeLiveCharacters = Unique(masterDataAll.challengeLiveCharacters, row => row.characterId);
        virtualLives = Unique(masterDataAll.virtualLives, row => row.id);
        // Copied into a new collection, and empty when the table is missing.
        wordings = [.. masterDataAll.wordings ?? []];
        // Where LastWins builds the index, a repeated id is no error: the later row replaces the
        // earlier.
        avatarAccessories = LastWins(masterDataAll.avatarAccessories, row => row.id);
        avatarCostumes = LastWins(masterDataAll.avatarCostumes, row => row.id);
        avatarMotions = LastWins(masterDataAll.avatarMotions, row => row.id);
        avatarSkinColors = LastWins(masterDataAll.avatarSkinColors, row => row.id);
        avatarCoordinates = LastWins(masterDataAll.avatarCoordinates, row => row.id);
        virtualShops = LastWins(masterDataAll.virtualShops, row => row.id);
        // Items are nested in their shops and are flattened here. If two shops list the same item
        // id, the one from the later shop stays.
        virtualShopItems = LastWins(Rows(masterDataAll.virtualShops).SelectMany(shop => Required(shop.virtualShopItems)), row => row.id);
        virtualItems = LastWins(masterDataAll.virtualItems, row => row.id);
        // Two steps, character and then unit, as one character can have a row in several units.
        gameCharacterUnits = Grouped(masterDataAll.gameCharacterUnits, row => row.gameCharacterId, rows => LastWins(rows, row => row.UnitType));
        // Repeated ids are settled before ToDictionary, which would throw on them; only the word
        // of each row is kept.
        ngWords = LastWins(masterDataAll.ngWords, row => row.id).ToDictionary(row => row.Key, row => row.Value.word);
        character3ds = LastWins(masterDataAll.character3ds, row => row.id);
        lumaricPasses = LastWins(masterDataAll.lumaricPasses, row => row.id);
        liveMissionPasses = LastWins(masterDataAll.liveMissionPasses, row => row.id);
        loginBonuses = LastWins(masterDataAll.loginBonuses, row => row.id);
        beginnerLoginBonuses = LastWins(masterDataAll.beginnerLoginBonuses, row => row.id);
        limitedLoginBonuses = LastWins(masterDataAll.limitedLoginBonuses, row => row.id);
        loginBonusLive2ds = LastWins(masterDataAll.loginBonusLive2ds, row => row.id);
        gachaTickets = LastWins(masterDataAll.gachaTickets, row => row.id);
        facilities = LastWins(masterDataAll.facilities, row => row.id);
        // Keyed by the cost, so a boost is looked up by what is spent.
        boosts = Unique(masterDataAll.boosts, row => row.costBoost);
        // Three levels: story type, then episode id, then the list of that episode's characters.
        episodeCharacters = Grouped(masterDataAll.episodeCharacters, row => row.StoryType, rows => Lists(rows, row => row.episodeId));
    }

    /// <summary>
    /// Builds one bundle per song; a song without charts, vocals or dancers still gets one.
    /// </summary>
    private static Dictionary<int, MasterMusicAll> BundleMusics(MaserDataAll masterDataAll)
    {
        // Grouped once: a song costs the same however many there are.
        var difficulties = ByMusic(masterDataAll.musicDifficulties, row => row.musicId);
        var vocals = ByMusic(masterDataAll.musicVocals, row => row.musicId);
        var danceMembers = ByMusic(masterDataAll.musicDanceMembers, row => row.musicId);
        // Select is lazy, so the bundles are made while Unique runs through them. Achievements
        // apply to any song, so all bundles share one array. A song without categories gets haveMV
        // false, because Categories is then empty.
        var bundles = Rows(masterDataAll.musics).Select(music => new MasterMusicAll
        {
            id = music.id,
            music = music,
            musicDifficulties = difficulties(music.id),
            musicVocals = vocals(music.id),
            musicAchievements = masterDataAll.musicAchievements,
            musicDanceMembers = danceMembers(music.id),
            haveMV = music.Categories.Contains(MusicCategory.mv),
        });
        return Unique(bundles, bundle => bundle.id);
    }

    /// <summary>Finds a song's rows: none without the table, an empty list when the table has none of the song.</summary>
    private static Func<int, T[]?> ByMusic<T>(T[]? table, Func<T, int> musicId)
    {
        // Null tells callers that the table itself is missing, as opposed to a song without rows.
        if (table is null) return _ => null;
        Dictionary<int, T[]> groups = Arrays(table, musicId);
        // With rows for songs 1 and 2 only, id 1 gives its rows and id 3 an empty array.
        return id => groups.GetValueOrDefault(id, []);
    }
}
