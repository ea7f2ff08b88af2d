using Velmo.Engine.Tests;
using Velmo.Model.Tests.Common;
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>One run of the whole game without a window, from its first scene on, and a hand that taps what it can read.</summary>
internal sealed class PlayedGame : IDisposable
{
    /// <summary>Whatever is opened for the first time explains itself.</summary>
    public static readonly (string Seen, string Tapped)[] Help = [("How it works", "Next"), ("How it works", "Close")];

    /// <summary>Frames of a thousandth of a second at least.</summary>
    private const int MostPatienceWithOthers = 10_000;

    private static readonly SceneCatalog Catalog = new(typeof(SplashController).Assembly);

    private readonly PretendGame context = new();
    private readonly (string Data, string Cache, string Engine) foldersBefore = (DataFolders.PersistentData, DataFolders.TemporaryCache, Folders.Persistent);
    private readonly Action<LogChannel, string> logBefore = LogUtility.Output;
    private readonly Func<string, bool> openerBefore = Browser.Opener;
    private readonly List<string> errors = [];
    private readonly GameLoop game;
    private readonly double start;
    private double now;
    private int patienceWithOthers = MostPatienceWithOthers;

    /// <param name="values">What a developer would set on the scene.</param>
    public PlayedGame(string dataFolder, Func<Task<ServerSettings>> findServers, string scene, Dictionary<string, string>? values = null)
    {
        Log.Written += Listen;
        EnvironmentConfig.KeepsLog = true;
        Browser.Opener = static _ => true;
        SilentSounds.ShipAll();
        Folders.Use(dataFolder);
        ClientLibrary.Start(dataFolder);
        WordingManager.ForceInit();
        EnvironmentConfig.FindServersBy(findServers);
        OutGameController.BootData = new OutGameBootData(); // A game that ended on the way to its menus has left one behind.
        game = new GameLoop(() => now);
        Catalog.AddTo(game.Scenes, values ?? []);
        game.Scenes.Load(scene);
        Step();
        start = now;
    }

    private static bool IsAwaitingOthers => OtherThreads.AreBusy || (MultiplayManager.ExistsInstance && MultiplayManager.Instance.IsAsking);

    /// <summary>Whether a finger would be heard: no window is on its way, and nobody holds the screen.</summary>
    private bool TakesTaps =>
        FindAll<DialogBase>().All(static it => it.CurrentState is not (DialogState.PlayOpenAnimation or DialogState.PlayCloseAnimation))
        && !(ScreenManager.ExistsInstance && ScreenManager.Instance.GetComponent<CanvasGroup>() is { Interactable: false });

    /// <summary>Seconds since the first scene.</summary>
    public double Time => now - start;

    /// <summary>Gets the seconds of each frame: other clocks go with this one.</summary>
    public event Action<double>? Passed;

    public string Scene => game.Scenes.ActiveName;

    /// <inheritdoc cref="GameLoop.IsPreparing"/>
    public bool IsPreparing => game.IsPreparing;

    /// <summary>Everything that can be read now.</summary>
    public string[] Texts => [.. ReadableTexts.All.Select(static text => text.Content)];

    /// <summary>For a content that lacks something: its errors would hide why a test fails.</summary>
    public bool ForgivesErrors { get; set; }

    /// <summary>The error lines so far, which thereby count as expected.</summary>
    public string[] TakeErrors()
    {
        string[] taken = [.. errors];
        errors.Clear();
        return taken;
    }

    /// <summary>A call that nobody answers takes time of the game, which otherwise stands still until the answer is here.</summary>
    public Func<bool> IsLeftAlone { get; set; } = static () => false;

    public void Step(int frames = 1, double seconds = 1 / 60.0)
    {
        for (int i = 0; i < frames; i++)
        {
            LetOthersFinish();
            now += seconds;
            Passed?.Invoke(seconds);
            game.Step(seconds);
        }
    }

    public void Wait(double seconds) => Step((int)Math.Round(seconds * 60));

    /// <summary>Plays on until something has happened.</summary>
    public void Until(Func<bool> condition) => Assert.True(
        SpinWait.SpinUntil(
            () =>
            {
                Step();
                return condition();
            },
            GameTest.Patience),
        $"It never happened. {Scene} shows: {string.Join(" | ", Texts)}. Errors: {string.Join('\n', errors)}");

    /// <param name="text">What a text begins with.</param>
    public void UntilSeen(string text) => Until(() => Sees(text));

    public bool Sees(string text) => Texts.Any(it => it.StartsWith(text, StringComparison.Ordinal));

    /// <summary>Goes on until a text can be read. Where it meets one of the others, it taps on the word beside it: of several on the
    /// last, since dialogs cover what was there before.</summary>
    /// <returns>What it has met.</returns>
    public HashSet<string> WalkTo(string goal, (string Seen, string Tapped)[] road, WalkPictures? pictures = null)
    {
        const int mostTaps = 200;
        HashSet<string> met = [];
        for (int taps = 0; ; taps++)
        {
            Assert.True(taps < mostTaps, $"\"{goal}\" never came. {Scene} shows: {string.Join(" | ", Texts)}");
            int step = -1;
            Until(() => Sees(goal) || (step = Array.FindLastIndex(road, it => Sees(it.Seen) && Texts.Contains(it.Tapped))) >= 0);
            if (Sees(goal)) return met;
            Wait(0.5);
            Until(() => TakesTaps);
            (string seen, string tapped) = road[step];
            if (!Texts.Contains(tapped)) continue;
            if (met.Add(seen) && pictures is not null)
            {
                Until(static () => !AssetManager.Instance.IsActive);
                Wait(1);
                pictures.Take(seen);
            }

            Tap(tapped);
            double patience = Time + 1;
            Until(() => Time > patience || !Texts.Contains(tapped));
        }
    }

    /// <summary>What taps are made with.</summary>
    public PointerDevice Hand { get; set; } = PointerDevice.Mouse;

    /// <summary>Puts a finger on the middle of the picture, and lifts it.</summary>
    public void Tap() => TapAt(null);

    /// <summary>Puts a finger on a word as soon as it would be heard, and lifts it.</summary>
    /// <param name="times">More than one in quick succession, all in the same place.</param>
    public void Tap(string text, int times = 1)
    {
        Until(() => TakesTaps);
        Vector2? place = PlaceOf(text);
        for (int i = 1; i < times; i++)
        {
            Touch(place, Hand);
            Wait(0.08);
        }

        TapAt(place);
    }

    public static Vector2? PlaceOf(string text) => ReadableTexts.PlaceOf(ReadableTexts.All.Last(it => it.Content == text));

    /// <inheritdoc cref="Tap(string)"/>
    /// <param name="name">Its part in the template.</param>
    public void TapButton(string name)
    {
        Until(() => TakesTaps);
        TapAt(ReadableTexts.PlaceOf(FindAll<CustomButton>().Single(it => it.SceneObject.Name == name).GetComponentInChildren<Text>()!));
    }

    /// <summary>Leads the ring to a word, and taps there.</summary>
    public void TapByKeys(string text)
    {
        Until(() => TakesTaps);
        Until(() =>
        {
            Press(Key.Tab);
            return FindAll<KeyFinger>().Single().Held?.GetComponentsInChildren<Text>().Any(it => it.Content == text) == true;
        });
        Press(Key.Enter);
        Wait(0.25);
    }

    /// <param name="place">In pixels from the lower left corner; none is the middle.</param>
    public void TapAt(Vector2? place, PointerDevice? device = null)
    {
        Touch(place, device ?? Hand);
        Wait(0.25);
    }

    /// <summary>Leaves a finger on something for as long as a long press takes.</summary>
    public void Hold(RectTransform thing)
    {
        game.Devices.Press(Canvas.PlaceOf(thing)!.Value, null, PointerDevice.Mouse);
        Wait(0.5);
        game.Devices.Release(null, PointerDevice.Mouse);
        Step();
    }

    /// <summary>Turns the wheel over something, away from the hand if positive.</summary>
    public void Scroll(RectTransform thing, float lines)
    {
        game.Devices.Move(Canvas.PlaceOf(thing)!.Value);
        Step();
        game.Devices.Scroll(new Vector2(0, lines));
        Step();
    }

    /// <summary>
    /// Files, calls and other threads take as long as this machine needs, and no time of the game. Some of them may keep silent for good, which nobody here
    /// can tell from a slow one: after a while time goes on.
    /// </summary>
    private void LetOthersFinish()
    {
        for (; IsAwaitingOthers && patienceWithOthers > 0; patienceWithOthers--)
        {
            Thread.Sleep(1);
            if (IsLeftAlone()) return;
            game.Step(0);
        }

        if (!IsAwaitingOthers) patienceWithOthers = MostPatienceWithOthers;
    }

    private void Touch(Vector2? place, PointerDevice device)
    {
        game.Devices.Press(place ?? new Vector2(960, 540), null, device);
        Step();
        game.Devices.Release(null, device);
        Step();
    }

    /// <summary>Says yes to everything before the first menu.</summary>
    public void EnterAsNewPlayer(WalkPictures? pictures = null) => WalkTo(
        "Any song, at your own pace",
        [
            ("Before you play", "Tap to go on"), ("Tap to start", "Tap to start"), ("Rules of the house", "I agree"),
            ("Welcome aboard", "OK"), ("Who shall sing?", "OK"),
        ],
        pictures);

    /// <summary>To its last page, if there is any.</summary>
    public void ReadHelp() => AnswerDialogs("Next", "Close");

    /// <summary>Until none is left.</summary>
    /// <param name="answers">Of these words the first that can be read is tapped.</param>
    public void AnswerDialogs(params string[] answers)
    {
        const int mostGlances = 60;
        for (int glances = 0; ScreenManager.Instance.HasDialog(); glances++)
        {
            Assert.True(glances < mostGlances, $"None of these answers ends the dialogs: {string.Join(", ", answers)}. {Scene} shows: {string.Join(" | ", Texts)}");
            if (Array.Find(answers, Texts.Contains) is { } answer) Tap(answer);
            Wait(0.5);
        }
    }

    /// <summary>From a result to something further on. Closes what is told meanwhile, too.</summary>
    public void GoOnTo(string text) => Until(() =>
    {
        if (Texts.Contains(text)) return true;
        if (Array.Find(["Try again", "OK", "Close", "Next", "Tap to go on"], Texts.Contains) is { } answer) Tap(answer);
        return false;
    });

    /// <summary>At home, until nothing more is to be had. A tap anywhere leads on.</summary>
    public void TakeGifts(WalkPictures? pictures = null)
    {
        Until(() => !UserDataManager.LoginBonusStatus && APIManager.Instance.ExecuteAPICount == 0 && !AssetManager.Instance.IsActive);
        Step();
        const int mostTaps = 100;
        int taps = 0;
        for (string last = ""; FindAll<ScreenLayerLoginBonusPlayer>().Any(); Tap())
        {
            Assert.True(taps++ < mostTaps, $"The gifts never end. {Scene} shows: {string.Join(" | ", Texts)}");
            Until(() => TakesTaps);
            string now = FindAll<ScreenLayerLoginBonusBase>().FirstOrDefault()?.SceneObject.Name ?? last;
            if (now != last)
            {
                Wait(2);
                pictures?.Take(now);
            }

            last = now;
        }
    }

    /// <summary>Somebody in town who has news.</summary>
    public AreaObjectCharacter FindTalker()
    {
        AreaObjectCharacter? found = null;
        Until(() => (found = FindAll<AreaObjectCharacter>().FirstOrDefault(static it =>
            it.ViewComponent.CurrentStatusIcon == AreaObjectCharacterView.StatusIconType.New && it.CurrentActionSetDetailPlayer is not null)) is not null);
        return found!;
    }

    /// <summary>On home's live sign. It leads to the songs at once.</summary>
    public void TapJacket() => TapAt(Canvas.PlaceOf(FindAll<LastSong>().Single().GetComponentsInChildren<CustomButton>().Last().RectTransform));

    public void Write(string text)
    {
        foreach (char letter in text) game.Devices.Type(letter.ToString());
        Step();
    }

    public void Press(Key key)
    {
        game.Devices.KeyDown(key);
        Step();
        game.Devices.KeyUp(key);
        Step();
    }

    public void Hold(double seconds, params Key[] keys)
    {
        foreach (Key key in keys) game.Devices.KeyDown(key);
        Wait(seconds);
        foreach (Key key in keys) game.Devices.KeyUp(key);
        Step();
    }

    /// <summary>What so many seconds allocate. The least of three: a new hour of the town may need a larger buffer, once.</summary>
    public long GarbageOf(double seconds) => Enumerable.Range(0, 3).Min(_ =>
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        Wait(seconds);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });

    public IEnumerable<T> FindAll<T>(bool includeInactive = false) where T : Component =>
        game.Scenes.Roots.SelectMany(root => root.GetComponentsInChildren<T>(includeInactive));

    public void Dispose()
    {
        game.Dispose();
        Log.Written -= Listen;
        Browser.Opener = openerBefore;
        EnvironmentConfig.FindServersBy(null);
        EnvironmentConfig.ConfigData = null;
        CommonLibrary.Start(foldersBefore.Data, foldersBefore.Cache, log: logBefore);
        Folders.Use(foldersBefore.Engine);
        context.Dispose();
        Assert.True(ForgivesErrors || errors.Count == 0, string.Join("\n", errors));
    }

    private void Listen(LogLine line)
    {
        lock (errors)
            if (line.Kind >= LogKind.Error) errors.Add($"{line.Text}\n{line.Stack}");
    }
}
