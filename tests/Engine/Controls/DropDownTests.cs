/*
 * Checks a drop-down built from templates: choosing by pointer, scrolling to the chosen option and
 * closing. The constructor registers the templates, AddChoice creates the control from them and
 * collects its changes in "told", and the tests then press it or call Open. The open list is found
 * under the canvas root, where its scroll area can be measured.
 */
namespace Velmo.Engine.Tests.Controls;

public class DropDownTests : ControlTest
{
    private readonly TemplateLibrary library = new();
    private readonly List<int> told = [];

    public DropDownTests()
    {
        library.Add("OptionList.xml", """
            <Box size="100 120">
              <ScrollArea margin="10"><TouchArea class="RectMask"><Part name="content"/></TouchArea></ScrollArea>
            </Box>
            """);
        library.Add("Option.xml", """<DropDownItem height="60" class="TouchArea"><Text name="label"/><Part name="mark"/></DropDownItem>""");
        library.Add("Choice.xml", """
            <DropDown class="TouchArea" value="1" options="easy, normal, hard" list="OptionList" item="Option" size="300 60">
              <Text name="caption"/>
            </DropDown>
            """);
    }

    /// <summary>
    /// The control is 60 high, so the first option has its centre at −30 − 16 − 10 − 30 = −86 and
    /// each next one 60 lower. For the control at −480 the last option lies at −450 + 16 + 10 + 30
    /// = −394.
    /// </summary>
    [Theory]
    // The options lie below one another, 16 under the control and 10 inside the panel.
    [InlineData(0, "press 0 0, release, press 0 -86, release", "easy", "0")]
    [InlineData(0, "press 0 0, release, press 0 -206, release", "hard", "2")]
    [InlineData(0, "press 0 0, release, press 0 -146, release", "normal", "")]
    [InlineData(0, "press 0 0, release, press 0 200, release", "normal", "")]
    // At the lower edge of the screen they lie above it: the last one nearest.
    [InlineData(-480, "press 0 -480, release, press 0 -394, release", "hard", "2")]
    public void An_option_is_chosen_from_the_list(float y, string script, string caption, string expected)
    {
        DropDown choice = AddChoice(y);
        Do(script);
        Assert.False(choice.IsOpen);
        // Pressing the option that is already chosen, or a place outside the list, closes it and
        // tells nothing.
        Assert.Equal((caption, expected), (choice.Caption!.Content, string.Join(", ", told)));
    }

    [Fact]
    public void A_long_list_scrolls_to_the_chosen_one()
    {
        DropDown choice = AddChoice(0);
        choice.Options = [.. Enumerable.Range(0, 100).Select(i => $"option {i}")];
        // New options set the value back to the first one without telling: at the end only 50 has
        // been told.
        Assert.Equal((0, "option 0"), (choice.Value, choice.Caption!.Content));
        choice.Value = 50;
        choice.Open();
        Step();
        ScrollArea area = Root.GetComponentInChildren<ScrollArea>()!;
        Assert.Equal(390, area.Viewport.Size.Y, 1f); // Six and a half.
        // The chosen option lies in the middle of the view: its centre is at 50 × 60 + 30 = 3030,
        // and half of the 390 above it leaves 2835.
        Assert.Equal(50 * 60 - 165, area.Position.Y, 1);
        // Single also proves that no second option carries an active mark.
        Assert.Equal("option 50", area.GetComponentsInChildren<DropDownItem>().Single(item => item.Mark!.ActiveSelf).Label!.Content);
        // A new screen size closes the list and destroys its objects.
        Game.Display.SetSize(1440, 1080);
        Step(2);
        Assert.Equal((false, false), (choice.IsOpen, area.IsAlive()));
        choice.Open();
        // Switching the control off closes the list at once, without a step.
        choice.SceneObject.SetActive(false);
        Assert.False(choice.IsOpen);
        Assert.Equal([50], told);
    }

    /// <summary>Its size, put together from parts, can round to a hair more than its options need.</summary>
    [Fact]
    public void A_list_that_just_fits_does_not_scroll()
    {
        library.Add("TightList.xml", """
            <Box size="100 120">
              <ScrollArea margin="10.1"><TouchArea class="RectMask"><Part name="content"/></TouchArea></ScrollArea>
            </Box>
            """);
        DropDown choice = AddChoice(0);
        // Replaces the list named by the template, and must come before Open, which builds from
        // it.
        choice.List = library.Get("TightList");
        choice.Options = ["1", "2", "3", "4"];
        choice.Open();
        Assert.Equal(0, Root.GetComponentInChildren<ScrollArea>()!.Position.Y);
    }

    /// <summary>
    /// Creates the control at a height above the middle. It listens only after the template has set
    /// value 1, "normal", so "told" holds just the changes made by the test.
    /// </summary>
    private DropDown AddChoice(float y)
    {
        DropDown choice = library.Create("Choice", Root).GetComponent<DropDown>()!;
        choice.RectTransform.AnchoredPosition = new Vector2(0, y);
        choice.OnValueChanged.Add(told.Add);
        Assert.Equal("normal", choice.Caption!.Content);
        return choice;
    }
}
