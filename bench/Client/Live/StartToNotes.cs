using System.Diagnostics;
using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Live;

/// <summary>
/// From the loading screen, which the start button opens, to the first notes, when all files are there: in real seconds, with sixty frames in each. With
/// the song's show that may take 1.2 times as long as with a picture. The first try also compiles; begin each benchmark alone to compare those.
/// </summary>
[InProcess]
[WarmupCount(0)]
[IterationCount(3)]
[InvocationCount(1, 1)]
public class StartToNotes
{
    private const int Song = 8;

    private readonly List<string> reports = [];

    [Benchmark(Baseline = true)]
    public void WithPicture() => Go(MusicCategory.image);

    [Benchmark]
    public void WithShow() => Go(MusicCategory.mv);

    [GlobalCleanup]
    public void End() => Console.WriteLine(string.Join('\n', reports));

    private void Go(MusicCategory background)
    {
        using var stage = new Stage(Song, MusicDifficulty.master, speed: 5, background: background, startsInMenu: true);
        var frames = new List<(bool IsCovered, double Work)>();
        bool isCovered = false;
        SceneManager.Instance.OnExitScene += () => isCovered = true;
        double processor = Environment.CpuUsage.TotalTime.TotalSeconds, last = 0, covered = 0, seen = 0;
        var clock = Stopwatch.StartNew();
        ScreenManager.Instance.AddScreen(MenuScreenType.LiveLoading);
        while (stage.Live is not { IsPlayed: true })
        {
            double left = last + Stage.Frame - clock.Elapsed.TotalSeconds;
            if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));
            (double now, double work) = (clock.Elapsed.TotalSeconds, WorkClock.Milliseconds);
            stage.Step(now - last);
            last = now;
            bool wasCovered = isCovered;
            if (stage.Live is { IsSeen: true }) isCovered = false;
            frames.Add((wasCovered && isCovered, WorkClock.Milliseconds - work));
            if (isCovered && covered == 0) covered = now;
            if (!isCovered && covered > 0 && seen == 0) seen = now;
        }

        processor = Environment.CpuUsage.TotalTime.TotalSeconds - processor;
        int people = stage.Live.SceneObject.GetComponentsInChildren<CharacterModel>().Count;
        reports.Add(FormattableString.Invariant($"""
            // {background}, {people} dancers: {last:0.00} s, white from {covered:0.00} to {seen:0.00} s, {processor:0.0} s of all processors, {frames.Sum(static it => it.Work) / 1000:0.0} s of the main thread
            //   longest frame: {frames.Where(static it => !it.IsCovered).Max(static it => it.Work):0.0} ms while something moves, {frames.Where(static it => it.IsCovered).Max(static it => it.Work):0.0} ms under the white
            """));
    }
}
