/*
 * Fills two texts with a number before and after a change. Each SetUp path ends in the overload
 * that takes two formats, which writes both texts and, with AutoHideAfterDisplay on, shows or
 * hides the arrow and the second text. SetUpChangeAfterColorFormat only picks the formats for it.
 * ShowAfterDisplay and HideAfterDisplay set the same visibility by hand, until a SetUp with that
 * option on decides anew.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>A number before and after a change, with an arrow between.</summary>
public sealed class UIPartsNumberChanger : Component
{
    private const string Risen = ColorUtility.FONT_COLOR_CODE_PINK, Fallen = ColorUtility.FONT_COLOR_CODE_BLUE, Same = ColorUtility.FONT_COLOR_CODE_BLACK;
    /// <summary>
    /// Has no placeholder, so string.Format returns it as it is and the number does not appear.
    /// </summary>
    private const string formatEmpty = $"<color={Same}>---</color>";

    [Part] private readonly CustomText numberBeforeText = null!;
    [Part] private readonly CustomText numberAfterText = null!;
    [Part] private readonly SceneObject arrow = null!;
    [Part] private readonly CustomText? itemLabel = null;

    /// <summary>On: arrow and second number are there only when something changes.</summary>
    public bool AutoHideAfterDisplay { get; set; }

    public string ItemName
    {
        set
        {
            if (itemLabel is not null) itemLabel.Content = value;
        }
    }

    public void SetUp(int numBefore, int numAfter) => SetUp("{0:N0}", "{0:N0}", numBefore, numAfter);

    public void SetUp(string formatBefore, string formatAfter, int numBefore, int numAfter)
    {
        numberBeforeText.Content = string.Format(CultureInfo.InvariantCulture, formatBefore, numBefore);
        numberAfterText.Content = string.Format(CultureInfo.InvariantCulture, formatAfter, numAfter);
        // The numbers are compared, not the texts: 5 and 5 hide the second part even if the two
        // formats differ. With the option off, the visibility stays as it was.
        if (AutoHideAfterDisplay) SetAfterDisplay(numBefore != numAfter);
    }

    /// <summary>The second number has a colour for growing, one for shrinking, and one for staying the same.</summary>
    public void SetUpChangeAfterColorFormat(
        int numBefore, int numAfter, bool activeEmptyFormat = false, bool isEmptyBefore = false, bool isEmptyAfter = false, bool addPlusMark = false)
    {
        // Chosen by the numbers alone; the colour goes unused when the second text is the empty
        // format.
        string color = numAfter > numBefore ? Risen : numAfter < numBefore ? Fallen : Same;
        SetUp(
            activeEmptyFormat && isEmptyBefore ? formatEmpty : "{0:N0}",
            activeEmptyFormat && isEmptyAfter ? formatEmpty : $"<color={color}>{(addPlusMark ? "+" : "")}{{0:N0}}</color>",
            numBefore,
            numAfter);
    }

    public void ShowAfterDisplay() => SetAfterDisplay(true);

    public void HideAfterDisplay() => SetAfterDisplay(false);

    private void SetAfterDisplay(bool isShown)
    {
        numberAfterText.SceneObject.SetActive(isShown);
        arrow.SetActive(isShown);
    }
}
