using System.Globalization;
using Velmo.Extensions;

namespace Velmo;

/// <summary>Dates and times as players read them: in their own time zone, with a year only when it is another one.</summary>
public static class Dates
{
    private static readonly long first = DateTimeOffset.MinValue.ToUnixTimeMilliseconds(), last = DateTimeOffset.MaxValue.ToUnixTimeMilliseconds();

    /// <summary>What clocks show here now.</summary>
    public static DateTime Now => Here(TimeUtility.GetCurrentTimestamp());

    /// <summary>What clocks show here at a time stamp.</summary>
    public static DateTime Here(long timestamp) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTimeOffset.FromUnixTimeMilliseconds(Math.Clamp(timestamp, first, last)).UtcDateTime, GameContext.LocalZone);

    /// <summary>The time stamp of a time on the server's clock.</summary>
    public static long OfServer(DateTime time)
    {
        long now = TimeUtility.GetCurrentTimestamp();
        return now + (time - TimeUtility.TimestampToDateTime(now)).Ticks / TimeSpan.TicksPerMillisecond;
    }

    /// <summary>"Today", "Tomorrow", or the date.</summary>
    public static string NearDay(long timestamp) => (Here(timestamp).Date - Now.Date).Days switch
    {
        0 => WordingManager.Get("WORD_TODAY"),
        1 => WordingManager.Get("WORD_TOMORROW"),
        _ => Day(timestamp),
    };

    /// <summary>"1 Feb", or "1 Feb 2027".</summary>
    public static string Day(long timestamp)
    {
        DateTime date = Here(timestamp);
        return date.ToString(date.Year == Now.Year ? "d MMM" : "d MMM yyyy", CultureInfo.InvariantCulture);
    }

    /// <summary>"09:00".</summary>
    public static string Time(long timestamp) => Here(timestamp).ToHourAndMinuteString();

    /// <summary>"1 Feb, 09:00".</summary>
    public static string DayAndTime(long timestamp) => $"{Day(timestamp)}, {Time(timestamp)}";

    /// <summary>Tells when something ends. An end more than a year away concerns nobody.</summary>
    public static void ShowEnd(CustomText text, string key, long endAt)
    {
        if (Here(endAt) < Now.AddYears(1)) text.SetWordingText(key, DayAndTime(endAt));
        else text.Content = "";
    }
}
