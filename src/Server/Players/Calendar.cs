namespace Velmo.Server;

/// <summary>Days, weeks and months as the shops count them: they begin at midnight on the clock of the game's home, weeks on Mondays.</summary>
internal static class Calendar
{
    private const int MondayBefore1970 = 3;

    private static readonly TimeSpan HomeOffset = TimeSpan.FromHours(9);

    public static int DayOf(long time) => (int)((time + (long)HomeOffset.TotalMilliseconds) / (long)TimeSpan.FromDays(1).TotalMilliseconds);

    /// <returns>Its first moment, by the number that <see cref="CycleOf"/> tells.</returns>
    public static long StartOfWeek(int week) => (week * 7L - MondayBefore1970) * (long)TimeSpan.FromDays(1).TotalMilliseconds - (long)HomeOffset.TotalMilliseconds;

    /// <returns>A number that grows whenever a stock is filled up again; always 0 for one that never is.</returns>
    public static int CycleOf(string? refreshCycle, long time)
    {
        DateTimeOffset date = DateTimeOffset.FromUnixTimeMilliseconds(time).ToOffset(HomeOffset);
        return refreshCycle switch
        {
            MasterMaterialExchange.REFRESH_CYCLE_WEEKLY => (DayOf(time) + MondayBefore1970) / 7,
            MasterMaterialExchange.REFRESH_CYCLE_MONTHLY => date.Year * 12 + date.Month,
            _ => 0,
        };
    }
}
