using Velmo.Server;

namespace Velmo.Client.Bench.Live;

/// <summary>
/// The whole game with its server and its content, which <c>./play content build</c> makes, up to the first moment at which notes can be
/// played. Its time goes by frames, so a live takes as long as its frames do.
/// </summary>
internal sealed class Stage : IDisposable
{
    public const double Frame = 1 / 60.0;

    /// <summary>More than a server draws.</summary>
    private const int Cutins = 10;

    /// <summary>In milliseconds, between two frames.</summary>
    private const int LeadInPause = 5;

    private readonly string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;
    private readonly GameServer server;

    /// <param name="output">Hears the live.</param>
    /// <param name="startsInMenu">Among the menus, with the live chosen: its loading screen comes next.</param>
    public Stage(
        int song, MusicDifficulty difficulty, float speed, VirtualAudioOutput? output = null, MusicCategory background = MusicCategory.image, bool startsInMenu = false)
    {
        ClientLibrary.Start(folder);
        Folders.Use(folder);
        server = GameServer.StartAsync(new ServerOptions
        {
            DataFolder = folder, ContentFolder = Path.Join("data", "content"), Messages = Settings.Current.Messages, Log = static _ => { },
        }).GetAwaiter().GetResult();
        EnvironmentConfig.FindServersBy(() => Task.FromResult(ServerSettings.At(server.Address)));

        Game = new GameLoop(() => Now);
        Game.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        if (output is not null) Game.Audio = AudioSystem.Stepped(output, () => Now);
        new SceneCatalog(typeof(Bootstrap).Assembly).AddTo(Game.Scenes, new Dictionary<string, string>());
        bool isChosen = false;
        Game.Scenes.Add(nameof(SceneManager.Scene.Core), () =>
        {
            bool isMenu = startsInMenu && !isChosen;
            isChosen = true;
            if (isMenu) return;
            LiveEventData drawn = UserDataManager.Instance.FreeLiveBootData!.LiveEventData;
            drawn.Cutins = [.. Enumerable.Repeat(drawn.Cutins, Cutins).SelectMany(static it => it).Take(Cutins)];
            Live = new SceneObject(nameof(StagedLive)).AddComponent<StagedLive>();
        });
        SingletonManager.CreateInstance<VelmoSingletonManager>();
        WordingManager.Init();
        Templates.Create<ScreenManager>();
        LiveSettingData.SaveToStorage(new LiveSettingData { NoteSpeed = speed });
        PressSomething();
        while (!AssetBundleManager.Instance.IsValid) StepAndWait(); // The list of scenes signs in, too. Both at once would be two players.
        LiveVisit.Begin(new LiveChoice(song, difficulty.ToString(), IsAutomatic: false, Background: background));
        double begun = 0, frameBegun = 0, sceneBegun = 0;
        while (!isChosen)
        {
            (begun, sceneBegun) = (WorkClock.Milliseconds, Now);
            StepAndWait();
        }

        if (startsInMenu)
        {
            Game.Scenes.Find(nameof(LiveVisit))!.DestroyImmediate();
            SceneManager.Instance.CurrentScene = SceneManager.Scene.OutGame;
            Templates.Create<ScreenManager>();
            // Nobody comes there without having seen other screens.
            Common2ButtonDialog seen = ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>("WORD_LIVE_SETTING", "MSG_DOWNLOAD_ERROR", "WORD_OK", "WORD_CANCEL")!;
            for (int i = 0; i < 60; i++) StepAndWait();
            seen.Close();
            for (int i = 0; i < 60; i++) StepAndWait();
            return;
        }

        double longest = WorkClock.Milliseconds - begun;
        Game.Frame[1].Join(() => frameBegun = WorkClock.Milliseconds);
        Game.Frame[^1].Join(() => longest = Math.Max(longest, WorkClock.Milliseconds - frameBegun));
        StepToNotes();
        WayIn = (WorkClock.Milliseconds - begun, longest, Now - sceneBegun);
    }

    /// <summary>From an empty scene to the first notes: milliseconds of the main thread, its longest frame, and seconds of the game.</summary>
    public (double Work, double LongestFrame, double Seconds) WayIn { get; }

    /// <summary>Seconds, on the clock of the devices and of the sound.</summary>
    public double Now { get; private set; }

    public GameLoop Game { get; }

    public StagedLive Live { get; private set; } = null!;

    public void Step(double seconds = Frame)
    {
        Now += seconds;
        Game.Step(seconds);
    }

    public void Retry()
    {
        Game.Devices.CancelAll();
        Live.Pause();
        Live.Retry();
        StepToNotes();
    }

    public void Dispose()
    {
        Game.Dispose();
        server.DisposeAsync().AsTask().Wait();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The server answers in its own time.</summary>
    private void StepAndWait()
    {
        Step();
        Thread.Sleep(1);
    }

    /// <summary>Nobody comes to a live without having pressed a button.</summary>
    private void PressSomething()
    {
        Game.Scenes.Load(nameof(Bootstrap));
        for (int i = 0; i < 5; i++) Step();
        Game.Devices.Press(new Vector2(Screen.Width, Screen.Height) / 2);
        Step();
        Game.Devices.Release(isCancelled: true);
        Step();
    }

    /// <summary>Not in an instant: a song leads in for seconds, in which the runtime compiles anew what was rehearsed.</summary>
    private void StepToNotes()
    {
        for (; !Live.IsPlayed; Thread.Sleep(LeadInPause)) Step();
    }
}
