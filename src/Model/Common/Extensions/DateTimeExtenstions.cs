/*
 * Formats dates for display by passing a fixed pattern to one shared helper. No time zone is
 * converted: the text shows the clock values that the DateTime already holds.
 */
using System.Globalization;

namespace Velmo.Extensions;

public enum DateTimeFormatType
{
    GameTime = 0,
    GameTimeAndSecond = 1,
}

/// <summary>Dates as the game shows them.</summary>
public static class DateTimeExtenstions
{
    public static string ToDisplayString(this DateTime dateTime, DateTimeFormatType format = DateTimeFormatType.GameTime)
    {
        // Any format other than GameTimeAndSecond leaves the seconds out: 9:05:07 ends in "09:05"
        // or "09:05:07".
        return Show(dateTime, format == DateTimeFormatType.GameTimeAndSecond ? "yyyy/MM/dd HH:mm:ss" : "yyyy/MM/dd HH:mm");
    }

    public static string ToMonthAndDayString(this DateTime dateTime) => Show(dateTime, "MM/dd");

    public static string ToHourAndMinuteString(this DateTime dateTime) => Show(dateTime, "HH:mm");

    public static string ToYearString(this DateTime dateTime) => Show(dateTime, "yyyy");

    public static string ToMonthString(this DateTime dateTime) => Show(dateTime, "MM");

    public static string ToDayString(this DateTime dateTime) => Show(dateTime, "dd");

    public static string ToHourString(this DateTime dateTime) => Show(dateTime, "HH");

    public static string ToMinuteString(this DateTime dateTime) => Show(dateTime, "mm");

    public static string ToSecondString(this DateTime dateTime) => Show(dateTime, "ss");

    /// <summary>
    /// In a pattern, "/" and ":" stand for the culture's own separators, and the year follows its
    /// calendar; the invariant culture keeps both fixed.
    /// </summary>
    private static string Show(DateTime dateTime, string pattern) => dateTime.ToString(pattern, CultureInfo.InvariantCulture);
}
