using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Live;

namespace Velmo.Client.Bench.Features;

/// <summary>A frame of a story in which it rains, or fog drifts: what the main thread does for it, beside a frame without weather. No garbage.</summary>
[InProcess]
[MemoryDiagnoser]
public class StoryAir
{
    private GameLoop game = null!;
    private double now;

    [Params("nothing", "rain", "fog")]
    public string Weather { get; set; } = "";

    [GlobalSetup]
    public void Open()
    {
        game = new GameLoop(() => now);
        game.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        Canvas canvas = Canvas.CreateRoot("story");
        var sky = new SceneObject("sky", canvas.SceneObject, isRect: true);
        ((RectTransform)sky.Transform).Size = new Vector2(1920, 1080);
        if (Weather == "rain") (sky.AddComponent<ScenarioDrift>().Count, sky.GetComponent<ScenarioDrift>()!.Way) = (240, new Vector2(-40, -2300));
        if (Weather == "fog") sky.AddComponent<ScenarioFog>();
        for (int i = 0; i < 100; i++) Frame();
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    [Benchmark]
    public void Frame()
    {
        now += 1 / 60.0;
        game.Step(1 / 60.0);
    }
}
