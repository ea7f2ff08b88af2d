/*
 * Feeds templates to a TemplateLibrary as text and checks the objects made from them, or the
 * message when a text is wrong. The constructor registers the component classes of this assembly,
 * then a set of shared styles and a Window template that other templates borrow. Add only stores a
 * text; faults come out when the template is asked for with Get. SampleDialog and SampleWitness
 * write their life cycle and clicks into one shared Log, which makes the order of creation
 * visible.
 */
namespace Velmo.Engine.Tests.Templates;

public sealed class SampleDialog : Component
{
    [Part] private readonly Text titleText = null!;
    /// <summary>
    /// An array gathers every part of that name, in contrast to the single title.
    /// </summary>
    [Part] private readonly Text[] star = null!;
    [Part] private readonly Text? subtitle = null;

    public List<string> Log { get; } = [];

    /// <summary>
    /// Filled from the part "okButton" without a Part attribute, through the public property of
    /// that name.
    /// </summary>
    public SceneObject? OkButton { get; set; }

    public Curve? Fade { get; set; }

    public override string ToString() => $"{titleText.Content}, {star.Length} stars, {(subtitle is null ? "no" : "a")} subtitle, {OkButton?.Name}";

    protected override void OnCreated() => Log.Add($"created with {titleText.Content}");

    protected override void OnEnabled() => Log.Add("enabled");

    private void OnClickOk() => Log.Add("ok");

    private void Choose(int number) => Log.Add($"chose {number}");
}

public sealed class SampleWitness : Component
{
    /// <summary>
    /// Looks for inactive parents as well, since the dialog is not enabled yet when its children
    /// are created.
    /// </summary>
    protected override void OnCreated() => SceneObject.GetComponentInParent<SampleDialog>(includeInactive: true)!.Log.Add("witness created");
}

public class TemplateTests : GameTest
{
    /// <summary>
    /// A style without a name applies to every element of its kind, so each Text is ink unless told
    /// otherwise. "panel" takes the shadows of "low" through like.
    /// </summary>
    private const string Styles = """
        <Styles>
          <Colors ink="#444466" mint="#00CCBB"/>
          <Text color="ink"/>
          <Any style="low" shadows="ink/50 0 -6 16, ink/10 0 -2 4"/>
          <Box style="panel" like="low" corner="36" fill="white"/>
          <Text style="title" fontSize="40" font="ExtraBold"/>
        </Styles>
        """;

    /// <summary>
    /// Words in braces are parameters with a default: title="Reward" replaces "Untitled", and the
    /// size stays 800 600 if none is given. What the borrower puts inside takes the place of
    /// Children.
    /// </summary>
    private const string Window = """
        <Box style="panel" size="{size:800 600}" corner="20">
          <Text name="titleText" text="{title:Untitled}" style="title" dock="top" stretch="width" height="80" margin="40 40 16 0"/>
          <Part name="content"><Children/></Part>
          <Button name="okButton" dock="bottom right" margin="24" width="200" onClick="OnClickOk"/>
        </Box>
        """;

    private readonly TemplateLibrary library = new();

    public TemplateTests()
    {
        library.AddAll(typeof(TemplateTests).Assembly);
        library.Add("UI/SharedStyles.xml", Styles);
        library.Add("UI/Window.xml", Window);
    }

    [Fact]
    public void A_template_borrows_styles_and_other_templates()
    {
        library.Add("SampleDialog.xml", """
            <Window path="Dialog/Sample" title="Reward" fade="0:0 1:1" okButton.interactable="false" corner="56">
              <Text name="star" class="SampleWitness"/>
              <Button name="choice" onClick="Choose(3)"/>
              <Text name="star" alignment="bottom right"/>
            </Window>
            """);

        SceneObject canvas = Canvas.CreateRoot("canvas").SceneObject;
        // The path attribute names the template, in place of its file name.
        SceneObject dialog = library.Create("Dialog/Sample", canvas);
        SampleDialog it = dialog.GetComponent<SampleDialog>()!;
        Assert.Equal("Reward, 2 stars, no subtitle, okButton", it.ToString());
        // The title is filled in before OnCreated runs, the parent is created before its children,
        // and enabling comes after both.
        Assert.Equal(["created with Reward", "witness created", "enabled"], it.Log);

        // OnClickOk stands in Window's text but is found on the SampleDialog that borrows it.
        // Invoke raises the event directly, so interactable="false" doesn't hold it back.
        dialog.FindDeep("okButton")!.GetComponent<Button>()!.OnClick.Invoke();
        dialog.FindDeep("choice")!.GetComponent<Button>()!.OnClick.Invoke();
        Assert.Equal(["ok", "chose 3"], it.Log[3..]);

        Box box = dialog.GetComponent<Box>()!;
        // The corner is given three times: 36 by the style, 20 by Window and 56 by the dialog. The
        // outermost wins, while fill and shadows still come from the styles.
        Assert.Equal((new Vector4(56), (Gradient)Color.White, 2), (box.Corners, box.Fill, box.Shadows.Length));
        Assert.Equal(new Shadow(new Color(0x44 / 255f, 0x44 / 255f, 0x66 / 255f, 0.5f), new Vector2(0, -6), 16), box.Shadows[0]);
        Text title = dialog.FindByPath("titleText")!.GetComponent<Text>()!;
        Assert.Equal((40f, Font.ExtraBold, 0x44 / 255f), (title.FontSize, title.Font, title.Color.R));
        // The parts are star, choice, star, so index 2 is the second star.
        Assert.Equal(TextAlignment.BottomRight, dialog.FindByPath("content")!.Children[2].GetComponent<Text>()!.Alignment);
    }

    [Theory]
    [InlineData("stretch='width'", 1000, 600)]
    [InlineData("stretch='height'", 800, 500)]
    [InlineData("stretch='true' margin='10'", 980, 480)]
    [InlineData("stretch='width' height='90'", 1000, 90)]
    [InlineData("width='90'", 90, 600)]
    public void A_nested_template_gives_up_its_size_to_stretch(string words, float width, float height)
    {
        library.Add("Panel.xml", "<Box size='800 600'/>");
        library.Add("Room.xml", $"<Part size='1000 500'><Panel name='it' {words}/></Part>");
        // The room is 1000 by 500 and the panel 800 by 600. A stretched side takes the room's
        // length less the margins, 1000 - 2 * 10 = 980; the other side keeps the panel's own, and
        // an explicit width or height goes before both.
        Assert.Equal(new Vector2(width, height), ((RectTransform)library.Create("Room").FindByPath("it")!.Transform).Size);
    }

    [Theory]
    [InlineData("", 0, 0, 1000, 500)]
    [InlineData("margin='10 20 30 40'", 10, 40, 970, 430)]
    [InlineData("size='100 50'", 450, 225, 100, 50)]
    [InlineData("dock='top right' size='100 50' margin='10'", 890, 440, 100, 50)]
    [InlineData("dock='bottom' stretch='width' height='50' margin='10'", 10, 10, 980, 50)]
    [InlineData("dock='left' width='100' stretch='height' position='5 0'", 5, 0, 100, 500)]
    [InlineData("anchorMin='0.5 0' anchorMax='1 0.5' margin='10'", 510, 10, 480, 230)]
    public void A_part_says_where_it_stands(string words, float x, float y, float width, float height)
    {
        // Margins read left, right, top, bottom: '10 20 30 40' leaves 1000 - 10 - 20 = 970 by 500
        // - 30 - 40 = 430, starting at (10, 40). Y grows upwards from the lower left corner, so
        // docking top right with a margin of 10 gives 500 - 50 - 10 = 440. Without dock or stretch
        // a sized part is centred: (1000 - 100) / 2 = 450.
        library.Add("Place.xml", $"<Part size='1000 500'><Part name='it' {words}/></Part>");
        SceneObject frame = library.Create("Place");
        var it = (RectTransform)frame.FindByPath("it")!.Transform;
        Rect rect = it.Rect;
        // Both lower left corners are taken in world space and subtracted, so neither pivots nor
        // the place of the frame enter the result.
        Vector3 corner = it.TransformPoint(new Vector3(rect.Min, 0)) - frame.Transform.TransformPoint(new Vector3(((RectTransform)frame.Transform).Rect.Min, 0));
        Assert.Equal(new Rect(x, y, width, height), new Rect(new Vector2(corner.X, corner.Y), it.Size));
    }

    [Theory]
    [InlineData("<Part>\n<Bix/></Part>", "X.xml(2): There is no component or template \"Bix\"")]
    [InlineData("<Part>\n<Box class='Bix'/></Part>", "X.xml(2): There is no component or template \"Bix\"")]
    [InlineData("<Box\n corner='1'\n conrer='1'/>", "X.xml(3): Box has no field or part \"conrer\"")]
    [InlineData("<Window\n okButon.color='ink'/>", "X.xml(2): Box has no field or part \"okButon.color\"")]
    [InlineData("<Box corner='wide'/>", "X.xml(1): corner: \"wide\" is no Single")]
    [InlineData("<Box fill='inc'/>", "X.xml(1): fill: \"inc\" is no Gradient")]
    [InlineData("<Box picture='Jackets/none'/>", "X.xml(1): picture: \"Jackets/none\" is no Sprite")]
    [InlineData("<Text alignment='up'/>", "X.xml(1): alignment: \"up\" is no TextAlignment")]
    [InlineData("<Text icon='hart'/>", "X.xml(1): icon: There is no icon \"hart\"")]
    [InlineData("<Text style='titel'/>", "X.xml(1): Text has no style \"titel\"")]
    [InlineData("<Part layer='Ui'/>", "X.xml(1): There is no layer \"Ui\"")]
    [InlineData("<Part dock='middle'/>", "X.xml(1): dock: \"middle\" is no TextAlignment")]
    [InlineData("<Canvas camera='UICamera'/>", "X.xml(1): There is no part \"UICamera\"")]
    [InlineData("<Button onClick='OnClickOk'/>", "X.xml(1): onClick: there is no operation \"OnClickOk\"")]
    [InlineData("<Part class='SampleDialog'>\n<Text name='star'/></Part>", "X.xml(1): SampleDialog needs a part \"titleText\"")]
    [InlineData("<Part class='SampleDialog'>\n<Box name='titleText'/></Part>", "X.xml(2): The part \"titleText\" of SampleDialog is no Text")]
    [InlineData("<Part>\n<X/></Part>", "X.xml(1): X contains itself")]
    [InlineData("<Part>hello</Part>", "X.xml(1): \"hello\" stands outside of an attribute")]
    [InlineData("<Part>\n<Box></Part>", "X.xml(2): The 'Box' start tag on line 2 position 2 does not match the end tag of 'Part'. Line 2, position 8.")]
    public void What_does_not_exist_is_named_with_file_and_line(string text, string message)
    {
        library.Add("X.xml", text);
        // Add has to accept even broken XML, since just Get is expected to throw. The line in the
        // message is that of the attribute where one is at fault, as with "conrer" on the third
        // line of its tag.
        Assert.Equal(message, Assert.Throws<TemplateException>(() => library.Get("X")).Message);
    }

    [Fact]
    public void Copies_share_values_but_not_parts()
    {
        library.Add("SampleDialog.xml", "<Window shadows='black 0 0 4'><Text name='star'/></Window>");
        SceneObject first = library.Create("SampleDialog"), second = library.Create("SampleDialog");
        // Each copy refers to its own button; pointing at the first dialog's would let one dialog
        // act on another.
        Assert.NotSame(first.GetComponent<SampleDialog>()!.OkButton, second.GetComponent<SampleDialog>()!.OkButton);
        // The shadow arrays are separate too, so changing an entry in one copy cannot reach the
        // other, while the font is one shared object.
        Assert.NotSame(first.GetComponent<Box>()!.Shadows, second.GetComponent<Box>()!.Shadows);
        Assert.Same(first.FindDeep("titleText")!.GetComponent<Text>()!.Font, second.FindDeep("titleText")!.GetComponent<Text>()!.Font);
    }
}
