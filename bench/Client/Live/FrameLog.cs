using System.Runtime;

namespace Velmo.Client.Bench.Live;

/// <summary>What each frame of a live cost, without the mixing of sound, which has a thread of its own in the game.</summary>
internal sealed class FrameLog
{
    private const int Compared = 10, ScreenPause = 16;

    private readonly List<Cost> frames = new(20_000);
    private readonly Stage stage;
    private readonly OtherPrograms others = new();
    private double begin;
    private double notes;
    private long bytes;
    private int compiled;

    public FrameLog(Stage stage)
    {
        this.stage = stage;
        begin = WorkClock.Milliseconds; // Its own first call is no part of a frame.
        stage.Game.Frame[1].Join(() => begin = WorkClock.Milliseconds);
        stage.Game.Frame[^1].Join(End);
    }

    public double Average => frames.Average(static frame => frame.Milliseconds);

    /// <summary>By this thread, which waits for them.</summary>
    private static int CompiledMethods => (int)JitInfo.GetCompiledMethodCount(currentThread: true);

    public void Clear() => frames.Clear();

    /// <summary>
    /// One frame with everything that its thread allocates. Until the tenth hit has passed, at the latest as a pair, they come as slowly as on a screen.
    /// </summary>
    public void Step()
    {
        if (stage.Live.Seen.Hits < 2 * Compared) Thread.Sleep(ScreenPause);
        others.Run();
        notes = stage.Live.NotesWork;
        bytes = GC.GetAllocatedBytesForCurrentThread();
        compiled = CompiledMethods;
        stage.Step();
    }

    public string Report(string title)
    {
        Cost worst = frames.MaxBy(static frame => frame.Milliseconds);
        return FormattableString.Invariant($"""
            // {title}: {frames.Count} frames, {frames.Sum(static frame => frame.Bytes)} bytes allocated in {frames.Count(static frame => frame.Bytes > 0)} of them
            //   {Average:0.000} ms on average, {worst.Milliseconds:0.000} ms at worst (frame {frames.IndexOf(worst)})
            //   {frames.Average(static frame => frame.Notes):0.000} ms of it for the notes
            //   {frames.Sum(static frame => frame.Compiled)} methods compiled on the way, {frames.Max(static frame => frame.Compiled)} at most in a frame
            //   {frames.Average(static frame => frame.DrawCalls):0} draw calls on average, {frames.Max(static frame => frame.DrawCalls)} at most; {frames.Max(static frame => frame.Vertices)} vertices at most; {frames.Sum(static frame => frame.TextureBytes)} bytes of pictures sent
            //   hits {Compare(static frame => frame.Hits)}; skills {Compare(static frame => frame.Skills)}; cut-ins {Compare(static frame => frame.Cutins)}
            """);
    }

    private void End()
    {
        double passed = WorkClock.Milliseconds - begin;
        DrawStatistics drawn = stage.Game.Graphics.Device!.Statistics;
        StagedLive.Witness seen = stage.Live.Seen;
        int methods = CompiledMethods - compiled;
        frames.Add(new Cost(passed, stage.Live.NotesWork - notes, GC.GetAllocatedBytesForCurrentThread() - bytes, methods, drawn.DrawCalls, drawn.Vertices, drawn.TextureBytes, seen.Hits, seen.Skills, seen.Cutins));
    }

    /// <summary>The first frame in which something happens against the tenth, or the last if there are fewer, and the dearest of them.</summary>
    private string Compare(Func<Cost, int> count)
    {
        List<double> costs = [];
        for (int i = 1; i < frames.Count && costs.Count < Compared; i++)
            if (count(frames[i]) > count(frames[i - 1])) costs.Add(frames[i].Milliseconds);
        return costs.Count == 0 ? "none" : FormattableString.Invariant($"1st {costs[0]:0.000} ms, {costs.Count}th {costs[^1]:0.000} ms, {costs.Max():0.000} ms at most");
    }

    private readonly record struct Cost(double Milliseconds, double Notes, long Bytes, int Compiled, int DrawCalls, int Vertices, long TextureBytes, int Hits, int Skills, int Cutins);
}
