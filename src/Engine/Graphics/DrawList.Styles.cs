namespace Velmo.Engine;

public sealed partial class DrawList
{
    /// <summary>Each style takes four vectors of the table that the shader reads.</summary>
    internal const int StyleRows = 4;

    private const float ShapeKind = 1, GlyphKind = 2;

    private Vector4[] styles = new Vector4[StyleRows * 64];
    private int styleRowCount = StyleRows; // The first style is the plain picture: all zero.
    private int lastStyle;
    private int ownStylesFrom; // Those before belong to other parts and are not shared.

    internal ReadOnlySpan<Vector4> Styles => styles.AsSpan(0, styleRowCount);

    internal Looks LooksOf(Style style)
    {
        int first = (int)(style.Value & ((1u << Style.Bits) - 1)) * StyleRows;
        if (first == 0) return Looks.Picture;
        (Vector4 kind, Vector4 measures) = (styles[first], styles[first + 1]);
        if (kind.X == GlyphKind) return Looks.Glyph | (measures.Z > 0 ? Looks.Blurred : 0);
        return Looks.Shape | (kind.Y == 1 ? Looks.Ellipse : 0) | (kind.Z == 1 ? Looks.Filled : kind.Z == 2 ? Looks.Hollow : 0)
            | (measures.W > 0 || (kind.Z == 2 && styles[first + 3].Z > 0) ? Looks.Blurred : 0);
    }

    /// <summary>A style whose vertices hold places from the shape's middle in <see cref="Vertex.Uv"/>.</summary>
    /// <param name="picture">The part of the texture that fills the shape; without size the shape has its colour alone.</param>
    public Style AddStyle(in Shape shape, Rect picture = default)
    {
        bool hasPicture = picture.Size != default, isHollow = shape.Hollow != default || shape.HollowBlur > 0;
        (Vector4 corners, float strength) = Soften(shape);
        return AddStyle(
            new Vector4(ShapeKind, shape.IsEllipse ? 1 : 0, isHollow ? 2 : hasPicture ? 1 : 0, strength),
            new Vector4(shape.Size / 2, shape.Rim, shape.Blur),
            corners,
            isHollow ? new Vector4(shape.Hollow, shape.HollowBlur, 0)
            : hasPicture ? new Vector4(picture.Size / shape.Size, picture.Center.X, picture.Center.Y) : default);
    }

    /// <summary>A style for glyphs of a texture that holds distances.</summary>
    public Style AddStyle(in GlyphStyle glyph) => AddStyle(
        new Vector4(GlyphKind, 0, 0, 0), new Vector4(glyph.Range, glyph.Grow, glyph.Blur, 0), default,
        new Vector4(glyph.Page.Width, glyph.Page.Height, 0, 0));

    /// <summary>Draws a shape around the origin of <paramref name="toWorld"/>.</summary>
    /// <param name="texture">Fills the shape, as far as <paramref name="picture"/> says; none leaves the colour alone.</param>
    public void AddShape(
        in Shape shape, in Matrix4x4 toWorld, in Gradient fill, Texture? texture = null, Rect picture = default, Material? material = null)
    {
        if (texture is not null && picture.Size == default) picture = new Rect(0, 0, 1, 1);
        Style style = AddStyle(shape, picture);
        float scale = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length();
        Vector2 reach = shape.Size / 2 + new Vector2(shape.Blur * 1.5f + UnitsPerPixel / MathF.Max(scale, 1e-9f));

        Span<Vertex> corners = AddQuads(texture, 1, material);
        for (int i = 0; i < 4; i++)
        {
            Vector2 corner = reach * new Vector2(i < 2 ? -1 : 1, i is 1 or 2 ? 1 : -1);
            corners[i] = new Vertex(Vector3.Transform(new Vector3(corner, 0), toWorld), fill.At(corner, shape.Size), corner, style);
        }
    }

    /// <summary>
    /// A blur rounds the corners further and thins out what is not much larger than itself. With both settled here, the shader needs no
    /// more than the distance to the edge, and stays within a few hundredths of a true blur.
    /// </summary>
    private static (Vector4 Corners, float Strength) Soften(in Shape shape)
    {
        Vector2 half = shape.Size / 2;
        float shorter = MathF.Min(half.X, half.Y), sigma = shape.Blur / 2;
        Vector4 corners = Vector4.SquareRoot(shape.Corners * shape.Corners + new Vector4(4 * sigma * sigma));
        corners = Vector4.Min(corners, new Vector4(shorter));
        if (sigma <= 0 || shape.Rim > 0) return (corners, 1);
        return (corners, (2 * Remains(half.X / sigma) - 1) * (2 * Remains(half.Y / sigma) - 1) / Remains(shorter / sigma));

        // What is left of a blurred half plane so many deviations inside its edge.
        static float Remains(float inside) => 1 / (1 + MathF.Exp(-inside * (1.5976f + 0.07056f * inside * inside)));
    }

    private Style AddStyle(Vector4 kind, Vector4 a, Vector4 b, Vector4 c)
    {
        Span<Vector4> last = styles.AsSpan(lastStyle, StyleRows);
        if (lastStyle < ownStylesFrom || last[0] != kind || last[1] != a || last[2] != b || last[3] != c)
        {
            lastStyle = NextStyle();
            (styles[lastStyle], styles[lastStyle + 1], styles[lastStyle + 2], styles[lastStyle + 3]) = (kind, a, b, c);
        }

        return new Style((uint)(lastStyle / StyleRows));
    }

    private int NextStyle()
    {
        if (!isRedrawing || nextStyle == part.EndStyle)
        {
            fits = false;
            return Grow(ref styles, ref styleRowCount, StyleRows);
        }

        nextStyle += StyleRows;
        return nextStyle - StyleRows;
    }

    private void ClearStyles()
    {
        styleRowCount = StyleRows;
        lastStyle = ownStylesFrom = 0;
    }
}
