/*
 * Edits template files on the disk while a panel made from them is alive, and checks that the
 * panel follows. The constructor writes the styles and the panel's text into a temporary folder,
 * reads them into the library and creates one SamplePanel. Change then replaces words in the file
 * and calls ReadFrom again, which updates the living objects in place. LiveCopies.AreKept is
 * static: it is switched on before the panel is created and off again in Dispose, so that other
 * tests don't run with it.
 */
using System.Text;

namespace Velmo.Engine.Tests.Templates;

public sealed class SamplePanel : Component
{
    [Part] private readonly Text title = null!;
    /// <summary>
    /// Nullable, so the template may leave this part out; the title it must have.
    /// </summary>
    [Part] private readonly Text? hint = null;

    public int Pressed { get; set; }

    /// <summary>
    /// Trimmed because without a hint the text would end in a space.
    /// </summary>
    public string Shown => $"{title.Content} {hint?.Content}".Trim();

    /// <summary>
    /// Private, yet reached from the template by its name: onClick="Press(1)" calls it with 1.
    /// </summary>
    private void Press(int by) => Pressed += by;
}

public sealed class LiveCopyTests : GameTest
{
    private const string Panel = """
        <Box corner="36" size="800 600">
          <Text name="title" style="title" text="Deck"/>
          <Part name="list" class="VerticalLayout" size="100 900">
            <Text name="first" text="1"/>
            <Text name="second" text="2"/>
          </Part>
          <Button name="button" onClick="Press(1)"/>
        </Box>
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("velmo").FullName;
    private readonly TemplateLibrary library = new();
    private readonly SamplePanel panel;

    public LiveCopyTests()
    {
        LiveCopies.AreKept = true;
        library.AddAll(typeof(LiveCopyTests).Assembly);
        Write("SharedStyles", """<Styles><Text style="title" fontSize="40" color="#444466"/></Styles>""");
        Write("SamplePanel", Panel);
        library.ReadFrom(folder);
        panel = library.Create<SamplePanel>(Canvas.CreateRoot("canvas").SceneObject);
    }

    /// <summary>
    /// Looked up anew at each use, so a test sees the object that stands there after a change.
    /// </summary>
    private Text Title => Find("title").GetComponent<Text>()!;

    public override void Dispose()
    {
        LiveCopies.AreKept = false;
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    [Fact]
    public void Only_what_the_text_says_anew_is_set()
    {
        Title.Content = "by code";
        Find("list").Transform.LocalPosition = new Vector3(0, 300, 0);
        Change("text=\"2\"", "text=\"two\"", "corner=\"36\"", "corner=\"20\"");
        // The text of the title and the position of the list did not change in the file, so what
        // code has set there stays. The new words of "second" and the new corner arrive.
        Assert.Equal(("by code", 300, "two"), (panel.Shown, Find("list").Transform.LocalPosition.Y, Find("list/second").GetComponent<Text>()!.Content));
        Assert.Equal(new Vector4(20), panel.GetComponent<Box>()!.Corners);

        Change("corner=\"20\" ", "", "size=\"800 600\"", "size=\"700 600\"");
        // An attribute taken out of the text falls back to the value of a fresh Box, not to the
        // last one set.
        Assert.Equal((new Box().Corners, 700), (panel.GetComponent<Box>()!.Corners, panel.GetComponent<Box>()!.RectTransform.Size.X));

        Write("SharedStyles", """<Styles><Text style="title" fontSize="50" color="#444466"/></Styles>""");
        library.ReadFrom(folder);
        // A change in the styles reaches the panel too, although its own file is the same, and
        // again leaves the title's text alone.
        Assert.Equal(("by code", 50), (panel.Shown, Title.FontSize));
    }

    [Fact]
    public void Parts_come_go_and_change_places()
    {
        SceneObject row = new("row of code", Find("list"));
        SceneObject first = Find("list/first");
        // Both replacements happen before the file is written, so the library never sees "first"
        // missing, only moved to the end. It must therefore remain the same object.
        Change("<Text name=\"first\" text=\"1\"/>", "", "<Text name=\"second\" text=\"2\"/>", """
            <Text name="second" text="2"/>
            <Text name="hint" text="new"/>
            <Text name="first" text="1"/>
            """);
        // The row made by code is unknown to the template; it is kept and stays behind the
        // template's parts.
        Assert.Equal(["second", "hint", "first", "row of code"], Find("list").Children.Select(it => it.Name));
        Assert.Equal((first, "Deck new"), (Find("list/first"), panel.Shown));

        Change("<Text name=\"hint\" text=\"new\"/>", "", "name=\"title\"", "name=\"title\" class=\"CanvasGroup\"");
        Assert.Equal(["second", "first", "row of code"], Find("list").Children.Select(it => it.Name));
        // With its part gone, the hint no longer counts in Shown.
        Assert.Equal("Deck", panel.Shown);
        Assert.True(Title.GetComponent<CanvasGroup>()!.IsActiveAndEnabled);
        Assert.True(row.IsAlive());
    }

    [Fact]
    public void A_button_hears_of_what_it_now_does_and_no_more_of_the_old()
    {
        Change("Press(1)", "Press(10)");
        Find("button").GetComponent<Button>()!.OnClick.Invoke();
        // 11 would mean that the old Press(1) was still attached beside the new one.
        Assert.Equal(10, panel.Pressed);
        Change(" onClick=\"Press(10)\"", "");
        Find("button").GetComponent<Button>()!.OnClick.Invoke();
        Assert.Equal(10, panel.Pressed);
    }

    [Fact]
    public void With_a_fault_everything_stays_until_it_is_mended()
    {
        Change("corner=\"36\"", "conrer=\"20\"");
        // The root's attributes are looked up in the Box and in the class the template is named
        // after, hence both names in the message.
        Assert.Equal("SamplePanel.xml(1): Box and SamplePanel has no field or part \"conrer\"", Assert.Single(TakeErrors()));
        Assert.Equal((new Vector4(36), "Deck"), (panel.GetComponent<Box>()!.Corners, panel.Shown));
        Change("conrer", "corner");
        Assert.Equal(new Vector4(20), panel.GetComponent<Box>()!.Corners);
    }

    private SceneObject Find(string path) => panel.SceneObject.FindByPath(path)!;

    private void Write(string name, string text) => FileStore.Write(Path.Join(folder, $"{name}.xml"), Encoding.UTF8.GetBytes(text));

    /// <summary>Replaces words of the panel's text, in pairs, and reads it again.</summary>
    private void Change(params string[] words)
    {
        // Works on the file as the last Change left it, so later calls must name the words of the
        // earlier ones. A word that isn't found changes nothing and raises no error.
        string text = File.ReadAllText(Path.Join(folder, "SamplePanel.xml"));
        foreach (string[] pair in words.Chunk(2)) text = text.Replace(pair[0], pair[1]);
        Write("SamplePanel", text);
        library.ReadFrom(folder);
    }
}
