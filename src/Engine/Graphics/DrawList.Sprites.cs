namespace Velmo.Engine;

public sealed partial class DrawList
{
    /// <summary>So many tiles in a row are enough for any screen; beyond that they grow.</summary>
    private const int MostTiles = 256;

    /// <summary>Draws a sprite over an area of the plane that <paramref name="toWorld"/> places.</summary>
    /// <param name="unitsPerPixel">How wide a pixel of its border is; 0 takes it from the sprite.</param>
    public void AddSprite(
        Sprite sprite, in Matrix4x4 toWorld, Rect area, Color color, SpriteMode mode = SpriteMode.Simple, float unitsPerPixel = 0,
        Material? material = null, ShaderValues? values = null)
    {
        if (mode == SpriteMode.Simple)
        {
            AddPicture(sprite.Texture, sprite.Uv, toWorld, area, color, material, values);
            return;
        }

        var right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        Vector3 origin = toWorld.Translation;
        if (unitsPerPixel <= 0) unitsPerPixel = 1 / sprite.PixelsPerUnit;
        Span<Piece> columns = stackalloc Piece[MostTiles + 2], rows = stackalloc Piece[MostTiles + 2];
        Vector4 border = sprite.Border;
        columns = Cut(columns, area.Width, sprite.Area.Width, border.X, border.Z, unitsPerPixel, mode);
        rows = Cut(rows, area.Height, sprite.Area.Height, border.Y, border.W, unitsPerPixel, mode);

        Span<Vertex> quads = AddQuads(sprite.Texture, columns.Length * rows.Length, material, values);
        foreach (ref readonly Piece row in rows)
        {
            foreach (ref readonly Piece column in columns)
            {
                Vector3 corner = origin + right * (area.Min.X + column.Start) + up * (area.Min.Y + row.Start);
                Vector2 from = new(column.From, row.From), part = new(column.Part, row.Part);
                var uv = new Rect(sprite.Uv.Min + from * sprite.Uv.Size, part * sprite.Uv.Size);
                Quad(quads, corner, right * column.Length, up * row.Length, uv, color);
                quads = quads[4..];
            }
        }
    }

    /// <summary>Draws a part of a texture over an area of the plane that <paramref name="toWorld"/> places.</summary>
    public void AddPicture(
        Texture texture, Rect part, in Matrix4x4 toWorld, Rect area, Color color, Material? material = null, ShaderValues? values = null)
    {
        var right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        Span<Vertex> corners = AddQuads(texture, 1, material, values);
        Quad(corners, toWorld.Translation + right * area.Min.X + up * area.Min.Y, right * area.Size.X, up * area.Size.Y, part, color);
    }

    private static void Quad(Span<Vertex> corners, Vector3 corner, Vector3 right, Vector3 up, Rect uv, Color color)
    {
        Vector2 max = uv.Max;
        corners[3] = new Vertex(corner + right, color, new Vector2(max.X, uv.Min.Y));
        corners[2] = new Vertex(corner + right + up, color, max);
        corners[1] = new Vertex(corner + up, color, new Vector2(uv.Min.X, max.Y));
        corners[0] = new Vertex(corner, color, uv.Min);
    }

    /// <summary>Cuts one direction into the edges, which keep their size, and what lies between them.</summary>
    private static Span<Piece> Cut(
        Span<Piece> pieces, float length, float pixels, float low, float high, float unitsPerPixel, SpriteMode mode)
    {
        float middlePixels = pixels - low - high;
        // Too small for its edges: they shrink.
        float scale = MathF.Min(unitsPerPixel, low + high > 0 ? length / (low + high) : float.MaxValue);
        float middle = length - (low + high) * scale;
        int count = 0;
        if (low > 0) pieces[count++] = new Piece(0, low * scale, 0, low / pixels);
        if (middle > 0 && middlePixels > 0)
        {
            float tile = mode == SpriteMode.Tiled ? MathF.Max(middlePixels * unitsPerPixel, middle / MostTiles) : middle;
            for (int i = 0; i < MostTiles; i++)
            {
                float start = i * tile, part = MathF.Min(1, (middle - start) / tile);
                if (part < 1e-4f) break;
                pieces[count++] = new Piece(low * scale + start, tile * part, low / pixels, middlePixels / pixels * part);
            }
        }

        if (high > 0) pieces[count++] = new Piece(length - high * scale, high * scale, 1 - high / pixels, high / pixels);
        return pieces[..count];
    }

    /// <summary>A piece in units, and which part of the sprite it shows.</summary>
    private readonly record struct Piece(float Start, float Length, float From, float Part);
}
