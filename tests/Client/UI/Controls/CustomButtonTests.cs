/*
 * Plays scripts of finger moves on buttons and compares the clicks, long presses and looks that
 * come of them. The constructor puts up two buttons, at the left and at the right, whose handlers
 * write their names into the shared list heard; tests of long presses add a button in the middle
 * that writes there too. Do runs the script, then the list is joined with spaces and compared.
 * xUnit makes a new instance for each case, so the list starts empty.
 */
namespace Velmo.Client.Tests;

public class CustomButtonTests : UITest
{
    private readonly List<string> heard = [];

    public CustomButtonTests()
    {
        AddButton("left", -300);
        AddButton("right", 300);
    }

    /// <summary>
    /// Within a script a comma parts the steps, and a plus joins what happens together. A second
    /// press 0.1 s after a click is dropped, one after 0.2 s counts. A finger that has left its
    /// button gives no click even if it comes back. While one finger is down, even beside the
    /// buttons, a second one clicks nothing.
    /// </summary>
    [Theory]
    [InlineData("press -300 0, release", "left")]
    [InlineData("press -300 0, release, wait 0.1, press 300 0, release", "left")]
    [InlineData("press -300 0, release, wait 0.2, press 300 0, release", "left right")]
    [InlineData("press -300 0, move -300 400, release", "")]
    [InlineData("press -300 0, move -300 400, move -300 0, release", "")]
    [InlineData("press -300 0, press2 300 0, release2, wait 0.2, release", "left")]
    [InlineData("press -300 0 + press2 300 0, release + release2", "")]
    [InlineData("press 0 400, press2 300 0, release2, release", "")]
    public void Clicks_when_one_finger_presses_it(string script, string clicks)
    {
        Do(script);

        Assert.Equal(clicks, string.Join(' ', heard));
        // One decision sound belongs to each click, so a dropped click must be silent as well.
        Assert.Equal(heard.Count, Sounds.Count(it => it == "SE_DECIDE1"));
    }

    /// <summary>
    /// The border between click and long press lies between 0.38 and 0.42 s. A long press must not
    /// end in a click too, and a finger that slid away gives neither.
    /// </summary>
    [Theory]
    [InlineData("press 0 0, wait 0.38, release", "click")]
    [InlineData("press 0 0, wait 0.42, release", "long")]
    [InlineData("press 0 0, wait 0.2, move 0 400, wait 0.3, release", "")]
    [InlineData("press 0 0, release, wait 0.5", "click")]
    public void Knows_a_long_press_from_a_click(string script, string expected)
    {
        CustomButton button = Add<CustomButton>(new Rect(-50, -50, 100, 100), prepare: it => it.EnableLongPress = true);
        button.OnClick.Add(() => heard.Add("click"));
        button.OnLongPressEvent += () => heard.Add("long");

        Do(script);

        Assert.Equal(expected, string.Join(' ', heard));
    }

    /// <summary>Nobody can see the finger while a frame hangs.</summary>
    [Theory]
    [InlineData(0.1, "click")]
    [InlineData(0.45, "long")]
    public void A_press_is_as_long_as_the_device_says_though_a_frame_hangs(double length, string expected)
    {
        CustomButton button = Add<CustomButton>(new Rect(-50, -50, 100, 100), prepare: it => it.EnableLongPress = true);
        button.OnClick.Add(() => heard.Add("click"));
        button.OnLongPressEvent += () => heard.Add("long");
        double pressed = RealTime;
        Do("press 0 0");
        var hitch = Add<Hitch>(default);
        // The clock jumps to 0.5 s after the press, beyond the border of a long press, before the
        // release is reported.
        hitch.Hang = () => RealTime = pressed + 0.5;
        Step();
        // Left alive, it would set the clock back to the same moment in the next step.
        hitch.SceneObject.Destroy();
        // The release bears its own time: 0.1 s after the press must be a click though the frame
        // clock already stands at 0.5 s.
        Game.Devices.Release(pressed + length, PointerDevice.Finger, 1);
        Step();

        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void Shrinks_under_the_finger_and_greys_out_when_switched_off()
    {
        CustomButton button = Add<CustomButton>(new Rect(-50, -50, 100, 100), prepare: it =>
        {
            it.Transform.LocalScale = new Vector3(2);
            it.CoverImage = new SceneObject("cover", it.SceneObject, isRect: true, active: false).AddComponent<Box>();
        });

        Do("press 0 0, wait 0.13");
        // Held down, the button has 95 percent of its own scale: 2 * 0.95 = 1.9. The scale of 2
        // shows that the shrinking is relative.
        Assert.Equal(1.9f, button.Transform.LocalScale.X, 0.001f);

        Do("move 0 400, wait 0.13");
        Assert.Equal(2, button.Transform.LocalScale.X, 0.001f);

        Do("release, press 0 0, wait 0.05");
        button.Enabled = false;
        // No step lies between, so switching off must restore the scale at once, show the cover
        // and let go of the pressed control.
        Assert.Equal(2, button.Transform.LocalScale.X);
        Assert.True(button.CoverImage!.SceneObject.ActiveSelf);
        Assert.False(InputManager.Instance.ControledSelectable);

        button.Enabled = true;
        Assert.False(button.CoverImage.SceneObject.ActiveSelf);
    }

    /// <summary>
    /// x is the middle of the button: for -300 it reaches from -400 to -200.
    /// </summary>
    private void AddButton(string name, float x) => Add<CustomButton>(new Rect(x - 100, -50, 200, 100)).OnClick.Add(() => heard.Add(name));

    private sealed class Hitch : Component
    {
        public Action? Hang { get; set; }

        protected override void OnUpdate() => Hang?.Invoke();
    }
}
