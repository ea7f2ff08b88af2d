/*
 * Builds one screen of texts and boxes in nested layouts and measures a frame after a single kind
 * of change. AtRest changes nothing and is the baseline; the others set a text, a position or an
 * alpha value and then step the loop. PointerSearches steps no frame and only asks for a hit. The
 * field frame counts the calls, so that each value differs from the one before.
 */
using BenchmarkDotNet.Attributes;

namespace Velmo.Engine.Bench.Interface;

/// <summary>
/// One frame of a screen with 500 parts, half of them texts: 20 rows of 25 in a list. All of it must leave no garbage.
/// </summary>
[MemoryDiagnoser]
[ShortRunJob]
public class CanvasFrame
{
    private GameLoop game = null!;
    private Text counter = null!;
    private Text part = null!;
    private RectTransform list = null!;
    private CanvasGroup group = null!;
    private int frame;

    [GlobalSetup]
    public void Build()
    {
        game = new GameLoop(() => 0);
        Canvas canvas = Canvas.CreateRoot("CanvasRoot");
        var screen = new SceneObject("screen", canvas.SceneObject, isRect: true);
        group = screen.AddComponent<CanvasGroup>();
        screen.AddComponent<RectMask>();
        ((RectTransform)screen.Transform).Stretch();
        // A child of the canvas and not of the screen, so it lies outside the layouts, the mask
        // and the group.
        counter = new SceneObject("counter", canvas.SceneObject, isRect: true).AddComponent<Text>();

        VerticalLayout rows = new SceneObject("list", screen, isRect: true).AddComponent<VerticalLayout>();
        list = rows.RectTransform;
        list.Size = new Vector2(1200, 2000);
        for (int row = 0; row < 20; row++)
        {
            HorizontalLayout parts = new SceneObject("row", rows.SceneObject, isRect: true).AddComponent<HorizontalLayout>();
            for (int part = 0; part < 25; part++) AddPart(parts.SceneObject, part);
        }

        // Unlike the counter, this text lies in a row of the list, so a new content can change the
        // arrangement.
        part = list.SceneObject.GetComponentInChildren<Text>()!;
        for (int i = 0; i < 10; i++) game.Step();
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    [Benchmark(Baseline = true)]
    public void AtRest() => game.Step();

    [Benchmark]
    public void OneNumberCounts()
    {
        // The number has at most three digits and goes on as a span from the stack, so no string
        // is made.
        Span<char> digits = stackalloc char[12];
        (frame++ % 1000).TryFormat(digits, out int length);
        counter.SetContent(digits[..length]);
        game.Step();
    }

    [Benchmark]
    public void ListScrolls()
    {
        list.AnchoredPosition = new Vector2(0, frame++ % 100);
        game.Step();
    }

    [Benchmark]
    public void ScreenFades()
    {
        // Runs from 1/101 to 100/101 and leaves out 0 and 1, so no frame has a fully hidden or
        // fully opaque screen.
        group.Alpha = (1 + frame++ % 100) / 101f;
        game.Step();
    }

    /// <summary>
    /// Does the same as OneNumberCounts to a text inside the layouts; the difference between the
    /// two is what arranging costs.
    /// </summary>
    [Benchmark]
    public void ListIsArranged()
    {
        Span<char> digits = stackalloc char[12];
        (frame++ % 1000).TryFormat(digits, out int length);
        part.SetContent(digits[..length]);
        game.Step();
    }

    [Benchmark]
    public bool PointerSearches() => game.Interface.TryHit(new Vector2(10, frame++ % 1000), out _);

    private static void AddPart(SceneObject row, int index)
    {
        var part = new SceneObject("part", row, isRect: true);
        ((RectTransform)part.Transform).Size = new Vector2(40);
        // The even indices give 13 texts in a row of 25, 260 in all; the other parts are boxes
        // with a shadow.
        if (index % 2 == 0)
        {
            part.AddComponent<Text>().Content = "Part 12";
            return;
        }

        Box box = part.AddComponent<Box>();
        box.Corner = 12;
        box.Shadows = [new Shadow(Color.Black.WithAlpha(0.2f), new Vector2(0, -6), 16)];
    }
}
