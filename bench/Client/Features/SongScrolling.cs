using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// The choice of a song among few and among many: what its list costs to make, and a frame in which a fling moves it on. Needs built content:
/// its songs are repeated until there are enough.
/// </summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(5)]
[MemoryDiagnoser]
public class SongScrolling : GalleryGame
{
    private MusicSelectSingleListView list = null!;

    [Params(50, 100, 1000)]
    public int Songs { get; set; }

    [GlobalSetup]
    public void Open()
    {
        Open(MenuScreenType.LiveTop);
        Repeat(MasterDataManager.Instance.Data);
        ScreenManager.Instance.PushUIScreen(MenuScreenType.FreeLiveMusicSelect);
        Until(() => ScreenManager.Instance.GetLayerComponent<ScreenLayerFreeLiveMusicSelect>(MenuScreenType.FreeLiveMusicSelect)?.SelectMusicCellData != null);
        list = Find<MusicSelectSingleListView>();
        Console.WriteLine($"// {list.DataNum} songs in {list.GetComponentsInChildren<MusicSelectSingleListCell>().Count()} rows");
        for (int i = 0; i < 2000; i++) Fling();
    }

    [Benchmark]
    public int MakeList() =>
        new MusicSelectSongs("solo", "solo", DefaultMusicType.velmo).List(MusicDifficulty.expert, MusicSelectFilterType.None, MusicSelectSortType.MusicLevel).Length;

    /// <summary>At rest.</summary>
    [Benchmark]
    public void Rest() => Step();

    [Benchmark]
    public void Fling()
    {
        list.ScrollRect.Velocity = new Vector2(0, 3000);
        Step();
    }

    private void Repeat(CachedMaserDataAll data)
    {
        MasterMusicAll[] songs = [.. data.musicAlls!.Values];
        data.musicAlls = Enumerable.Range(0, Songs).ToDictionary(static i => i + 1, i => songs[i % songs.Length]);
        data.musicTags![MusicTag.all] = [.. data.musicAlls.Keys.Select(static id => new MasterMusicTag { musicId = id })];
    }
}
