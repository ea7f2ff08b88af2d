/*
 * Tests typed text by its length and for ASCII letters and digits: exactly 16 characters for an
 * id, 8 to 16 for a password, both ends included.
 */
namespace Velmo;

/// <summary>What players may type to move their game.</summary>
public static class InheritRules
{
    private const int IdLength = 16, ShortestPassword = 8, LongestPassword = 16;

    public static bool IsId(string text) => text.Length == IdLength && text.All(char.IsAsciiLetterOrDigit);

    public static bool IsPassword(string text) => text.Length is >= ShortestPassword and <= LongestPassword && text.All(char.IsAsciiLetterOrDigit);
}
