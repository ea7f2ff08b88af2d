namespace Velmo;

/// <summary>The beam of a lighthouse, which turns at night: long while it points along the coast, a flash while it points at the viewer.</summary>
public sealed class AreaBeam : AreaPainter
{
    private const float Reach = 1500, TurnsASecond = 0.09f;

    private static readonly Color Shine = Color.Parse("#FFE09E");

    public Sprite? Glow { get; set; }

    protected override void Paint()
    {
        if (Hour.Lit < 0.2f) return;
        float way = MathF.Cos(Now * TurnsASecond * MathF.Tau), length = MathF.Max(0.1f, MathF.Abs(way));
        float strength = 0.5f * Math.Clamp(Hour.Lit * 2 - 0.4f, 0, 1) * (0.35f + 0.65f * length);
        // Bright in the middle, nothing at its edges and at its end.
        (Color bright, Color clear) = (Shine.WithAlpha(strength * 0.8f), Shine.WithAlpha(0));
        Span<Vertex> corners = Quads(Texture.White, 2);
        for (int side = 0; side < 2; side++)
        {
            corners[side * 4] = At(0, 0, bright);
            corners[side * 4 + 1] = At(0, side == 0 ? 5 : -5, clear);
            corners[side * 4 + 2] = At(way * Reach, side == 0 ? 150 : -70, clear);
            corners[side * 4 + 3] = At(way * Reach, 40, clear);
        }

        Put(Glow, Vector2.Zero, 0.4f + 0.5f * (1 - length), Shine.WithAlpha(MathF.Min(1, 1.4f * strength)), isLight: true);
    }
}
