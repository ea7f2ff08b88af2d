/*
 * Measures the making of a dialog from XML templates and, apart from that, the reading of its
 * text. Copy uses the library and canvas from Start, while Read makes a new library in each call,
 * so that it can't reuse a template read before.
 */
using BenchmarkDotNet.Attributes;

namespace Velmo.Engine.Bench.Templates;

/// <summary>A dialog of some 30 parts: how long one copy takes, until the frame that lets go of it, and reading its text.</summary>
[MemoryDiagnoser]
public class TemplateCopies
{
    private const string Row = """
        <Box size="600 100" corner="30" fill="white">
          <Text name="title" text="{title:Song}" fontSize="40" dock="top left" size="400 50"/>
          <Text name="artist" text="Singer" color="#77779A" dock="bottom left" size="400 40"/>
          <Ellipse name="level" size="64 64" dock="right" margin="16" fill="#BB33EE"/>
        </Box>
        """;

    /// <summary>
    /// Seven rows of four parts, with the outer box and its title, make 7 * 4 + 2 = 30.
    /// </summary>
    private readonly string dialog = $"<Box corner='56' fill='white'><Text name='titleText' text='Songs'/>{string.Concat(Enumerable.Repeat("<Row title='A'/>", 7))}</Box>";
    private GameLoop game = null!;
    private TemplateLibrary library = null!;
    private SceneObject canvas = null!;

    [GlobalSetup]
    public void Start()
    {
        game = new GameLoop();
        library = CreateLibrary();
        canvas = Canvas.CreateRoot("canvas").SceneObject;
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    [Benchmark]
    public void Copy()
    {
        library.Create("Dialog", canvas).DestroyImmediate();
        // Without this frame, what the destroyed copies leave behind could pile up from call to
        // call.
        game.Step();
    }

    [Benchmark]
    public Template Read() => CreateLibrary().Get("Dialog");

    private TemplateLibrary CreateLibrary()
    {
        var made = new TemplateLibrary();
        // The Row elements of the dialog refer to this template by its name.
        made.Add("Row.xml", Row);
        made.Add("Dialog.xml", dialog);
        return made;
    }
}
