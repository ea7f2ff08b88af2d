/*
 * Plays a game for long stretches to show that equal steps give equal results and that a settled
 * game allocates nothing. Both tests own their GameLoop, whose real time stands at 0, and load it
 * with Worker components, routines and looping motions.
 */
using System.Collections;

namespace Velmo.Engine.Tests.Frame;

public class SteppedPlayTests
{
    [Fact]
    public void Minutes_stepped_by_hand_end_the_same_every_time()
    {
        (double, long, long, float) first = PlayTenMinutes();
        Assert.Equal(600, first.Item1, 3);
        // 1000 workers times 36,000 frames of a sixtieth of a second.
        Assert.Equal(36_000_000, first.Item2);
        // Compared without tolerance, the float included.
        Assert.Equal(first, PlayTenMinutes());
    }

    [Fact]
    public void A_steady_frame_makes_no_garbage()
    {
        using var game = new GameLoop(() => 0);
        Worker worker = new SceneObject("worker").AddComponent<Worker>();
        worker.StartRoutine(worker.Count());
        worker.AwaitFrames().Forget();
        float value = 0;
        Motion.To(() => value, moved => value = moved, 1, 0.1f).Loop(-1, LoopKind.ToAndFro);
        // A hundred frames go first, so that one-time allocations fall outside the measurement.
        for (int i = 0; i < 100; i++) game.Step();

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++) game.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static (double Time, long Updates, long Steps, float Moved) PlayTenMinutes()
    {
        using var game = new GameLoop(() => 0);
        var root = new SceneObject("root");
        Worker[] workers = [.. Enumerable.Range(0, 1000).Select(_ => root.AddComponent<Worker>())];
        for (int i = 0; i < 100; i++) workers[i].StartRoutine(workers[i].Count());
        float moved = 0;
        // Each value is added to one shared float, whose rounding depends on the order of the
        // additions, so motions that ran in another order could show up in the sum.
        for (int i = 0; i < 100; i++) Motion.To(() => 0, value => moved += value, 1, 1.7f).Loop(-1, LoopKind.ToAndFro);

        for (int frame = 0; frame < 10 * 60 * 60; frame++) game.Step();
        // The results are read before the using declaration disposes the game.
        return (Time.Now, workers.Sum(worker => worker.Updates), workers.Sum(worker => worker.Steps), moved);
    }

    private sealed class Worker : Component
    {
        public long Updates { get; private set; }

        public long Steps { get; private set; }

        public async Task AwaitFrames()
        {
            while (true) await Frames.Next();
        }

        public IEnumerator Count()
        {
            while (true)
            {
                Steps++;
                yield return null;
            }
        }

        protected override void OnUpdate() => Updates++;
    }
}
