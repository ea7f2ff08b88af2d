using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Features;

/// <summary>The post of somebody who was away for long: what it costs to lay it out, and a frame in which a fling moves it on.</summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(5)]
[MemoryDiagnoser]
public class PresentScrolling : GalleryGame
{
    private readonly UserPresentResponse post = new();
    private PresentView view = null!;
    private ListView list = null!;

    [Params(100, 1000)]
    public int Letters { get; set; }

    [GlobalSetup]
    public void Open()
    {
        Open(MenuScreenType.Present);
        List<UserPresentData> few = UserDataManager.Instance.PresentList!;
        post.userPresents = [.. Enumerable.Range(0, Letters).Select(i => few[i % few.Count])];
        view = Find<PresentView>();
        list = view.GetComponentInChildren<ListView>()!;
        LayOut();
        for (int i = 0; i < 500; i++) Fling();
    }

    [Benchmark]
    public void LayOut()
    {
        view.Show(post, static (_, _) => { });
        Step();
    }

    /// <summary>No row changes.</summary>
    [Benchmark]
    public void Nudge()
    {
        list.ScrollRect.Position = list.ScrollRect.Position with { Y = list.ScrollRect.Position.Y == 1 ? 2 : 1 };
        Step();
    }

    [Benchmark]
    public void Fling()
    {
        if (list.GetContentFirstIndex() > Letters - 20) list.ScrollRect.Position = default;
        list.ScrollRect.Velocity = new Vector2(0, 3000);
        Step();
    }
}
