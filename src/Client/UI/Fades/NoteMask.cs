namespace Velmo;

/// <summary>Shapes through which pictures change where no other mask is given.</summary>
internal static class NoteMask
{
    private const int Side = 512;

    private static Texture? head;
    private static Texture? rings;

    /// <summary>A note head, white on nothing. At 5.5 times its size it covers the canvas from any point of it.</summary>
    public static Texture Head =>
        head.OrNone() ?? (head = Draw("note head", static distance => Math.Clamp((0.22f - distance) * Side, 0, 1)));

    /// <summary>Bright in the middle, dark at the corners: what it uncovers grows like a ring on water.</summary>
    public static Texture Rings => rings.OrNone() ?? (rings = Draw("rings", static distance => 1 - distance));

    /// <param name="lightAt">By the distance from the middle, about 1 in the corners.</param>
    private static Texture Draw(string name, Func<float, float> lightAt)
    {
        var turn = Matrix3x2.CreateRotation(-float.DegreesToRadians(24));
        byte[] pixels = new byte[Side * Side * 4];
        for (int i = 0; i < Side * Side; i++)
        {
            Vector2 at = Vector2.Transform(new Vector2(i % Side, i / Side) / Side - new Vector2(0.5f), turn) * new Vector2(0.9f, 1.1f);
            pixels.AsSpan(i * 4, 4).Fill((byte)(255 * Math.Clamp(lightAt(at.Length() * 1.25f), 0, 1)));
        }

        var drawn = new Texture(Side, Side) { Name = name };
        drawn.Write(pixels);
        return drawn;
    }
}
