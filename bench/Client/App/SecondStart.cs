/*
 * Takes a returning player through the stages of a start, against a server in the same process
 * whose data lies in a temporary folder. StartFirst runs the whole way once, with a registration
 * in it, so that the stages measured later find an account and a game that has already been
 * through them. They share one game loop, whose clock moves only in Step. Calls that answer
 * through a callback go through Await, which steps the game until the answer is there.
 */
using BenchmarkDotNet.Attributes;
using Velmo.Server;
using Velmo.Server.Tests;

namespace Velmo.Client.Bench.App;

/// <summary>
/// What a player who comes back waits for, stage by stage: the server, the title, each call of the login, and the menus up to the first
/// one. The bytes are those of game and server together.
/// </summary>
[InProcess]
[WarmupCount(3)]
[IterationCount(15)]
[InvocationCount(1)]
[MemoryDiagnoser]
public class SecondStart
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;
    private GameServer server = null!;
    private GameLoop game = null!;
    /// <summary>
    /// Game time in seconds. The loop reads it through a lambda, so a new value counts at once.
    /// </summary>
    private double now;

    [GlobalSetup]
    public void StartFirst()
    {
        ClientLibrary.Start(folder);
        TestContent.Write(Path.Join(folder, "content"));
        // On the pool, so that what is awaited inside does not need this thread, which is blocked
        // by Result.
        server = Task.Run(() => StartServer("server")).Result;
        Folders.Use(folder);
        // The address is known only once the server runs, and the login calls below need it.
        EnvironmentConfig.FindServersBy(() => Task.FromResult(ServerSettings.At(server.Address)));
        game = new GameLoop(() => now);
        new SceneCatalog(typeof(SplashController).Assembly).AddTo(game.Scenes, new Dictionary<string, string>());
        Title();
        // Registration happens here alone: the benchmarks are to sign in an account that exists.
        Await(UserAccountManager.Instance.RegisterUser);
        SignIn();
        Await(done => MasterDataManager.Instance.LoadMaster("tables-1", "", done));
        UserData();
        UserAccountManager.Instance.LoginCompleted();
        ApplicationLocalSettings.SaveToStorage(new ApplicationLocalSettings { SkipInputNameDialog = true });
        Menus();
    }

    [GlobalCleanup]
    public void End()
    {
        // The game goes before the server it talks to, and the folder last, since the server keeps
        // its data there.
        game.Dispose();
        Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        Directory.Delete(folder, recursive: true);
    }

    [Benchmark]
    public async Task Server()
    {
        // Disposal at the end of the method is measured too. The folder "other" stays, so only the
        // first run can find it empty.
        await using GameServer other = await StartServer("other");
    }

    /// <summary>Until it moves.</summary>
    [Benchmark]
    public void Title()
    {
        game.Scenes.Load(nameof(SceneManager.Scene.Title));
        Step(10);
    }

    [Benchmark]
    public void SignIn() => Await(done => UserAccountManager.Instance.Authentication(done, receiveUserData: false));

    [Benchmark]
    public void Clock() => Await(done => new GetSystemAPI().Execute(_ => done(true)));

    [Benchmark]
    public void UserData() => Await(done => new GetSuiteUserAPI().Execute(_ => done(true)));

    /// <summary>
    /// Menus has to begin at the title. With one invocation per iteration, each run gets a fresh
    /// one that is not measured.
    /// </summary>
    [IterationSetup(Target = nameof(Menus))]
    public void LeaveMenus() => Title();

    [Benchmark]
    public void Menus()
    {
        OutGameController.BootData = new OutGameBootData { IsCameFromTitle = true, IsConfirmDownload = false };
        SceneManager.Instance.RequestScene(SceneManager.Scene.OutGame);
        Until(() => ScreenManager.ExistsInstance && ScreenManager.Instance.IsActiveScreen(MenuScreenType.LiveTop));
    }

    private Task<GameServer> StartServer(string name) => GameServer.StartAsync(new ServerOptions
    {
        DataFolder = Path.Join(folder, name), ContentFolder = Path.Join(folder, "content"), Messages = Settings.Current.Messages, Log = _ => { },
    });

    private void Await(Action<Action<bool>> call)
    {
        bool isDone = false;
        // The flag says that an answer came, not which one: the value passed to the callback is
        // dropped.
        call(_ => isDone = true);
        Until(() => isDone);
    }

    private void Until(Func<bool> condition)
    {
        while (!condition()) Step();
    }

    private void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            // The clock moves first, so that the frame sees its own time.
            now += 1 / 60.0;
            game.Step(1 / 60.0);
        }
    }
}
