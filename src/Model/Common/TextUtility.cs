using System.Globalization;
using System.Text;
using Velmo;

namespace Kt;

/// <summary>Conversions between texts, numbers, enumerations and bytes, the same in every language.</summary>
public static class TextUtility
{
    public static string ByteArrayToHexString(byte[] bytes, int offset = 0)
    {
        return offset >= bytes.Length ? "" : Convert.ToHexStringLower(bytes.AsSpan(offset));
    }

    /// <summary>The bytes of a text of hex pairs, or none when a digit is left over.</summary>
    public static byte[]? HexStringToByteArray(string hexString)
    {
        return hexString.Length % 2 == 0 ? Convert.FromHexString(hexString) : null;
    }

    public static string ByteArrayToString(byte[] bytes, int offset = 0, Encoding? encoding = null)
    {
        return (encoding ?? Encoding.UTF8).GetString(bytes, offset, bytes.Length - offset);
    }

    public static byte[] StringToByteArray(string text, Encoding? encoding = null)
    {
        return (encoding ?? Encoding.UTF8).GetBytes(text);
    }

    public static bool ByteArraysEqual(byte[]? b1, byte[]? b2)
    {
        return ReferenceEquals(b1, b2) || (b1 != null && b2 != null && b1.AsSpan().SequenceEqual(b2));
    }

    public static byte[] CombineArrays(byte[] first, byte[] second) => [.. first, .. second];

    public static string GetFirstLine(string original)
    {
        int end = original.IndexOf('\n');
        return end < 0 ? original : original[..end];
    }

    /// <summary>Takes out every character beyond the basic plane, such as emoji.</summary>
    public static string? RemoveSurrogateString(string? val)
    {
        return string.IsNullOrEmpty(val) ? val : string.Concat(val.Where(c => !char.IsSurrogate(c)));
    }

    public static int StringToInt(string source)
    {
        if (int.TryParse(source, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value)) return value;
        LogUtility.LogError("StringToInt:Error" + source);
        return 0;
    }

    public static uint StringToUint(string source)
    {
        if (uint.TryParse(source, NumberStyles.Integer, CultureInfo.InvariantCulture, out uint value)) return value;
        LogUtility.LogError("StringToInt:Error" + source);
        return 0;
    }

    public static float StringToFloat(string source)
    {
        if (float.TryParse(source, NumberStyles.Float, CultureInfo.InvariantCulture, out float value)) return value;
        LogUtility.LogError("StringToFloat:Error" + source);
        return 0;
    }

    /// <summary>The member of exactly this name, or the value 0. Takes no numbers; see <c>TryGetEnum</c> for those.</summary>
    public static T StringToEnum<T>(string? text)
        where T : struct, Enum => EnumNames<T>.TryFind(text, out T member) ? member : default;

    /// <summary>Splits lines at every comma; quotes mean nothing here.</summary>
    public static List<string[]> ParseCSV(string csvText)
    {
        var lines = new List<string[]>();
        using var reader = new StringReader(csvText);
        while (reader.ReadLine() is { } line)
        {
            LogUtility.Write(LogChannel.Information, line);
            lines.Add(line.Split(','));
        }

        return lines;
    }

    public static string[] SubstringAtCount(string text, int count)
    {
        return [.. text.Chunk(count).Select(piece => new string(piece))];
    }

    /// <summary>Passes digits and everything from A to z, which takes in the six signs between Z and a.</summary>
    public static bool IsAlphaNumeric(string text) => text.All(c => c is (>= '0' and <= '9') or (>= 'A' and <= 'z'));

    public static bool CheckLength(string text, int min, int max) => text.Length >= min && text.Length <= max;
}
