/*
 * Builds in memory the master tables that tests run on, small enough that results can be worked
 * out by hand. Create fills the base in one initializer, with helpers for rows that repeat, then
 * hands it to AddShops for all that is bought or drawn. Rows are tied by plain numbers: charts,
 * shop items and challenge characters name release conditions, and rewards name resource boxes by
 * id within a purpose. Nothing here checks these ties, so a changed id must be followed through
 * both halves of the class.
 */
namespace Velmo.Server.Tests;

/// <summary>The smallest tables with which a player can begin and play.</summary>
internal static partial class TestTables
{
    /// <summary>
    /// Shared by all charts, so a test can make up a full combo from it instead of repeating the
    /// number.
    /// </summary>
    public const int NoteCount = 100;

    /// <summary>
    /// Makes new rows at each call, so a test may change its tables without touching those of
    /// another.
    /// </summary>
    public static MaserDataAll Create()
    {
        // These numbers serve as ids of characters, of their one-star cards and of stamps, and as
        // the list of start cards. Card 7 is thus character 7's, and a longer range lengthens all
        // of these together. It must stay below 31, where the cards of AddShops begin.
        int[] people = [.. Enumerable.Range(1, 20)];
        // Two episodes for each card, with ids 2 to 41. Halving an id gives its card back: card 7
        // has 14 and 15, and both divided by 2 as integers give 7.
        IEnumerable<int> episodes = people.SelectMany(id => (int[])[2 * id, 2 * id + 1]);
        // Condition 1 is always met, and condition 2 locks the master chart, its topic and a shop
        // item. Challenge character 1 opens by condition 11 or 21, character 2 by 12 or 22, and
        // the challenge deck needs character rank 2 by condition 31. Score reward boxes have ids 5
        // to 29 and give 200 to 1000 coins by id % 5: box 5 gives 200, box 9 gives 1000, box 10
        // gives 200 again. Beginner mission 3 asks for two others, which are just missions 1 and
        // 2. Character level 2 needs only 15 exp, so it isn't made by Level.
        var tables = new MaserDataAll
        {
            gameCharacters = [.. people.Select(id => new MasterGameCharacter { id = id, unit = UnitNames.All[id % 6] })],
            gameCharacterUnits = [new MasterGameCharacterUnit { id = 1, gameCharacterId = 1, unit = UnitNames.Vokari }],
            costume3ds = [Costume(11, MasterCostume3D.PART_TYPE_HEAD), Costume(12, MasterCostume3D.PART_TYPE_BODY)],
            costume3dModels = [Model(11), Model(12)],
            cards = [.. people.Select(id => new MasterCard { id = id, characterId = id, rarity = 1, maxPower = 6000 })],
            cardRarities = [new MasterCardRarity { rarity = 1, maxLevel = 2 }],
            cardEpisodes = [.. episodes.Select(id => new MasterCardEpisode { id = id, cardId = id / 2 })],
            musics = [new MasterMusic { id = 1, title = "Antenna", categories = ["image"] }],
            musicDifficulties = [Chart(5, "easy"), Chart(8, "expert"), Chart(9, "master", releaseCondition: 2)],
            releaseConditions =
            [
                new MasterReleaseCondition { id = 1, releaseConditionType = "none" },
                .. ((int[])[1, 2]).SelectMany(id => (MasterReleaseCondition[])
                [
                    new() { id = 10 + id, releaseConditionType = "character_live_usage_leader", releaseConditionTypeId = id, releaseConditionTypeQuantity = 9 },
                    new() { id = 20 + id, releaseConditionType = "challenge_live_character_force_release", releaseConditionTypeId = id },
                ]),
                new MasterReleaseCondition { id = 30, releaseConditionType = "character_rank", releaseConditionTypeId = 1, releaseConditionTypeLevel = 1 },
                new MasterReleaseCondition { id = 31, releaseConditionType = "character_rank", releaseConditionTypeId = 1, releaseConditionTypeLevel = 2 },
                new MasterReleaseCondition { id = 2, releaseConditionType = "music_difficulty_better_play", releaseConditionTypeId = 1 },
            ],
            topics = [new MasterTopic { id = 4, topicType = MasterTopic.TOPICTYPE_MUSIC_DIFFICULTY, topicTypeId = 9, releaseConditionId = 2 }],
            musicVocals = [new MasterMusicVocal { id = 3, musicId = 1 }],
            musicAchievements =
            [
                new MasterMusicAchievement
                {
                    // This goal belongs to the easy chart, while the second names no difficulty.
                    // The value is text because it holds a number here and a rank letter there.
                    // Rank S begins at 4000 points for play level 7, the level of every chart.
                    // Both goals give box 1 of their purpose, 50 jewels.
                    id = 1, musicAchievementType = "combo", musicAchievementTypeValue = "0.5", musicDifficultyType = "easy", resourceBoxId = 1,
                },
                new MasterMusicAchievement { id = 2, musicAchievementType = "score_rank", musicAchievementTypeValue = "S", resourceBoxId = 1 },
            ],
            playLevelScores = [.. ((string[])["solo", "challenge_live"]).Select(type => new MasterPlayLevelScore { liveType = type, playLevel = 7, s = 4000, a = 3000, b = 2000, c = 1000 })],
            levels = [.. ((string[])["user", "card", "unit"]).SelectMany(type => ((int[])[1, 2, 3]).Select(level => Level(type, level))), Level("character", 1), new MasterLevel { levelType = "character", level = 2, totalExp = 15 }],
            playerRankRewards = [new MasterPlayerRankReward { id = 1, playerRank = 2, resourceBoxId = 1 }],
            resourceBoxes =
            [
                .. Enumerable.Range(5, 25).Select(id =>
                    Box(MasterResourceBox.PURPOSE_SCORE_RANK_REWARD_DETAIL, UserResource.RESOURCE_TYPE_COIN, 200 * (1 + (id % 5)), id)),
                Box(MasterResourceBox.PURPOSE_MUSIC_ACHIEVEMENT, UserResource.RESOURCE_TYPE_JEWEL, 50),
                Box(MasterResourceBox.PURPOSE_GIFT_DETAIL, UserResource.RESOURCE_TYPE_MATERIAL, 3),
                Box(MasterResourceBox.PURPOSE_LOGIN_BONUS, UserResource.RESOURCE_TYPE_COIN, 500),
                Box(MasterResourceBox.PURPOSE_CHALLENGE_LIVE_STAGE, UserResource.RESOURCE_TYPE_MATERIAL, 2),
                Box(MasterResourceBox.PURPOSE_CHALLENGE_LIVE_STAGE_EX, UserResource.RESOURCE_TYPE_MATERIAL, 7),
                Box(MasterResourceBox.PURPOSE_CHALLENGE_HIGH_SCORE, UserResource.RESOURCE_TYPE_JEWEL, 30),
                Box(MasterResourceBox.PURPOSE_CHARACTER_RANK_REWARD, UserResource.RESOURCE_TYPE_STAMP, 1),
                Box(MasterResourceBox.PURPOSE_MISSION_REWARD, UserResource.RESOURCE_TYPE_COIN, 70),
                Box(MasterResourceBox.PURPOSE_MISSION_REWARD, UserResource.RESOURCE_TYPE_HONOR, 1, id: 2, resource: 2),
            ],
            loginBonuses = [.. ((int[])[1, 2]).Select(day => new MasterLoginBonus { id = day, day = day, resourceBoxId = 1 })],
            normalMissions = [new MasterNormalMission { id = 1, normalMissionType = "set_honor", requirement = 1, rewards = [new() { resourceBoxId = 1 }] }],
            beginnerMissions =
            [
                new MasterBeginnerMission { id = 1, beginnerMissionType = "clear_live", requirement = 1, beginnerMissionCategory = "normal" },
                new MasterBeginnerMission { id = 2, beginnerMissionType = "clear_live", requirement = 2, beginnerMissionCategory = "normal" },
                new MasterBeginnerMission
                {
                    id = 3, beginnerMissionType = "achieve_beginner_mission", requirement = 2, beginnerMissionCategory = "special",
                    rewards = [new() { resourceBoxId = 1 }],
                },
            ],
            honorMissions = [new MasterHonorMission { id = 1, honorMissionType = "clear_live", requirement = 1, rewards = [new() { resourceBoxId = 2 }] }],
            characterMissions =
            [
                .. Enumerable.Range(1, 15).Select(lives =>
                    new MasterCharacterMission { id = lives, characterId = 1, characterMissionType = "play_live", requirement = 1 }),
            ],
            liveMissionPeriods = [new MasterLiveMissionPeriod { id = 1, endAt = long.MaxValue }],
            liveMissions =
            [
                new MasterLiveMission { id = 1, liveMissionPeriodId = 1, liveMissionType = "free", requirement = 100, rewards = [new() { resourceBoxId = 1 }] },
                new MasterLiveMission { id = 2, liveMissionPeriodId = 1, liveMissionType = "premium", requirement = 100 },
            ],
            challengeLives = [new MasterChallengeLive { id = 1, playableCount = 2 }],
            challengeLiveCharacters =
            [
                .. ((int[])[1, 2]).Select(id =>
                    new MasterChallengeLiveCharacter { id = id, characterId = id, releaseConditionId = 10 + id, orReleaseConditionId = 20 + id }),
            ],
            challengeLiveDecks = [new MasterChallengeLiveDeck { id = 1, characterId = 1, releaseConditionId = 31 }],
            challengeLiveStages =
            [
                .. ((int[])[1, 2]).Select(rank => new MasterChallengeLiveStage
                {
                    id = rank, characterId = 1, rank = rank, nextStageChallengePoint = 750 + 250 * rank, completeStageResourceBoxId = 1,
                    completeStageCharacterExp = 5,
                }),
            ],
            challengeLiveStageExs =
            [
                new MasterChallengeLiveStageEx
                {
                    // Takes over where the plain stages end. Those ask for 750 + 250 * rank
                    // points, so 1000 for rank 1 and 1250 for rank 2, and this one row asks for
                    // 600 at each rank from 3 to 9. Its box has id 1 like theirs but another
                    // purpose, and gives 7 of the material instead of 2, so a test can see which
                    // kind of stage was completed.
                    id = 1, characterId = 1, fromRank = 3, toRank = 9, nextStageChallengePoint = 600, completeStageResourceBoxId = 1,
                    completeStageCharacterExp = 1,
                },
            ],
            challengeLiveHighScoreRewards =
                [.. ((int[])[500, 1500]).Select((score, i) => new MasterChallengeLiveHighScoreReward { id = i + 1, characterId = 1, highScore = score, resourceBoxId = 1 })],
            characterRanks = [new MasterCharacterRank { id = 1, characterId = 1, characterRank = 2, rewardResourceBoxIds = [1] }],
            honors = [new MasterHonor { id = 1 }, new MasterHonor { id = 2 }],
            stamps = [.. people.Select(id => new MasterStamp { id = id, characterId1 = id, stampType = id < 15 ? MasterStamp.STAMP_ILLUST : MasterStamp.STAMP_TEXT })],
            configs =
            [
                new MasterConfig { configKey = MasterConfig.DATE_CHANGE_HOUR, value = "4" },
                new MasterConfig { configKey = MasterConfig.CONTINUE_COST, value = "100" },
                new MasterConfig { configKey = MasterConfig.OTHER_START_CARDS, value = string.Join(' ', people) },
            ],
            areas = [new MasterArea { id = 1 }],
            penlights = [new MasterPenlight { id = 1 }],
            avatarSkinColors = [new MasterAvatarSkinColor { id = 1, colorCode = "#ffddcc" }],
            ngWords = [new MasterNGWord { id = 1, word = "mud" }, new MasterNGWord { id = 2, word = "" }],
            masterLessonRewards = [],
            virtualShops = [],
        };
        // Comes last because it spreads the cards, rarities, levels, configs and boxes made above
        // into longer lists. It also relies on costume 11 and on conditions 1 and 2.
        AddShops(tables);
        return tables;
    }

    /// <summary>
    /// Both costumes are of the default type and belong to character 1; they differ in id and part,
    /// 11 for the head and 12 for the body.
    /// </summary>
    private static MasterCostume3D Costume(int id, string part) =>
        new() { id = id, characterId = 1, partType = part, costume3dType = MasterCostume3D.COSTUME3D_TYPE_DEFAULT };

    /// <summary>
    /// The model takes its costume's id as its own, so one number finds both. Its unit is the same
    /// as that of the only gameCharacterUnits row.
    /// </summary>
    private static MasterCostume3DModel Model(int costume) => new() { id = costume, costume3dId = costume, unit = UnitNames.Vokari };

    /// <summary>
    /// Charts of the one song differ only in id, difficulty and lock. The default condition, 1, is
    /// of type none, so a chart is open unless it names another, as master does with 2. Play level
    /// 7 must have a row in playLevelScores, which is why it is the same number there.
    /// </summary>
    private static MasterMusicDifficulty Chart(int id, string difficulty, int releaseCondition = 1) => new()
    {
        id = id, musicId = 1, musicDifficulty = difficulty, playLevel = 7, noteCount = NoteCount, releaseConditionId = releaseCondition,
    };

    /// <summary>
    /// The exp is a total from the beginning, not the step from the level before: level 1 needs 0,
    /// level 2 needs 150 and level 3 needs 300. Level 1 must stay at 0 for a new player to have a
    /// level at all.
    /// </summary>
    private static MasterLevel Level(string type, int level) => new() { levelType = type, level = level, totalExp = (level - 1) * 150 };

    /// <summary>
    /// A box with a single thing in it. The defaults suit a purpose with only one box, whose thing
    /// has id 1 or needs none, as with coins. A second box of a purpose must name its id: the
    /// missions' box 2 gives honor 2, while their box 1 gives 70 coins.
    /// </summary>
    private static MasterResourceBox Box(string purpose, string type, int quantity, int id = 1, int resource = 1) => new()
    {
        resourceBoxPurpose = purpose,
        id = id,
        details = [new ResourceBoxDetail { resourceType = type, resourceId = resource, resourceQuantity = quantity }],
    };
}
