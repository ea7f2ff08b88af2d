namespace Velmo.Server;

/// <summary>The game's days begin at an hour of the tables, on the clock of its home.</summary>
internal static class GameDay
{
    /// <summary>Whether this is another day than that of an earlier time. One that lies more than a day ahead comes from a clock that was wrong.</summary>
    public static bool HasBegunSince(long earlier, long now, CachedMaserDataAll tables) => (Of(earlier, tables) - Of(now, tables)) is not (0 or 1);

    public static int Of(long time, CachedMaserDataAll tables) => Calendar.DayOf(time - Config.Number(tables, MasterConfig.DATE_CHANGE_HOUR) * 3_600_000L);
}
