/*
 * Draws equal sprites through the engine in two ways, each with one step of the game loop.
 * DrawList hands the places to a single Swarm, which adds them to the draw list itself, while
 * DrawComponents moves one SpriteRenderer for each place. Both live in one scene, so an instance
 * serves one way only: after DrawList the components stay disabled and the swarm keeps its places.
 */
namespace Velmo.Engine.Bench;

/// <summary>Many sprites through the engine: as components, or added to the draw list by one renderer.</summary>
internal sealed unsafe class OwnSprites : IDisposable
{
    private readonly Window window = new("Benchmark", SpriteBenchmark.Width, SpriteBenchmark.Height, offscreen: true);
    private readonly GameLoop game = new();
    private readonly Swarm swarm;
    private readonly SpriteRenderer[] components = new SpriteRenderer[SpriteBenchmark.Count];
    private readonly delegate* unmanaged<void> finish;

    public OwnSprites()
    {
        finish = (delegate* unmanaged<void>)window.FindFunction("glFinish");
        game.Graphics.Device = new GraphicsDevice(window.FindFunction);
        Screen.SetSize(SpriteBenchmark.Width, SpriteBenchmark.Height);
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        (camera.HalfHeight, camera.Near) = (SpriteBenchmark.Height / 2f, -1);
        // With the camera in the middle and a half height of 540, the places from (0, 0) to (1920,
        // 1080) fill the view, one unit to a pixel.
        camera.Transform.LocalPosition = new Vector3(SpriteBenchmark.Width / 2f, SpriteBenchmark.Height / 2f, 0);

        var texture = new Texture(SpriteBenchmark.Size, SpriteBenchmark.Size);
        texture.Write(Enumerable.Repeat((byte)200, SpriteBenchmark.Size * SpriteBenchmark.Size * 4).ToArray());
        // The pivot at zero makes a place the corner of the sprite, as it is in the rectangle that
        // Swarm adds.
        var sprite = new Sprite(texture) { PixelsPerUnit = 1, Pivot = Vector2.Zero };
        swarm = new SceneObject("Swarm").AddComponent<Swarm>();
        swarm.Sprite = sprite;
        for (int i = 0; i < components.Length; i++)
        {
            components[i] = new SceneObject("Sprite").AddComponent<SpriteRenderer>();
            components[i].Sprite = sprite;
        }
    }

    public void DrawList(Vector2[] places)
    {
        // They are switched off together, so the first one speaks for all and later calls skip the
        // loop.
        if (components[0].Enabled)
            foreach (SpriteRenderer it in components) it.Enabled = false;
        swarm.Places = places;
        game.Step();
    }

    public void DrawComponents(Vector2[] places)
    {
        for (int i = 0; i < places.Length; i++) components[i].Transform.LocalPosition = new Vector3(places[i], 0);
        game.Step();
    }

    /// <summary>
    /// glFinish returns once the driver has carried out its commands, so this belongs outside the
    /// measured time.
    /// </summary>
    public void Finish() => finish();

    public void Dispose()
    {
        // The device goes first, while the window that gave it its functions still exists.
        game.Graphics.Device!.Dispose();
        game.Dispose();
        window.Dispose();
    }

    private sealed class Swarm : Renderer
    {
        public Sprite Sprite { get; set; } = null!;

        public Vector2[] Places { get; set; } = [];

        protected override void Draw(DrawList list, Camera camera)
        {
            foreach (Vector2 place in Places)
                list.AddSprite(Sprite, Matrix4x4.Identity, new Rect(place, Sprite.Size), Color.White);
        }
    }
}
