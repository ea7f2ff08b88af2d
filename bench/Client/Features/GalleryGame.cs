/*
 * Brings up a scene of the game with its own server in the same process, for the benchmarks that
 * derive from it. Open goes through OpenScene, which starts the server, the loop and the scene,
 * and then waits for the page. Call it once, in the setup: it fills the fields that the other
 * methods use and End disposes. Time passes only through Step, directly or by way of Until.
 */
using BenchmarkDotNet.Attributes;
using Velmo.Server;

namespace Velmo.Client.Bench.Features;

/// <summary>A page of the gallery, seen by a player whom a real server has signed in. Needs built content.</summary>
public abstract class GalleryGame
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;
    private GameServer server = null!;
    private GameLoop game = null!;
    private double now;

    [GlobalCleanup]
    public void End()
    {
        // The game stops before its server, and the folder goes last because the server's data is
        // in it.
        game.Dispose();
        Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Goes on until the screen stands.</summary>
    protected void Open(MenuScreenType page)
    {
        OpenScene(nameof(Gallery), new() { ["page"] = $"{page}" });
        Until(() => ScreenManager.ExistsInstance
            && ScreenManager.Instance.GetLayerComponent<ScreenLayer>(page) is { ScreenLayerState: ScreenLayer.State.Playing });
    }

    /// <param name="values">What a developer would set on the scene.</param>
    protected void OpenScene(string scene, Dictionary<string, string> values)
    {
        // Relative to the working directory, so the run has to start where data/content can be
        // found.
        string content = Path.GetFullPath("data/content");
        Resources.Add(BuiltContent.ShippedFolder(content));
        ClientLibrary.Start(folder);
        Folders.Use(folder);
        server = Task.Run(() => GameServer.StartAsync(new ServerOptions
        {
            DataFolder = Path.Join(folder, "server"), ContentFolder = content, Messages = Settings.Current.Messages, Log = _ => { },
        })).Result;
        EnvironmentConfig.FindServersBy(() => Task.FromResult(ServerSettings.At(server.Address)));
        // Set before the scene loads, so that a player it asks for becomes a guest of this server,
        // with an id and credential that the server knows.
        DemoContent.AddPlayer = player =>
        {
            (long id, string credential) = server.AddGuest(player);
            return Task.FromResult(new UserAccountData(id, credential));
        };
        game = new GameLoop(() => now);
        new SceneCatalog(typeof(SplashController).Assembly).AddTo(game.Scenes, values);
        game.Scenes.Load(scene);
    }

    /// <summary>
    /// Throws unless exactly one is there, so the page must stand first.
    /// </summary>
    protected T Find<T>() where T : Component => game.Scenes.Roots.SelectMany(static root => root.GetComponentsInChildren<T>()).Single();

    protected void Until(Func<bool> condition)
    {
        while (!condition())
        {
            Thread.Sleep(1); // The server needs real time.
            // 2 ms of game time for each sleep of at least 1 ms: a second in the game takes 500
            // steps.
            Step(0.002);
        }
    }

    protected void Step(double seconds = 1 / 60.0)
    {
        now += seconds;
        game.Step(seconds);
    }
}
