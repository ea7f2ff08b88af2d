/*
 * Checks small widgets that show dates, ranks and changed values as digit pictures or coloured
 * text, and a loading circle that copies another one. Each test fills a widget through its setup
 * method and compares sprite names, text or alpha values. Prefixes and size endings are cut from
 * the sprite names so that the expected strings hold plain digits.
 */
namespace Velmo.Client.Tests;

public class UIPartsNumberTests : WidgetTest
{
    [Fact]
    public void A_date_is_written_in_digits()
    {
        UIPartsDayNumber day = Make<UIPartsDayNumber>();

        day.Setup(new DateTime(2024, 3, 5, 7, 9, 0));

        string[] parts = ["years", "months", "days", "hours", "minutes", "weekly"];
        // Months, days, hours and minutes are padded to two digits, so 3 gives "0 3". The weekday
        // is a single picture named after the English day.
        Assert.Equal(
            "2 0 2 4|0 3|0 5|0 7|0 9|week_Tuesday", string.Join('|', parts.Select(it => Shown(day, it).Replace("text_", "").Replace("_44wh", ""))));
        Assert.Equal("text_outline_0_44wh text_outline_9_44wh", Shown(day, "outlineMinutes"));
    }

    /// <summary>
    /// The rank is held within 0 to 999: 4000 becomes 9 9 9 and -5 becomes 0. Digits that are not
    /// needed come back as empty strings and are filtered out before the comparison.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(120, "1 2 0")]
    [InlineData(4000, "9 9 9")]
    [InlineData(-5, "0")]
    public void A_rank_has_up_to_three_digits(int rank, string digits)
    {
        UIPartsRankNumber number = Make<UIPartsRankNumber>();

        number.Setup(rank, 52, RankUpColorType.PINK);

        IEnumerable<string> shown = ((string[])["number1", "number2", "number3"]).Select(it => Shown(number, it)).Where(it => it.Length > 0);
        Assert.Equal(digits, string.Join(' ', shown).Replace("text_", "").Replace("_52wh", ""));
    }

    /// <summary>
    /// The text holds the new value, not the difference: 10 to 12 gives "+12", not "+2". A rise is
    /// pink and a fall blue. With AutoHideAfterDisplay, an equal value is still written, but the
    /// number and its arrow are inactive.
    /// </summary>
    [Theory]
    [InlineData(10, 12, true, $"<color={ColorUtility.FONT_COLOR_CODE_PINK}>+12</color>", true)]
    [InlineData(12, 10, false, $"<color={ColorUtility.FONT_COLOR_CODE_BLUE}>10</color>", true)]
    [InlineData(10, 10, false, "<color=#444466>10</color>", false)]
    public void A_change_has_a_colour_and_an_arrow(int before, int after, bool plus, string text, bool isSeen)
    {
        UIPartsNumberChanger changer = Make<UIPartsNumberChanger>();
        changer.AutoHideAfterDisplay = true;

        changer.SetUpChangeAfterColorFormat(before, after, addPlusMark: plus);

        SceneObject number = changer.SceneObject.FindDeep("numberAfterText")!;
        Assert.Equal((text, isSeen), (number.GetComponent<CustomText>()!.Content, number.ActiveSelf));
        Assert.Equal(isSeen, changer.SceneObject.FindDeep("arrow")!.ActiveSelf);
    }

    [Fact]
    public void A_loading_circle_follows_another_of_as_many_notes()
    {
        UIPartsLoadingCircle master = Make<UIPartsLoadingCircle>(), follower = Make<UIPartsLoadingCircle>();
        follower.SetReferenceTween(master);
        Step(25);
        Assert.Equal(Alphas(master), Alphas(follower));

        // A circle with no tweens against the master's eight must log one error that names both
        // lengths. The empty array is set by reflection on the non-public field circleTweens, so
        // renaming that field breaks this test at run time and not at compile time.
        var other = (UIPartsLoadingCircle)new SceneObject("other", Root, isRect: true, active: false).AddComponent(typeof(UIPartsLoadingCircle));
        SetTweens(other, []);
        other.SetReferenceTween(master);
        Assert.Contains("this.Length.0 master.Length.8", Assert.Single(TakeErrors()));

        static IEnumerable<float> Alphas(Component circle) => circle.GetComponentsInChildren<CustomImage>().Select(it => it.Color.A);
        static void SetTweens(UIPartsLoadingCircle of, TweenBase[] tweens) => typeof(UIPartsLoadingCircle)
            .GetField("circleTweens", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!.SetValue(of, tweens);
    }
}
