/*
 * Tests toggles alone, in a group and switched off, by clicking them through scripts. The toggles
 * write their changes into one shared list, so its order also shows which of two toggles spoke
 * first.
 */
namespace Velmo.Engine.Tests.Controls;

public class ToggleTests : ControlTest
{
    /// <summary>
    /// xUnit makes a new instance for each test, so the list starts empty.
    /// </summary>
    private readonly List<string> told = [];

    [Fact]
    public void A_click_switches_and_the_marks_follow()
    {
        Toggle toggle = AddToggle("sound", 0);
        toggle.OnMark = new SceneObject("on", toggle.SceneObject);
        toggle.OffMark = new SceneObject("off", toggle.SceneObject);
        // The marks are right as soon as they are assigned, before any click.
        Assert.Equal((false, true), (toggle.OnMark.ActiveSelf, toggle.OffMark.ActiveSelf));
        Do("press 0 0, release");
        Assert.Equal((true, true, false), (toggle.IsOn, toggle.OnMark.ActiveSelf, toggle.OffMark.ActiveSelf));
        Do("press 0 0, release");
        Assert.Equal(["sound True", "sound False"], told);
    }

    [Fact]
    public void One_of_a_group_is_on()
    {
        ToggleGroup group = Root.AddComponent<ToggleGroup>();
        Toggle[] toggles = [AddToggle("a", 0), AddToggle("b", 100), AddToggle("c", 200)];
        foreach (Toggle toggle in toggles) toggle.Group = group;
        toggles[0].IsOn = true;
        // Switching on the first toggle was told too and is not part of what follows.
        told.Clear();

        // The old one is off before the new one tells.
        toggles[1].OnValueChanged.Add(_ => told.Add($"selected {group.Selected?.Name}"));
        // The second click hits the toggle that is already on; the group does not let it go off,
        // so it tells nothing.
        Do("press 100 0, release, press 100 0, release");
        Assert.Equal(["a False", "b True", "selected b"], told);

        group.AllowsNone = true;
        Do("press 100 0, release");
        Assert.Null(group.Selected);
        // A destroyed toggle leaves the group by itself, and the others keep their order.
        toggles[1].SceneObject.DestroyImmediate();
        Assert.Equal([toggles[0], toggles[2]], group.Toggles);
    }

    /// <summary>
    /// A toggle that is not interactable, by itself or through its canvas group, still catches the
    /// click and drops it. A disabled one lets it through to the button around it.
    /// </summary>
    [Theory]
    [InlineData("Interactable", "")]
    [InlineData("Enabled", "around")]
    [InlineData("group", "")]
    public void A_control_that_is_off_does_nothing(string what, string expected)
    {
        SceneObject around = Add(Root, "around", new Rect(-100, -100, 200, 200));
        around.AddComponent<Button>().OnClick.Add(() => told.Add("around"));
        Toggle toggle = AddToggle("inside", 0);
        toggle.SceneObject.SetParent(around);
        if (what == "Interactable") toggle.Interactable = false;
        else if (what == "Enabled") toggle.Enabled = false;
        else toggle.SceneObject.AddComponent<CanvasGroup>().Interactable = false;
        Do("press 0 0, release");
        Assert.Equal(expected, string.Join(", ", told));
    }

    /// <summary>
    /// x is the middle of the toggle; at 80 wide, neighbours 100 apart do not overlap.
    /// </summary>
    private Toggle AddToggle(string name, float x)
    {
        Toggle toggle = Add(Root, name, new Rect(x - 40, -40, 80, 80)).AddComponent<Toggle>();
        toggle.OnValueChanged.Add(isOn => told.Add($"{name} {isOn}"));
        return toggle;
    }
}
