/*
 * Checks how number widgets turn an integer into text, digit pictures or sprites in the world, and
 * how counting and typing unfold over time. A test makes a widget with Make, sets its fields,
 * calls Setup where the widget needs it and then UpdateNumber. What appeared is read back through
 * Shown or from the child renderers. The last two tests move time on with Step instead.
 */
namespace Velmo.Client.Tests;

public class NumberViewTests : WidgetTest
{
    /// <summary>
    /// With Digit at 5, 42 lacks three places, so "000" goes before it in the surplus colour, whose
    /// alpha 0.5 is written as 80. 123456 has more than five digits and stays whole behind an empty
    /// surplus tag. Alpha 0 leaves out the zeros and the tags.
    /// </summary>
    [Theory]
    [InlineData(42, 0.5f, "<color=#FFFFFF80>000</color><color=#FFFFFFFF>42</color>")]
    [InlineData(123456, 0.5f, "<color=#FFFFFF80></color><color=#FFFFFFFF>123456</color>")]
    [InlineData(42, 0, "42")]
    public void Texts_fill_up_with_zeros_that_can_be_seen(int number, float alpha, string text)
    {
        CustomTextNumberView view = Make<CustomTextNumberView>();
        (view.Digit, view.Color, view.SurplusColor) = (5, Color.White, Color.White.WithAlpha(alpha));

        view.UpdateNumber(number);

        Assert.Equal(text, Shown(view, "numberText"));
    }

    /// <summary>
    /// There are five pictures, so 9123456 keeps its lowest five digits, and a surplus alpha of 0
    /// hides the leading zeros.
    /// </summary>
    [Theory]
    [InlineData(7, 1, "0 0 0 0 7")]
    [InlineData(7, 0, "7")]
    [InlineData(0, 0, "0")]
    [InlineData(9123456, 0, "2 3 4 5 6")]
    public void Pictures_show_a_digit_each(int number, float alpha, string digits)
    {
        CustomImageNumberView view = Make<CustomImageNumberView>();
        view.SurplusColor = Color.White.WithAlpha(alpha);
        view.Setup();

        view.UpdateNumber(number);

        Assert.Equal(digits, Shown(view, "digit").Replace("text_", "").Replace("_44wh", ""));
    }

    /// <summary>
    /// Renderers are read from the aligned side: for 940, Right begins with the units (0 4 9) and
    /// Left with the hundreds (9 4 0). The icon follows the digits on the right and precedes them
    /// on the left. 1234567 does not fit five places, so its lowest five digits are shown and one
    /// error is logged.
    /// </summary>
    [Theory]
    [InlineData(NumberView.Align.Right, false, 940, "0 4 9 - -")]
    [InlineData(NumberView.Align.Left, false, 940, "9 4 0 - -")]
    [InlineData(NumberView.Align.Right, true, 94, "4 9 i - -")]
    [InlineData(NumberView.Align.Left, true, 94, "i 9 4 - -")]
    [InlineData(NumberView.Align.Left, false, 1234567, "3 4 5 6 7")]
    public void Sprites_in_the_world_run_from_their_side(NumberView.Align align, bool hasIcon, int number, string shown)
    {
        NumberView view = Make<NumberView>();
        view.Alignment = align;
        if (hasIcon) view.IconSprite = view.Atlas!.Find("icon_rarity");
        view.Setup("#ff5599");

        view.UpdateNumber(number);
        // The new alpha must not reveal unused renderers, which still have to read as "-" below.
        view.UpdateAlpha(0.5f);

        Assert.Equal(shown, string.Join(' ', view.GetComponentsInChildren<SpriteRenderer>().Select(it =>
            it.Color.A == 0 ? "-" : it.Sprite == view.IconSprite ? "i" : it.Sprite!.Name.Split('_')[1])));
        Assert.Equal(number > 99999 ? 1 : 0, TakeErrors().Length);
    }

    /// <summary>
    /// With both spacings at 1, Right puts the units at 0, the hundreds at -2, a separator at -3
    /// and the thousands at -4. Left starts with the highest digit at 0, and its separators are
    /// listed from the units upwards, hence 5 before 1.
    /// </summary>
    [Theory]
    [InlineData(NumberView.Align.Right, 1234567, "0 -1 -2 -4 -5 -6 -8 | -3 -7")]
    [InlineData(NumberView.Align.Left, 1234567, "0 2 3 4 6 7 8 | 5 1")]
    [InlineData(NumberView.Align.Left, 123, "0 1 2 |")]
    public void Separators_stand_between_thousands(NumberView.Align align, int number, string places)
    {
        NumberView view = Make<ScoreView>().SceneObject.FindDeep("number")!.GetComponent<NumberView>()!;
        (view.NumberSpacing, view.SeparatorSpacing) = (1, 1);
        view.Alignment = align;
        view.Setup("#ff5599");
        view.UpdateNumber(number);
        Assert.Equal(places, $"{Places("digit")} | {Places("separator")}".TrimEnd());

        string Places(string part) => string.Join(' ', view.GetComponentsInChildren<SpriteRenderer>()
            .Where(it => it.Name == part && it.Color.A > 0).Select(static it => it.Transform.LocalPosition.X));
    }

    [Fact]
    public void Counts_up_and_ends_exactly_at_the_end()
    {
        CustomTextNumberView view = Make<CustomTextNumberView>();
        view.SurplusColor = Color.Clear;
        int finished = 0;

        view.StartRoutine(view.Countup(0, 100, 1, () => finished++));
        Assert.Equal("0", Shown(view, "numberText"));
        // Thirty steps are half of the one second; the forty after them run past the end, where
        // the callback must have come once.
        Step(30);
        Assert.InRange(int.Parse(Shown(view, "numberText")), 48, 51);
        Step(40);
        Assert.Equal(("100", 1), (Shown(view, "numberText"), finished));
    }

    /// <summary>
    /// A step counts whole characters: the note sign takes two UTF-16 units but is not cut in half.
    /// An empty text shows nothing, yet still reports its end.
    /// </summary>
    [Theory]
    [InlineData("ferry", 2, "fe ferr ferry")]
    [InlineData("", 2, "")]
    [InlineData("a🎵b", 2, "a🎵 a🎵b")]
    public void Types_a_text_in_steps(string text, int step, string seen)
    {
        CustomText target = Add<CustomText>(default);
        UITextTypingPlayer player = target.SceneObject.AddComponent<UITextTypingPlayer>();
        (player.WordStepCount, player.Interval) = (step, 0.05f);
        List<string> states = [];
        bool isFinished = false;

        player.Play(player, text, () => isFinished = true);
        for (int i = 0; i < 30; i++, Step())
            if (target.Content.Length > 0 && !states.Contains(target.Content)) states.Add(target.Content);

        Assert.Equal((seen, true, UITextTypingPlayer.State.Ready), (string.Join(' ', states), isFinished, player.CurrentState));
    }
}
