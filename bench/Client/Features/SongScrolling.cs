using BenchmarkDotNet.Attributes;
using Velmo.Server;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// The choice of a song among few and among many: what its list costs to make, and a frame in which a fling moves it on. Needs built content:
/// its songs are repeated until there are enough.
/// </summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(5)]
[MemoryDiagnoser]
public class SongScrolling
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;
    private GameServer server = null!;
    private GameLoop game = null!;
    private MusicSelectSingleListView list = null!;
    private double now;

    [Params(50, 100, 1000)]
    public int Songs { get; set; }

    [GlobalSetup]
    public void Open()
    {
        string content = Path.GetFullPath("data/content");
        Resources.Add(BuiltContent.ShippedFolder(content));
        ClientLibrary.Start(folder);
        Folders.Use(folder);
        server = Task.Run(() => GameServer.StartAsync(new ServerOptions
        {
            DataFolder = Path.Join(folder, "server"), ContentFolder = content, Messages = Settings.Current.Messages, Log = _ => { },
        })).Result;
        EnvironmentConfig.FindServersBy(() => Task.FromResult(ServerSettings.At(server.Address)));
        DemoContent.AddPlayer = page =>
        {
            (long id, string credential) = server.AddGuest(page);
            return Task.FromResult(new UserAccountData(id, credential));
        };
        game = new GameLoop(() => now);
        new SceneCatalog(typeof(SplashController).Assembly).AddTo(game.Scenes, new Dictionary<string, string> { ["page"] = "LiveTop" });
        game.Scenes.Load(nameof(Gallery));
        Until(static () => ScreenManager.ExistsInstance
            && ScreenManager.Instance.GetLayerComponent<ScreenLayerLiveTop>(MenuScreenType.LiveTop) is { ScreenLayerState: ScreenLayer.State.Playing });

        Repeat(MasterDataManager.Instance.Data);
        ScreenManager.Instance.PushUIScreen(MenuScreenType.FreeLiveMusicSelect);
        Until(() => ScreenManager.Instance.GetLayerComponent<ScreenLayerFreeLiveMusicSelect>(MenuScreenType.FreeLiveMusicSelect)?.SelectMusicCellData != null);
        list = game.Scenes.Roots.SelectMany(static root => root.GetComponentsInChildren<MusicSelectSingleListView>()).Single();
        Console.WriteLine($"// {list.DataNum} songs in {list.GetComponentsInChildren<MusicSelectSingleListCell>().Count()} rows");
        for (int i = 0; i < 2000; i++) Fling();
    }

    [GlobalCleanup]
    public void End()
    {
        game.Dispose();
        Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        Directory.Delete(folder, recursive: true);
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

    private void Until(Func<bool> condition)
    {
        while (!condition())
        {
            Thread.Sleep(1); // The server needs real time.
            Step(0.002);
        }
    }

    private void Step(double seconds = 1 / 60.0)
    {
        now += seconds;
        game.Step(seconds);
    }
}
