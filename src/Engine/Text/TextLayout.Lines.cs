namespace Velmo.Engine;

public sealed partial class TextLayout
{
    private void BreakLines()
    {
        lines.Clear();
        // A box made as wide as its text must hold it, whatever the last digit became on the way.
        float limit = style.IsWrapped ? box.X * 1.00001f + 0.01f : float.PositiveInfinity;
        int first = 0, start = 0;
        float x = 0;
        for (int i = 0; i < count; i++)
        {
            ref TextGlyph glyph = ref glyphs[i];
            glyph.X = x;
            x += glyph.Advance;
            if (glyph.Kind == TextGlyphKind.LineFeed)
            {
                AddLine(first, i, glyph.Size, x);
                first = start = i + 1;
                x = 0;
                continue;
            }

            if (glyph.MayStartLine) start = i;
            if (x <= limit || glyph.Kind == TextGlyphKind.Space) continue;

            // A word wider than the box breaks where it leaves the box, but never within one character.
            int end = start > first ? start : i;
            while (end > first && glyphs[end].Index == glyphs[end - 1].Index) end--;
            if (end == first) continue;
            AddLine(first, end, 0, VisibleWidth(first, end));
            first = start = end;
            x = 0;
            i = end - 1;
        }

        AddLine(first, count, CurrentSize, float.IsFinite(limit) ? Math.Max(VisibleWidth(first, count), Math.Min(x, box.X)) : x);
    }

    /// <summary>Spaces at a broken line's end take no room.</summary>
    private float VisibleWidth(int first, int end)
    {
        while (end > first && glyphs[end - 1].Kind == TextGlyphKind.Space) end--;
        return end > first ? glyphs[end - 1].X + glyphs[end - 1].Advance : 0;
    }

    /// <param name="emptySize">How high the line is when nothing stands in it.</param>
    private void AddLine(int first, int end, float emptySize, float width)
    {
        float size = first == end ? emptySize : 0;
        for (int i = first; i < end; i++) size = Math.Max(size, glyphs[i].Size);
        lines.Add(new TextLine { First = first, End = end, Width = width, Size = size });
    }

    private void PlaceLines()
    {
        FontFace face = style.Font.Face;
        Span<TextLine> all = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(lines);
        float column = (int)style.Alignment % 3 / 2f, row = (int)style.Alignment / 3 / 2f;

        float depth = 0;
        for (int i = 0; i < all.Length; i++)
        {
            depth += i == 0
                ? face.Ascent * all[i].Size
                : ((face.LineHeight - face.Ascent) * all[i - 1].Size + face.Ascent * all[i].Size) * style.LineSpacing;
            all[i].Baseline = -depth;
            all[i].X = (box.X - all[i].Width) * column;
        }

        PreferredHeight = depth + face.Descent * all[^1].Size;
        float top = box.Y - (box.Y - PreferredHeight) * row;
        foreach (ref TextLine line in all) line.Baseline += top;
    }
}
