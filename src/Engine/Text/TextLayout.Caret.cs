namespace Velmo.Engine;

/// <summary>From a place in the text to a place in the box, and back. Places in the text count UTF-16 units.</summary>
public sealed partial class TextLayout
{
    /// <summary>Where the caret stands before the character at an index: a line without width, as high as the text there.</summary>
    public Rect CaretAt(int index)
    {
        int line = lines.Count - 1;
        while (line > 0 && index < StartOf(line)) line--;
        return CaretIn(lines[line], index);
    }

    /// <summary>The place between two characters that is nearest to a point.</summary>
    public int IndexAt(Vector2 point)
    {
        int at = 0;
        while (at < lines.Count - 1 && point.Y < lines[at].Baseline - style.Font.Face.Descent * lines[at].Size) at++;

        TextLine line = lines[at];
        float x = point.X - line.X;
        for (int i = line.First; i < line.End; i++)
        {
            int next = IndexAfter(i), units = next - glyphs[i].Index;
            float width = glyphs[i].Advance;
            if (x >= glyphs[i].X + width || units == 0) continue;
            if (!IsLigature(i, next)) return x < glyphs[i].X + width / 2 ? glyphs[i].Index : next;
            return glyphs[i].Index + Math.Clamp((int)MathF.Round((x - glyphs[i].X) / width * units), 0, units);
        }

        return EndOf(at);
    }

    /// <summary>The boxes behind a part of the text, one for each line: for a selection, or the line under a composition.</summary>
    public void AddRects(int start, int end, List<Rect> rects)
    {
        for (int line = 0; line < lines.Count; line++)
        {
            int from = Math.Max(start, StartOf(line)), to = Math.Min(end, line + 1 < lines.Count ? StartOf(line + 1) : length);
            if (from >= to) continue;
            Rect left = CaretIn(lines[line], from), right = CaretIn(lines[line], to);
            rects.Add(left with { Size = new Vector2(right.Min.X - left.Min.X, left.Height) });
        }
    }

    private Rect CaretIn(in TextLine line, int index)
    {
        FontFace face = style.Font.Face;
        float x = 0;
        for (int i = line.First; i < line.End && glyphs[i].Index < index; i++)
        {
            int next = IndexAfter(i);
            float share = index < next && IsLigature(i, next) ? (index - glyphs[i].Index) / (float)(next - glyphs[i].Index) : 1;
            x = glyphs[i].X + glyphs[i].Advance * share;
        }

        return new Rect(line.X + x, line.Baseline - face.Descent * line.Size, 0, (face.Ascent + face.Descent) * line.Size);
    }

    /// <summary>Where the characters of a glyph end.</summary>
    private int IndexAfter(int glyph)
    {
        int index = glyphs[glyph].Index;
        while (++glyph < count)
            if (glyphs[glyph].Index > index) return glyphs[glyph].Index;
        return length;
    }

    /// <summary>Several letters drawn as one, such as "ffi": the caret may stand within. Not so between a letter and its marks.</summary>
    private bool IsLigature(int glyph, int end)
    {
        for (int i = glyphs[glyph].Index; i < end; i++)
            if (!char.IsLetter(text[i])) return false;
        return true;
    }

    private int StartOf(int line)
    {
        if (line == 0) return 0;
        TextLine own = lines[line];
        // An empty line follows the line feed that made it.
        return own.First < own.End ? glyphs[own.First].Index : glyphs[own.First - 1].Index + 1;
    }

    /// <summary>The last place that still belongs to a line; after a break made by the box that is before its last character.</summary>
    private int EndOf(int line)
    {
        if (line == lines.Count - 1) return length;
        TextLine own = lines[line];
        return glyphs[own.End].Kind == TextGlyphKind.LineFeed ? glyphs[own.End].Index : glyphs[own.End - 1].Index;
    }
}
