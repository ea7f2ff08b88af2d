/*
 * Lays one blurred box along each edge of the floor and lets its alpha follow the clock, with no
 * state of its own but the colour.
 */
namespace Velmo;

/// <summary>A glow along both edges of the floor that swells slowly.</summary>
public sealed class FeverGlow : Renderer
{
    private const float From = -2.9f, To = 4.2f, Outside = 0.32f, Thickness = 0.5f, Blur = 0.4f, Seconds = 1.6f;

    public Color Light { get; set; } = Color.White;

    protected override void Draw(DrawList list, Camera camera)
    {
        // Swings between 0.5 and 1 every 1.6 seconds: 0.4 seconds into a round it is 1, at 1.2 it
        // is 0.5.
        float alpha = 0.75f + 0.25f * MathF.Sin((float)(Time.Now / Seconds) * MathF.Tau);
        for (int side = -1; side <= 1; side += 2)
        {
            Vector2 foot = FloorEdge.At(side, From, Outside), head = FloorEdge.At(side, To, Outside), way = head - foot, middle = (foot + head) / 2;
            // The box is centred on its origin, so it is turned to the slope first and then moved
            // to the middle of the edge.
            Matrix4x4 place = Matrix4x4.CreateRotationZ(MathF.Atan2(way.Y, way.X)) * Matrix4x4.CreateTranslation(middle.X, middle.Y, 0);
            Shape glow = Shape.Box(new Vector2(way.Length(), Thickness), Thickness / 2) with { Blur = Blur };
            list.AddShape(glow, place * Transform.LocalToWorld, Light.WithAlpha(Light.A * alpha));
        }
    }
}
