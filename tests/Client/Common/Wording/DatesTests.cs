/*
 * Checks how Dates turns server timestamps into text for the player. PretendGame fixes the present
 * in April 2026 and the constructor sets the player's zone, so a server time reads eight hours
 * earlier here.
 */
using Velmo.Model.Tests.Common;

namespace Velmo.Client.Tests;

public sealed class DatesTests : ClientTest
{
    /// <summary>The server's clock is nine hours ahead of UTC, the player's one hour.</summary>
    private readonly PretendGame game = new(now: "2026-04-05 12:00");

    /// <summary>
    /// A zone made this way has no daylight saving, so the one-hour offset holds on all dates
    /// tested.
    /// </summary>
    public DatesTests() => GameContext.LocalZone = TimeZoneInfo.CreateCustomTimeZone("Here", TimeSpan.FromHours(1), null, null);

    /// <summary>
    /// 07:59 on New Year's Day at the server is still 23:59 on 31 December 2026 for the player, the
    /// current year, so no year is shown. One minute later it is 2027 there too.
    /// </summary>
    [Theory]
    [InlineData("2026-02-01 17:00", "1 Feb, 09:00")]
    [InlineData("2027-01-01 07:59", "31 Dec, 23:59")]
    [InlineData("2027-01-01 08:00", "1 Jan 2027, 00:00")]
    public void Players_read_their_own_time_and_a_year_only_when_it_is_another_one(string onServer, string text)
    {
        Assert.Equal(text, Dates.DayAndTime(PretendGame.Timestamp(onServer)));
        Assert.Equal(PretendGame.Timestamp(onServer), Dates.OfServer(TimeUtility.TimestampToDateTime(PretendGame.Timestamp(onServer))));
    }

    [Fact]
    public void An_end_that_is_years_away_is_not_told()
    {
        UseShippedTexts();
        // The texts must be in place before ForceInit reads them, as ShowEnd looks up its wording
        // by key.
        WordingManager.ForceInit();
        CustomText text = new SceneObject("Text", isRect: true).AddComponent<CustomText>();
        Dates.ShowEnd(text, "MSG_DATE_LIMIT", PretendGame.Timestamp("2026-05-01 20:00"));
        Assert.Equal("Until 1 May, 12:00", text.Content);
        // Both ends must empty the text left by the call above. long.MaxValue lies far beyond what
        // a DateTime can hold, so it must be handled without a failing conversion.
        foreach (long end in (long[])[PretendGame.Timestamp("2036-01-01 00:00"), long.MaxValue])
        {
            Dates.ShowEnd(text, "MSG_DATE_LIMIT", end);
            Assert.Equal("", text.Content);
        }
    }

    public override void Dispose()
    {
        game.Dispose();
        base.Dispose();
    }
}
