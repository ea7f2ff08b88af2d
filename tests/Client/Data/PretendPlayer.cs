/*
 * Fills the master data and user data managers directly, for tests that need a player but no
 * server. Enter replaces only the tables and user values it names and leaves others as they are,
 * so both managers must be there before it is called.
 */
namespace Velmo.Client.Tests;

/// <summary>A player and a few master data, without a server.</summary>
internal static class PretendPlayer
{
    public static void Enter()
    {
        CachedMaserDataAll data = MasterDataManager.Instance.Data;
        data.configs = new Dictionary<string, MasterConfig>
        {
            [MasterConfig.BOOST_RECOVERY_MAX_COUNT] = new() { value = "10" },
            [MasterConfig.BOOST_RECOVERY_SECOND] = new() { value = "1800" },
            ["continue_cost"] = new() { value = "50" },
        };
        // Level n begins at (n - 1) * 100 points. Rank 27 begins at 2,600 and rank 28 at 2,700, so
        // the player's 2,662 points below agree with the rank.
        data.levels = new Dictionary<string, Dictionary<int, MasterLevel>>
        {
            [MasterLevel.LEVEL_TYPE_USER] = Enumerable.Range(1, 100).ToDictionary(it => it, it => new MasterLevel { level = it, totalExp = (it - 1) * 100 }),
        };
        data.materials = new Dictionary<int, MasterMaterial> { [1] = new() { id = 1, name = "Lamp wick" } };
        data.boostItems = new Dictionary<int, MasterBoostItem> { [1] = new() { id = 1, name = "Honey Cell" } };
        data.tips =
        [
            new MasterTip { id = 1, description = "A flick counts whichever way your finger leaves.\nOnly the arrows want it their way." },
            new MasterTip { id = 2, description = "Boosts come back while you rest, one every half an hour." },
        ];

        // The recovery time lies 1,031.5 seconds back, within the 1800 configured above. The
        // subtraction is unsigned, so the clock must already stand beyond 1,031,500 milliseconds.
        UserDataManager.Instance.information = new UserInformation
        {
            userGamedata = new UserGamedata
            {
                name = "Pebble", rank = 27, totalExp = 2662,
                chargedCurrency = new UserGamedata.ChargedCurrency { free = 4250 },
                boost = new UserGamedata.Boost { recoveryAt = (ulong)TimeUtility.GetCurrentTimestamp() - 1_031_500 },
            },
        };
        // Less than the maximum of 10 set above, so there is still boost to recover.
        UserDataManager.Instance.CurrentBoost = 7;
    }
}
