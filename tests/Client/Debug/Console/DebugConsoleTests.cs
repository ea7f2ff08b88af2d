/*
 * Drives the debug console the way a developer does, with keys, taps and its option rows. Create
 * makes the console and keeps it in a field, while Press and Tap feed the simulated devices and
 * step the game so that it notices. The options write to settings outside the console, such as the
 * log filter, the time scale and the photograph mode, so Dispose puts those back after each test.
 * The last test needs no console and binds a control directly to an option container of its own.
 */
namespace Velmo.Client.Tests;

public class DebugConsoleTests : ScreenTest
{
    /// <summary>
    /// Read when the test object is built, before a test can switch a filter, so that Dispose can
    /// restore it.
    /// </summary>
    private readonly uint filterBefore = LogUtility.CurrentFilter;
    private DebugConsole console = null!;

    /// <summary>
    /// The time scale and photograph mode go back through GeneralDebug, whose setters act on the
    /// running game, so this happens before the base class cleans up.
    /// </summary>
    public override void Dispose()
    {
        (LogUtility.CurrentFilter, GeneralDebug.Current.TimeScale, GeneralDebug.Current.ScenarioPhotographMode) = (filterBefore, 1, false);
        base.Dispose();
    }

    [Fact]
    public void F12_puts_it_before_everything_and_hands_reach_nothing_else()
    {
        int presses = 0;
        CustomButton below = Templates.Create("TextButton", Manager.GetLayerObject(DisplayLayerType.Layer_UI)).GetComponent<CustomButton>()!;
        below.OnClick.Add(() => presses++);
        Create();
        // This tap shows that the button can be reached while the console exists but is closed.
        // Without it, the unchanged count after the tap on the open console would prove nothing.
        Tap(below);
        Assert.Equal(1, presses);

        Press(Key.F12);
        Assert.True(console.IsOpen);
        Tap(below);
        Press(Key.Escape);
        Assert.Equal((1, false), (presses, console.IsOpen));
        Tap(below);
        Assert.Equal(2, presses);

        // With a dialog open below the console, the first Escape must close the console alone and
        // the second one the dialog. The 60 steps give the dialog time to go.
        Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "WORD_ERROR", "WORD_OK", null, DialogSize.Small);
        Step(30);
        Press(Key.F12);
        Press(Key.Escape);
        Assert.Equal((false, true), (console.IsOpen, Manager.HasDialog()));
        Press(Key.Escape);
        Step(60);
        Assert.False(Manager.HasDialog());
    }

    [Fact]
    public void A_pinned_option_stays_at_hand_when_the_drawer_is_closed()
    {
        Create();
        console.Open();
        Step(2);
        // Takes the first number among the options and relies on it being the speed; a number
        // option placed before it would break this test.
        DebugNumber speed = console.GetComponentsInChildren<DebugNumber>().First();
        DebugPins pins = console.GetComponentInChildren<DebugPins>(includeInactive: true)!;
        // The row is chosen with the pins as its target, and after that it must hold exactly one
        // toggle, the pin.
        speed.Choose(pins);
        Toggle pin = speed.GetComponentsInChildren<Toggle>().Single();
        pin.IsOn = true;
        console.Close();
        Step(2);
        Slider slider = Assert.Single(pins.GetComponentsInChildren<Slider>());
        // The slider counts in tenths: 5 gives a speed of 0.5, which must reach both the game time
        // and the audio.
        slider.Value = 5;
        Assert.Equal((0.5f, 0.5f), (Time.TimeScale, GameLoop.Current.Audio.Speed));
        pin.IsOn = false;
        // The pinned row is gone one step after the pin is taken out, not at once.
        Step();
        Assert.Empty(pins.GetComponentsInChildren<Slider>());
    }

    [Fact]
    public void What_is_switched_counts_at_once()
    {
        Create();
        console.Open();
        Step(2);
        DebugSwitch row = console.GetComponentsInChildren<DebugSwitch>().Single(static it => it.GetComponentInChildren<Text>()!.Content == "API");
        row.GetComponentInChildren<Toggle>()!.IsOn = false;
        // The bit is already cleared with no step in between: the switch writes straight to the
        // filter.
        Assert.Equal(0u, LogUtility.CurrentFilter & (uint)LogFilterType.API);
        LogUtility.AddFilter(LogFilterType.API); // Somebody else does.
        console.Close();
        // The filter was changed behind the console's back, and the same row shows it after
        // reopening, so rows read their value again on opening.
        console.Open();
        Assert.True(row.GetComponentInChildren<Toggle>()!.IsOn);
        // Just the first value is accepted. Zero, not-a-number and infinity leave the 0.5 in
        // place.
        foreach (float scale in (float[])[0.5f, 0, float.NaN, float.PositiveInfinity]) GeneralDebug.Current.TimeScale = scale;
        Assert.Equal(0.5f, Time.TimeScale);

        Manager.AddScreen(MenuScreenType.TouchEffect);
        // Each value is set twice, because repeating it must neither remove the touch effect a
        // second time nor add it again. The effect is shown exactly while the mode is off.
        foreach (bool isOn in (bool[])[true, true, false, false])
        {
            GeneralDebug.Current.ScenarioPhotographMode = isOn;
            Assert.Equal(!isOn, Manager.IsActiveScreen(MenuScreenType.TouchEffect));
        }
    }

    [Fact]
    public void Each_option_stands_under_its_category_and_a_tab_without_any_says_so()
    {
        Create();
        console.Open();
        // Tabs that have not been opened are inactive, so they are switched on here and given a
        // step to fill before their texts are counted.
        foreach (DebugOptionsTab tab in console.GetComponentsInChildren<DebugOptionsTab>(includeInactive: true)) tab.SceneObject.SetActive(true);
        Step();
        // Distinct keeps the order of first appearance, so this checks the order of the categories
        // as well as their names.
        Assert.Equal(
            [GeneralDebug.CategoryGeneral, GeneralDebug.CategoryLog, GeneralDebug.CategoryWording, GeneralDebug.CategoryEngineLog, GeneralDebug.CategoryTouchEffect,
                GeneralDebug.CategoryScenario, GeneralDebug.CategoryDebugScene],
            DebugOption.In(GeneralDebug.Current).Select(static it => it.About.Category).Distinct());
        Assert.Equal(4, console.GetComponentsInChildren<Text>().Count(static it => it.Content.StartsWith("There are no options", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(2, 1, "a")]
    [InlineData(0, -1, "c")]
    public void A_list_of_texts_has_no_end(int index, int offset, string expected)
    {
        Assert.Same(Lists.Current, Lists.Current);
        // Both ends wrap: from index 2 the next text is "a", and from index 0 the previous one is
        // "c".
        var container = new Lists { Names = new StringList(["a", "b", "c"], index) };
        StringListControl control = Templates.Create<StringListControl>(Manager.SceneObject);
        control.Bind(DebugOption.In(container).Single(), static () => { });
        if (offset > 0) control.GoToNext();
        else control.GoToPrevious();
        Assert.Equal(expected, container.Names.GetValue());
        Assert.Null(new StringList(null, 0).GetValue());
    }

    private void Create()
    {
        DebugConsole.Create();
        console = DebugConsole.Current!;
        Step();
    }

    /// <summary>
    /// Down and up get a step each, so the game sees the key held for one frame and then released.
    /// </summary>
    private void Press(Key key)
    {
        Game.Devices.KeyDown(key);
        Step();
        Game.Devices.KeyUp(key);
        Step();
    }

    /// <summary>
    /// The place comes from the button's own rectangle, so the tap lands there even when something
    /// covers it, which is what the console test relies on.
    /// </summary>
    private void Tap(CustomButton button)
    {
        Game.Devices.Press(Canvas.PlaceOf(button.RectTransform)!.Value);
        Step();
        Game.Devices.Release();
        Step(20);
    }

    /// <summary>
    /// Holds a single option, so that DebugOption.In(container).Single() finds the list without a
    /// search by name.
    /// </summary>
    private sealed class Lists : DebugOptionBase<Lists>
    {
        [DebugOption("Names", "Name")]
        public StringList Names { get; set; }
    }
}
