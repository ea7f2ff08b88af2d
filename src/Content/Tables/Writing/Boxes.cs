/*
 * Collects boxes while the tables are written and gives out their numbers. Add reuses a known box
 * or numbers a new one and passes it to Put, which builds the row with its details; callers with a
 * number of their own use Put directly. Numbers count within a purpose, so it takes both to name a
 * box. PurposeOf ties row types to purposes for Shorthand, which makes boxes, and for TableCheck,
 * which looks them up.
 */
namespace Velmo.Content;

/// <summary>The boxes in which everything is handed out. Rows name them by number; equal contents share one.</summary>
internal sealed class Boxes
{
    /// <summary>
    /// In the order of adding, whether through Add or Put.
    /// </summary>
    private readonly List<MasterResourceBox> boxes = [];
    /// <summary>
    /// Holds only boxes from Add. The contents are the joined texts of the amounts, so the same
    /// amounts in another order make another box.
    /// </summary>
    private readonly Dictionary<(string Purpose, string Contents), int> known = [];

    /// <summary>
    /// A new array each time, without boxes that are added later: MasterTables takes it after the
    /// tables are written and before TableCheck runs.
    /// </summary>
    public MasterResourceBox[] All => [.. boxes];

    /// <returns>The number of the box among those of its purpose.</returns>
    public int Add(string purpose, params Amount[] contents)
    {
        (string, string) key = (purpose, string.Join(',', contents));
        if (known.TryGetValue(key, out int id)) return id;
        // The first contents of a purpose get 1, different ones 2, and the first again 1 from the
        // lookup above; another purpose starts at 1 again. Boxes from Put don't count here.
        id = known.Keys.Count(other => other.Purpose == purpose) + 1;
        known.Add(key, id);
        Put(purpose, id, contents);
        return id;
    }

    /// <summary>A box whose number says what it is for.</summary>
    public void Put(string purpose, int id, params Amount[] contents) => boxes.Add(new MasterResourceBox
    {
        resourceBoxPurpose = purpose,
        id = id,
        resourceBoxType = MasterResourceBox.VIEW_TYPE_EXPAND,
        details =
        [
            .. contents.Select((amount, i) => new ResourceBoxDetail
            {
                resourceBoxPurpose = purpose,
                resourceBoxId = id,
                seq = i + 1,
                resourceType = amount.Type,
                resourceId = amount.Id,
                resourceLevel = amount.Level,
                resourceQuantity = amount.Quantity,
            }),
        ],
    });

    /// <summary>
    /// The pair must exist, as it does after Add in Shorthand; otherwise the result is null despite
    /// its type.
    /// </summary>
    public MasterResourceBox Find(string purpose, int id) => boxes.Find(box => box.resourceBoxPurpose == purpose && box.id == id)!;

    /// <summary>The purpose of the boxes that rows of a kind name; none when they name no boxes.</summary>
    public static string? PurposeOf(Type row) => row.Name switch
    {
        nameof(MasterCardExchangeResource) => MasterResourceBox.PURPOSE_CARD_EXCHANGE_RESOURCE,
        nameof(MasterCharacterRank) => MasterResourceBox.PURPOSE_CHARACTER_RANK_REWARD,
        nameof(MasterCardEpisode) or nameof(MasterUnitStoryEpisode) or nameof(MasterSpecialStoryEpisode) =>
            MasterResourceBox.PURPOSE_EPISODE_REWARD,
        nameof(MasterMasterLessonReward) => MasterResourceBox.PURPOSE_MASTER_LESSON_REWARD,
        nameof(MasterMaterialExchange) => MasterResourceBox.PURPOSE_MATERIAL_EXCHANGE,
        nameof(MasterShopItem) => MasterResourceBox.PURPOSE_SHOP_ITEM,
        nameof(BeginnerMissionsReward) or nameof(NormalMissionReward) or nameof(MasterMissionReward) =>
            MasterResourceBox.PURPOSE_MISSION_REWARD,
        nameof(MasterGachaCeilExchange) => MasterResourceBox.PURPOSE_GACHA_CEIL_EXCHANGE,
        nameof(MasterChallengeLiveStage) => MasterResourceBox.PURPOSE_CHALLENGE_LIVE_STAGE,
        nameof(MasterChallengeLiveStageEx) => MasterResourceBox.PURPOSE_CHALLENGE_LIVE_STAGE_EX,
        nameof(MasterChallengeLiveHighScoreReward) => MasterResourceBox.PURPOSE_CHALLENGE_HIGH_SCORE,
        nameof(MasterVirtualLiveReward) => MasterResourceBox.PURPOSE_VIRTUAL_LIVE_REWARD,
        nameof(MasterVirtualShopItem) => MasterResourceBox.PURPOSE_VIRTUAL_SHOP_ITEM,
        nameof(MasterMusicAchievement) => MasterResourceBox.PURPOSE_MUSIC_ACHIEVEMENT,
        nameof(MasterLoginBonus) or nameof(MasterBeginnerLoginBonus) or nameof(LimitedLoginBonusDetail) =>
            MasterResourceBox.PURPOSE_LOGIN_BONUS,
        nameof(MasterPlayerRankReward) or nameof(MasterLumaricPath) => MasterResourceBox.PURPOSE_GIFT_DETAIL,
        _ => null,
    };
}
