/*
 * Paints the rope, then hangs as many cloths as its length allows, taking the sprites by turns.
 * Hang cuts a cloth into strips so that it can bend in the wind.
 */
namespace Velmo;

/// <summary>A line of washing between two houses. Each piece blows in the wind, its lower end later and further.</summary>
public sealed class AreaWashing : AreaRope
{
    private const int Strips = 6;
    private const float Room = 52, Size = 0.72f;

    public Sprite[] Cloths { get; set; } = [];

    protected override void Paint()
    {
        PaintRope(2.4f);
        int count = (int)(End.Length() / Room);
        // The shares keep both ends free: three pieces hang at about 0.19, 0.5 and 0.81 of the
        // rope.
        for (int i = 0; i < count; i++) Hang(Cloths[i % Cloths.Length], On((i + 0.6f) / (count + 0.2f)));
    }

    private void Hang(Sprite cloth, Vector2 at)
    {
        Vector2 size = SizeOf(cloth) * Size;
        Rect part = cloth.Uv;
        Span<Vertex> corners = Quads(cloth.Texture, Strips);
        for (int strip = 0; strip < Strips; strip++)
        {
            for (int corner = 0; corner < 4; corner++)
            {
                (float x, float down) = (corner < 2 ? 0 : 1, (strip + (corner is 1 or 2 ? 0 : 1)) / (float)Strips);
                // The last factor is 0 at the top, so the cloth stays fixed to the rope however
                // hard it blows.
                float blow = ((AreaWind.At(Transform.LocalPosition.X + at.X, down * 0.5f) * 30 - 8) * down + 3 * MathF.Sin(Now * 5 + at.X + down * 4)) * down;
                var place = new Vector2(at.X + (x - 0.5f) * size.X + blow, at.Y - down * size.Y + MathF.Abs(blow) * 0.22f * down);
                corners[strip * 4 + corner] = At(place.X, place.Y, Color.White, part.Min + part.Size * new Vector2(x, 1 - down));
            }
        }
    }
}
