namespace Velmo.Engine;

public sealed partial class TextLayout
{
    /// <summary>Letters from this index on keep their places and are not drawn.</summary>
    public int VisibleLength { get; set; } = int.MaxValue;

    /// <summary>Adds the text to what is drawn: all shadows, then all outlines, then the letters, so that none covers its neighbour.</summary>
    /// <param name="toWorld">From the text's space to the world.</param>
    /// <param name="corner">Where in that space the lower left corner of the box lies.</param>
    /// <param name="color">For letters without a colour of their own; its opacity holds for everything.</param>
    public void Draw(DrawList list, in Matrix4x4 toWorld, Vector2 corner, Color color, in TextEffects effects, Material? material = null)
    {
        var under = Color.White.WithAlpha(color.A);
        if (effects.Shadow is { Color.A: > 0 } shadow)
        {
            var layer = new Layer(shadow.Color * under, effects.OutlineWidth + shadow.Grow, shadow.Blur);
            Draw(list, toWorld, corner + shadow.Offset, layer, material);
        }

        if (effects.OutlineWidth > 0) Draw(list, toWorld, corner, new Layer(effects.OutlineColor * under, effects.OutlineWidth), material);
        Draw(list, toWorld, corner, new Layer(color) { IsLetters = true }, material);
    }

    private void Draw(DrawList list, in Matrix4x4 toWorld, Vector2 corner, in Layer layer, Material? material)
    {
        foreach (TextLine line in lines)
        {
            for (int i = line.First; i < line.End; i++)
            {
                ref readonly TextGlyph glyph = ref glyphs[i];
                if (glyph.Kind != TextGlyphKind.Visible || glyph.Index >= VisibleLength) continue;
                Vector2 origin = corner + new Vector2(line.X + glyph.X, line.Baseline) + glyph.Offset;
                Draw(list, toWorld, origin, glyph, layer, material);
            }
        }
    }

    private static void Draw(DrawList list, in Matrix4x4 toWorld, Vector2 origin, in TextGlyph glyph, in Layer layer, Material? material)
    {
        GlyphDetail detail = layer.Grow > 0 || layer.Blur > 0 ? GlyphDetail.Wide : GlyphDetails.For(glyph.Size);
        AtlasGlyph picture = GameLoop.Current.Graphics.Glyphs.Find(glyph.Face, glyph.Id, detail);
        if (picture.Page is null) return;

        // What is wider than the room in the picture becomes as wide as fits: better than a cut edge.
        float unitsPerTexel = glyph.Size / detail.Em(), room = detail.Margin() - 2;
        float grow = Math.Min(layer.Grow / unitsPerTexel, room);
        float blur = Math.Min(layer.Blur / unitsPerTexel, (room - grow) / BlurReach);
        Style style = list.AddStyle(new GlyphStyle(picture.Page, GlyphPicture.Range) { Grow = grow, Blur = blur });

        Vector2 min = origin + picture.Corner * unitsPerTexel;
        Vector2 max = min + new Vector2(picture.Area.Width, picture.Area.Height) * unitsPerTexel;
        var page = new Vector2(picture.Page.Width, picture.Page.Height);
        Vector2 from = new Vector2(picture.Area.X, picture.Area.Y) / page;
        Vector2 to = from + new Vector2(picture.Area.Width, picture.Area.Height) / page;
        Color color = layer.IsLetters && glyph.Color is { } own ? own * Color.White.WithAlpha(layer.Color.A) : layer.Color;

        Span<Vertex> corners = list.AddQuads(picture.Page, 1, material);
        corners[0] = new Vertex(Vector3.Transform(new Vector3(min, 0), toWorld), color, from, style);
        corners[1] = new Vertex(Vector3.Transform(new Vector3(min.X, max.Y, 0), toWorld), color, new Vector2(from.X, to.Y), style);
        corners[2] = new Vertex(Vector3.Transform(new Vector3(max, 0), toWorld), color, to, style);
        corners[3] = new Vertex(Vector3.Transform(new Vector3(max.X, min.Y, 0), toWorld), color, new Vector2(to.X, from.Y), style);
    }

    /// <summary>The letters in one look: grown for the outline, blurred for the shadow, or as they are.</summary>
    private readonly record struct Layer(Color Color, float Grow = 0, float Blur = 0)
    {
        /// <summary>The text itself, in which letters may have colours of their own.</summary>
        public bool IsLetters { get; init; }
    }
}
