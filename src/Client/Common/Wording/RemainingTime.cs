using System.Globalization;

namespace Velmo;

/// <summary>Tells in words how much time is left: days, then hours and minutes, then minutes.</summary>
public static class RemainingTime
{
    public static string Of(TimeSpan time) => time switch
    {
        { TotalDays: >= 2 } => Say("MSG_DAYS_LEFT", time.Days),
        { TotalDays: >= 1 } => Say("MSG_DAY_LEFT"),
        { TotalHours: >= 1 } => Say("MSG_HOURS_LEFT", time.Hours, time.Minutes),
        { Ticks: < 0 } => Say("MSG_NO_TIME_LEFT"),
        _ => Say("MSG_MINUTES_LEFT", Math.Max(1, time.Minutes)),
    };

    private static string Say(string key, params object[] values) => string.Format(CultureInfo.InvariantCulture, WordingManager.Get(key), values);
}
