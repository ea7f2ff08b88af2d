/*
 * Checks time stamps, time windows, the daily reset and the texts shown for dates and durations.
 * Tests that need a clock make a PretendGame first, which fixes the server nine hours ahead of
 * UTC, and may then replace single parts of GameContext; its Dispose undoes those changes too.
 * Time stamps are milliseconds since 1970 in UTC, while the expected texts show the server's wall
 * clock.
 */
using Kt;
using Velmo.Extensions;

namespace Velmo.Model.Tests.Common;

public class TimeUtilityTests
{
    /// <summary>
    /// The time since the reply is added in milliseconds: 12.5 - 10.0 = 2.5 s gives 2,500. The last
    /// rows lie 100 hours on, where a float could only hold steps of 1/32 s and would lose the
    /// final digits.
    /// </summary>
    [Theory]
    [InlineData(10.0, 1_000_000)]
    [InlineData(12.5, 1_002_500)]
    [InlineData(360_010.123, 361_000_123)]
    [InlineData(360_010.007, 361_000_007)]
    public void The_server_clock_goes_on_with_real_time(double realTime, long expected)
    {
        using var game = new PretendGame();
        GameContext.ServerClock = new ServerClock { LastGotServerDate = 1_000_000, ApplicationTimeAtLastGotServerDate = 10.0 };
        GameContext.RealTime = () => realTime;
        Assert.Equal(expected, TimeUtility.GetCurrentTimestamp());
    }

    /// <summary>
    /// 1999 ms shows as one second, since the rest is cut and not rounded. Stamps beyond what
    /// DateTime can hold stop at its limits instead of throwing.
    /// </summary>
    [Theory]
    [InlineData(0, "1970/01/01 09:00:00")]
    [InlineData(1999, "1970/01/01 09:00:01")]
    [InlineData(long.MaxValue, "9999/12/31 23:59:59")]
    [InlineData(long.MinValue, "0001/01/01 00:00:00")]
    public void Dates_show_the_wall_clock_of_the_server(long timestamp, string expected)
    {
        using var game = new PretendGame();
        Assert.Equal(expected, TimeUtility.TimestampToDateTime(timestamp).ToDisplayString(DateTimeFormatType.GameTimeAndSecond));
    }

    [Fact]
    public void Before_the_first_reply_dates_are_local()
    {
        using var game = new PretendGame();
        // A clock without any server date makes the local zone count, here three hours behind UTC.
        GameContext.ServerClock = new ServerClock();
        GameContext.LocalZone = TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(-3), null, null);

        Assert.Equal("1969/12/31 21:00", TimeUtility.TimestampToDateTime(0).ToDisplayString());
        Assert.Equal(5000, TimeUtility.DateTimeToTimestamp(TimeUtility.TimestampToDateTime(5000)));
        // The limit applies before the zone does: 23:59 less three hours is 20:59. At the lower
        // end the shift would leave the range, so the result stays at DateTime.MinValue.
        Assert.Equal("9999/12/31 20:59", TimeUtility.TimestampToDateTime(ulong.MaxValue).ToDisplayString());
        Assert.Equal(DateTime.MinValue, TimeUtility.TimestampToDateTime(long.MinValue));
    }

    /// <summary>
    /// The start belongs to the window and the end does not, so windows that follow each other
    /// never overlap. A null end leaves it open.
    /// </summary>
    [Theory]
    [InlineData(9, 10, 20L, false)]
    [InlineData(10, 10, 20L, true)]
    [InlineData(20, 10, 20L, false)]
    [InlineData(20, 10, null, true)]
    [InlineData(9, 10, null, false)]
    public void A_window_holds_from_its_start_up_to_its_end(long checkAt, long startAt, long? endAt, bool expected)
    {
        Assert.Equal(expected, TimeUtility.IsWithinTime(checkAt, startAt, endAt));
        // The overload with a plain end must agree with the nullable one.
        if (endAt.HasValue) Assert.Equal(expected, TimeUtility.IsWithinTime(checkAt, startAt, endAt.Value));
    }

    /// <summary>
    /// The texts hold month, day and hour. A start later in the year than the end makes the window
    /// run over New Year, and equal ends make it empty. 2027 has no 29 February, yet that window is
    /// open on 1 March.
    /// </summary>
    [Theory]
    [InlineData("2026-12-19 23:59", "122000", "010500", false)]
    [InlineData("2026-12-31 12:00", "122000", "010500", true)]
    [InlineData("2027-01-02 12:00", "122000", "010500", true)]
    [InlineData("2027-01-05 00:00", "122000", "010500", false)]
    [InlineData("2027-01-06 12:00", "122000", "010500", false)]
    [InlineData("2031-07-01 09:59", "070110", "070112", false)]
    [InlineData("2031-07-01 11:59", "070110", "070112", true)]
    [InlineData("2027-03-01 00:00", "022900", "030200", true)]
    [InlineData("2027-03-01 00:00", "030100", "030100", false)]
    public void A_yearly_window_returns_every_year(string serverTime, string from, string to, bool expected)
    {
        // The clock stands in 2026 while the rows reach 2031, so the year must come from the
        // checked time and not from now.
        using var game = new PretendGame(now: "2026-06-01 00:00");
        Assert.Equal(expected, TimeUtility.IsWithinTime(PretendGame.Timestamp(serverTime), from, to));
    }

    /// <summary>
    /// The rows are a day that February lacks, letters, hour 24 and a text without an hour.
    /// </summary>
    [Theory]
    [InlineData("023100")]
    [InlineData("xx0100")]
    [InlineData("010124")]
    [InlineData("0101")]
    public void A_window_without_a_real_date_is_closed_and_logged(string faulty)
    {
        using var game = new PretendGame();
        using var log = new LogCapture();
        Assert.False(TimeUtility.IsWithinTime(PretendGame.Timestamp("2026-02-01 00:00"), faulty, "123100"));
        Assert.Single(log.Lines);
        Assert.Equal(default, TimeUtility.ConvertMMDDHHtoDateTime(faulty));
    }

    /// <summary>
    /// With reset hour 4, 03:59 still belongs to the day before. In the first row now counts as 30
    /// April and the login as 29 April, so the day has changed; a login one minute later falls on
    /// 30 April too. Without a readable hour, midnight counts.
    /// </summary>
    [Theory]
    [InlineData("2026-05-01 03:59", "2026-04-30 03:59", "4", true)]
    [InlineData("2026-05-01 03:59", "2026-04-30 04:00", "4", false)]
    [InlineData("2026-05-01 04:00", "2026-05-01 03:59", "4", true)]
    [InlineData("2026-05-01 04:00", "2026-05-01 04:00", "4", false)]
    [InlineData("2026-05-01 00:00", "2026-04-30 23:59", null, true)]
    [InlineData("2026-05-01 00:00", "2026-04-30 23:59", "none", true)]
    public void The_day_changes_at_the_reset_hour(string now, string login, string? resetHour, bool expected)
    {
        using var game = new PretendGame(now, login, resetHour);
        Assert.Equal(expected, TimeUtility.IsDateChange());
    }

    [Fact]
    public void A_reset_hour_that_no_day_has_counts_as_midnight()
    {
        using var game = new PretendGame(now: "2026-05-01 00:00", login: "2026-04-30 23:59", resetHour: "24");
        using var log = new LogCapture();
        Assert.True(TimeUtility.IsDateChange());
        // The bad hour is replaced and also reported once.
        Assert.Single(log.Lines);
    }

    [Fact]
    public void Dates_and_durations_are_shown_in_parts()
    {
        using var game = new PretendGame();
        long sunday = PretendGame.Timestamp("2026-04-05 07:08");
        // The weekday comes from a wording key, which PretendGame returns in angle brackets.
        Assert.Equal("4/5<WORD_WEEK_SUN>", TimeUtility.TimestampToDateString(sunday, isWithDayOfWeek: true));
        Assert.Equal("4/5", TimeUtility.TimestampToDateString(sunday));
        Assert.Equal("07:08", TimeUtility.TimestampToHourMinuteString(sunday));
        Assert.Equal("04/05", TimeUtility.TimestampToDateTime(sunday).ToMonthAndDayString());

        // 8 days, 3 hours, 4 minutes and 5.9 seconds
        const long left = ((8 * 24 + 3) * 60 + 4) * 60_000 + 5_900;
        // These are remainders within the next larger unit: 3 hours beyond the full days, not 195
        // in all. The 5.9 seconds are cut to 5.
        Assert.Equal([5, 4, 3], [
            TimeUtility.ExtractTimestampSec(left), TimeUtility.ExtractTimestampMinute(left), TimeUtility.ExtractTimestampHour(left)]);
        // Both count the whole span, so the 8 days are not reduced by the full week.
        Assert.Equal((8, 1), (TimeUtility.TimestampToDay(left), TimeUtility.TimestampToWeek(left)));
    }

    /// <summary>
    /// The limits are exclusive: exactly one day is shown by its hour and minute parts, both 00,
    /// and exactly one hour by its minute part, 0. Zero shows as one minute, and a negative time as
    /// 0 seconds. Moving a comparison from &gt; to &gt;= would change these texts.
    /// </summary>
    [Theory]
    [InlineData("1.00:00:01", "あと1日")]
    [InlineData("1.00:00:00", "あと00時間00分")]
    [InlineData("13:05:00", "あと13時間05分")]
    [InlineData("01:00:00", "あと0分")]
    [InlineData("00:59:59", "あと59分")]
    [InlineData("00:01:00", "あと1分")]
    [InlineData("00:00:00", "あと1分")]
    [InlineData("-00:00:01", "残り0秒")]
    public void Remaining_time_is_told_in_its_largest_unit(string time, string expected)
    {
        Assert.Equal(expected, TimeSpan.Parse(time).ToDisplayString());
    }
}
