namespace Velmo;

/// <summary>
/// Draws a part of a show. What is seen follows from <see cref="Age"/> alone, so every moment can be skipped to, tested, and looks the same
/// at any frame rate. A <see cref="ShowTrack"/> says when it is there.
/// </summary>
public abstract class ShowPainter : Renderer
{
    private static readonly Material Light = new(Shader.Find("Velmo/Spark")), String = new(Shader.Find("Velmo/Thread"));

    /// <summary>Seconds since it came.</summary>
    public float Age { get; set; }

    /// <summary>A picture that looks along the world's Z axis.</summary>
    protected static void AddQuad(DrawList list, Texture picture, Material? material, Vector3 middle, Vector2 size, float degrees, Color color, ShaderValues? values = null)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        Place(list.AddQuads(picture, 1, material, values), middle, new Vector3(cos, sin, 0) * size.X / 2, new Vector3(-sin, cos, 0) * size.Y / 2, color);
    }

    /// <summary>The whole picture, for shaders that place their corners themselves.</summary>
    protected static void AddGround(DrawList list, Material material, ShaderValues? values = null) =>
        Place(list.AddQuads(Texture.White, 1, material, values), default, Vector3.UnitX, Vector3.UnitY, Color.White);

    /// <summary>A soft dot of light that faces the viewer. With an opacity above 1 it grows four rays.</summary>
    protected static void AddSpark(DrawList list, Camera camera, Vector3 place, float size, Color color, float light) => Place(
        list.AddQuads(Texture.White, 1, Light), place, camera.Transform.Right * size / 2, camera.Transform.Up * size / 2, color * new Color(light, light, light));

    /// <summary>A string of light. Far away it is never thinner than a pixel or two, but dimmer.</summary>
    /// <param name="points">Where it runs, and how bright it is there.</param>
    protected static void AddThread(DrawList list, Camera camera, ReadOnlySpan<(Vector3 Place, float Light)> points, float width, Color color)
    {
        Vector3 eye = camera.Transform.Position, forward = camera.Transform.Forward;
        float pixel = 2 * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)) / camera.PixelHeight;
        Span<Vertex> corners = list.AddQuads(Texture.White, points.Length - 1, String);
        for (int i = 0; i < points.Length; i++)
        {
            (Vector3 place, float light) = points[i];
            Vector3 way = points[Math.Min(i + 1, points.Length - 1)].Place - points[Math.Max(i - 1, 0)].Place;
            float distance = MathF.Max(0.05f, Vector3.Dot(place - eye, forward)), wide = MathF.Max(width, 1.5f * pixel * distance);
            Vector3 side = Vector3.Cross(way, place - eye);
            // The core lies in the middle third, its glow around it.
            side = (side.LengthSquared() > 1e-12f ? Vector3.Normalize(side) : Vector3.UnitY) * wide * 1.5f;
            Color shown = color with { A = light * width / wide };
            if (i > 0)
            {
                corners[4 * i - 2] = new Vertex(place + side, shown, new Vector2(1, 1));
                corners[4 * i - 1] = new Vertex(place - side, shown, new Vector2(1, 0));
            }

            if (i == points.Length - 1) return;
            corners[4 * i] = new Vertex(place - side, shown, new Vector2(0, 0));
            corners[4 * i + 1] = new Vertex(place + side, shown, new Vector2(0, 1));
        }
    }

    /// <param name="across">From the middle to the right edge.</param>
    /// <param name="along">From the middle to the upper edge.</param>
    protected static void Place(Span<Vertex> corners, Vector3 middle, Vector3 across, Vector3 along, Color color)
    {
        corners[0] = new Vertex(middle - across - along, color, new Vector2(0, 0));
        corners[1] = new Vertex(middle - across + along, color, new Vector2(0, 1));
        corners[2] = new Vertex(middle + across + along, color, new Vector2(1, 1));
        corners[3] = new Vertex(middle + across - along, color, new Vector2(1, 0));
    }
}
