/*
 * Paints one sheet of wet sand, then the waves, which share a cycle but start a third of it apart.
 * Paint turns a wave's age into height and strength; PaintSheet builds a strip of quads and,
 * unless the foam is transparent, a line along its edge. Both take their heights from Edge, so
 * foam and water meet.
 */
namespace Velmo;

/// <summary>Waves that run up a beach: thin water over the sand, with foam at its edge, and the wet sand that it leaves.</summary>
public sealed class AreaSurf : AreaPainter
{
    private const int Pieces = 56, Waves = 3;

    private static readonly Color Wet = Color.Parse("#6A5488");

    /// <summary>How far up the sand it runs.</summary>
    public float Reach { get; set; } = 46;

    protected override void Paint()
    {
        Color water = Hour.Water[^2], foam = Color.Lerp(Hour.Water[0], Color.White, 0.7f);
        PaintSheet(Reach * 1.15f, Wet.WithAlpha(0.12f), default);
        for (int i = 0; i < Waves; i++)
        {
            // The root puts the highest reach at age 0.25, so a wave runs up fast and ebbs slowly.
            // Strength fades over the first and last fifth: age 0.1 gives 0.5.
            float age = (Now * 0.13f + (float)i / Waves) % 1, height = Reach * MathF.Sin(MathF.PI * MathF.Sqrt(age)), strength = MathF.Min(1, 5 * MathF.Min(age, 1 - age));
            PaintSheet(height, water.WithAlpha(0.3f * strength), foam.WithAlpha(0.85f * strength), i);
        }
    }

    private void PaintSheet(float height, Color water, Color foam, int wave = 0)
    {
        // Snapping to whole steps keeps the corners at the same x while the view moves sideways,
        // so the edge does not shimmer; the extra pieces cover what the snapping leaves open.
        float step = View.Width / Pieces, start = MathF.Floor(View.Min.X / step) * step;
        Span<Vertex> corners = Quads(Texture.White, Pieces + 2);
        for (int i = 0; i < Pieces + 2; i++)
        {
            (float left, float right) = (start + i * step, start + (i + 1) * step);
            corners[i * 4] = At(left, Edge(left, height, wave), water);
            corners[i * 4 + 1] = At(left, 60, water);
            corners[i * 4 + 2] = At(right, 60, water);
            corners[i * 4 + 3] = At(right, Edge(right, height, wave), water);
        }

        if (foam.A == 0) return;
        for (int i = 0; i < Pieces + 2; i++)
        {
            (float left, float right) = (start + i * step, start + (i + 1) * step);
            Line(new Vector2(left, Edge(left, height, wave)), new Vector2(right, Edge(right, height, wave)), 5, foam);
        }
    }

    private static float Edge(float x, float height, int wave) => -height * (0.72f + 0.28f * MathF.Sin(x * 0.0061f + wave * 2.1f)) - 7 * MathF.Sin(x * 0.017f + wave);
}
