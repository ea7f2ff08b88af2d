namespace Velmo.Server;

/// <summary>The game's days begin at an hour of the tables, on the clock of its home.</summary>
internal static class GameDay
{
    public static int Of(long time, CachedMaserDataAll tables) => Calendar.DayOf(time - Config.Number(tables, MasterConfig.DATE_CHANGE_HOUR) * 3_600_000L);
}
