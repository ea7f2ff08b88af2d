/*
 * Builds a small set of master data in memory for lookups to search. Tables refer to each other by
 * id, as in character 3, which stamps, 2D characters, ranks, missions and challenge lives all
 * point to. Many rows are there for an edge case, such as a missing partner, a doubled match or a
 * period that ends at the present moment. Changing one id or unit can therefore alter the result
 * of lookups in several tables, so follow its references first.
 */
namespace Velmo.Client.Tests;

public sealed partial class LookupTests
{
    /// <summary>
    /// Each call makes new rows, with periods set around now. At that moment live mission period 1
    /// reaches its end while 2 and 3 begin, which tests both limits. Costume 3 runs from 122000 to
    /// 050100, so its start is greater than its end and the span crosses New Year; it overlaps
    /// costume 2 of the same group in April. Stamp 4 names character 3 twice and a character 9 that
    /// has no row. A table's key need not be the row's id: gameCharacterUnits is keyed by 3 and a
    /// unit, yet its row has id 5.
    /// </summary>
    private static CachedMaserDataAll Create(long now) => new()
    {
        gameCharacters = new() { [3] = new() { id = 3, unit = "mastnine" }, [2] = new() { id = 2, unit = "none" }, [1] = new() { id = 1, unit = "vokari" } },
        stamps = new() { [4] = new() { id = 4, characterId1 = 3, characterId2 = 3, characterId4 = 1, characterId5 = 9 } },
        character2ds = new()
        {
            [7] = new() { id = 7, characterType = "game_character", characterId = 3, unit = "vokari" },
            [8] = new() { id = 8, characterType = "game_character", characterId = 3, unit = "mastnine" },
        },
        gameCharacterUnits = new() { [3] = new() { [UnitType.mastnine] = new() { id = 5 } } },
        systemLive2ds = new() { [(3, UnitType.mastnine)] = [new() { id = 6 }] },
        areaItemLevels = new() { [1] = [new() { level = 1 }, new() { level = 2 }] },
        areaPlaylists = new() { [1] = new() { id = 1, areaId = 3 }, [2] = new() { id = 2, areaId = 4 } },
        facilities = new() { [3] = new() { id = 3, facilityType = "shop" } },
        unitStories = new()
        {
            ["vokari"] = new() { chapters = [new(), new() { episodes = [new() { id = 4 }] }] },
            ["mastnine"] = new(),
            ["fernhouse"] = new() { chapters = [new() { episodes = [new() { id = 5 }] }] },
        },
        specialStories = new() { [1] = new(), [2] = new() { episodes = [new() { id = 5 }] } },
        episodeCharacters = new() { [StoryType.card_story] = new() { [5] = [new() { id = 2 }, new() { id = 1 }] } },
        tips =
        [
            new() { id = 1, assetbundleName = "comic" }, new() { id = 2, description = "a", fromUserRank = 10, toUserRank = 10 },
            new() { id = 3, description = "a", assetbundleName = "b" }, new() { id = 4 },
        ],
        costume2ds = new()
        {
            [1] =
            [
                new() { id = 1, costume2dGroupId = 4, fromMmddhh = "010100", toMmddhh = "123123" },
                new() { id = 2, costume2dGroupId = 5, fromMmddhh = "040100", toMmddhh = "041500" },
                new() { id = 3, costume2dGroupId = 5, fromMmddhh = "122000", toMmddhh = "050100" },
            ],
        },
        costume3ds = new()
        {
            [2] = new() { id = 2, costume3dGroupId = 5, characterId = 1, partType = "body" },
            [3] = new() { id = 3, costume3dGroupId = 5, characterId = 1, partType = "head" },
            [4] = new() { id = 4, costume3dGroupId = 5, characterId = 1, partType = "body", colorId = 8 },
        },
        costume3dModels = new() { [1] = [new() { id = 2, unit = "mastnine" }] },
        cardCostume3ds = [new() { cardId = 9, costume3dId = 6 }, new() { cardId = 9, costume3dId = 7 }],
        levels = new() { ["user"] = new() { [1] = new() { id = 21 }, [2] = new() { id = 22 } } },
        characterRanks = new() { [5] = new() { id = 5, characterId = 3, characterRank = 2 } },
        playLevelScores = new()
        {
            [7] = new() { ["multi_private"] = new() { s = 1 } }, [8] = new() { ["multi_open"] = new() { s = 2 }, ["multi_private"] = new() { s = 3 } },
        },
        ingameComboScoreFactors = [new(50, 1), new(100, 1.1f)],
        ingameJudgeFrames = [new(1, new() { id = 1 }), new(2, new() { id = 2, NoteType = JudgeFrameType.Flick }), new(3, new() { id = 3, NoteType = JudgeFrameType.Flick })],
        configs = new() { ["spaced"] = new() { value = " 42" }, ["half"] = new() { value = "4.5" } },
        resourceBoxes = new() { ["gift"] = new() { [2] = new() { id = 2 } } },
        shops = new() { [1] = new() { id = 1, shopType = "movie", areaId = 8 }, [2] = new() { id = 2, shopType = "music", areaId = 9 } },
        shopItems = new() { [1] = [new() { id = 4 }], [2] = [new() { id = 5 }] },
        jewelBehaviors = new() { [2] = new() { id = 2, jewelBehaviorType = "obtain_virtual_coin" }, [3] = new() { id = 3, jewelBehaviorType = "obtain_virtual_coin" } },
        materials = new() { [3] = new() { id = 3, materialType = "star" }, [2] = new() { id = 2 }, [1] = new() { id = 1, materialType = "star" } },
        characterMissions = new() { [2] = new() { id = 2, characterId = 3 }, [1] = new() { id = 1, characterId = 3 } },
        liveMissions = new() { [6] = new() { id = 6, liveMissionPeriodId = 1 } },
        liveMissionPeriods = new()
        {
            [1] = new() { id = 1, startAt = now - 5, endAt = now }, [2] = new() { id = 2, startAt = now, endAt = now + 5 }, [3] = new() { id = 3, startAt = now, endAt = now + 5 },
        },
        liveMissionPasses = new() { [1] = new() { id = 1, liveMissionPeriodId = 1, character3dId1 = 1, character3dId2 = 1 } },
        character3ds = new() { [1] = new() { id = 1 } },
        loginBonuses = new() { [1] = new() { id = 1 }, [2] = new() { id = 2 } },
        beginnerLoginBonuses = new() { [1] = new() { id = 1 }, [3] = new() { id = 3 } },
        limitedLoginBonuses = new()
        {
            [1] = new() { id = 1, startAt = now, endAt = now + 5 }, [2] = new() { id = 2, startAt = now - 5, endAt = now }, [3] = new() { id = 3, startAt = now - 5, endAt = now + 5 },
        },
        loginBonusLive2ds = new() { [2] = new() { id = 2, characterId = 3, unit = "mastnine" } },
        challengeLiveDecks = new() { [3] = [new() { releaseConditionId = 1 }, new() { releaseConditionId = 2 }] },
        releaseConditions = new() { [1] = new() { id = 1 }, [2] = new() { id = 2, releaseConditionTypeLevel = 20 } },
        challengeLiveStages = new() { [3] = [new() { id = 7, rank = 1 }, new() { id = 8, rank = 2 }] },
        challengeLiveStageExs = new() { [3] = [new() { id = 1, fromRank = 1, toRank = 10 }, new() { id = 2, fromRank = 11, toRank = 20 }] },
        challengeLiveHighScoreRewards = new() { [3] = [new() { id = 7 }, new() { id = 6 }] },
        virtualShopItems = new() { [4] = new() { id = 4 } },
        penlightColors = new() { [1] = new() { id = 1, unit = "vokari" }, [2] = new() { id = 2, unit = "mastnine" } },
    };
}
