using System.Globalization;

namespace Velmo.Engine;

/// <summary>
/// The tags that a text may hold, one within another: <c>&lt;color=#rrggbb&gt;</c> or <c>&lt;color=#rrggbbaa&gt;</c>, and
/// <c>&lt;size=28&gt;</c>, each up to its <c>&lt;/color&gt;</c> or <c>&lt;/size&gt;</c>. Whatever else looks like a tag is text.
/// </summary>
public static class TextMarkup
{
    private const float LargestSize = 1000;

    // Has no width and no picture, and no tag goes on after it.
    private const string NoTag = "<\u2060";

    /// <summary>Makes a name, or any other text of players, safe to insert into a text with markup: its tags show as they are.</summary>
    public static string Escape(string text) => text.Replace("<", NoTag, StringComparison.Ordinal);

    /// <summary>Reads the tag at the start of a text.</summary>
    internal static bool TryRead(ReadOnlySpan<char> text, out MarkupTag tag)
    {
        tag = default;
        if (text.IsEmpty || text[0] != '<') return false;
        if (text.StartsWith("</color>")) tag = new MarkupTag(MarkupKind.ColorEnd, 8);
        else if (text.StartsWith("</size>")) tag = new MarkupTag(MarkupKind.SizeEnd, 7);
        else if (Value(text, "<color=", out ReadOnlySpan<char> value, out int length))
        {
            if (value.Length is 7 or 9 && Color.TryParse(value, out Color color)) tag = new MarkupTag(MarkupKind.Color, length, Color: color);
        }
        else if (Value(text, "<size=", out value, out length))
        {
            bool isNumber = float.TryParse(value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out float size);
            if (isNumber && size is > 0 and <= LargestSize) tag = new MarkupTag(MarkupKind.Size, length, Size: size);
        }

        return tag.Length > 0;
    }

    private static bool Value(ReadOnlySpan<char> text, string start, out ReadOnlySpan<char> value, out int length)
    {
        value = default;
        length = 0;
        if (!text.StartsWith(start)) return false;
        // No value is longer: a text full of open tags must not be searched to its end for each of them.
        text = text[start.Length..Math.Min(text.Length, start.Length + 12)];
        int end = text.IndexOf('>');
        if (end < 0) return false;
        value = text[..end];
        length = start.Length + end + 1;
        return true;
    }
}
