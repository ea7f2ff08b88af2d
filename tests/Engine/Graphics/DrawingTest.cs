namespace Velmo.Engine.Tests;

/// <summary>A game that really draws, without a display. Its camera draws into a small target whose pixels can be read.</summary>
public abstract class DrawingTest : GameTest
{
    private readonly Window window = new("Test", 64, 64, offscreen: true);

    protected DrawingTest(int width = 64, int height = 64)
    {
        Game.Graphics.Device = new GraphicsDevice(window.FindFunction);
        Target = new RenderTexture(width, height);
        Camera = new SceneObject("Camera").AddComponent<Camera>();
        Camera.Target = Target;
        Camera.BackgroundColor = Color.Clear;
        Camera.HalfHeight = height / 2f; // A unit is a pixel, and 0 the middle.
        Camera.Near = -100;
    }

    protected RenderTexture Target { get; }

    protected Camera Camera { get; }

    public override void Dispose()
    {
        Game.Graphics.Device!.Dispose();
        window.Dispose();
        base.Dispose();
    }

    /// <summary>Adds something that the camera draws.</summary>
    protected Renderer Add(Action<DrawList> draw, int order = 0)
    {
        var painter = new SceneObject("Painter").AddComponent<Painter>();
        painter.Paint = draw;
        painter.SortingOrder = order;
        return painter;
    }

    /// <summary>The target's colour at a place from its middle, as "#rrggbbaa".</summary>
    protected string At(int x, int y)
    {
        int first = ((y + Target.Height / 2) * Target.Width + x + Target.Width / 2) * 4;
        return "#" + Convert.ToHexStringLower(Target.ReadPixels().AsSpan(first, 4));
    }

    private sealed class Painter : Renderer
    {
        public Action<DrawList>? Paint { get; set; }

        protected internal override void Draw(DrawList list, Camera camera) => Paint?.Invoke(list);
    }
}
