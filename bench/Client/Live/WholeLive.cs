using System.Reflection;
using System.Runtime.CompilerServices;
using BenchmarkDotNet.Attributes;
using Velmo.SUS;

namespace Velmo.Client.Bench.Live;

/// <summary>
/// A whole live on the densest chart of the game, with rules, views and draw lists, hits, misses, skills and cut-ins. At note speed 1 the
/// field is as full as it can be. The lines at the end tell what a frame costs, from the first playable moment to the last note.
/// </summary>
[InProcess]
[WarmupCount(0)]
[IterationCount(2)]
[InvocationCount(1, 1)]
public class WholeLive
{
    private const int Song = 8;

    /// <summary>Every so many notes one is left alone. Between two of them the combo reaches its first mark, which shows a cut-in.</summary>
    private const int Missed = 85;

    private readonly List<string> reports = [];
    private Stage stage = null!;
    private FrameLog log = null!;

    [Params(1)]
    public int Speed { get; set; }

    /// <summary>A picture, or the song's show.</summary>
    [Params(MusicCategory.image)]
    public MusicCategory Background { get; set; }

    /// <summary>Who plays along. Four of them may cost a frame a twentieth.</summary>
    [Params(0, 4)]
    public int Others { get; set; }

    [GlobalSetup]
    public void Begin()
    {
        StagedLive.Others = Others;
        CompilePlayer();
        stage = new Stage(Song, MusicDifficulty.master, Speed, background: Background);
        (double work, double longest, double seconds) = stage.WayIn;
        reports.Add(FormattableString.Invariant($"// {Background}, from an empty scene to the first notes: {seconds:0.0} s, {work:0} ms of work, {longest:0} ms in the longest frame"));
        log = new FrameLog(stage);
    }

    [Benchmark]
    public void Play()
    {
        if (reports.Count > 1) stage.Retry();
        MusicScore chart = MusicScoreFactory.Create(stage.Live.BootData);
        NoteBase[] played = [.. chart.NoteArray.Where(static (_, i) => i % Missed != Missed - 1)];
        float last = chart.NoteArray.Max(static note => note.NoteList[^1].Time);
        using var player = new AutoPlayer(new MusicScore(chart.Tempo, played, chart.EventArray), () => stage.Live.ChartTime);
        log.Clear();
        while (stage.Live.ChartTime < last - Stage.Frame) log.Step();
        reports.Add(log.Report($"{Background}, speed {Speed}, {Others} others, try {reports.Count}, {stage.Live.Score.totalScore} points, {stage.Live.Score.missCount} missed"));
    }

    [GlobalCleanup]
    public void End()
    {
        stage.Dispose();
        Console.WriteLine(string.Join('\n', reports));
    }

    /// <summary>A hand needs no compiler at its first press.</summary>
    private static void CompilePlayer()
    {
        const BindingFlags all = BindingFlags.DeclaredOnly | BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (Type type in typeof(AutoPlayer).GetNestedTypes(all).Append(typeof(AutoPlayer)))
            foreach (MethodInfo method in type.GetMethods(all)) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
