using Velmo.Client.Tests;
using System.Globalization;
using BenchmarkDotNet.Attributes;
using Velmo.SUS;

namespace Velmo.Client.Bench.Live;

/// <summary>
/// A frame of the rules at the end of a chart, with eight hits a second beside a hold. A chart that is ten times as long may cost a
/// tenth more.
/// </summary>
[MemoryDiagnoser]
[InProcess]
[WarmupCount(60)]
[IterationCount(20)]
[InvocationCount(1, 1)]
public class LongChart
{
    private const int Bars = 90, Frames = Bars * 2 * 60;

    private readonly FreeLiveBootData bootData = new()
    {
        LiveSettingData = new LiveSettingData { NoteSpeed = 1 },
        MusicData = new LiveMusicData { Difficulty = new MasterMusicDifficulty(), Score = new() },
        DeckData = new LiveDeckData(),
    };

    private GameLoop game = null!;
    private LiveBundleBuildData data = null!;
    private LiveViewBase[] views = [];
    private LiveLogic logic = null!;
    private NoteBase[] notes = [];
    private int frame;
    private int next;

    /// <summary>In songs.</summary>
    [Params(1, 10)]
    public int Length { get; set; }

    [GlobalSetup]
    public void Begin()
    {
        ClientLibrary.Start(Path.GetTempPath());
        double now = 0;
        game = new GameLoop(() => now += Stage.Frame);
        SingletonManager.CreateInstance<SingletonManager>();
        LiveTables.Load();
        LiveConfig.LoadMasterConfig();
        data = LiveBundleBuildData.Load();
        views = [new SceneObject("view").AddComponent<StagedLive.Witness>()];
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    /// <summary>Plays all but the last song.</summary>
    [IterationSetup]
    public void PlayToTheLast()
    {
        // Bars have three digits: a longer chart has longer bars, with more notes in each.
        string taps = string.Concat(Enumerable.Repeat("11", 16 * Length));
        string bars = string.Concat(Enumerable.Range(0, Bars).Select(bar => $"#{bar:000}12:{taps}\n#{bar:000}3a0:12000022\n"));
        string chart = string.Create(CultureInfo.InvariantCulture, $"#BPM01: {120.0 / Length}\n#00008:01\n{bars}");
        MusicScore score = new Converter(data).Convert(chart);
        notes = score.NoteArray;
        logic = new LiveLogic(data);
        logic.Setup(bootData, views, score);
        logic.SetLogics(new SkillLogic(), new ScoreLogic(data));
        for (frame = next = 0; frame < Frames * (Length - 1);) Step();
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Play()
    {
        for (int end = frame + Frames; frame < end;) Step();
    }

    private void Step()
    {
        float time = ++frame / 60f;
        logic.OnUpdate(time);
        for (; next < notes.Length && notes[next].Time <= time; next++)
        {
            var touch = new Touch(PointerDevice.Finger, 0, 0, TouchPhase.Began, default, default, time);
            logic.OnInput(new LiveTouch(touch, LiveConfig.JudgmentPositions[notes[next].LaneStart], time, time, default));
        }
    }
}
