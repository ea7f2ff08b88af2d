using Velmo.Engine;

namespace Velmo;

/// <summary>A note head, white on nothing: the shape through which pictures change where no other is given.</summary>
internal static class NoteMask
{
    private const int Side = 512;

    private static Texture? texture;

    public static Texture Texture => texture.OrNone() ?? (texture = Draw());

    private static Texture Draw()
    {
        // At 5.5 times its size the head covers the canvas from any point of it.
        var radius = new Vector2(0.25f, 0.2f) * Side;
        var turn = Matrix3x2.CreateRotation(-float.DegreesToRadians(24));
        byte[] pixels = new byte[Side * Side * 4];
        for (int i = 0; i < Side * Side; i++)
        {
            Vector2 at = Vector2.Transform(new Vector2(i % Side, i / Side) - new Vector2(Side / 2f), turn) / radius;
            float inside = (1 - at.Length()) * radius.Y;
            pixels.AsSpan(i * 4, 4).Fill((byte)(255 * Math.Clamp(inside + 0.5f, 0, 1)));
        }

        var drawn = new Texture(Side, Side) { Name = nameof(NoteMask) };
        drawn.Write(pixels);
        return drawn;
    }
}
