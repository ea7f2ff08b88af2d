using System.Globalization;
using System.Text;

namespace Velmo.Engine;

/// <summary>
/// Puts the letters of a text in their places. Needs no window: sizes are right as soon as the text is set, and what is measured is
/// what is drawn. Setting the same text again costs next to nothing, a new one allocates only for words never seen before.
/// </summary>
public sealed partial class TextLayout
{
    // Words are remembered by their letters. One without end, as a hostile name may hold, is shaped in pieces.
    private const int LongestWord = 64;

    // Beyond this many times its width nothing is left of a blurred edge.
    private const float BlurReach = 1.25f;

    private readonly List<TextLine> lines = [];
    private readonly Stack<Color> colors = new();
    private readonly Stack<float> sizes = new();
    private char[] text = [];
    private int length;
    private TextGlyph[] glyphs = [];
    private int count;
    private TextStyle style;
    private Vector2 box;

    /// <summary>The width of the longest line when none is broken by the box.</summary>
    public float PreferredWidth { get; private set; }

    /// <summary>The height of all lines, broken as the box's width asks for.</summary>
    public float PreferredHeight { get; private set; }

    internal ReadOnlySpan<TextGlyph> Glyphs => glyphs.AsSpan(0, count);

    internal ReadOnlySpan<TextLine> Lines => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(lines);

    public void Set(ReadOnlySpan<char> newText, in TextStyle newStyle, Vector2 newBox)
    {
        bool isSame = newStyle == style && newText.SequenceEqual(text.AsSpan(0, length));
        if (isSame && newBox == box) return;
        box = newBox;
        if (!isSame)
        {
            style = newStyle;
            if (text.Length < newText.Length) text = new char[(int)BitOperations.RoundUpToPowerOf2((uint)newText.Length)];
            newText.CopyTo(text);
            length = newText.Length;
            Shape();
        }

        BreakLines();
        PlaceLines();
    }

    private void Shape()
    {
        ReadOnlySpan<char> rest = text.AsSpan(0, length);
        colors.Clear();
        sizes.Clear();
        count = 0;
        PreferredWidth = 0;
        float width = 0;
        char before = '\0';
        for (int i = 0; i < length;)
        {
            if (style.HasMarkup && TextMarkup.TryRead(rest[i..], out MarkupTag tag) && Take(tag))
            {
                i += tag.Length;
                continue;
            }

            char c = text[i];
            if (c == '\n' || (c == '\r' && (i + 1 == length || text[i + 1] != '\n')))
            {
                Add(new TextGlyph { Face = style.Font.Face, Index = i, Size = CurrentSize, Kind = TextGlyphKind.LineFeed });
                width = 0;
            }

            int end = WordEnd(i);
            if (!char.IsControl(c) || c == '\t')
            {
                width = AddWord(i, end, mayStartLine: before != '\0' && LineBreaks.IsAllowedBetween(before, c), width);
                PreferredWidth = Math.Max(PreferredWidth, width);
            }

            before = char.IsControl(c) && c != '\t' ? '\0' : text[end - 1];
            i = end;
        }
    }

    private float CurrentSize => sizes.Count > 0 ? sizes.Peek() : style.Size;

    /// <summary>An end without a beginning is no tag but text.</summary>
    private bool Take(in MarkupTag tag)
    {
        switch (tag.Kind)
        {
            case MarkupKind.Color: colors.Push(tag.Color); return true;
            case MarkupKind.Size: sizes.Push(tag.Size); return true;
            case MarkupKind.ColorEnd: return colors.TryPop(out _);
            default: return sizes.TryPop(out _);
        }
    }

    /// <summary>Letters are shaped word by word. Anything else stands alone, so a counting number never makes a new word.</summary>
    private int WordEnd(int start)
    {
        int end = start;
        while (end < length && end - start < LongestWord && char.IsLetter(text[end]) && !LineBreaks.IsWide(text[end])) end++;
        if (end > start && (end == length || text[end] < '\u0300')) return end;

        int last = Math.Max(start, end - 1);
        bool isPlain = text[last] < '\u0300' && (last + 1 == length || text[last + 1] < '\u0300');
        end = isPlain ? last + 1 : last + StringInfo.GetNextTextElementLength(text.AsSpan(last, length - last));
        if (end - start <= LongestWord) return end;
        end = start + LongestWord;
        return char.IsHighSurrogate(text[end - 1]) ? end - 1 : end;
    }

    private float AddWord(int start, int end, bool mayStartLine, float width)
    {
        bool isSpace = LineBreaks.IsSpace(text[start]);
        ReadOnlySpan<char> word = text[start] == '\t' ? " " : text.AsSpan(start, end - start);
        Color? color = colors.Count > 0 ? colors.Peek() : null;
        float size = CurrentSize;
        foreach (ShapedGlyph glyph in style.Font.Shape(word))
        {
            Add(new TextGlyph
            {
                Face = glyph.Face, Id = glyph.Id, Index = start + glyph.Index, Size = size, Color = color,
                Advance = glyph.Advance * size, Offset = glyph.Offset * size,
                Kind = isSpace ? TextGlyphKind.Space : TextGlyphKind.Visible, MayStartLine = mayStartLine,
            });
            width += glyph.Advance * size;
            mayStartLine = false;
        }

        return width;
    }

    private void Add(in TextGlyph glyph)
    {
        if (count == glyphs.Length) Array.Resize(ref glyphs, Math.Max(16, count * 2));
        glyphs[count++] = glyph;
    }
}
