using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Features;

/// <summary>What it costs to open the list of all cards, sorted and with its first rows: ten times as many may take twelve times as long.</summary>
[InProcess]
[WarmupCount(3)]
[IterationCount(10)]
[MemoryDiagnoser]
public class CardListOpening : GalleryGame
{
    private UserCard[] cards = [];
    private CardList list = null!;

    [Params(100, 1000)]
    public int Cards { get; set; }

    [GlobalSetup]
    public void Open()
    {
        Open(MenuScreenType.CardList);
        UserCard[] few = UserDataManager.Instance.CardList!.userCards!;
        cards = [.. Enumerable.Range(0, Cards).Select(i => few[i % few.Length])];
        list = Find<CardList>();
        Fill();
        Console.WriteLine($"// {list.CellDataList.Count} cards in {list.GetComponentsInChildren<CardListCell>().Count()} cells");
    }

    [Benchmark]
    public void Fill()
    {
        list.Initialize(cards.Select(static card => new CardList.CellData(card)), new SortFilterSettingData());
        Step();
    }
}
