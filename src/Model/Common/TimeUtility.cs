using System.Globalization;
using Kt;

namespace Velmo;

/// <summary>
/// The game's time: the server's, carried on by the real time that has passed here, never by this machine's clock.
/// Time stamps are milliseconds since 1970 in UTC; dates show the wall clock of the server's zone.
/// </summary>
public static class TimeUtility
{
    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    private static readonly long firstSecond = -UNIX_EPOCH.Ticks / TimeSpan.TicksPerSecond;
    private static readonly long lastSecond = (DateTime.MaxValue.Ticks - UNIX_EPOCH.Ticks) / TimeSpan.TicksPerSecond;

    public static long GetCurrentTimestamp()
    {
        ServerClock clock = GameContext.ServerClock;
        double seconds = GameContext.RealTime() - clock.ApplicationTimeAtLastGotServerDate;

        // By way of whole microseconds: 360000.123 s times 1000 is 360000122.99999994.
        return clock.LastGotServerDate + (long)Math.Round(seconds * 1_000_000) / 1000;
    }

    public static DateTime GetCurrentTime() => TimestampToDateTime(GetCurrentTimestamp());

    public static DateTime TimestampToDateTime(long timestamp) => UnixTimeToDateTime(timestamp);

    public static DateTime TimestampToDateTime(ulong timestamp) => UnixTimeToDateTime((long)Math.Min(timestamp, long.MaxValue));

    /// <summary>The date of a time stamp to the second, or the nearest date that the calendar holds.</summary>
    public static DateTime UnixTimeToDateTime(long unixTime)
    {
        long? offset = GameContext.ServerClock.BaseUtcOffset;
        Int128 seconds = ((Int128)unixTime + (offset ?? 0)) / 1000;
        DateTime date = UNIX_EPOCH.AddSeconds((long)Int128.Clamp(seconds, firstSecond, lastSecond));
        return offset.HasValue ? date : TimeZoneInfo.ConvertTimeFromUtc(date, GameContext.LocalZone);
    }

    public static long DateTimeToTimestamp(DateTime dateTime) => DateTimeToUnixTime(dateTime);

    public static long DateTimeToUnixTime(DateTime dateTime)
    {
        DateTime epoch = TimeZoneInfo.ConvertTimeFromUtc(UNIX_EPOCH, GameContext.LocalZone);
        return (dateTime - epoch).Ticks / TimeSpan.TicksPerMillisecond;
    }

    public static bool IsPassedCurrentTime(long passedAt) => IsPassedTime(GetCurrentTimestamp(), passedAt);

    public static bool IsPassedTime(long checkAt, long passedAt) => checkAt >= passedAt;

    public static bool IsWithinCurrentTime(long startAt, long endAt) => IsWithinTime(GetCurrentTimestamp(), startAt, endAt);

    public static bool IsWithinTime(long checkAt, long startAt, long endAt) => startAt <= checkAt && checkAt < endAt;

    /// <summary>Whether a time lies in a window that stays open when it has no end.</summary>
    public static bool IsWithinTime(long checkAt, long startAt, long? endAt) => startAt <= checkAt && (endAt == null || checkAt < endAt);

    /// <summary>
    /// Whether a time lies in a window that comes every year, told as month, day and hour ("122000" is 20 December, 0:00).
    /// One that starts later than it ends goes on across New Year.
    /// </summary>
    public static bool IsWithinTime(long timestamp, string fromMMDDHH, string toMMDDHH)
    {
        // All three in one leap year, so that a window may name 29 February.
        const int anyLeapYear = 2000;
        DateTime from = ToDateTime(fromMMDDHH, anyLeapYear);
        DateTime to = ToDateTime(toMMDDHH, anyLeapYear);
        if (from == default || to == default) return false;

        DateTime time = TimestampToDateTime(timestamp);
        time = new DateTime(anyLeapYear, time.Month, time.Day, time.Hour, 0, 0);
        return from <= to ? from <= time && time < to : from <= time || time < to;
    }

    public static long TimestampToSec(long timestamp) => timestamp / 1000;

    public static long TimestampToMinute(long timestamp) => timestamp / 60_000;

    public static long TimestampToHour(long timestamp) => TimestampToMinute(timestamp) / 60;

    public static long TimestampToDay(long timestamp) => TimestampToHour(timestamp) / 24;

    public static long TimestampToWeek(long timestamp) => TimestampToDay(timestamp) / 7;

    public static long ExtractTimestampSec(long timestamp) => TimestampToSec(timestamp) - TimestampToMinute(timestamp) * 60;

    public static long ExtractTimestampMinute(long timestamp) => TimestampToMinute(timestamp) % 60;

    public static long ExtractTimestampHour(long timestamp) => TimestampToHour(timestamp) % 24;

    public static long ExtractTimestampWeek(long timestamp) => TimestampToWeek(timestamp) % 7;

    /// <summary>Month and day, such as "4/5", and on request the day of the week right behind.</summary>
    public static string TimestampToDateString(long timeStamp, bool isWithDayOfWeek = false)
    {
        DateTime date = TimestampToDateTime(timeStamp);
        string text = string.Create(CultureInfo.InvariantCulture, $"{date.Month}/{date.Day}");
        return isWithDayOfWeek ? text + GameContext.Wording(DayOfWeekKey(date.DayOfWeek)) : text;
    }

    public static string TimestampToHourMinuteString(long timeStamp) => TimestampToDateTime(timeStamp).ToHourAndMinuteString();

    /// <summary>The date in this year of a text such as "122000". A wrong text is logged and gives the zero date.</summary>
    public static DateTime ConvertMMDDHHtoDateTime(string mmddhh) => ToDateTime(mmddhh, GetCurrentTime().Year);

    /// <summary>Whether the daily reset has passed since the last login.</summary>
    public static bool IsDateChange()
    {
        int resetHour = GetResetHour();
        DateTime now = GetCurrentTime();
        DateTime lastReset = now.Date.AddHours(resetHour);
        if (now < lastReset) lastReset = lastReset.AddDays(-1);
        return lastReset > TimestampToDateTime(GameContext.ServerClock.LoginServerDate);
    }

    private static int GetResetHour()
    {
        string? text = GameContext.MasterConfig("date_change_hour");
        if (!int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int hour)) return 0;
        if (hour is >= 0 and <= 23) return hour;
        LogUtility.LogError("date_change_hour is {0}, not an hour of the day", hour);
        return 0;
    }

    private static DateTime ToDateTime(string mmddhh, int year)
    {
        try
        {
            return new DateTime(year, Pair(0), Pair(2), Pair(4), 0, 0);
        }
        catch (ArgumentOutOfRangeException exception)
        {
            LogUtility.LogException(exception);
            return default;
        }

        int Pair(int start)
        {
            return int.TryParse(mmddhh.AsSpan(start, 2), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;
        }
    }

    private static string DayOfWeekKey(DayOfWeek day) => day switch
    {
        DayOfWeek.Sunday => "WORD_WEEK_SUN",
        DayOfWeek.Monday => "WORD_WEEK_MON",
        DayOfWeek.Tuesday => "WORD_WEEK_TUE",
        DayOfWeek.Wednesday => "WORD_WEEK_WED",
        DayOfWeek.Thursday => "WORD_WEEK_THU",
        DayOfWeek.Friday => "WORD_WEEK_FRI",
        _ => "WORD_WEEK_SAT",
    };
}
