/*
 * Measures 216,000 steps of a game loop whose parts do next to nothing, so that the loop's own
 * bookkeeping dominates. Each call builds its own scene, and that is part of the time.
 */
using System.Collections;
using BenchmarkDotNet.Attributes;

namespace Velmo.Engine.Bench.Frame;

/// <summary>An hour at 60 frames a second, stepped by hand: 1,000 components, 100 routines, 100 endless motions.</summary>
[MemoryDiagnoser]
[ShortRunJob]
public class IdleHour
{
    [Benchmark]
    public long Play()
    {
        using var game = new GameLoop(() => 0);
        var root = new SceneObject("root");
        Worker[] workers = [.. Enumerable.Range(0, 1000).Select(_ => root.AddComponent<Worker>())];
        // The first 100 workers also carry a routine that yields without end.
        for (int i = 0; i < 100; i++) workers[i].StartRoutine(workers[i].Count());
        float value = 0;
        // The motions all read and write the one local value.
        for (int i = 0; i < 100; i++) Motion.To(() => value, it => value = it, 1, 1.7f).Loop(-1, LoopKind.ToAndFro);
        for (int frame = 0; frame < 60 * 60 * 60; frame++) game.Step();
        return workers[0].Updates;
    }

    private sealed class Worker : Component
    {
        public long Updates { get; private set; }

        public IEnumerator Count()
        {
            while (true) yield return null;
        }

        protected override void OnUpdate() => Updates++;
    }
}
