/*
 * Times steps of the game loop in a room fed by a RecordedLine instead of a network. Begin sets
 * the line before it connects, then steps once so that the room fills; each Frame queues one walk
 * and spreads it over six steps.
 */
using BenchmarkDotNet.Attributes;
using Kt;
using Velmo.Engine;
using Velmo.Multiplay;

namespace Velmo.Client.Bench.Rooms;

/// <summary>What fifteen people on a plaza cost the main thread in each frame, beside being drawn.</summary>
[MemoryDiagnoser]
public class PlazaFrame
{
    private const int FramesOfStep = 6;

    private readonly RecordedLine line = new();
    private GameLoop game = null!;

    [GlobalSetup]
    public void Begin()
    {
        game = new GameLoop();
        ClientLibrary.Start(Path.Join(Path.GetTempPath(), "velmo-bench"));
        Templates.Library.AddAll(typeof(MultiplayManager).Assembly);
        SingletonManager.CreateInstance<SingletonManager>();
        MultiplayManager.Instance.MakesLine = () => line;
        MultiplayManager.Instance.Connect();
        game.Step();
        // Without this check an empty plaza would be measured unnoticed.
        if (MultiplayManager.Instance.CurrentRoom?.PlayerCount != 15) throw new InvalidOperationException("Nobody is there");
    }

    [Benchmark(OperationsPerInvoke = FramesOfStep)]
    public void Frame()
    {
        line.Walk();
        for (int i = 0; i < FramesOfStep; i++) game.Step();
    }
}
