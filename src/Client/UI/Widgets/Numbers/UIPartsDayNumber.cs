/*
 * Spreads a date and time over single digit images, each paired with an outline image. The
 * timestamp overloads convert and pass on to the DateTime one, which calls Show for year, month,
 * day, hour and minute and sets the weekday picture itself. Show pads the number, then names one
 * sprite per digit from the left.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>A date and a time in digits of the atlas, with a rim that reads on any picture.</summary>
public sealed class UIPartsDayNumber : Component
{
    /// <summary>
    /// Goes into the sprite names only, so the atlas needs plain and outlined digits drawn under
    /// this number.
    /// </summary>
    private const int SIZE = 44;

    [Part] private readonly CustomImage[] years = null!;
    [Part] private readonly CustomImage[] outlineYears = null!;
    [Part] private readonly CustomImage[] months = null!;
    [Part] private readonly CustomImage[] outlineMonths = null!;
    [Part] private readonly CustomImage[] days = null!;
    [Part] private readonly CustomImage[] outlineDays = null!;
    [Part] private readonly CustomImage weekly = null!;
    [Part] private readonly CustomImage[] hours = null!;
    [Part] private readonly CustomImage[] outlineHours = null!;
    [Part] private readonly CustomImage[] minutes = null!;
    [Part] private readonly CustomImage[] outlineMinutes = null!;

    public void Setup(long startTime) => Setup(TimeUtility.TimestampToDateTime(startTime));

    public void Setup(ulong startTime) => Setup(TimeUtility.TimestampToDateTime(startTime));

    /// <summary>
    /// The value is shown as it comes, with no shift of time zone.
    /// </summary>
    public void Setup(DateTime startTime)
    {
        Show(startTime.Year, "D4", years, outlineYears, showsOutline: true);
        Show(startTime.Month, "D2", months, outlineMonths, showsOutline: false);
        Show(startTime.Day, "D2", days, outlineDays, showsOutline: false);
        Show(startTime.Hour, "D2", hours, outlineHours, showsOutline: true);
        Show(startTime.Minute, "D2", minutes, outlineMinutes, showsOutline: true);
        // DayOfWeek gives its English enum name in any culture, such as text_week_Monday. The
        // native size is taken from the sprite, so it has to be set after the name.
        weekly.SpriteName = $"text_week_{startTime.DayOfWeek}";
        weekly.SetNativeSize();
    }

    /// <param name="showsOutline">No leaves it to the template whether it is seen.</param>
    private static void Show(int number, string format, CustomImage[] images, CustomImage[] outlines, bool showsOutline)
    {
        // Month 3 becomes "03", and so text_0_44wh and text_3_44wh.
        string digits = number.ToString(format, CultureInfo.InvariantCulture);
        // With fewer images than digits, the last digits are left out. The outlines are not
        // measured, so there must be at least as many of them as digits shown.
        for (int i = 0; i < Math.Min(digits.Length, images.Length); i++)
        {
            images[i].SpriteName = $"text_{digits[i]}_{SIZE}wh";
            outlines[i].SpriteName = $"text_outline_{digits[i]}_{SIZE}wh";
            if (showsOutline) outlines[i].SceneObject.SetActive(true);
        }
    }
}
