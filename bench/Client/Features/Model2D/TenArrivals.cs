using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Live;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// Ten people appear one after the other while the game goes on. What counts is the worst frame, which is printed at the end: an eighth of a frame,
/// 2.1 ms, is what a load may take of the main thread. Without the work of a graphics driver. Needs built content.
/// </summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(5)]
[MemoryDiagnoser]
public class TenArrivals
{
    private readonly BuiltPeople people = new();
    private GameLoop game = null!;
    private double now, worst;

    [GlobalSetup]
    public void Open()
    {
        game = new GameLoop(() => now);
        game.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        // Their motions stay open: from a folder, which stands for a bundle here, that takes as long as a load may.
        for (int who = 1; who <= 10; who++)
        {
            people.Make(who).Destroy(immediate: true);
            Model2DManager.Instance!.DestroyModelLoader($"{who}");
        }

        Arrive();
    }

    [IterationSetup]
    public void Begin() => worst = 0;

    [GlobalCleanup]
    public void End()
    {
        Console.WriteLine($"// worst frame: {worst:0.00} ms of the main thread");
        game.Dispose();
        people.Dispose();
    }

    [Benchmark]
    public void Arrive()
    {
        for (int who = 1; who <= 10; who++)
        {
            ScenarioModel? person = null;
            Routine arrival = Model2DManager.Instance!.StartRoutine(BuiltPeople.MakeOverFrames(who, made => person = made));
            while (!arrival.IsDone) Step();
            person!.IsRender = true;
            for (int i = 0; i < 10; i++) Step();
            person.Destroy(immediate: false);
            Model2DManager.Instance.DestroyModelLoader($"{who}");
        }
    }

    private void Step()
    {
        now += 1 / 60.0;
        double before = WorkClock.Milliseconds;
        game.Step();
        worst = Math.Max(worst, WorkClock.Milliseconds - before);
        Thread.Sleep(1); // Others decode meanwhile.
    }
}
