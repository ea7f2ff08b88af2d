namespace Velmo.Server;

/// <summary>The game's days begin at an hour of the tables, on the clock of its home.</summary>
internal static class GameDay
{
    private const int HoursAheadOfUtc = 9;

    public static long Of(long time, CachedMaserDataAll tables)
    {
        long hours = time / 3_600_000 + HoursAheadOfUtc - Config.Number(tables, MasterConfig.DATE_CHANGE_HOUR);
        return hours / 24;
    }
}
