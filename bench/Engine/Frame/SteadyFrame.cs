/*
 * Builds a fixed scene in an offscreen window and measures one step of the game loop over it. The
 * Movers take new places from the frame number and the routines yield without end, while no object
 * is added after SetUp. SetUp makes the window and the loop that Step and Report use. Report reads
 * the statistics before it disposes of both.
 */
using System.Collections;
using BenchmarkDotNet.Attributes;

namespace Velmo.Engine.Bench.Frame;

/// <summary>
/// A frame in which everything moves and nothing comes or goes: 2,000 sprites of 20 pictures, 500 interface parts, 200 texts, 1,000
/// components, 100 routines. The column "Allocated" must stay empty; the draw calls and what ended them are printed at the end.
/// </summary>
[InProcess]
[MemoryDiagnoser]
public class SteadyFrame
{
    private Window window = null!;
    private GameLoop game = null!;

    /// <summary>On: the draw calls that a graphics card gets, whatever draws here.</summary>
    [Params(false, true)]
    public bool AsOnACard { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        window = new Window("Benchmark", 1920, 1080, offscreen: true);
        game = new GameLoop(() => 0);
        game.Graphics.Device = new GraphicsDevice(window.FindFunction);
        game.Present = window.Show;
        // Only switched off here; with the parameter at false the device keeps its own choice.
        if (AsOnACard) game.Graphics.Device.DrawsInSoftware = false;
        // A half height of 540 is half of the window's 1080, so a world unit covers one pixel, as
        // do the sprites with one pixel per unit.
        var world = new SceneObject("World camera").AddComponent<Camera>();
        (world.Layers, world.HalfHeight, world.Near) = (RenderLayers.Mask("Default"), 540, -1);

        var atlas = new SpriteAtlas();
        for (int i = 0; i < 20; i++)
        {
            var picture = new Texture(32, 32) { Name = $"{i}" };
            picture.Write(Enumerable.Repeat((byte)(100 + i * 5), 32 * 32 * 4).ToArray());
            atlas.Pack(new Sprite(picture) { PixelsPerUnit = 1 });
        }

        for (int i = 0; i < 2000; i++)
        {
            var sprite = new SceneObject("Sprite").AddComponent<SpriteRenderer>();
            sprite.Sprite = atlas.Sprites[i % 20];
            // Every second sprite moves, 1,000 in all; the host of the routines is one more Mover.
            if (i % 2 == 0) sprite.SceneObject.AddComponent<Mover>();
        }

        SceneObject root = Canvas.CreateRoot("CanvasRoot").SceneObject;
        for (int i = 0; i < 500; i++)
        {
            Box box = new SceneObject("Box", root, isRect: true).AddComponent<Box>();
            // A grid of 25 columns and 20 rows: x runs from -840 to 840, y from -480 to 470.
            box.RectTransform.AnchoredPosition = new Vector2(i % 25 * 70 - 840, i / 25 * 50 - 480);
            box.RectTransform.Size = new Vector2(60, 40);
            if (i < 200) new SceneObject("Text", box.SceneObject, isRect: true).AddComponent<Text>().Content = $"{i}";
        }

        var host = new SceneObject("Host").AddComponent<Mover>();
        for (int i = 0; i < 100; i++) host.StartRoutine(Wait());
        // Ten frames go ahead, so that what is made on first use isn't counted in the measured
        // ones.
        for (int i = 0; i < 10; i++) game.Step();
    }

    [Benchmark]
    public void Step() => game.Step();

    [GlobalCleanup]
    public void Report()
    {
        Console.WriteLine($"// {game.Graphics.Device!.Statistics}");
        game.Dispose();
        window.Dispose();
    }

    private static IEnumerator Wait()
    {
        while (true) yield return null;
    }

    private sealed class Mover : Component
    {
        /// <summary>
        /// The place depends on the frame alone, so the Movers share it: frame 300 gives x = 2100 %
        /// 1800 - 900 = -600 and y = 900 - 500 = 400.
        /// </summary>
        protected override void OnUpdate() => Transform.LocalPosition = new Vector3(Time.Frame * 7 % 1800 - 900, Time.Frame * 3 % 1000 - 500, 0);
    }
}
