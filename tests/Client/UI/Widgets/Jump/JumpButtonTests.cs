/*
 * Tests the jump button and the call to jump, above all when opening and closing get in each
 * other's way. MakeOpen writes the two press times into the master data, makes the button and
 * begins to open it, and collects each reported strength in a list. Do then plays a short script
 * of presses, waits and moves, and the list shows which presses counted and how strongly.
 */
namespace Velmo.Client.Tests;

public class JumpButtonTests : WidgetTest
{
    /// <summary>
    /// The strength is the share of the time between least and most: with 0.1 and 0.5, a press of
    /// 0.3 gives 0.2 / 0.4 = 0.5. Moving off the button ends the press like a release, and a press
    /// held beyond the most reports 1 by itself. Equal or missing times leave no range to divide by
    /// and give 1.
    /// </summary>
    [Theory]
    [InlineData("0.1", "0.5", "press 0 0, release", 0)]
    [InlineData("0.1", "0.5", "press 0 0, wait 0.3, release", 0.5f)]
    [InlineData("0.1", "0.5", "press 0 0, wait 0.3, move 0 400", 0.5f)]
    [InlineData("0.1", "0.5", "press 0 0, wait 0.6", 1)]
    [InlineData("0.2", "0.2", "press 0 0, release", 1)]
    [InlineData(null, null, "press 0 0, release", 1)]
    public void The_longer_the_press_the_higher_the_jump(string? least, string? most, string hand, float strength)
    {
        JumpButton button = MakeOpen(least, most, out List<float> told);
        Step(60);

        Do(hand);

        // The press is reported once. The tolerance of 0.06 equals 0.024 of press time in the
        // range from 0.1 to 0.5.
        Assert.Equal(strength, Assert.Single(told), 0.06f);
        Assert.Equal(1.1f, button.Transform.LocalScale.X, 0.001f);
    }

    [Fact]
    public void Takes_no_press_while_it_opens_and_forgets_one_when_it_closes()
    {
        JumpButton button = MakeOpen("0.1", "0.5", out List<float> told);
        // The first press falls into the opening and is ignored. The second starts on the open
        // button and is still held when it closes, so its release must report nothing.
        Do("wait 0.4, press 0 0, release, wait 0.6, press 0 0");
        button.CloseButton();
        Do("release, wait 0.5, press 0 0, release");

        Assert.Empty(told);
    }

    [Fact]
    public void Closed_while_it_opens_it_stays_closed_and_opened_while_it_closes_it_is_seen()
    {
        JumpButton button = MakeOpen("0.1", "0.5", out List<float> told);
        Do("wait 0.3");
        button.CloseButton();
        Do("wait 1, press 0 0, release");
        Assert.Empty(told);

        button.OpenButton();
        Do("wait 1");
        button.CloseButton();
        button.OpenButton();
        Do("wait 1");
        // TouchArea is left out, so only the other graphics need full alpha.
        Assert.All(button.GetComponentsInChildren<Graphic>().Where(static it => it is not TouchArea), static it => Assert.Equal(1, it.Color.A));
    }

    [Fact]
    public void The_call_to_jump_leaves_nothing_when_it_goes_while_it_comes()
    {
        JumpTimeImageView call = Make<JumpTimeImageView>();
        Step();
        call.Open();
        Do("wait 0.2");
        call.Close();
        Do("wait 1");
        // The opening was cut off after 0.2, so it must not go on raising the alpha once the
        // closing has begun.
        Assert.All(call.GetComponentsInChildren<Graphic>(), static it => Assert.Equal(0, it.Color.A));
    }

    /// <summary>
    /// Returns while the button is still opening, so callers must let time pass before a press
    /// counts. The times are stored before the button is made, and the list is attached before it
    /// opens, so no report is missed.
    /// </summary>
    private JumpButton MakeOpen(string? least, string? most, out List<float> told)
    {
        MasterDataManager.Instance.Data.configs = new()
        {
            [MasterConfig.JUMP_BUTTON_PRESS_TIME_MIN] = new() { value = least }, [MasterConfig.JUMP_BUTTON_PRESS_TIME_MAX] = new() { value = most },
        };
        JumpButton button = Make<JumpButton>();
        told = [];
        button.OnClickJumpButton.Add(told.Add);
        Step();
        button.OpenButton();
        return button;
    }
}
