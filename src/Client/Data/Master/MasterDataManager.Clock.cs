namespace Velmo;

/// <summary>The server's clock, which <see cref="TimeUtility"/> carries on.</summary>
public sealed partial class MasterDataManager
{
    private const long ServerZone = 32_400_000;

    /// <summary>When the game's next day begins, which brings new gifts, challenges and the draw of the day.</summary>
    public long NextGameDay
    {
        get
        {
            DateTime now = TimeUtility.GetCurrentTime(), change = now.Date.AddHours(GetMasterConfigToInt(MasterConfig.DATE_CHANGE_HOUR));
            return Dates.OfServer(change > now ? change : change.AddDays(1));
        }
    }

    public long GameDayStart => NextGameDay - (long)TimeSpan.FromDays(1).TotalMilliseconds;

    /// <summary>Sets the game's clock by a reply of this moment.</summary>
    public void SaveSystemData(SystemResponse systemResponse) => GameContext.ServerClock = GameContext.ServerClock with
    {
        LastGotServerDate = systemResponse.serverDate,
        ApplicationTimeAtLastGotServerDate = GameContext.RealTime(),
        BaseUtcOffset = ServerZone,
    };

    /// <summary>The day of the game changes as seen from this login.</summary>
    public void SaveLoginDate(SystemResponse systemResponse) =>
        GameContext.ServerClock = GameContext.ServerClock with { LoginServerDate = systemResponse.serverDate };
}
