namespace Velmo;

/// <summary>Draws what has no fixed picture, in units of the area, Y up.</summary>
public abstract class AreaPainter : Renderer
{
    /// <summary>Things are painted with 1.25 pixels a unit.</summary>
    private const float UnitsOfSprite = Sprite.DefaultPixelsPerUnit / 1.25f;

    private static readonly Material Air = new(Shader.Find("Velmo/Add"));

    private DrawList list = null!;
    private Matrix4x4 toWorld;

    protected AreaHour Hour { get; private set; } = null!;

    /// <summary>What the camera sees.</summary>
    protected Rect View { get; private set; }

    /// <summary>Seconds, for whatever repeats. They begin anew before they grow coarse.</summary>
    public static float Now => (float)(Time.Now % 3600);

    protected override void OnCreated() => Hour = this.GetComponentInParent<AreaDataController>()!.Hour;

    protected sealed override void Draw(DrawList list, Camera camera)
    {
        (this.list, toWorld) = (list, Transform.LocalToWorld);
        Vector2 low = Seen(camera, Vector2.Zero), high = Seen(camera, new Vector2(camera.PixelWidth, camera.PixelHeight));
        View = Rect.FromCorners(low, high);
        Paint();
    }

    protected abstract void Paint();

    /// <summary>Strokes on water, always the same for a seed: X and Y for their place and Z for their size, each 0 to 1, and W for when they breathe, a turn at most.</summary>
    protected static Vector4[] MakeStrokes(int count, int seed)
    {
        var random = new RandomNumbers(seed);
        var strokes = new Vector4[count];
        for (int i = 0; i < count; i++) strokes[i] = new Vector4(random.Range(0f, 1), random.Range(0f, 1), random.Range(0f, 1), random.Range(0f, MathF.Tau));
        return strokes;
    }

    protected static Vector2 SizeOf(Sprite sprite) => sprite.Size * UnitsOfSprite;

    /// <summary>A picture around a point, and as light if it shall shine.</summary>
    protected void Put(Sprite? sprite, Vector2 at, float size, Color color, float turn = 0, bool isLight = false)
    {
        if (!sprite.IsAlive()) return;
        Vector2 half = SizeOf(sprite) / 2;
        Matrix4x4 place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(turn) * Matrix4x4.CreateTranslation(at.X, at.Y, 0) * toWorld;
        list.AddSprite(sprite, place, new Rect(-half, 2 * half), color, material: isLight ? Air : SharedMaterial);
    }

    /// <summary>A line with round ends that lies flat, such as light on the water.</summary>
    protected void Dash(Vector2 at, float length, float thickness, Color color) =>
        list.AddShape(Shape.Box(new Vector2(length, thickness), thickness / 2), Matrix4x4.CreateTranslation(at.X, at.Y, 0) * toWorld, color);

    /// <summary>A small round thing in the light of the hour.</summary>
    protected void Speck(Vector2 at, Vector2 size, float turn, Color color) => list.AddShape(
        Shape.Ellipse(size), Matrix4x4.CreateRotationZ(turn) * Matrix4x4.CreateTranslation(at.X, at.Y, 0) * toWorld, color, material: SharedMaterial);

    /// <summary>A round thing that shines by itself.</summary>
    protected void Flame(Vector2 at, Vector2 size, Color color) => list.AddShape(Shape.Ellipse(size), Matrix4x4.CreateTranslation(at.X, at.Y, 0) * toWorld, color);

    protected void Line(Vector2 from, Vector2 to, float width, Color color)
    {
        Vector2 way = to - from, middle = (from + to) / 2;
        Matrix4x4 place = Matrix4x4.CreateRotationZ(MathF.Atan2(way.Y, way.X)) * Matrix4x4.CreateTranslation(middle.X, middle.Y, 0) * toWorld;
        list.AddShape(Shape.Box(new Vector2(way.Length() + 0.4f, width)), place, color, material: SharedMaterial);
    }

    /// <summary>Fills the view from edge to edge with colours from top to bottom.</summary>
    protected void Fill(ReadOnlySpan<Color> colors, float top, float bottom)
    {
        for (int i = 0; i < colors.Length - 1; i++)
        {
            float high = float.Lerp(top, bottom, i / (colors.Length - 1f)), low = float.Lerp(top, bottom, (i + 1) / (colors.Length - 1f));
            Span<Vertex> corners = list.AddQuads(Texture.White, 1);
            corners[0] = At(View.Min.X, low, colors[i + 1]);
            corners[1] = At(View.Min.X, high, colors[i]);
            corners[2] = At(View.Max.X, high, colors[i]);
            corners[3] = At(View.Max.X, low, colors[i + 1]);
        }
    }

    protected Span<Vertex> Quads(Texture texture, int count) => list.AddQuads(texture, count, SharedMaterial);

    protected Vertex At(float x, float y, Color color, Vector2 uv = default) => new(Vector3.Transform(new Vector3(x, y, 0), toWorld), color, uv);

    private Vector2 Seen(Camera camera, Vector2 pixel) => Transform.InverseTransformPoint(camera.ScreenToWorld(new Vector3(pixel, 0))).AsVector2();
}
