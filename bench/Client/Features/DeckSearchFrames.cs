using System.Diagnostics;
using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// What the frames of the deck editor cost while the game looks for the strongest of 1,000 cards beside them, and what they cost without that. The
/// frame of the tap also makes the copies. On a screen a frame lasts 16.7 ms: first it tells how much of that single frames take, at the same pace.
/// </summary>
[InProcess]
[WarmupCount(3)]
[IterationCount(10)]
[MemoryDiagnoser]
public class DeckSearchFrames : GalleryGame
{
    private const int Cards = 1000, PacedFrames = 500;

    private OwnedCards cards = null!;
    private Task search = Task.CompletedTask;

    [GlobalSetup]
    public void Open()
    {
        Open(MenuScreenType.DeckEdit);
        UserCardList list = UserDataManager.Instance.CardList!;
        UserCard[] few = list.userCards!;
        list.userCards = [.. Enumerable.Range(0, Cards).Select(i => few[i % few.Length])];
        Copies();
        for (int i = 0; i < PacedFrames; i++) FrameBesideSearch();
        Console.WriteLine($"// without the search: {Pace(Frame)}; beside it: {Pace(FrameBesideSearch)}");
    }

    [Benchmark(Baseline = true)]
    public void Frame() => Step();

    [Benchmark]
    public void FrameBesideSearch()
    {
        if (search.IsCompleted) search = Task.Run(Search);
        Step();
    }

    [Benchmark]
    public void Copies() => cards = new OwnedCards();

    /// <summary>On one thread.</summary>
    [Benchmark]
    public void Search() => new DeckSearch(RecommendUnitType.recommend, RecommendAttributeType.recommend).Find(cards.Weigh(), 0);

    private static string Pace(Action frame)
    {
        double[] times = new double[PacedFrames];
        for (int i = 0; i < PacedFrames; i++)
        {
            Thread.Sleep(16);
            long start = Stopwatch.GetTimestamp();
            frame();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        Array.Sort(times);
        return FormattableString.Invariant($"{times[PacedFrames / 2]:0.000} ms in the middle, {times[PacedFrames * 99 / 100]:0.000} ms in one of a hundred, {times[^1]:0.000} ms at worst");
    }
}
