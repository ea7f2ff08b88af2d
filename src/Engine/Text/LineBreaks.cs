using System.Buffers;

namespace Velmo.Engine;

/// <summary>Where a line may end: at spaces, after hyphens, and between Japanese characters that don't need each other.</summary>
internal static class LineBreaks
{
    private const char WordJoiner = '\u2060';
    private const char ZeroWidthSpace = '\u200B';
    private const char NoBreakSpace = '\u00A0';
    private const char FirstWide = '\u2E80';

    private static readonly SearchValues<char> NeverFirst = SearchValues.Create(
        "、。，．・：；？！゛゜ー～」』】〕》〉）］｝｠”’％‰℃々ゝゞヽヾぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ‥…―—" +
        ",.:;?!)]}%\u3099\u309A");

    private static readonly SearchValues<char> NeverLast = SearchValues.Create("「『【〔《〈（［｛｟“‘￥＄＃([{¥$#");

    public static bool IsSpace(char c) => c is ' ' or '\t' or '\u3000' or ZeroWidthSpace or (>= '\u2000' and <= '\u200A');

    /// <summary>Characters that stand alone, each as wide as the font is high; surrogates and icons count as such.</summary>
    public static bool IsWide(char c) => c >= FirstWide;

    /// <summary>Whether the second of two neighbours may begin a line.</summary>
    public static bool IsAllowedBetween(char before, char after)
    {
        if (IsSpace(after) || before is NoBreakSpace or WordJoiner || after is NoBreakSpace or WordJoiner) return false;
        if (IsSpace(before)) return true;
        if (NeverFirst.Contains(after) || NeverLast.Contains(before)) return false;
        return IsWide(before) || IsWide(after) || (before == '-' && char.IsLetter(after));
    }
}
