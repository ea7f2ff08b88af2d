/*
 * DrawLine queues lines in world space; Collect calls AddLines last for each camera, which turns
 * them into quads facing that camera. The cameras share the queue, so DrawCameras empties it after
 * the last one.
 */
namespace Velmo.Engine;

/// <summary>Lines that tools draw at once: every camera shows them in front of everything, for this frame.</summary>
public sealed partial class Graphics
{
    private const float PixelsWide = 2;

    private static readonly DrawOrder InFront = new(SortingLayers.Front, int.MaxValue);

    private readonly List<(Vector3 From, Vector3 To, Color Color)> lines = [];

    public void DrawLine(Vector3 from, Vector3 to, Color color)
    {
        if (Device is not null) lines.Add((from, to, color));
    }

    private void AddLines(Camera camera)
    {
        list.Order = InFront;
        foreach ((Vector3 from, Vector3 to, Color color) in lines)
        {
            Vector3 towards = camera.IsOrthographic ? camera.Transform.Forward : from - camera.Transform.Position;
            Vector3 side = Vector3.Cross(to - from, towards);
            if (side == Vector3.Zero) continue; // Seen from its end.
            // One pixel to either side, scaled at each end by itself, so that a line leading into
            // the depth stays equally wide on screen: at 0.01 units per pixel an end is 0.02 units
            // wide.
            side = Vector3.Normalize(side) * PixelsWide / 2;
            (Vector3 near, Vector3 far) = (side * camera.UnitsPerPixel(from), side * camera.UnitsPerPixel(to));
            Span<Vertex> corners = list.AddQuads(Texture.White, 1);
            corners[0] = new Vertex(from - near, color, default);
            corners[1] = new Vertex(from + near, color, default);
            corners[2] = new Vertex(to + far, color, default);
            corners[3] = new Vertex(to - far, color, default);
        }
    }
}
