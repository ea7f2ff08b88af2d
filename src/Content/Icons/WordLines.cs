namespace Velmo.Content.Icons;

internal static class WordLines
{
    /// <summary>Two lines for two words and more, as equal as can be.</summary>
    public static string[] Halve(string text)
    {
        int[] spaces = [.. Enumerable.Range(0, text.Length).Where(i => text[i] == ' ')];
        if (spaces.Length == 0) return [text];
        int middle = spaces.MinBy(space => Math.Abs((2 * space) - text.Length));
        return [text[..middle], text[(middle + 1)..]];
    }
}
