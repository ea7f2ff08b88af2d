/*
 * Runs formatting and parsing helpers under a culture with unusual signs and expects the same
 * texts as anywhere else. A helper that falls back to the current culture shows up through a wrong
 * separator or minus sign.
 */
using System.Globalization;
using Kt;
using Velmo.Extensions;

namespace Velmo.Model.Tests.Common;

public class CultureTests
{
    // The runtime here knows no languages, so this one writes as a machine in some country might.
    private static readonly CultureInfo Foreign = new("")
    {
        NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = ".", NegativeSign = "−" },
        DateTimeFormat = { DateSeparator = ".", TimeSeparator = "h" },
    };

    [Fact]
    public void Texts_and_numbers_do_not_follow_the_language_of_the_machine()
    {
        CultureInfo before = CultureInfo.CurrentCulture;
        using var game = new PretendGame();
        using var log = new LogCapture();
        try
        {
            CultureInfo.CurrentCulture = Foreign;
            // Proves first that the culture really changes the output; otherwise the checks below
            // could pass without testing anything.
            Assert.Equal("-1,5", string.Create(Foreign, $"{-1.5}").Replace("−", "-"));

            LogUtility.LogErrorNoPrefix("{0} {1:0.0}", -1, 2.5);
            Assert.Equal("-1 2.5", log.Lines[0].Text);
            Assert.Equal((-7, -1.5f), (TextUtility.StringToInt("-7"), TextUtility.StringToFloat("-1.5")));
            // Time stamp 0 is midnight UTC, and PretendGame puts the server nine hours ahead.
            Assert.Equal("1970/01/01 09:00", TimeUtility.TimestampToDateTime(0).ToDisplayString());
            Assert.Equal("1/1", TimeUtility.TimestampToDateString(0));
            Assert.Equal("あと02時間03分", new TimeSpan(2, 3, 4).ToDisplayString());
            Assert.Equal(ColorUtility.DIFFICULTY_COLOR_HARD, ColorUtility.GetDifficultyColor("hard"));
        }
        finally
        {
            // Runs after a failed assertion as well, so the foreign signs do not reach later code.
            CultureInfo.CurrentCulture = before;
        }
    }
}
