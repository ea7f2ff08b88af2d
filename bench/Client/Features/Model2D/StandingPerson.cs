using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// A frame of somebody who stands there, from clips to draw list: body, face and arms in motion, breath, blinks, lips, springs. Beside it, what it
/// takes to hand the same vertices over unmoved, and a frame in which nobody is there: it is part of the first. Needs built content.
/// </summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(5)]
[MemoryDiagnoser]
public class StandingPerson
{
    private readonly DrawList list = new();
    private readonly BuiltPeople people = new();
    private GameLoop game = null!;
    private ScenarioModel person = null!;
    private double now;

    [Params(4, 21)]
    public int Who { get; set; }

    [GlobalSetup]
    public void Open()
    {
        game = new GameLoop(() => now);
        person = people.Make(Who);
        person.IsRender = true;
        person.ChangeMotion(people.Motions.First(static name => name.Contains("happy-wave")));
        person.ChangeFacial("face_joy");
        person.Voice!.LipControlMode = Model2DVoice.LipMode.Manual;
        person.Voice.SetValue(0.7f);
        for (int i = 0; i < 60; i++) Frame();
        BentLayer[] shown = [.. person.Model.Pose!.Layers.ToArray().Where(static layer => layer.Opacity > 0)];
        Console.WriteLine($"// {shown.Length} layers, {shown.Sum(static layer => layer.Texture.Length)} vertices");
    }

    [GlobalCleanup]
    public void End()
    {
        game.Dispose();
        people.Dispose();
    }

    [Benchmark]
    public void Frame()
    {
        now += 1 / 60.0;
        game.Step();
        list.Clear();
        person.Model.AddTo(list);
    }

    [Benchmark(Baseline = true)]
    public void Unmoved()
    {
        list.Clear();
        person.Model.AddTo(list);
    }

    [Benchmark]
    public void NobodyThere()
    {
        if (person.IsRender) person.IsRender = false;
        now += 1 / 60.0;
        game.Step();
    }
}
