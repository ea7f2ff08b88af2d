namespace Velmo.Engine.Tests;

/// <summary>A game that really draws, without a display. Its camera draws into a small target whose pixels can be read.</summary>
public abstract class DrawingTest : GameTest
{
    private static readonly Window Window = new("Test", 64, 64, offscreen: true);
    private static readonly GraphicsDevice Device = new(Window.FindFunction);

    private static readonly bool OnThisMachine = Device.DrawsInSoftware;

    protected DrawingTest(int width = 64, int height = 64)
    {
        Window.SetDrawing(true); // Tests run on one thread after another.
        Game.Graphics.Device = Device;
        Device.EndFrame(); // What an earlier test drew does not count.
        Target = new RenderTexture(width, height);
        Camera = new SceneObject("Camera").AddComponent<Camera>();
        Camera.Target = Target;
        Camera.BackgroundColor = Color.Clear;
        Camera.HalfHeight = height / 2f; // A unit is a pixel, and 0 the middle.
        Camera.Near = -100;
    }

    protected RenderTexture Target { get; }

    protected Camera Camera { get; }

    protected DrawStatistics Statistics => Device.Statistics;

    /// <summary>Off: the draw calls of a graphics card, on any machine.</summary>
    protected bool DrawsInSoftware { get => Device.DrawsInSoftware; set => Device.DrawsInSoftware = value; }

    public override void Dispose()
    {
        DrawsInSoftware = OnThisMachine;
        Target.DestroyImmediate();
        Window.SetDrawing(false);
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

    protected Renderer AddBox(Color color, float width, float height, float x = 0, float y = 0, int order = 0) =>
        Add(list => list.AddShape(Shape.Box(new Vector2(width, height)), Matrix4x4.CreateTranslation(x, y, 0), color), order);

    /// <summary>The target's colour at a place from its middle, as "#rrggbbaa".</summary>
    protected string At(int x, int y) => At(Target, x, y);

    protected static string At(RenderTexture target, int x, int y)
    {
        int first = ((y + target.Height / 2) * target.Width + x + target.Width / 2) * 4;
        return "#" + Convert.ToHexStringLower(target.ReadPixels().AsSpan(first, 4));
    }

    private sealed class Painter : Renderer
    {
        public Action<DrawList>? Paint { get; set; }

        protected internal override void Draw(DrawList list, Camera camera) => Paint?.Invoke(list);
    }
}
