/*
 * Tells by which columns the rows of a table are told apart: those listed in Special, or else
 * "id".
 */
using System.Collections;

namespace Velmo.Content;

/// <summary>Columns that are never empty and never the same twice.</summary>
internal static class Keys
{
    /// <summary>
    /// Each inner array is one key, and its columns count together. In "musicDifficulties" the id
    /// is unique by itself, and so is the pair of song and difficulty, though a song may recur.
    /// </summary>
    private static readonly Dictionary<string, string[][]> Special = new()
    {
        ["unitProfiles"] = [["unit"]],
        ["unitStories"] = [["unit"]],
        ["cardRarities"] = [["rarity"]],
        ["cardExchangeResources"] = [["cardRarity", "seq"]],
        ["cardCostume3ds"] = [["cardId", "costume3dId"]],
        ["configs"] = [["configKey"]],
        ["wordings"] = [["wordingKey"]],
        ["musicTags"] = [["musicTag", "musicId"]],
        ["musicDifficulties"] = [["id"], ["musicId", "musicDifficulty"]],
        ["ingamePlayLevels"] = [["playLevel"]],
        ["ingameCutins"] = [["id"], ["musicDifficulty"]],
        ["playLevelScores"] = [["playLevel", "liveType"]],
        ["levels"] = [["id"], ["levelType", "level"]],
        ["areaItemLevels"] = [["areaItemId", "level"]],
        ["masterLessons"] = [["cardRarity", "masterRank"]],
        ["characterProfiles"] = [["characterId"]],
        ["characterRanks"] = [["id"], ["characterId", "characterRank"]],
        ["challengeLiveCharacters"] = [["id"], ["characterId"]],
        ["boosts"] = [["id"], ["costBoost"]],
        ["gachaCeilItems"] = [["id"], ["gachaId"]],
        ["resourceBoxes"] = [["id", "resourceBoxPurpose"]],
    };

    /// <summary>
    /// A listed table has its keys even without rows; an unlisted one without rows has none.
    /// </summary>
    public static string[][] Of(string table, IList rows) =>
        Special.TryGetValue(table, out string[][]? keys) ? keys : rows.Count == 0 ? [] : [["id"]];
}
