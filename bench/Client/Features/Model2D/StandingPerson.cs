using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// A frame of somebody who stands there, from clips to draw list: body, face and arms in motion, breath, blinks, lips, springs. Beside it, what it
/// takes to hand over as many vertices unmoved. Needs built content.
/// </summary>
[InProcess]
[MemoryDiagnoser]
public class StandingPerson
{
    private readonly DrawList list = new();
    private readonly BuiltPeople people = new();
    private (Texture Page, int[] Corners, Vertex[] Vertices)[] unmoved = [];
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
        unmoved = [.. BuiltPeople.Shown(person).Select(static layer => (layer.Page, layer.Corners, new Vertex[layer.Vertices]))];
        Console.WriteLine($"// {unmoved.Length} layers, {unmoved.Sum(static layer => layer.Vertices.Length)} vertices");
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
        foreach ((Texture page, int[] corners, Vertex[] vertices) in unmoved) vertices.CopyTo(list.AddTriangles(page, vertices.Length, corners));
    }
}
