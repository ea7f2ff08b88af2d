/*
 * Holds the power range for matching, read from the master configuration, or the built-in values
 * while master data is not valid.
 */
namespace Velmo.Multiplay;

/// <summary>Which decks a room by power takes: so much below and above the first one, and more the longer it waits.</summary>
internal sealed class MatchLogicInfo
{
    public int InitMinRange { get; private init; } = 1000;

    public int InitMaxRange { get; private init; } = 1000;

    public int UpperScaleValue { get; private init; } = 1000;

    public int LowerScaleValue { get; private init; } = 1000;

    /// <summary>
    /// The configuration gives thousandths of a second: 5000 becomes 5.
    /// </summary>
    public float ScaleUpSecond { get; private init; } = 1;

    public static MatchLogicInfo Create() => !MasterDataManager.Instance.IsValid ? new MatchLogicInfo() : new MatchLogicInfo
    {
        InitMaxRange = Read(MasterConfig.MULTI_LIVE_POWER_RANGE_UPPER_LIMIT_INIT),
        InitMinRange = Read(MasterConfig.MULTI_LIVE_POWER_RANGE_LOWER_LIMIT_INIT),
        UpperScaleValue = Read(MasterConfig.MULTI_LIVE_POWER_RANGE_UPPER_LIMIT_SPREAD),
        LowerScaleValue = Read(MasterConfig.MULTI_LIVE_POWER_RANGE_LOWER_LIMIT_SPREAD),
        ScaleUpSecond = Read(MasterConfig.MULTI_LIVE_POWER_RANGE_SPREAD_SECOND) / 1000f,
    };

    /// <summary>
    /// A missing or unreadable entry gives 0 and not the built-in 1000, which applies only without
    /// valid master data.
    /// </summary>
    private static int Read(string key) => int.TryParse(GameContext.MasterConfig(key), out int value) ? value : 0;
}
