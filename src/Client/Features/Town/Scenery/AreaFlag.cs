namespace Velmo;

/// <summary>A flag on its pole. Waves run through the cloth, higher in a gust.</summary>
public sealed class AreaFlag : AreaPainter
{
    private const int Strips = 10;

    public Sprite? Cloth { get; set; }

    public float Size { get; set; } = 1;

    protected override void Paint()
    {
        if (!Cloth.IsAlive()) return;
        Vector2 size = SizeOf(Cloth) * Size;
        Rect part = Cloth.Uv;
        float wind = AreaWind.At(Transform.LocalPosition.X);
        Span<Vertex> corners = Quads(Cloth.Texture, Strips);
        for (int i = 0; i < Strips * 4; i++)
        {
            (float along, float down) = ((i / 4 + (i % 4 < 2 ? 0 : 1)) / (float)Strips, i % 4 is 1 or 2 ? 0 : 1);
            float wave = (4 + 10 * wind) * along * MathF.Sin(along * 7 - Now * (3.4f + wind)), hang = (1 - wind) * 26 * along * along;
            // Where the cloth turns away it is a little darker.
            float light = 0.94f + 0.06f * MathF.Cos(along * 7 - Now * (3.4f + wind));
            corners[i] = At(along * size.X * (0.9f + 0.08f * wind), wave - hang - down * size.Y, new Color(light, light, light), part.Min + part.Size * new Vector2(along, 1 - down));
        }
    }
}
