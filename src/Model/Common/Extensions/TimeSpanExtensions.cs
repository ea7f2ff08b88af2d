/*
 * Picks the largest fitting unit by testing from days downwards, so the order of the checks
 * matters.
 */
using System.Globalization;

namespace Velmo.Extensions;

/// <summary>Remaining times as the game shows them.</summary>
public static class TimeSpanExtensions
{
    private static readonly TimeSpan dayTimeSpan = TimeSpan.FromDays(1);
    private static readonly TimeSpan hoursTimeSpan = TimeSpan.FromHours(1);
    private static readonly TimeSpan minutesTimeSpan = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan ticksTimeSpan = TimeSpan.Zero;

    public static string ToDisplayString(this TimeSpan time)
    {
        // Days are cut off, not rounded: 2 days and 23 hours show as 2.
        if (time > dayTimeSpan) return Show($"あと{time.Days}日");
        if (time > hoursTimeSpan) return Show($"あと{time.Hours:00}時間{time.Minutes:00}分");
        if (time > minutesTimeSpan) return Show($"あと{time.Minutes}分");
        return time < ticksTimeSpan ? "残り0秒" : "あと1分";
    }

    /// <summary>
    /// FormattableString delays the formatting, so the invariant culture applies and not the
    /// current one.
    /// </summary>
    private static string Show(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
