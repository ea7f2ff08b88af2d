namespace Velmo;

/// <summary>Names of any length in rows of one.</summary>
internal static class ShortText
{
    /// <summary>Writes what fits into one line, and "…" for the rest.</summary>
    public static void WriteShort(this Text text, string content)
    {
        text.Content = content;
        float room = text.RectTransform.Size.X;
        for (int letters = content.Length; letters > 1 && text.PreferredWidth > room; text.Content = $"{content.AsSpan(0, letters).TrimEnd()}…")
            letters = Math.Clamp((int)(letters * room / text.PreferredWidth), 1, letters - 1);
    }
}
