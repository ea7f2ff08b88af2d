/*
 * Replaces the data of the shared MasterDataManager with a few small tables, whose rows for
 * judgement factors and windows are built by Factors and Windows. LiveTest calls Load before
 * LiveConfig.LoadMasterConfig, and whatever reads the tables needs it to have run.
 */
namespace Velmo.Client.Tests;

/// <summary>Master data that make lives easy to reckon: all windows are 2.5, 5, 7 and 7.5 frames wide on both sides.</summary>
internal static class LiveTables
{
    public static void Load() => MasterDataManager.Instance.Data = new CachedMaserDataAll
    {
        ingameJudgeFrames = [.. Enum.GetValues<JudgeFrameType>().Where(static type => type != JudgeFrameType.Undefined).Select(Windows)],
        ingameNotes = new()
        {
            [1] = new() { ingameNoteType = "normal", scoreCoefficient = 1, damageBad = 50, damageMiss = 80 },
            [2] = new() { ingameNoteType = "long", scoreCoefficient = 1, damageBad = 50, damageMiss = 80 },
            [3] = new() { ingameNoteType = "long_combo_auto", scoreCoefficient = 0.1f, damageMiss = 40 },
        },
        ingameNoteJudges = Factors(("perfect", 1), ("great", 0.8f), ("good", 0.5f), ("bad", 0), ("miss", 0), ("dead", 0.1f)),
        ingameComboScoreFactors = [],
        configs = new() { ["continue_cost"] = new() { configKey = "continue_cost", value = "50" } },
    };

    /// <summary>
    /// The ids come from the order of the arguments, counted from 0: "perfect" gets 0 and "dead"
    /// gets 5. Moving a pair changes its id.
    /// </summary>
    private static Dictionary<int, MasterIngameNoteJudges> Factors(params (string Name, float Factor)[] rows) => rows
        .Select(static (row, id) => new MasterIngameNoteJudges { id = id, ingameNoteJadgeType = row.Name, scoreCoefficient = row.Factor })
        .ToDictionary(static row => row.id);

    /// <summary>
    /// The entry is keyed by the number of the type, while the row itself carries the type's name
    /// as text.
    /// </summary>
    private static KeyValuePair<int, MasterIngameJudgeFrame> Windows(JudgeFrameType type)
    {
        var row = new MasterIngameJudgeFrame
        {
            ingameNoteType = type.ToString(), perfectBefore = 2.5f, perfectAfter = 2.5f, greatBefore = 5, greatAfter = 5,
            goodBefore = 7, goodAfter = 7, badBefore = 7.5f, badAfter = 7.5f,
        };
        // These rows are made in code and not read by a deserializer, so the step that follows
        // reading is called by hand.
        row.OnAfterDeserialize();
        return new((int)type, row);
    }
}
