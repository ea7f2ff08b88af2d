using System.Globalization;
using System.Text;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Makes what others have sent fit to be shown: short, on one line, without marks that turn or pile up letters.</summary>
public static class VisitorText
{
    public const int LongestName = 10, LongestLine = 60;

    private const int MostMarks = 2;

    public static string NameOf(RoomPlayer? player) => NameOf(player?.NickName);

    /// <summary>Whoever has no name is somebody.</summary>
    public static string NameOf(string? name) => Clean(name, LongestName) is { Length: > 0 } shown ? shown : WordingManager.Get("WORD_SOMEBODY");

    /// <summary>Empty when there is nothing to read.</summary>
    public static string LineOf(string? message) => NGWordChecker.ChangeNGWords(Clean(message, LongestLine));

    private static string Clean(string? text, int longest)
    {
        if (string.IsNullOrEmpty(text)) return "";
        var clean = new StringBuilder(longest);
        int letters = 0, marks = 0;
        foreach (Rune rune in text.EnumerateRunes())
        {
            switch (Rune.GetUnicodeCategory(rune))
            {
                case UnicodeCategory.Format or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned:
                    continue;
                case UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark:
                    if (marks++ < MostMarks) clean.Append(rune);
                    continue;
                case UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator or UnicodeCategory.SpaceSeparator:
                    if (clean.Length == 0) continue; // Nothing begins with blanks.
                    clean.Append(' ');
                    break;
                default:
                    clean.Append(rune);
                    break;
            }

            marks = 0;
            if (++letters == longest) break;
        }

        return clean.ToString().TrimEnd();
    }
}
