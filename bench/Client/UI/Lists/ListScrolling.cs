/*
 * Keeps a list in motion under a clock of its own and measures single frames of it. Build runs 100
 * scrolls first, and each later call goes on from the place where the last one stopped.
 */
using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.UI.Lists;

/// <summary>One frame of a flung list. However long it is, it costs the same and leaves no garbage.</summary>
[MemoryDiagnoser]
[InProcess]
[WarmupCount(1)]
[IterationCount(3)]
public class ListScrolling
{
    private GameLoop game = null!;
    private ListView list = null!;

    [Params(1000, 100_000)]
    public int Rows { get; set; }

    [GlobalSetup]
    public void Build()
    {
        double now = 0;
        // Each reading of the clock moves it on by 1/60 s, so real time has no influence.
        game = new GameLoop(() => now += 1 / 60.0);
        SingletonManager.CreateInstance<SingletonManager>();
        Templates.Library.AddAll(typeof(ListView).Assembly);
        list = Templates.Create<ListView>(Canvas.CreateRoot("CanvasRoot").SceneObject);
        list.ListViewItemPrefab = Templates.Library.Get(nameof(TextListViewItem));
        game.Step();
        list.CreateViewItem(Rows);
        for (int i = 0; i < 100; i++) Scroll();
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    [Benchmark]
    public void Scroll()
    {
        // With 1,000 rows this jumps back to the start from index 901 on, before the rows run out.
        if (list.GetContentFirstIndex() > Rows - 100) list.ScrollRect.Position = default;
        list.ScrollRect.Velocity = new Vector2(0, 3000);
        game.Step();
    }
}
